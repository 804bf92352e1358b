/*
 * Ties two bag items to the summoning of monsters, and reports where the player's camps stand.
 */
import { KIND } from '#/content/tables/goods/newItem'
import type { Feature } from '../core/Feature'
import { campsOf, findCamp, lureMonster } from './summoned'

export default {
  itemUses: { [KIND.helpLetter]: findCamp, [KIND.monsterLure]: lureMonster },
  answers: { GetRefugee: ({ player }) => ({ points: campsOf(player) }) },
} satisfies Feature
