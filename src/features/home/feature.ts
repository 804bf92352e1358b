import { provide } from '@/framework/service'
import { type Described, describePanels, OpenAnime, UIDataFrameType, UIType } from '@/ui/panels'
import { buildingList } from './building-list/buildingList'
import { WorkerController } from './worker'

provide('buildingList', () => buildingList)
provide('workerJobs', () => new WorkerController())

const panels = describePanels({
  BuildingHandbookPanel: 'ui/BuildingHandbookPanel',
  BuildingRecyclePanel: 'ui/BuildingRecyclePanel',
  SharkMoneyTreePanel: 'ui/SharkMoneyTreePanel',
  AutoCollectTile: 'ui/AutoCollectTile',
  AutoCollectLevelUp: 'ui/AutoCollectLevelUp',
  ACLevelUpShowPanel: 'ui/ACLevelUpShowPanel',
  BuildingListPanel: { prefab: 'ui/BuildingListPanel', openAnime: OpenAnime.Own, initType: 1 },
  CoinTreePanel: 'ui/cointree/prefabCoinTree',
  MyCoinPanel: '__subpack/MyCoinPanel',
  UnLockPanelComponent: { prefab: 'ui/unlock/prefabUnLockPanel', uiType: UIType.TYPE_RELATIVELY },
  WareHousePanel: {
    prefab: '__subpack/WareHousePanel',
    openAnime: OpenAnime.None,
    initType: 1,
    frameOptions: { frame: UIDataFrameType.Dialog, title: '102079' },
  },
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
