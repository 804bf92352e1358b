import type { Feature } from '../core/Feature'
import { equipmentOf, queuesOf } from './equipment'
import { research } from './research'
import { sciencesOf } from './sciences'

export default {
  login(player, reply) {
    reply.sciences = [...sciencesOf(player)].map(([group, scienceId]) => ({ group, scienceId }))
    reply.armyEquips = equipmentOf(player)
    reply.orderQueues = queuesOf(player)
    reply.timeDowns = []
  },
  answers: { Science_LevelUp: research },
} satisfies Feature
