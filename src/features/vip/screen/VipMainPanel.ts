import { DATA } from '@/data'
import { hearing } from '@/framework/events'
import { BaseUI, tip } from '@/ui'
import { TOP_LEVEL } from './privileges'
import type { VipDownItem } from './VipDownItem'
import type { VipUpItem } from './VipUpItem'

/** The player's VIP level and progress, and the privileges of each level to leaf through. */
export class VipMainPanel extends BaseUI {
  static override readonly hears = hearing<VipMainPanel>({ VIP_DATA_CHANGE: 'refreshByNotice' })

  header!: VipUpItem
  privileges!: VipDownItem
  /** The points that were read last; a kept panel stays on its page while they haven't changed. */
  private _curExp = -1
  private _realVip = -1
  /** The level whose privileges show. */
  private _nowVip = 1

  override onShow(para: []): void {
    super.onShow(para)
    if (this.hasChanged) this.initData()
    this.refreshUI()
  }

  lookLeft(): void {
    if (this._nowVip <= 1) tip('vip023')
    else this.privileges.refreshUI(--this._nowVip)
  }

  lookRight(): void {
    if (this._nowVip >= TOP_LEVEL) tip('vip024')
    else this.privileges.refreshUI(++this._nowVip)
  }

  private get hasChanged(): boolean {
    const { VipLevel, VipExp } = DATA.UserData
    return VipLevel !== this._realVip || VipExp !== this._curExp
  }

  /**
   * Each notice turns to the player's own level, also one without a change, as after a login. Only the purchase of the
   * gift that shows keeps its page.
   */
  refreshByNotice(): void {
    const { _nowVip: shown } = this
    this.initData()
    if (this.privileges.gift.takePurchase()) this._nowVip = shown
    this.refreshUI()
  }

  private initData() {
    this._realVip = DATA.UserData.VipLevel
    this._curExp = DATA.UserData.VipExp
    this._nowVip = Math.max(1, this._realVip)
  }

  private refreshUI() {
    this.header.refreshUI(this._realVip)
    this.privileges.refreshUI(this._nowVip)
  }
}
