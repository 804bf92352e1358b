/*
 * Writes the player's VIP level into a label, when enabled and again on either of two events, and
 * opens the VIP screen on a click.
 */
import { DATA } from '@/data'
import type { Label } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { hearing } from '@/framework/events'
import { UI } from '@/ui'

/** The player's VIP level on the main screen. */
export class VipBadge extends ComponentBase {
  static override readonly hears = hearing<VipBadge>({
    VIP_DATA_CHANGE: 'vipChangeCallBack',
    MainUI_Update: 'vipChangeCallBack',
  })

  vipLabel!: Label

  override cpnEnable(): void {
    // Fills the label at once instead of waiting for the first event.
    this.vipChangeCallBack()
  }

  vipChangeCallBack(): void {
    this.vipLabel.text = String(DATA.UserData.VipLevel)
  }

  vipClick(): void {
    UI.OpenUI('VipMainPanel')
  }
}
