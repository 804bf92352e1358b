import type { Feature } from '../core/Feature'
import { equipmentOf, queuesOf } from './equipment'
import { research } from './research'
import { sciencesOf } from './sciences'

export default {
  login: player => ({
    sciences: [...sciencesOf(player)].map(([group, scienceId]) => ({ group, scienceId })),
    armyEquips: equipmentOf(player),
    orderQueues: queuesOf(player),
    timeDowns: [],
  }),
  answers: { Science_LevelUp: research },
} satisfies Feature
