/*
 * Adds up the attacks on one boss and derives two rankings from them, of players and of alliances.
 * `add` keeps one entry per player in a map, and both rankings are worked out from that map at
 * each read, so no second total has to be kept in step.
 */
import { type Alliance, allianceOf } from '../alliance/Alliance'
import type { Player } from '../core/Player'

export interface PlayerScore {
  player: Player
  /** The alliance of his last attack. */
  alliance: Alliance | null
  damage: number
  attacks: number
}

export interface AllianceScore {
  alliance: Alliance
  damage: number
  /** The players who took part. */
  members: Player[]
}

const byDamage = (a: { damage: number }, b: { damage: number }) => b.damage - a.damage

/** Who has dealt how much to one boss. Both rankings begin with the first place. */
export class Scores {
  private readonly byPlayer = new Map<Player, PlayerScore>()

  add(player: Player, dealt: number): void {
    const { damage = 0, attacks = 0 } = this.of(player) ?? {}
    const alliance = allianceOf(player).alliance ?? null
    // The whole sum moves to the alliance of the last attack: 100 dealt for one and then 50 for
    // another count as 150 for the second.
    this.byPlayer.set(player, { player, alliance, damage: damage + dealt, attacks: attacks + 1 })
  }

  of(player: Player): PlayerScore | undefined {
    return this.byPlayer.get(player)
  }

  get players(): PlayerScore[] {
    return [...this.byPlayer.values()].sort(byDamage)
  }

  get alliances(): AllianceScore[] {
    const sums = new Map<Alliance, AllianceScore>()
    for (const { player, alliance, damage } of this.byPlayer.values()) {
      if (!alliance) continue
      const sum = sums.get(alliance) ?? { alliance, damage: 0, members: [] }
      sum.damage += damage
      sum.members.push(player)
      sums.set(alliance, sum)
    }
    return [...sums.values()].sort(byDamage)
  }
}
