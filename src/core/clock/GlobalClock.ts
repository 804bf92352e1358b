import { FRAME_TASKS } from '@/display/frames'
import { ComponentBase } from '@/framework/component'
import { EVENT } from '@/framework/events'
import { findService, service } from '@/framework/service'
import { EventId, GameDefine } from '../const'

/** The game's global tick, in every scene. It lives on the panels' canvas. */
export class GlobalClock extends ComponentBase {
  override cpnUpdate(dt: number): void {
    FRAME_TASKS.working(dt)
  }

  override cpnUpdate1000MS(dt: number): void {
    this.UpdateEnergy()
    findService('share')?.lum_shareframeSync1000MS(dt)
  }

  /** Notifies the energy displays in the second in which a point regenerates. */
  UpdateEnergy(): void {
    const energy = service('data').UserData?.getEnergy(GameDefine.EnergyType.Action)
    if (energy && energy.LastSecPoint < energy.Point) EVENT.emit(EventId.ENERGY_UPDATE)
  }
}
