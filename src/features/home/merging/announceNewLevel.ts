import type { Id } from '#/protocol/core'
import { TABLE } from '@/core/table'
import { DATA } from '@/data'
import { TimerWrap } from '@/framework/component'
import { UI } from '@/ui'

/** `UnLockPanelComponent` shows a unit or a building. */
const KINDS = { army: 1, building: 2 }
/** Buildings below this level are too common to announce. */
const FIRST_BUILDING_LEVEL = 6
/** Milliseconds between the server's answer and the panel. */
const PAUSE = 100

/** Opens the newLevel panel when a merge yields a level that the player never had before. */
export function announceNewLevel(kind: keyof typeof KINDS, merged: Id): void {
  const { MaxItemData } = DATA.UserData
  const id = Number(merged)
  const level = TABLE.getTableDataById(kind, id)?.level ?? 0
  const isNew =
    kind === 'army'
      ? MaxItemData.CheckHaveArmy(id)
      : MaxItemData.CheckHaveBuilding(id) && level >= FIRST_BUILDING_LEVEL
  if (!isNew) return
  const news = { type: KINDS[kind], id, openAgain: false }
  // One at a time: a level that isn't shown now is announced when another merge reaches it.
  const open = () => UI.isAsked('UnLockPanelComponent') || UI.OpenUI('UnLockPanelComponent', news)
  TimerWrap.setTimeout(open, PAUSE)
}
