import { ComponentBase } from '@/framework/component'
import { FMessageConnectionDelegate } from '@/framework/messages'

/**
 * Receives routed messages while it is enabled: a method `onFMessage_UPDATE_PROGRESS` is all it takes. A class that
 * overrides `cpnEnable` or `cpnDisable` calls the hook of this one too.
 */
export class FWSComponent extends ComponentBase {
  protected readonly mvcDelegate = new FMessageConnectionDelegate(this)

  override cpnEnable(): void {
    super.cpnEnable()
    this.mvcDelegate.connect()
  }

  override cpnDisable(): void {
    this.mvcDelegate.disconnect()
    super.cpnDisable()
  }
}
