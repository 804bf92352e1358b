import type { Component } from '@/engine'
import { provide, provideLazily } from '@/framework/service'
import { type Described, describePanels, OpenAnime, panel, UIDataFrameType } from '@/ui/panels'
import { share } from './share'

provide('share', () => share)
provideLazily(
  'shareSdk',
  () => import('./host/shareSdk'),
  code => code.shareSdk,
)

const panels = describePanels({
  VideoGetDiamondPanel: 'ui/VideoGetDiamondPanel',
  VideoFunctionPanel: { prefab: 'ui/VideoFunctionPanel', openAnime: OpenAnime.None },
  VideoTreatSoldierPanel: panel<
    [unitId: number | string, armyId: number, healed: () => void, declined: () => void]
  >({
    prefab: 'ui/VideoTreatSoldierPanel',
    openAnime: OpenAnime.GrowOnly,
  }),
  ArmyRepairPanel: panel<[wreck: Component]>({
    prefab: 'ui/ArmyRepairPanel',
    frameOptions: { frame: UIDataFrameType.Dialog, title: '102459', width: 590, height: 742 },
  }),
  ShareRewardBox: 'share/ShareRewardBox',
  ShareFailTip: '__subpack/prefabShareFailTip',
})

declare module '@/ui/panels' {
  interface Panels extends Described<typeof panels> {}
}
