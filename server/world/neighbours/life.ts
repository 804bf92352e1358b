// The neighbours' time. Nothing ticks for them: they catch up when a player logs in or looks at the map.
import { income } from '#/content/tables/curves'
import { DAY, HOUR, WEEK } from '@/core/const/time'
import { ArmyState } from '@/data/home'
import type { GameServer } from '../../core/GameServer'
import type { Player } from '../../core/Player'
import { seconds } from '../../core/time'
import { islandOf } from '../../home/islands'
import { dischargeAll } from '../../hospital/wards'
import { meansOf } from '../../player/means'
import { progressOf } from '../../player/progress'
import { lifeOf } from '../age'
import { cityOf } from '../cities/City'
import { showCity } from '../cities/settling'
import { worldOf } from '../World'
import { levelAfter, progressIn, raiseTown } from './growth'

/** The levels at which they have begun. */
const LEVELS = [8, 12, 6, 14, 10, 7, 18, 9, 11, 22, 13]
/**
 * How much they play, against somebody who comes three times in two days. The fastest stay ahead of a player who comes
 * three times a day, and the slowest hardly get on.
 */
const PACES = [1, 0.5, 2, 0.01, 1.5, 0.25, 0.8]
/** Each week another seventh of them has a shield. */
const SHIELDED = 7
/** Their coins are at most the income of so many minutes. */
const SAVINGS = 240

/** The level of the neighbour in this place of the list at this second, with his share of the next one. */
export function levelAt(server: GameServer, index: number, second = seconds()): number {
  const days = Math.max(0, second - lifeOf(server).began) / DAY
  return levelAfter(days, LEVELS[index % LEVELS.length]!, PACES[index % PACES.length]!)
}

/** Lets them catch up with the time, at most once an hour. */
export function liveOn(server: GameServer): void {
  const life = lifeOf(server)
  const minutes = Math.floor((seconds() - life.lived) / 60)
  if (seconds() < life.lived + HOUR) return
  life.lived = seconds()
  for (const [index, player] of life.people.entries()) {
    rest(player)
    grow(player, index)
    earnOn(player, minutes)
    showCity(worldOf(server), player)
  }
}

/** Gives a neighbour the level, the town, the army and the shield that he has by now. */
export function grow(player: Player, index: number): void {
  const { server } = player
  const { began } = lifeOf(server)
  const progress = progressOf(player)
  // What he has won before a player's eyes may have brought him further.
  const level = Math.max(levelAt(server, index), progress.level)
  const reached = progressIn(level)
  Object.assign(progress, reached, { exp: Math.max(reached.exp, progress.exp), since: seconds() })
  raiseTown(player, level)
  const week = Math.floor((seconds() - began) / WEEK)
  if ((index + week) % SHIELDED === SHIELDED - 1) cityOf(player).shieldTime = began + (week + 1) * WEEK
}

/** His worker and his hospital have mended all units since their last fight. */
export function rest(player: Player): void {
  const { troops } = islandOf(player)
  if (troops.some(({ state }) => state === ArmyState.Hospital)) dischargeAll(player)
  for (const unit of troops) if (unit.state === ArmyState.Injured) unit.state = ArmyState.Normal
}

function earnOn(player: Player, minutes: number) {
  const { resources } = meansOf(player)
  const earned = income(progressOf(player).level)
  resources.coin = Math.min(resources.coin + minutes * earned, SAVINGS * earned)
}
