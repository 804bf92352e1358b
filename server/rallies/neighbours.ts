// The ready-made neighbours in a player's alliance: they join his rallies, open their own, and lend him a guard.
import { isTooHighToHelp } from '@/core/tools/rules/donations'
import type { Force } from '../battle/forces'
import type { GameServer } from '../core/GameServer'
import { type Player, slice } from '../core/Player'
import { at, seconds } from '../core/time'
import { progressOf } from '../player/progress'
import { cityOf } from '../world/cities/City'
import { travelTime } from '../world/marches/travelTime'
import { isNeighbour } from '../world/neighbours/neighbours'
import { restedForce, tries } from '../world/neighbours/outings'
import { type World, worldOf } from '../world/World'
import { findBoss, WEAKEST } from './bosses'
import { MOST_MEMBERS, Rally, ralliesOf, sideOf } from './Rally'
import { historyOf, reinforce } from './reinforcements'

/** Seconds from one neighbour who joins to the next. */
const BETWEEN_JOINS = 6
/** Seconds until a neighbour first opens a rally, between his rallies, and for which each gathers. */
const OWN_RALLY = { first: 150, pause: 600, gathers: 300 }
/** Units that a neighbour lends to a city. */
const GUARD = 2

/** The neighbours in the player's alliance, nearest first. */
function alliesOf(server: GameServer, player: Player): Player[] {
  const way = (one: Player) => travelTime(one, cityOf(one), cityOf(player))
  return sideOf(player)
    .filter(one => one !== player && isNeighbour(one) && !server.sessionOf(one))
    .sort((a, b) => way(a) - way(b))
}

/** Does the deed with up to `most` of the neighbour's units. False when he has none at home, or is refused. */
function sends(neighbour: Player, most: number, deed: (force: Force) => unknown): boolean {
  const force = restedForce(neighbour)
  let left = most
  const stacks = force.stacks.filter(({ units }) => (left -= units.length) >= 0)
  return stacks.length > 0 && tries(() => deed({ ...force, stacks }))
}

/**
 * Neighbours who can be there in time join one by one. They leave a place for each ally who is playing, and the veterans
 * among them leave the victory to him.
 */
export function callNeighbours(rally: Rally, asked: Player[] = []): void {
  const { world, leader } = rally
  at(seconds() + BETWEEN_JOINS, () => {
    if (!ralliesOf(world.server).has(rally) || !rally.isGathering) return
    const kept = sideOf(leader).filter(one => world.server.sessionOf(one) && !rally.has(one)).length
    const free = MOST_MEMBERS - rally.marches.length
    const share = Math.floor((rally.capacity - rally.size) / free)
    const joins = (one: Player) =>
      !asked.includes(one) &&
      !isTooHighToHelp(progressOf(one).level, progressOf(leader).level) &&
      seconds() + travelTime(one, cityOf(one), cityOf(leader)) < rally.startTime &&
      sends(one, share, force => rally.join(one, force))
    const joined = free > kept ? alliesOf(world.server, leader).find(joins) : undefined
    // One whom the leader has sent back doesn't come again.
    callNeighbours(rally, joined ? [...asked, joined] : asked)
  })
}

const watchOf = slice(() => ({ isRunning: false }))

/** Lets the neighbours open rallies and lend guards for as long as the player plays. */
export function keepAlliesActive(server: GameServer, player: Player, pause = OWN_RALLY.first): void {
  if (watchOf(player).isRunning) return
  watchOf(player).isRunning = true
  at(seconds() + pause, () => {
    watchOf(player).isRunning = false
    if (!server.sessionOf(player)) return
    if (cityOf(player).place) {
      openRally(worldOf(server), player)
      lendGuard(worldOf(server), player)
    }
    keepAlliesActive(server, player, OWN_RALLY.pause)
  })
}

function openRally(world: World, player: Player) {
  const allies = alliesOf(world.server, player)
  if ([...ralliesOf(world.server)].some(({ leader }) => allies.includes(leader))) return
  allies.some(leader => {
    // The weakest bosses, which the neighbours can beat without the player.
    const boss = progressOf(leader).level >= WEAKEST && findBoss(world, leader, WEAKEST)
    return (
      boss &&
      sends(leader, Infinity, force =>
        callNeighbours(new Rally(world, leader, boss, force, OWN_RALLY.gathers)),
      )
    )
  })
}

/** Lends a guard to a city that has never had one. */
function lendGuard(world: World, player: Player) {
  if (historyOf(player).records.length > 0) return
  alliesOf(world.server, player).some(one =>
    sends(one, GUARD, force => reinforce(world, one, cityOf(player), force)),
  )
}
