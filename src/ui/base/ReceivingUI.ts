import { FMessageConnectionDelegate } from '@/framework/messages'
import { BaseUI } from './BaseUI'

/** A panel that receives routed messages while it is enabled. */
export class ReceivingUI extends BaseUI {
  private readonly delegate = new FMessageConnectionDelegate(this)

  override cpnEnable(): void {
    super.cpnEnable()
    this.delegate.connect()
  }

  override cpnDisable(): void {
    this.delegate.disconnect()
    super.cpnDisable()
  }
}
