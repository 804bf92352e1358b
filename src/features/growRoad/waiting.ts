import { GameDefine } from '@/core/const'
import { TABLE } from '@/core/table'
import { DATA } from '@/data'

export const stageRows = () => Object.values(TABLE.getTableGroup('grow_road_reward') ?? {})

export const waitingTasks = (): number =>
  DATA.UserData.GrowRoadTasks?.filter(({ status }) => status === GameDefine.QuestState.CAN_REWARD).length ?? 0

/** A stage counts once the score is above its own, although it can be claimed at that very score. */
export function waitingStages(): number {
  const { GrowRoad: road, GrowRoadSuperFlag } = DATA.UserData
  if (!road) return 0
  const passed = stageRows().filter(({ score }) => road.score > score)
  const open = (claimed: number[]) => passed.filter(({ id }) => !claimed.includes(id)).length
  return open(road.normalRewarded) + (GrowRoadSuperFlag ? open(road.superRewarded) : 0)
}
