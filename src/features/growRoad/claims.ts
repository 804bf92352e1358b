import type { GrowRoadClaim } from '#/protocol/growRoad'
import { DATA } from '@/data'
import type { Reply } from '@/net'
import { UI } from '@/ui'

/**
 * Makes the callback of a claim that is sent now. It stores and shows what the claim brought, frees the button, and
 * runs `claimed` on success.
 */
export function onClaim(settled: () => void, claimed: () => void) {
  return ({ data }: Reply<GrowRoadClaim>): void => {
    settled()
    if (!data) return
    if (data.reward) UI.OpenUI('CommonRewardPanel', { serverReward: data.reward })
    DATA.UserData.updateGrowRoad(data)
    DATA.UserData.updataGrowRoadTasks(data)
    claimed()
  }
}
