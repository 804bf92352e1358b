/*
 * Describes the two VIP panels with their prefabs and puts the badge in the main screen's top
 * slot, subject to an unlock level and a player setting.
 */
import { GameDefine } from '@/core/const'
import { DATA } from '@/data'
import { type Described, describePanels, OpenAnime, panel } from '@/ui/panels'
import { addToMainScreen, MainUiUnlockLv } from '@/ui/slots'
import type { VipGiftPop } from './screen/VipGiftPop'
import type { VipMainPanel } from './screen/VipMainPanel'

const panels = describePanels({
  vipGiftPop: panel<VipGiftPop>({ prefab: '__subpack/vipGiftPop', initType: 1 }),
  VipMainPanel: panel<VipMainPanel>({
    prefab: '__subpack/VipMainPanel',
    openAnime: OpenAnime.None,
    initType: 1,
    ignorePadAdaptor: true,
  }),
})

declare module '@/ui/panels' {
  // Declaration merging takes the panel types from `panels`, so a panel added there needs no
  // second entry here.
  interface Panels extends Described<typeof panels> {}
}

addToMainScreen({
  vipNode: {
    slot: 'top',
    order: 0,
    prefab: 'hud/VipBadge',
    level: MainUiUnlockLv.vip,
    // The 1 is the fallback, so an explicit 0 is needed to make this false.
    setting: () => DATA.UserData.getCommonLocalData<number>(GameDefine.UserSettingKey.VipLock, 1) !== 0,
  },
})
