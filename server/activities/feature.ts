import type { Feature } from '../core/Feature'
import { activityAnswers } from './running'
import { wheelAnswers } from './wheel'

export default { answers: [activityAnswers, wheelAnswers] } satisfies Feature
