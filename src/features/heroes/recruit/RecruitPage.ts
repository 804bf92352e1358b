import { ComponentBase } from '@/framework/component'
import { FMessageConnectionDelegate } from '@/framework/messages'

/** A page of the recruitment screen: it redraws when it shows, every second, and after each draw. */
export abstract class RecruitPage extends ComponentBase {
  private readonly messages = new FMessageConnectionDelegate(this)

  protected abstract refresh(): void

  override cpnEnable(): void {
    this.messages.connect()
    this.refresh()
  }

  override cpnDisable(): void {
    this.messages.disconnect()
  }

  override cpnUpdate1000MS(): void {
    this.refresh()
  }

  onFMessage_MVC_HERO_REFRESH(): boolean {
    this.refresh()
    return true
  }
}
