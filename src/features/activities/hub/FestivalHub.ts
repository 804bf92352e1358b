import { DialogContentComponent } from '@/display/component'
import type { ActivityComponent } from './ActivityComponent'

/** Puts the hub of the festival's activities into the frame of a whole screen, whose title stays empty. */
export class FestivalHub extends DialogContentComponent {
  hub!: ActivityComponent

  override onShow(para: Parameters<ActivityComponent['onShow']>[0]): void {
    this.hub.onShow(para)
  }

  override renew(): void {
    this.hub.renew()
  }
}
