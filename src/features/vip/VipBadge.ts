import { EventId } from '@/core/const'
import { DATA } from '@/data'
import type { Label } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { EVENT } from '@/framework/events'
import { UI } from '@/ui'

const CHANGES = ['VIP_DATA_CHANGE', EventId.MainUI_Update] as const

/** The player's VIP level on the main screen. */
export class VipBadge extends ComponentBase {
  vipLabel!: Label

  override cpnEnable(): void {
    this.vipChangeCallBack()
    for (const event of CHANGES) EVENT.on(event, this.vipChangeCallBack, this)
  }

  override cpnDisable(): void {
    for (const event of CHANGES) EVENT.off(event, this.vipChangeCallBack, this)
  }

  vipChangeCallBack(): void {
    this.vipLabel.text = String(DATA.UserData.VipLevel)
  }

  vipClick(): void {
    UI.OpenUI('VipMainPanel')
  }
}
