/*
 * Describes the three warehouse dialogs, each with its prefab and frame, and adds their types to
 * the panel registry.
 */
import { type Described, describePanels, OpenAnime, panel, UIDataFrameType } from '@/ui/panels'
import type { WareHouseLearnPanel } from './WareHouseLearnPanel'
import type { WareHouseMergePanel } from './WareHouseMergePanel'
import type { WareHousePanel } from './WareHousePanel'

/**
 * The keys are the names passed to `UI.OpenUI` and `UI.CloseUI`, so a renamed key needs its calls
 * changed too.
 */
const panels = describePanels({
  WareHousePanel: panel<WareHousePanel>({
    prefab: '__subpack/WareHousePanel',
    openAnime: OpenAnime.None,
    initType: 1,
    frameOptions: { frame: UIDataFrameType.Dialog, title: '102079' },
  }),
  WareHouseLearnPanel: panel<WareHouseLearnPanel>({
    prefab: '__subpack/WareHouseLearnPanel',
    openAnime: OpenAnime.None,
    initType: 1,
    frameOptions: { frame: UIDataFrameType.Dialog, title: 'defaultLattice005', height: 518 },
  }),
  WareHouseMergePanel: panel<WareHouseMergePanel>({
    prefab: '__subpack/WareHouseMergePanel',
    openAnime: OpenAnime.None,
    initType: 1,
    frameOptions: { frame: UIDataFrameType.Dialog, title: 'defaultLattice002' },
  }),
})

/**
 * Derived from the descriptions above, so a new panel is typed without an edit here.
 */
declare module '@/ui/panels' {
  interface Panels extends Described<typeof panels> {}
}
