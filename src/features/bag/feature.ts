import { provide } from '@/framework/service'
import { type Described, describePanels, OpenAnime, UIDataFrameType, UIType } from '@/ui/panels'
import { freeGold } from './gold/freeGold'

provide('freeGold', () => freeGold)

const panels = describePanels({
  RewardItemPanel: 'ui/RewardItemPanel',
  FreeGoldPanel: 'ui/FreeGoldPanel',
  SpeedCDPanel: 'ui/SpeedCDPanel',
  GetResourcePanel: 'ui/GetResourcePanel',
  TreasurePanel: 'ui/TreasurePanel',
  ShoppingMallPanel: 'ui/ShoppingMallPanel',
  VideoGetDiamondPanel: 'ui/VideoGetDiamondPanel',
  ArmySpeedPopup: { prefab: 'ui/ArmySpeedPopup', initType: 1 },
  ProductionArmyPanel: { prefab: 'ui/ProductionArmyPanel', openAnime: OpenAnime.None },
  UseItemCommonPanel: { prefab: 'ui/UseItemCommonPanel', openAnime: OpenAnime.None },
  VideoFunctionPanel: { prefab: 'ui/VideoFunctionPanel', openAnime: OpenAnime.None },
  ArmyBoxPanel: { prefab: 'ui/ArmyBoxPanel', openAnime: OpenAnime.None, initType: 1 },
  VideoTreatSoldierPanel: { prefab: 'ui/VideoTreatSoldierPanel', openAnime: OpenAnime.GrowOnly },
  BagSelectArmyPanel: '__subpack/bag/prefabSelectArmyPreview',
  DetailDesPanel: { prefab: 'ui/DetailDesPanel', uiType: UIType.TYPE_TIPS, openAnime: OpenAnime.None },
  PropDetailPanel: { prefab: 'ui/PropDetailPanel', uiType: UIType.TYPE_TIPS, openAnime: OpenAnime.None },
  BuyEnergyPanel: {
    prefab: 'ui/BuyEnergyPanel',
    frameOptions: { frame: UIDataFrameType.Dialog, title: '102073', height: 520 },
  },
  BagPanel: {
    prefab: 'ui/BagPanel',
    openAnime: OpenAnime.None,
    initType: 1,
    frameOptions: { frame: UIDataFrameType.Screen, title: '102090' },
    ignorePadAdaptor: true,
  },
  ArmyRepairPanel: {
    prefab: 'ui/ArmyRepairPanel',
    frameOptions: { frame: UIDataFrameType.Dialog, title: '102459', width: 590, height: 742 },
  },
  BagDeleteItemPanel: {
    prefab: '__subpack/BagDeleteItemPanel',
    openAnime: OpenAnime.None,
    initType: 1,
    frameOptions: { frame: UIDataFrameType.Dialog, title: '102052', width: 590, height: 381 },
  },
})

declare module '@/ui/panels' {
  interface Panels extends Described<typeof panels> {}
}
