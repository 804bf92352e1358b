import { KIND } from '#/content/tables/goods/newItem'
import { GameDefine } from '@/core/const'
import type { Feature } from '../core/Feature'
import { buffsOf } from './buffs'
import { buyEnergy, drinkEnergy } from './energy'
import { meansOf } from './means'
import { noticesOf } from './notices'
import { progressOf } from './progress'
import { runningStates, startState } from './states'
import { switchesFor } from './switches'

export default {
  login(player) {
    const { level, exp, tutorial, since } = progressOf(player)
    const { resources, energies } = meansOf(player)
    return {
      deviceId: player.account,
      regTime: since,
      level,
      exp,
      guide_info: String(tutorial),
      resource: resources,
      energy: energies,
      buffs: buffsOf(player),
      user_states: runningStates(player),
      switchs: switchesFor(player),
      abtest: [{ key: 'BatchMerge', open: true }],
      pushSwitch: noticesOf(player),
      challengeNum: 0,
    }
  },
  itemUses: {
    [KIND.energy]: drinkEnergy,
    [GameDefine.ItemType.Energy2]: drinkEnergy,
    [KIND.buff]: startState,
  },
  answers: {
    BuyEnergry: buyEnergy,
    SaveGuideStep({ player, params }) {
      const step = Number(params.text)
      if (step in GameDefine.GuideState) progressOf(player).tutorial = step
      return {}
    },
    SyncPushSwitch({ player, params }) {
      const notices = noticesOf(player)
      for (const key of Object.keys(notices)) notices[key] = Number(params.pushSwitch[key] !== 0)
      return {}
    },
    SyncAppPushToken: () => ({}),
  },
} satisfies Feature
