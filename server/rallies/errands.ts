// The two kinds of marches in a rally. They aren't listed with the world's errands, so only a rally can start them.
import { GameDefine } from '@/core/const'
import type { Player } from '../core/Player'
import type { Tile } from '../world/map/Tiles'
import type { Errand, Terms } from '../world/marches/Errand'
import type { March } from '../world/marches/March'
import type { Rally } from './Rally'

const UNDER_WAY = 'rally_under_way'

/** The leader's march: it waits at home, then takes the whole rally to the target. */
export class Leading implements Errand {
  constructor(protected readonly party: Rally) {}

  accepts = (_: Tile): _ is Tile => true

  check(player: Player): Terms {
    const { errand, target, world } = this.party
    return errand.check(player, target, world)
  }

  arrive(_: March): void {
    this.party.strike()
  }

  changed(march: March): void {
    this.party.update(march)
  }

  letsHurry(player: Player): boolean {
    return this.party.has(player)
  }

  forbids({ state }: March, what: 'recall' | 'speedUp'): string | undefined {
    const isBound = !this.party.isGathering && state !== GameDefine.MarchState.RETURNING
    return what === 'recall' && isBound ? UNDER_WAY : undefined
  }
}

/** A member's march to the leader's city. Only an attack on a city costs him energy. */
export class Joining extends Leading {
  override check(): Terms {
    const { victim, lead } = this.party
    return { energy: victim && lead.terms.energy, endsShield: victim && lead.terms.endsShield }
  }

  override arrive(march: March): void {
    this.party.welcome(march)
  }
}
