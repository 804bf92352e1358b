/*
 * Fills the banner and the period text of the double recharge tab, and opens the shop on its basic
 * gifts when the player follows the button.
 */
import { GameDefine } from '@/core/const'
import { LOCAL } from '@/core/local'
import { GameTools } from '@/core/tools'
import { UI } from '@/ui'
import type { ActivityConfig } from '../model/records'
import { ActivityView } from '../views/ActivityView'

/** Announces that the server doubles recharges, and leads to the shop. */
export class ActivityDoubleRecharge extends ActivityView {
  GoRecharge(): void {
    UI.OpenUI('GiftShopPanel', { tabType: GameDefine.GiftShopTabType.BASE_GIFT })
  }

  protected override periodOf({ begintime, endtime }: ActivityConfig): string {
    // Both times are needed; a missing one defaults to -1 and leaves the period empty.
    if (begintime <= 0 || endtime <= 0) return ''
    return `${LOCAL.getText('112118')}:${[begintime, endtime].map(GameTools.GetTimeShow_Day).join('-')}`
  }

  protected override open(): void {
    this.banner?.showTexts('112112', '112113')
  }
}
