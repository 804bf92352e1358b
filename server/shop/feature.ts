import type { Feature } from '../core/Feature'
import { buyingAnswers, timesBought } from './buying'
import { limitedAnswers, limitedShelf, refreshCounters } from './limited'

export default {
  login(player) {
    return {
      shoplimit: timesBought(player),
      timeLimitShop: limitedShelf(player),
      ...refreshCounters(player),
    }
  },
  answers: [buyingAnswers, limitedAnswers],
} satisfies Feature
