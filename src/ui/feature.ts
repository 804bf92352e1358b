import { type Described, describePanels, OpenAnime, UIDataFrameType, UIType } from '@/ui/panels'

const panels = describePanels({
  GetMorePopup: 'ui/prefabGetMore',
  MessageInfoPanel: 'ui/MessageInfoPanel',
  GetItemPanel: 'ui/prefabGetItem',
  CommonRewardPanel: 'ui/prefabRewardPanel',
  RewardPreviewPanel: 'ui/prefabRewardPreview',
  TableViewTemplate: 'ui/prefabTableViewTemplate',
  UseItemListPopup: 'ui/UseItemListPopup',
  SubPackSample: '__subpack/PrefabSubPackSample',
  DetailPanel: '__subpack/DetailPanel',
  SimpleDescTips: { prefab: 'ui/SimpleDescTips', uiType: UIType.TYPE_TIPS },
  ConfirmPanel: { prefab: 'ui/ConfirmPanel', uiType: UIType.TYPE_TIPS, openAnime: OpenAnime.GrowOnly },
  ErrorMsgPanel: { prefab: 'ui/ErrorMsgPanel', uiType: UIType.TYPE_TIPS, openAnime: OpenAnime.GrowOnly },
  ProbabilityPanel: {
    prefab: '__subpack/ProbabilityPanel',
    initType: 1,
    frameOptions: { frame: UIDataFrameType.Dialog, title: 'public179', width: 590, height: 375 },
  },
})

declare module '@/ui/panels' {
  interface Panels extends Described<typeof panels> {}
}
