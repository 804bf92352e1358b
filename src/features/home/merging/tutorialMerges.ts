import { EventId, GameDefine } from '@/core/const'
import { TABLE } from '@/core/table'
import { EVENT } from '@/framework/events'
import { service } from '@/framework/service'
import type { HomeMap } from '../map/HomeMap'
import type { ArmyItem } from '../units/ArmyItem'

/** The tutorial's first task ends with a unit of this level. */
const GOAL = 3
const REACHED = { post: '7104', dialog: 208, after: 1.5 }
const ON_THE_WAY = { post: '7103', dialog: 207, after: 0.1 }

/** Advances the tutorial if this unit merge was the one it asked for. */
export function afterUnitMerge(map: HomeMap, units: readonly ArmyItem[]): void {
  const tutorial = service('tutorial')
  if (tutorial.GuideStep !== GameDefine.GuideState.ProductArmy) return
  const tell = (dialog: number) => {
    const row = TABLE.getTableDataById('dialog', dialog)
    if (row) map.showAnyDialog({}, row)
  }
  const post = (guideid: string) => service('analytics').PostUserGuide({ guideid })
  const goOn = () => {
    if (tutorial.playerNewGuide()) {
      EVENT.emit(EventId.NewGuideForceCloseMainUIChat)
      tell(REACHED.dialog)
    } else tutorial.changeGuideSetp()
  }
  const showNext = () => {
    tutorial.checkGuideTips()
    if (tutorial.playerNewGuide() && map.countArmyLevelCount(GOAL - 1) >= 2) tell(ON_THE_WAY.dialog)
  }
  const isThere = units.some(({ ItemData }) => ItemData?.level === GOAL)
  const step = isThere ? REACHED : ON_THE_WAY
  post(step.post)
  // The hand still shows the drag that has just been made.
  EVENT.emit(EventId.HideGuideTips)
  map.cpnScheduleOnce(map, () => (isThere ? goOn() : showNext()), step.after)
}
