import { BaseUI } from '@/ui'

/** The old list of boxed units is switched off, since the bag shows them: it closes as soon as it opens. */
export class ArmyBoxPanel extends BaseUI {
  override onShow(_: []): void {
    this.scheduleOnce(() => this.close())
  }
}
