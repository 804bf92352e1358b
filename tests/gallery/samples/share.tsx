/*
 * Opens the panels for videos and shares. Where a panel depends on the current scene or on share
 * data, the entry first writes these into the live services and user data, then opens the panel.
 */
import { some } from '#/tests/some'
import { SceneName } from '@/boot/scenes'
import { GameDefine } from '@/core/const'
import { DATA } from '@/data'
import { replaceService } from '@/framework/service'
import { UI } from '@/ui'

const { Captive } = GameDefine.VideoRewardType
const nothing = () => {}

export default {
  'Gold for a video': () => UI.OpenUI('VideoGetDiamondPanel'),
  'A captive for a video': () => UI.OpenUI('VideoFunctionPanel', { kind: Captive, param2: '10008' }),
  'A captive for a share': () =>
    UI.OpenUI('VideoFunctionPanel', { kind: Captive, param2: '10008', isShare: true }),
  'Healing by video'() {
    // Set first, so that the panel opens with HOME as the current scene.
    replaceService('scenes', { CurSceneName: SceneName.HOME })
    UI.OpenUI('VideoTreatSoldierPanel', 1, 10008, nothing, nothing)
  },
  'Repair the tank': () => UI.OpenUI('ArmyRepairPanel'),
  'Share reward box': () =>
    UI.OpenUI('ShareRewardBox', { shareOpentype: GameDefine.ILumShareType.shartype_watchAd }),
  'Welcome reward'() {
    // This record's shareBoxId 1 matches the id of the box in the next call, whose list holds one
    // player; both are stored before the panel opens.
    DATA.UserData.UpdateShareData(some([{ id: GameDefine.LumSharePoint.SP_WelcomeReward, shareBoxId: 1 }]))
    DATA.UserData.UpdateShareBoxList(some([{ id: 1, playerList: [{ uid: 2 }] }]), true)
    UI.OpenUI('WelcomeRewardPanel')
  },
  'Share sheet': () =>
    UI.OpenUI('ShareSheet', '', 'https://island.example/?edition=mini&uid=100001', nothing),
  'Stand-in video': () => UI.OpenUI('VideoSheet', nothing),
}
