/*
 * Lets other features open or close the build bar through the service registry.
 */
import { UI } from '@/ui'
import type { BuildingListPanel } from './BuildingListPanel'
import { GetBuildingList } from './GetBuildingList'

declare module '@/framework/service' {
  interface Services {
    /** What can be built, and the bar that offers it. */
    buildingList: typeof buildingList
  }
}

const PANEL = 'BuildingListPanel'

export const buildingList = {
  GetBuildingList,

  ShowView(): void {
    // A bar that is already open is told to stay, not opened again.
    const open = UI.getUIByName(PANEL)?.getComponent(PANEL) as BuildingListPanel | null
    if (open) open.stay()
    else UI.OpenUI(PANEL)
  },

  CloseView(): void {
    UI.CloseUI(PANEL)
  },
}
