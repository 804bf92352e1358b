/*
 * Connects both shops to the server: their answers are registered, and login replies carry
 * purchase counts, the limited shelf and refresh counters.
 */
import type { Feature } from '../core/Feature'
import { buyingAnswers } from './buying'
import { limitedAnswers, limitedShelf, refreshCounters } from './limited'
import { timesBought } from './limits'

export default {
  login(player, reply) {
    reply.shoplimit = timesBought(player)
    reply.timeLimitShop = limitedShelf(player)
    Object.assign(reply, refreshCounters(player))
  },
  answers: [buyingAnswers, limitedAnswers],
} satisfies Feature
