import { SETTING } from '@/core/const/settings'
import type { Player } from '../core/Player'
import { setting } from '../core/settings'
import { addHero, heroesOf } from './heroes'

/** The level at which heroes open, and the hero who then lands on the island. */
const LEVEL = setting(SETTING.heroesLevel)
const HERO = setting(SETTING.firstHero)

/** The player has just reached `level`. */
export function welcomeFirstHero(player: Player, level: number): void {
  if (level === LEVEL && !heroesOf(player).heroes.has(HERO)) addHero(player, HERO)
}
