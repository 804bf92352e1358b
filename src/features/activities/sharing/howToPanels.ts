import { service } from '@/framework/service'
import { BaseUI } from '@/ui'

/** How to follow the official account. */
export class PublicAddressPanel extends BaseUI {
  override onShow(para: []): void {
    super.onShow(para)
    service('analytics').PostAction('OfficialAccountsClick')
  }
}

/** How to add the game to the favourites. */
export class FavWxPanel extends BaseUI {}
