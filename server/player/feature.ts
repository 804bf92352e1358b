/*
 * Connects the player modules to the rest of the server. At login it fills the reply from the
 * player's stored progress, means and notices and from the buffs, states and switches worked out
 * at that moment. Item uses, level-ups and energy purchases go straight to functions of the energy
 * and state modules. The answers written here change just the tutorial step and the notification
 * choices.
 */
import { KIND } from '#/content/tables/goods/newItem'
import { GameDefine } from '@/core/const'
import type { Feature } from '../core/Feature'
import { buffsOf } from './buffs'
import { buyEnergy, drinkEnergy, refillEnergy } from './energy'
import { meansOf } from './means'
import { noticesOf } from './notices'
import { progressOf } from './progress'
import { runningStates, startState } from './states'
import { switchesFor } from './switches'

export default {
  login(player, reply) {
    const { level, exp, tutorial, since } = progressOf(player)
    const { resources, energies } = meansOf(player)
    reply.deviceId = player.account
    reply.regTime = since
    reply.level = level
    reply.exp = exp
    reply.guide_info = String(tutorial)
    reply.resource = resources
    // The records go out as last stored: each `point` belongs to its `syncTime` and is not
    // advanced to the present as `energyNow` would do.
    reply.energy = energies
    reply.buffs = buffsOf(player)
    reply.user_states = runningStates(player)
    reply.switchs = switchesFor(player)
    reply.abtest = [{ key: 'BatchMerge', open: true }]
    reply.pushSwitch = noticesOf(player)
    reply.challengeNum = 0
  },
  levelReached: refillEnergy,
  itemUses: {
    [KIND.energy]: drinkEnergy,
    [GameDefine.ItemType.Energy2]: drinkEnergy,
    [KIND.buff]: startState,
  },
  answers: {
    BuyEnergry: buyEnergy,
    // Text that is no number becomes NaN, which is no key of `GuideState`; the stored step then
    // stays, and the reply is the same.
    SaveGuideStep({ player, params }) {
      const step = Number(params.text)
      if (step in GameDefine.GuideState) progressOf(player).tutorial = step
      return {}
    },
    // The loop runs over the stored keys, so a request can't add new ones. A key that it leaves
    // out is set to 1, because undefined differs from 0.
    SyncPushSwitch({ player, params }) {
      const notices = noticesOf(player)
      for (const key of Object.keys(notices)) notices[key] = Number(params.pushSwitch[key] !== 0)
      return {}
    },
    SyncAppPushToken: () => ({}),
  },
} satisfies Feature
