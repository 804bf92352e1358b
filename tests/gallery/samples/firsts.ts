/*
 * Opens the unlock panel for a unit, a building and a trick, and the panel of a finished research.
 * `type` goes with `id`; the trick passes 0.
 */
import { UI } from '@/ui'

/** What the server calls by these numbers. */
const [UNIT, BUILDING, BATCH_MERGE] = [1, 2, 3]

export default {
  'New unit': () => UI.OpenUI('UnLockPanelComponent', { type: UNIT, id: 10_007 }),
  'New building': () => UI.OpenUI('UnLockPanelComponent', { type: BUILDING, id: 1708 }),
  'New trick': () => UI.OpenUI('UnLockPanelComponent', { type: BATCH_MERGE, id: 0 }),
  Researched: () => UI.OpenUI('ScienceCompletePanel', 311_008),
}
