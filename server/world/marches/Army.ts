import army from '#/content/tables/army/army'
import type { ArmyRecord } from '@/data/home'
import type { Player } from '../../core/Player'
import { withEffects } from '../../player/buffs'

/** The type of the buffs that raise what an army carries. */
const LOAD = 159

/** The units and heroes of a march. They are marked as away from leaving until they are home again. */
export class Army {
  constructor(
    private readonly owner: Player,
    readonly units: ArmyRecord[],
  ) {}

  leaveHome(): void {
    this.mark(1)
  }

  comeHome(): void {
    this.mark(0)
  }

  /** How much it carries. */
  load(of: 'load' | 'load_coin'): number {
    const sum = this.units.reduce((load, { armyId }) => load + army.row(armyId)[of], 0)
    return Math.floor(withEffects(this.owner, LOAD, sum))
  }

  private mark(away: 0 | 1) {
    for (const unit of this.units) unit.march = away
    this.owner.push('USERARMY_MARCHSTATE', { armyInfos: this.units })
  }
}
