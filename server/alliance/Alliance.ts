import type { AllianceBasic } from '#/protocol/alliance'
import { LEADER_RANK } from '@/data/alliance/AllianceCommon'
import type { Push } from '../core/Feature'
import type { GameServer } from '../core/GameServer'
import { type Player, slice } from '../core/Player'
import { Slices } from '../core/Slices'

export const MEMBER_MAX = 30

/** A group of players. Like a player, it keeps its state in slices, so a refused request restores it. */
export class Alliance extends Slices {
  constructor(
    readonly server: GameServer,
    readonly id: number,
  ) {
    super()
  }

  /** Each member's rank, 1 to 5. Members come and go through `membership.ts`. */
  get members(): Map<Player, number> {
    return rosterOf(this)
  }

  get players(): Player[] {
    return [...this.members.keys()]
  }

  get leader(): Player {
    return this.players.find(player => this.rankOf(player) === LEADER_RANK)!
  }

  /** Name, tag, badge, colour and the conditions for joining. */
  get basic(): AllianceBasic {
    return basicOf(this)
  }

  /** 0 for a stranger. */
  rankOf(player: Player): number {
    return this.members.get(player) ?? 0
  }

  /** Sends a push to every member who is online. */
  readonly push: Push = (name, data) => {
    for (const player of this.members.keys()) player.push(name, data)
  }
}

/**
 * A feature's part of an alliance's state. It ends with the alliance.
 *
 *     const sciencesOf = allianceSlice(() => new Map<number, Science>())
 */
export function allianceSlice<S>(make: (alliance: Alliance) => S): (alliance: Alliance) => S {
  const key = {}
  return alliance => alliance.slice(key, make)
}

const rosterOf = allianceSlice(() => new Map<Player, number>())
const basicOf = allianceSlice(
  (): AllianceBasic => ({
    name: '',
    tag: '',
    symbolTotem: 1,
    symbolColor: 1,
    joinType: 0,
    levelLimit: 0,
    provinceLimit: -1,
  }),
)

/** The notice is for members, the manifesto for everybody. */
export const boardOf = allianceSlice(() => ({ notice: '', manifesto: '' }))

/** The players who wait to be let in, the oldest application first. */
export const applicantsOf = allianceSlice(() => new Set<Player>())

export const allianceOf = slice(() => ({
  alliance: null as Alliance | null,
  joinedBefore: false,
}))
