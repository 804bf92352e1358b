import { ComponentBase } from '@/framework/component'

/** A page of the recruitment screen: it redraws when it shows, every second, and after each draw. */
export abstract class RecruitPage extends ComponentBase {
  protected abstract refresh(): void

  override cpnEnable(): void {
    this.refresh()
  }

  override cpnUpdate1000MS(): void {
    this.refresh()
  }

  onFMessage_MVC_HERO_REFRESH(): boolean {
    this.refresh()
    return true
  }
}
