import { FRAME_TASKS } from '@/display/frames'
import { ComponentBase } from '@/framework/component'
import { EVENT } from '@/framework/events'
import { findService, service } from '@/framework/service'
import { EventId, GameDefine } from '../const'

/** The game's heartbeat, whatever scene shows: it lies on the canvas of the panels. */
export class GlobalClock extends ComponentBase {
  override cpnUpdate(dt: number): void {
    FRAME_TASKS.working(dt)
  }

  override cpnUpdate1000MS(dt: number): void {
    this.UpdateEnergy()
    findService('share')?.lum_shareframeSync1000MS(dt)
  }

  /** Energy returns by itself: its displays are told in the second in which it gains a point. */
  UpdateEnergy(): void {
    const energy = service('data').UserData?.getEnergy(GameDefine.EnergyType.Action)
    if (energy && energy.LastSecPoint < energy.Point) EVENT.emit(EventId.ENERGY_UPDATE)
  }
}
