/*
 * Sends the stored defence plan at login and takes changes to it.
 */
import type { Feature } from '../core/Feature'
import { defencePlanOf, setDefence } from './defence'

export default {
  login(player, reply) {
    reply.defenseArmyInfo = defencePlanOf(player).slots
  },
  answers: { SetDefenseArmy: setDefence },
} satisfies Feature
