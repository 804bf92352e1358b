import type { EnergyRecord } from '#/protocol/player'
import { EventId, GameDefine } from '@/core/const'
import { SETTING } from '@/core/const/settings'
import { setting } from '@/core/table'
import { EVENT } from '@/framework/events'
import { eachEntry, type LoginSteps, type UserData } from '../store'
import { EnergyData } from './EnergyData'
import { ResourceData } from './ResourceData'

declare module '@/framework/events' {
  interface EventValues {
    /** With the push that changed it; without one when energy has grown back. */
    ENERGY_UPDATE: [push?: { type?: number; reason?: string }]
  }
}

/** The player's resources and energies. */
export class Means {
  readonly Resource = new ResourceData()
  private energies: EnergyData[] = []

  UpdateResource(data: Record<string, number | undefined>): void {
    this.Resource.UpdateData(data)
  }

  UpdateEnergys(this: UserData, list?: EnergyRecord[] | null): void {
    this.energies = []
    eachEntry(list, 'updateEnergys::data', data => {
      const energy = new EnergyData()
      energy.UpdateData(data, this.Buff)
      this.energies.push(energy)
    })
  }

  /** Updates an energy; types that the login did not list are ignored. */
  UpdateEnergy(this: UserData, data: EnergyRecord): void {
    this.getEnergy(data.type)?.UpdateData(data, this.Buff)
  }

  /** The energy that the player can spend on work, scouts and attacks. */
  get actionEnergy(): number {
    return this.getEnergy(GameDefine.EnergyType.Action)?.Point ?? 0
  }

  getEnergy(type?: number): EnergyData | undefined {
    return this.energies.find(energy => energy.Type === type)
  }

  setEnergy(type: GameDefine.EnergyType, point: number): void {
    const energy = this.getEnergy(type)
    if (!energy) return
    energy.setPoint(point)
    EVENT.emit(EventId.ENERGY_UPDATE)
  }

  getAttackCostEnergy(): number {
    return setting(SETTING.attackEnergy, 5)
  }

  static readonly login: LoginSteps = {
    energy: (user, list) => user.UpdateEnergys(list),
    resource: (user, data) => data && user.UpdateResource(data),
  }
}
