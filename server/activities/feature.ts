import type { Feature } from '../core/Feature'
import { EXCHANGE } from './exchanges'
import { activityAnswers } from './running'
import { tradeAnswers } from './trades'
import { wheelAnswers } from './wheel'

export default {
  answers: [activityAnswers, tradeAnswers, wheelAnswers],
  activities: [EXCHANGE],
} satisfies Feature
