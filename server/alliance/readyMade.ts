import type { AllianceBasic } from '#/protocol/alliance'
import { Dice } from '../core/Dice'
import type { GameServer } from '../core/GameServer'
import type { Player } from '../core/Player'
import { Refusal } from '../core/refusals'
import { sharedSlice } from '../core/Slices'
import { today } from '../core/time'
import { lifeOf } from '../world/age'
import { isNeighbour, neighboursOf } from '../world/neighbours/neighbours'
import { type Alliance, allianceOf, allianceSlice, applicantsOf, boardOf } from './Alliance'
import { allianceDid } from './deeds'
import { catchUp } from './living'
import { found, join, registerOf } from './membership'
import { partsOf } from './parts'
import { addScore } from './scores'

/** The ranks of ready-made members after the leader, in their order. Later ones have rank 1. */
const RANKS = [4, 4, 3, 3, 2, 2]

/** Members are places in the list of neighbours; the first leads. */
const RIVALS: (Partial<AllianceBasic> & { manifesto: string; members: number[] })[] = [
  {
    name: 'BrassAnchors',
    tag: 'ANC',
    symbolColor: 8,
    manifesto: 'Everyone is welcome aboard. We help first and ask later.',
    members: [9, 12, 2, 0, 7, 5, 20, 21, 23, 24, 25],
  },
  {
    name: 'PaperKites',
    tag: 'KITE',
    symbolTotem: 2,
    symbolColor: 5,
    joinType: 1,
    manifesto: 'A calm crew that flies high. Knock, and we will open.',
    members: [6, 14, 10, 16, 26, 27, 37, 30],
  },
  {
    name: 'ClockworkCrew',
    tag: 'COG',
    symbolColor: 10,
    joinType: 1,
    levelLimit: 20,
    manifesto: 'Rallies on the hour, every hour. Veterans only.',
    members: [31, 28, 32, 34, 38, 39],
  },
  {
    name: 'CoralGuard',
    tag: 'REEF',
    symbolTotem: 2,
    symbolColor: 3,
    provinceLimit: 3,
    manifesto: 'We keep our own reef safe.',
    // Its leader is the first king, so he is a man.
    members: [36, 22, 29, 43],
  },
]
/** Who stands with the first rich player, and who has applied to him. */
const COMPANIONS = [17, 3, 1, 4, 8, 15, 11, 13, 33]
const APPLICANTS = [18, 42, 35]

const rivalsOf = sharedSlice(server =>
  RIVALS.map(({ manifesto, members, ...basic }) => {
    const [leader, ...others] = freeNeighbours(server, members)
    const alliance = found(server, leader!, basic)
    Object.assign(boardOf(alliance), { manifesto, notice: 'Welcome! Donate daily, and join the rallies.' })
    fill(alliance, others)
    allianceDid(alliance, 'donation', 2 * members.length)
    allianceDid(alliance, 'help', members.length)
    catchUp(alliance, lifeOf(server).began)
    return alliance
  }),
)

/** Every alliance of the server. The first call makes the neighbours and their alliances. */
export function allAlliances(server: GameServer): Alliance[] {
  rivalsOf(server)
  return [...registerOf(server).byId.values()]
}

export const findAlliance = (server: GameServer, id: number): Alliance | undefined =>
  allAlliances(server).find(alliance => alliance.id === id)

/** An alliance that a client has seen, and that may have been dissolved since. */
export function anyAlliance(server: GameServer, id: number): Alliance {
  const alliance = findAlliance(server, id)
  if (!alliance) throw new Refusal('100402')
  return alliance
}

/** The members whom the server plays. */
export const neighboursIn = (alliance: Alliance): Player[] => alliance.players.filter(isNeighbour)

const crewOf = allianceSlice(() => ({ isDue: false }))

/** A rich player leads an alliance. Its members come at his first login: making players now would recurse. */
export function foundForRich(server: GameServer, leader: Player): void {
  const names = new Set([...registerOf(server).byId.values()].map(({ basic }) => basic.name))
  let number = ''
  for (let next = 2; names.has(`TinToys${number}`); next++) number = String(next)
  const alliance = found(server, leader, { name: `TinToys${number}`, tag: `TIN${number}`, joinType: 1 })
  boardOf(alliance).notice = 'Donate daily, answer calls for help, and keep a march free for rallies.'
  crewOf(alliance).isDue = true
}

export function bringCrew(alliance: Alliance): void {
  if (!crewOf(alliance).isDue) return
  crewOf(alliance).isDue = false
  const { server } = alliance
  rivalsOf(server)
  const companions = freeNeighbours(server, COMPANIONS)
  fill(alliance, companions)
  // All five stars, so that their reward waits and the notice shows after it.
  for (const deed of ['donation', 'help', 'rallyBoss'] as const) allianceDid(alliance, deed, 20)
  if (companions.length > 0)
    for (const one of freeNeighbours(server, APPLICANTS)) applicantsOf(alliance).add(one)
}

const freeNeighbours = (server: GameServer, places: number[]) =>
  places.map(place => neighboursOf(server)[place]!).filter(one => !allianceOf(one).alliance)

/** Brings the members in, and gives the alliance a past. */
function fill(alliance: Alliance, members: Player[]) {
  for (const [i, member] of members.entries()) join(alliance, member, RANKS[i])
  const roll = new Dice(alliance.id)
  for (const member of alliance.players) {
    for (const daysAgo of [0, 3, 20]) {
      const day = today() - daysAgo
      addScore(member, 'contribution', 10 * roll.below(20 + 10 * daysAgo), day)
      addScore(member, 'bossDamage', 50 * roll.below(200 + 90 * daysAgo), day)
    }
  }
  for (const part of partsOf(alliance)) part.furnish?.(alliance)
}
