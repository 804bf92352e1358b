/*
 * Wires the share feature into the game: importing it registers the services, the main screen's
 * buttons and the panels. The panel classes are imported as types only, so this import doesn't
 * bring in their code. The two lazy services sit behind dynamic imports for the same reason.
 */
import { provide, provideLazily } from '@/framework/service'
import { type Described, describePanels, OpenAnime, panel, UIDataFrameType, UIType } from '@/ui/panels'
import { addToMainScreen } from '@/ui/slots'
import type { ShareRewardBox } from './box/ShareRewardBox'
import { buttons } from './buttons'
import { ShareManager } from './ShareManager'
import { share } from './share'
import type { ShareSheet } from './standIn/ShareSheet'
import type { VideoSheet } from './standIn/VideoSheet'
import type { ArmyRepairPanel } from './videos/ArmyRepairPanel'
import type { VideoFunctionPanel } from './videos/VideoFunctionPanel'
import type { VideoGetDiamondPanel } from './videos/VideoGetDiamondPanel'
import type { VideoTreatSoldierPanel } from './videos/VideoTreatSoldierPanel'
import type { WelcomeRewardComponent } from './welcome/WelcomeRewardComponent'
import { WelcomeRewardController } from './welcome/WelcomeRewardController'

provide('share', () => share)
provide('shareManager', () => new ShareManager())
provide('welcomeReward', () => new WelcomeRewardController())
// The last argument picks the service out of the loaded module. A plain import of that module's
// values here would undo the lazy loading.
provideLazily(
  'shareSdk',
  () => import('./host/shareSdk'),
  code => code.shareSdk,
)
provideLazily(
  'videoFunction',
  () => import('./videos/videoFunction'),
  code => code.videoFunction,
)

addToMainScreen(buttons)

const OVER_THE_GAME = { uiType: UIType.TYPE_TOP, openAnime: OpenAnime.None }

/**
 * The keys are the names for `UI.OpenUI`, as the box button uses 'ShareRewardBox'. The type
 * argument ties each name to its class.
 */
const panels = describePanels({
  VideoGetDiamondPanel: panel<VideoGetDiamondPanel>('ui/VideoGetDiamondPanel'),
  VideoFunctionPanel: panel<VideoFunctionPanel>({
    prefab: 'ui/VideoFunctionPanel',
    openAnime: OpenAnime.None,
  }),
  VideoTreatSoldierPanel: panel<VideoTreatSoldierPanel>({
    prefab: 'ui/VideoTreatSoldierPanel',
    openAnime: OpenAnime.GrowOnly,
  }),
  ArmyRepairPanel: panel<ArmyRepairPanel>({
    prefab: 'ui/ArmyRepairPanel',
    frameOptions: { frame: UIDataFrameType.Dialog, title: '102459', width: 590, height: 742 },
  }),
  ShareRewardBox: panel<ShareRewardBox>('share/ShareRewardBox'),
  WelcomeRewardPanel: panel<WelcomeRewardComponent>('ui/prefabWelcomeReward'),
  ShareSheet: panel<ShareSheet>({ prefab: 'share/ShareSheet', ...OVER_THE_GAME }),
  VideoSheet: panel<VideoSheet>({ prefab: 'share/VideoSheet', ...OVER_THE_GAME }),
})

/**
 * Derived from the object above, so a panel added there is known to the type checker without a
 * second list.
 */
declare module '@/ui/panels' {
  interface Panels extends Described<typeof panels> {}
}
