import type { Feature } from '../core/Feature'
import { buyingAnswers, timesBought } from './buying'
import { limitedAnswers, limitedShelf, refreshCounters } from './limited'

export default {
  login(player, reply) {
    reply.shoplimit = timesBought(player)
    reply.timeLimitShop = limitedShelf(player)
    Object.assign(reply, refreshCounters(player))
  },
  answers: [buyingAnswers, limitedAnswers],
} satisfies Feature
