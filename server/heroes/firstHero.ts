import data_config from '#/content/tables/settings/data_config'
import type { Player } from '../core/Player'
import { addHero, heroesOf } from './heroes'

/** The level at which heroes open, and the hero who then lands on the island. */
const LEVEL = Number(data_config.row(24001).value)
const HERO = Number(data_config.row(1008).value)

/** The player has just reached `level`. */
export function welcomeFirstHero(player: Player, level: number): void {
  if (level === LEVEL && !heroesOf(player).heroes.has(HERO)) addHero(player, HERO)
}
