import { SceneName } from '@/boot/scenes'
import { GameDefine } from '@/core/const'
import { OnWorldClick } from '@/features/world'
import { service } from '@/framework/service'
import { UI } from '@/ui'

/** Where a table's button leads, by its purpose. */
const JUMPS: Record<number, ((para: number) => unknown) | undefined> = {
  1: () => service('scenes').curSceneName !== SceneName.WORLD && OnWorldClick(),
  2: () => UI.OpenUI('HeroRecruitPopup'),
  3: activityId => UI.openAnew('ActivityPanel', activityId > 0 ? { activityId } : undefined),
  4: () => UI.OpenUI('GiftShopPanel', { tabType: GameDefine.GiftShopTabType.ITEM_SHOP }),
  5: () => service('alliance').onAllianceBtnClick(),
  6: offerId => offerId && service('exchange').tryShowByGiftId(offerId),
}

/** Follows a button whose purpose and parameter come from a table. An unknown purpose does nothing. */
export function jumpTo(purpose?: number | string | null, para?: number | string | null): void {
  JUMPS[Number(purpose)]?.(Number(para ?? 0))
}
