import type { BuildingData } from '@/data/home'
import { type Described, describePanels, OpenAnime, panel, UIDataFrameType } from '@/ui/panels'

const panels = describePanels({
  WareHousePanel: panel<[building: BuildingData | null]>({
    prefab: '__subpack/WareHousePanel',
    openAnime: OpenAnime.None,
    initType: 1,
    frameOptions: { frame: UIDataFrameType.Dialog, title: '102079' },
  }),
  WareHouseLearnPanel: {
    prefab: '__subpack/WareHouseLearnPanel',
    openAnime: OpenAnime.None,
    initType: 1,
    frameOptions: { frame: UIDataFrameType.Dialog, title: 'defaultLattice005', height: 518 },
  },
  WareHouseMergePanel: {
    prefab: '__subpack/WareHouseMergePanel',
    openAnime: OpenAnime.None,
    initType: 1,
    frameOptions: { frame: UIDataFrameType.Dialog, title: 'defaultLattice002' },
  },
})

declare module '@/ui/panels' {
  interface Panels extends Described<typeof panels> {}
}
