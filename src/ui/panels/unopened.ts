import { describePanels } from './describePanels'
import { OpenAnime, UIDataFrameType, UIType } from './UIDataInfo'

const still = (prefab: string) => ({ prefab, openAnime: OpenAnime.None })

/**
 * Panels that `OpenUI` never opens: the compiler refuses them. The hot update shows its own, and the others have no
 * prefab. Their descriptions keep the names from being given to others.
 */
export const unopened = describePanels({
  MainUI: { ...still('ui/MainUI'), uiType: UIType.TYPE_UI },
  SignPanel: 'ui/SignPanel',
  FriendPowerPanel: 'ui/FriendPowerPanel',
  GetResourcePanel: 'ui/GetResourcePanel',
  SharkMoneyTreePanel: 'ui/SharkMoneyTreePanel',
  ProductionArmyPanel: still('ui/ProductionArmyPanel'),
  QuestComplete: still('ui/QuestComplete'),
  PayView: still('ui/PayView'),
  PaySuccess: still('ui/PaySuccess'),
  LevelPanel: still('LevelPanel'),
  ChapterNode: still('battle/ChapterNode'),
  NBattleReportArmySelector: 'battle_v3/PrefabNArmyListSelector',
  WorldSiteHistoryPanel: 'world/WorldSiteHistoryPanel',
  HotUpdatePanel: {
    prefab: '__subpack/HotUpdatePanel',
    uiType: UIType.TYPE_TOP,
    openAnime: OpenAnime.GrowOnly,
  },
  HeroUpgradePop: {
    ...still('hero/HeroUpgradePop'),
    initType: 1,
    frameOptions: { frame: UIDataFrameType.Dialog, title: '102419', width: 594, height: 952 },
  },
})
