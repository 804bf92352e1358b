import { TABLE } from '@/core/table'
import { DATA } from '@/data'
import { TimerWrap } from '@/framework/component'
import { UI } from '@/ui'

/** `UnLockPanelComponent` shows a unit or a building. */
const KINDS = { army: 1, building: 2 }
/** Players get lower ones all the time. */
const FIRST_BUILDING_LEVEL = 6
/** Milliseconds between the server's answer and the panel. */
const PAUSE = 100

/** A merge has brought something that the player never had before. */
export function announceNewLevel(kind: keyof typeof KINDS, id: number): void {
  const { MaxItemData } = DATA.UserData
  const level = TABLE.getTableDataById(kind, id)?.level ?? 0
  const isNew =
    kind === 'army'
      ? MaxItemData.CheckHaveArmy(id)
      : MaxItemData.CheckHaveBuilding(id) && level >= FIRST_BUILDING_LEVEL
  if (!isNew) return
  const open = () => UI.OpenUI('UnLockPanelComponent', { type: KINDS[kind], id, openAgain: false })
  TimerWrap.setTimeout(open, PAUSE)
}
