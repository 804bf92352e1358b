import type { GrowRoadClaim } from '#/protocol/growRoad'
import { DATA } from '@/data'
import { type Reply, sinceNow } from '@/net'
import { UI } from '@/ui'

/**
 * Makes the callback of a claim that is sent now. It stores and shows what the claim brought, frees the button, and
 * runs `claimed` on success.
 */
export function onClaim(settled: () => void, claimed: () => void) {
  const { UserData } = DATA
  const isNews = sinceNow(() => UserData.GrowRoad?.nextUpdateZeroTime)
  return (reply: Reply<GrowRoadClaim>): void => {
    settled()
    const { data } = reply
    if (!data) return
    if (data.reward) UI.OpenUI('CommonRewardPanel', { serverReward: data.reward })
    if (isNews(reply)) {
      UserData.updateGrowRoad(data)
      UserData.updataGrowRoadTasks(data)
    }
    claimed()
  }
}
