import type { Player } from '../core/Player'
import { coinsIn } from '../home/income'

/** What a shake is worth, in seconds of the island's income. */
const WORTH = 600

/** What one shake of the coin tree brings, before its multiplier. */
export const coinsInShake = (player: Player): number => coinsIn(player, WORTH)
