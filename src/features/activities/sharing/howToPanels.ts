import { findService } from '@/framework/service'
import { BaseUI } from '@/ui'

/** How to follow the official account. */
export class PublicAddressPanel extends BaseUI {
  override onShow(para: []): void {
    super.onShow(para)
    findService('analytics')?.PostAction('OfficialAccountsClick')
  }
}

/** How to add the game to the favourites. */
export class FavWxPanel extends BaseUI {}
