import { SETTING } from '@/core/const/settings'
import { secondsToHours } from '@/core/world/worldBoss'
import { defenceOf } from '../battle/defence'
import { simulate } from '../battle/fight'
import type { GameServer } from '../core/GameServer'
import { sharedSlice } from '../core/Slices'
import { settingList } from '../core/settings'
import { at, seconds } from '../core/time'
import { islandOf } from '../home/islands'
import { progressOf } from '../player/progress'
import { centreOf, FIRST_PROVINCE } from '../world/cities/settling'
import { firstAround } from '../world/map/places'
import { neighboursOf } from '../world/neighbours/neighbours'
import { worldOf } from '../world/World'
import { BOSS, LEAST_HP, WorldBoss } from './WorldBoss'

const HOURS = settingList(SETTING.worldBossHours)
/** Seconds for which the boss stays after an opening hour. */
const STAY = 20 * 60
/** The boss's place, from the centre of the province in which most players live, and the size of the area that is stocked first. */
const LAIR = { dx: 7, dy: -15, width: 8, height: 8 }
/** Neighbours who have struck before the first player comes. */
const RIVALS = 5
/**
 * The boss grows with them: it takes so many times their power. One strike deals about ten times the striker's, so three
 * quarters are left for the players.
 */
const TOUGHNESS = 40

/** Every visit so far, oldest first: a battle report leads to its ranking long after. */
export const visitsOf = sharedSlice((): WorldBoss[] => [])

/** The boss on the map. It appears when somebody first asks during its time, as each client on the map does. */
export function bossNow(server: GameServer): WorldBoss | undefined {
  const now = seconds()
  const left = Math.min(...secondsToHours(HOURS, now - STAY + 1)) + 1
  if (left > STAY) return undefined
  const last = visitsOf(server).at(-1)
  const boss = last?.endTime === now + left ? last : appear(server, now + left)
  return boss.isHere ? boss : undefined
}

/** A visit before the server's start, for ready-made reports. Only its ranking is left. */
export function earlierVisit(server: GameServer): WorldBoss {
  const visits = visitsOf(server)
  const boss = new WorldBoss(worldOf(server), visits.length + 1, centreOf(FIRST_PROVINCE), 0)
  visits.unshift(boss)
  return boss
}

function appear(server: GameServer, endTime: number): WorldBoss {
  const [world, visits, centre] = [worldOf(server), visitsOf(server), centreOf(FIRST_PROVINCE)]
  const lair = { ...LAIR, x: centre.x + LAIR.dx, y: centre.y + LAIR.dy }
  world.unfold(lair)
  const place = firstAround(lair, one => world.wilds.hasRoom(one) && world.tiles.isFree(one, 4))
  const rivals = neighboursOf(server)
    .filter(one => progressOf(one).level >= BOSS.player_level)
    .slice(0, RIVALS)
  const power = rivals.reduce((sum, rival) => sum + islandOf(rival).power, 0)
  const hp = Math.max(LEAST_HP, TOUGHNESS * power)
  const boss = new WorldBoss(world, visits.length + 1, place, endTime, hp)
  visits.push(boss)
  world.tiles.put(boss)
  at(endTime, () => boss.leave())
  for (const rival of rivals) {
    const force = defenceOf(rival)
    if (force.stacks.length > 0) boss.meet(force, simulate)
  }
  return boss
}
