import type { GrowRoadClaim } from '#/protocol/growRoad'
import { DATA } from '@/data'
import { UI } from '@/ui'

/**
 * Makes the callback of a claim that is sent now. It stores and shows what the claim brought, frees the button, and
 * runs `claimed` on success. What a push has replaced meanwhile is at least as new as the reply, and stays.
 */
export function onClaim(settled: () => void, claimed: () => void) {
  const { UserData } = DATA
  const { GrowRoad: road, GrowRoadTasks: tasks } = UserData
  return ({ data }: { data?: GrowRoadClaim }): void => {
    settled()
    if (!data) return
    if (data.reward) UI.OpenUI('CommonRewardPanel', { serverReward: data.reward })
    if (UserData.GrowRoad === road) UserData.updateGrowRoad(data)
    if (UserData.GrowRoadTasks === tasks) UserData.updataGrowRoadTasks(data)
    claimed()
  }
}
