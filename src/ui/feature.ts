/*
 * Describes panels that are opened by name: for each name the prefab to load and, where the
 * defaults don't fit, its layer, opening animation or frame. The component classes are imported as
 * types only, which leave nothing at run time, so this table doesn't pull in the code of the
 * panels. The same table then extends the shared type of panel names.
 */
import { type Described, describePanels, OpenAnime, panel, UIDataFrameType, UIType } from '@/ui/panels'
import '@/ui/panels/unopened'
import type { ConfirmPanel } from './confirm/ConfirmPanel'
import type { DetailPanel } from './information/DetailPanel'
import type { ErrorMsgPanel } from './information/ErrorMsgPanel'
import type { MessageInfoPanel } from './information/MessageInfoPanel'
import type { ProbabilityPanel } from './information/ProbabilityPanel'
import type { SimpleDescTips } from './information/SimpleDescTips'
import type { UseItemListPopup } from './items/UseItemListPopup'
import type { RewardComponent } from './rewards/RewardComponent'
import type { RewardPreviewComponent } from './rewards/RewardPreviewComponent'
import type { SubPackSampleComponent } from './samples/SubPackSampleComponent'
import type { TableViewTemplateComponent } from './samples/TableViewTemplateComponent'
import type { GetItemComponent } from './shortages/GetItemComponent'
import type { GetMoreComponent } from './shortages/GetMoreComponent'

/**
 * A key may differ from its prefab and its class, as with GetMorePopup, and callers open a panel
 * by the key. ProbabilityPanel is only content and needs the Dialog frame: its title is a text id,
 * width and height go to the frame, and initType 1 keeps the content when the frame is disabled,
 * where it would otherwise be destroyed.
 */
const panels = describePanels({
  GetMorePopup: panel<GetMoreComponent>('ui/prefabGetMore'),
  MessageInfoPanel: panel<MessageInfoPanel>('ui/MessageInfoPanel'),
  GetItemPanel: panel<GetItemComponent>('ui/prefabGetItem'),
  CommonRewardPanel: panel<RewardComponent>('ui/prefabRewardPanel'),
  RewardPreviewPanel: panel<RewardPreviewComponent>('ui/prefabRewardPreview'),
  TableViewTemplate: panel<TableViewTemplateComponent>('ui/prefabTableViewTemplate'),
  UseItemListPopup: panel<UseItemListPopup>('ui/UseItemListPopup'),
  SubPackSample: panel<SubPackSampleComponent>('__subpack/PrefabSubPackSample'),
  DetailPanel: panel<DetailPanel>('__subpack/DetailPanel'),
  SimpleDescTips: panel<SimpleDescTips>({ prefab: 'ui/SimpleDescTips', uiType: UIType.TYPE_TIPS }),
  ConfirmPanel: panel<ConfirmPanel>({
    prefab: 'ui/ConfirmPanel',
    uiType: UIType.TYPE_TIPS,
    openAnime: OpenAnime.GrowOnly,
  }),
  ErrorMsgPanel: panel<ErrorMsgPanel>({
    prefab: 'ui/ErrorMsgPanel',
    uiType: UIType.TYPE_TIPS,
    openAnime: OpenAnime.GrowOnly,
  }),
  ProbabilityPanel: panel<ProbabilityPanel>({
    prefab: '__subpack/ProbabilityPanel',
    initType: 1,
    frameOptions: { frame: UIDataFrameType.Dialog, title: 'public179', width: 590, height: 375 },
  }),
})

declare module '@/ui/panels' {
  // Merges the keys and classes above into the shared interface, so a new entry needs no second
  // declaration.
  interface Panels extends Described<typeof panels> {}
}
