/*
 * Opens and closes the build bar; a bar that is already open gets `stay` instead of being opened a
 * second time.
 */
import { UI } from '@/ui'
import type { BuildingListPanel } from './BuildingListPanel'
import { GetBuildingList } from './GetBuildingList'

const PANEL = 'BuildingListPanel'

export const buildingList = {
  GetBuildingList,

  ShowView(): void {
    const open = UI.getUIByName(PANEL)?.getComponent(PANEL) as BuildingListPanel | null
    if (open) open.stay()
    else UI.OpenUI(PANEL)
  },

  CloseView(): void {
    UI.CloseUI(PANEL)
  },
}
