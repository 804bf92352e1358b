/*
 * Sells a fund that pays gold once for each level in its rules that the player has reached. One
 * record per player holds whether the fund is open and which levels are paid; buying opens it, and
 * the answer adds to it.
 */
import { GiftType } from '@/core/const/offers'
import { SETTING } from '@/core/const/settings'
import { parseFundRules } from '@/core/tools/rules/growthFund'
import type { Feature } from '../core/Feature'
import { slice } from '../core/Player'
import { must, Refusal } from '../core/refusals'
import { settingText } from '../core/settings'
import { progressOf } from '../player/progress'
import { give } from '../player/rewards'

const RULES = parseFundRules(settingText(SETTING.growthFundRules))

const fundOf = slice(() => ({ isOpen: 0, hasGot: [] as number[] }))

export default {
  login(player, reply) {
    reply.growFund = fundOf(player)
  },
  offers: {
    kinds: {
      [GiftType.GROWTH_FUND]: {
        onSale: player => !fundOf(player).isOpen,
        deliver(player) {
          fundOf(player).isOpen = 1
          player.push('PUSH_GROWTH_FUND', fundOf(player))
        },
      },
    },
  },
  answers: {
    GROWTH_FUND_GET_REWARD({ player, params: { level } }) {
      const [fund, rule] = [fundOf(player), RULES.find(one => one.level === level)]
      // A level that has no rule ends here, before the fund or the player's level is looked at.
      must(rule)
      if (!fund.isOpen) throw new Refusal('102078')
      if (progressOf(player).level < level) throw new Refusal('100090', level)
      if (fund.hasGot.includes(level)) throw new Refusal('102316')
      // Entered before the push, so the client sees the level as taken, and before the gold is
      // given, so the check above stops a second claim.
      fund.hasGot.push(level)
      player.push('PUSH_GROWTH_FUND', fund)
      return give(player, { resource: { gold: rule.gold } })
    },
  },
} satisfies Feature
