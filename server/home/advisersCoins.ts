import { SETTING } from '@/core/const/settings'
import type { Answers } from '../core/Feature'
import { slice } from '../core/Player'
import { CHANGED, must } from '../core/refusals'
import { setting } from '../core/settings'
import { progressOf } from '../player/progress'
import { earn } from '../player/purse'

/** The adviser's one-time gift of coins, offered below a certain level. */
const LEVEL = setting(SETTING.adviserCoinsBelowLevel)
const AMOUNT = setting(SETTING.adviserCoins)

/** How much of the gift the player has taken. */
export const advisersCoinsOf = slice(() => ({ taken: 0 }))

export const adviserAnswers = {
  GET_NPC_COIN({ player }) {
    const gift = advisersCoinsOf(player)
    must(gift.taken === 0 && progressOf(player).level < LEVEL, CHANGED)
    gift.taken = AMOUNT
    earn(player, { coin: AMOUNT })
    return { npcCoin: gift.taken }
  },
} satisfies Answers
