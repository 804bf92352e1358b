/*
 * Opens two panels about the fight for one area.
 */
import { DATA } from '@/data'
import { UI } from '@/ui'

/** The lived-in town fights for it. */
const GUARDED = 708
/**
 * Looks the area up at each opening, when the game's data is there, not on import.
 */
const fight = () => ({ pveLvId: DATA.UserData.GetTilePveData(GUARDED)!, areaId: GUARDED })

export default {
  'A fight': () => UI.OpenUI('PveVsPanel', fight()),
  'Win it back': () => UI.OpenUI('ShougejiShowPanel', fight()),
}
