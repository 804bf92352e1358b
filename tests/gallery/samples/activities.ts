import { GameDefine } from '@/core/const'
import { UI } from '@/ui'

const hubAt = (activityId: number) => () => UI.OpenUI('ActivityPanel', { activityId })

export default {
  'Events: throne war': hubAt(GameDefine.FakeActivityId.ThroneBattle),
}
