/*
 * Lists the learned science of each group at login and hands level-up requests to research.
 */
import type { Feature } from '../core/Feature'
import { research } from './research'
import { sciencesOf } from './sciences'

export default {
  login(player, reply) {
    reply.sciences = [...sciencesOf(player)].map(([group, scienceId]) => ({ group, scienceId }))
    reply.timeDowns = []
  },
  answers: { Science_LevelUp: research },
} satisfies Feature
