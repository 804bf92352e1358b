import data_config from '#/content/tables/settings/data_config'
import type { Player } from '../core/Player'
import { heroesOf, newHero } from './heroes'

/** The level at which heroes open, and the hero who then lands on the island. */
const LEVEL = Number(data_config.row(24001).value)
const HERO = Number(data_config.row(1008).value)

/** The player has just reached `level`. */
export function welcomeFirstHero(player: Player, level: number): void {
  const { heroes } = heroesOf(player)
  if (level !== LEVEL || heroes.has(HERO)) return
  const hero = newHero(HERO)
  heroes.set(HERO, hero)
  player.push('PUSH_HERO_INFO', { hero })
}
