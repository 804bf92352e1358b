/*
 * Lets members of an alliance ask each other for coins, and hands newcomers a single gift. A
 * player has one request at a time: he opens it, an ally pays the coins and is recorded as its
 * helper, and the asker collects them, which clears it for the next. Requests and the day's counts
 * live in `./requests`; the answers here check the limits and move coins and honour.
 */
import reward from '#/content/tables/goods/reward'
import { SETTING } from '@/core/const/settings'
import { isTooHighToHelp } from '@/core/tools/rules/donations'
import { ownAlliance } from '../alliance/rights'
import { earnHonour } from '../alliance/scores'
import type { Feature } from '../core/Feature'
import { slice } from '../core/Player'
import { must, Refusal } from '../core/refusals'
import { setting } from '../core/settings'
import { mustHaveSeen } from '../core/sight'
import { progressOf } from '../player/progress'
import { earn, pay } from '../player/purse'
import { give, rewardOfRow } from '../player/rewards'
import { letNeighbourHelp, letNeighboursAsk } from './neighbours'
import {
  ask,
  DAILY_HONOUR,
  DAILY_REQUESTS,
  fulfil,
  HONOUR_FOR_HELP,
  helpOf,
  helpToday,
  openRequestOf,
  ownHelpOf,
  recordOf,
  settle,
} from './requests'

/**
 * `STILL_WAITING` answers a second request as well as a claim that comes before any help.
 */
const [STILL_WAITING, ASKED_ENOUGH, GONE] = ['110099', '110100', 'alliance_help_gone']
const GIFT_LEVEL = setting(SETTING.allianceWelcomeGiftLevel)
const GIFT = reward.row(setting(SETTING.allianceWelcomeGift))

/** The gift for newcomers. The ready-made players with a past have had it. */
export const newcomerGiftOf = slice(({ kind }) => ({ isTaken: kind !== 'new' }))

/** Coins are the only kind of help. */
const forCoins = ({ type, qid }: { type: number; qid: number }) => must(type === 0 && qid === 0)

/**
 * `settle` hangs on `left`, so it runs for leaving, expulsion and dissolution alike, when the
 * player is already out of the members.
 */
export default {
  login(player, reply) {
    reply.fakeAlReward = Number(newcomerGiftOf(player).isTaken)
  },
  alliance: { info: (_, member) => ({ selfCoinHelp: ownHelpOf(member) }), left: settle },
  answers: {
    ALLIANCE_GET_HELPLIST({ player }) {
      const alliance = ownAlliance(player)
      // Comes before the askers are gathered, so that requests opened here are in the same answer.
      letNeighboursAsk(alliance, player)
      const askers = alliance.players.filter(member => member !== player && openRequestOf(member))
      const coinHelps = askers.map(recordOf).sort((a, b) => a.requestTime - b.requestTime)
      return { coinHelps, selfCoinHelp: ownHelpOf(player) }
    },
    ALLIANCE_HELP_APPLY({ player, params }) {
      forCoins(params)
      const alliance = ownAlliance(player)
      // A request that was helped but not collected blocks a new one too. This check comes first,
      // so a repeated tap doesn't use up one of the day's requests.
      if (helpOf(player).request) throw new Refusal(STILL_WAITING)
      // Counts first and compares afterwards: with a limit of 5, the fifth request makes 5 and
      // passes, the sixth makes 6 and is refused.
      if (++helpToday(player).requests > DAILY_REQUESTS) throw new Refusal(ASKED_ENOUGH)
      ask(alliance, player)
      letNeighbourHelp(alliance, player)
      return { selfCoinHelp: ownHelpOf(player) }
    },
    ALLIANCE_HELP_MEMBER({ player, params }) {
      forCoins(params)
      const alliance = ownAlliance(player)
      const asker = alliance.players.find(member => member !== player && member.uid === params.helpedUid)
      const request = asker && openRequestOf(asker)
      // Covers an unknown uid, the player's own, and a member without an open request.
      if (!request) throw new Refusal(GONE)
      mustHaveSeen(request.requestTime)
      if (isTooHighToHelp(progressOf(asker).level, progressOf(player).level))
        throw new Refusal('league_ui_006')
      pay(player, { coin: request.coins })
      const today = helpToday(player)
      // Honour stops at the day's limit. With 20 for each help and a limit of 100, the fifth help
      // still brings 20 and the sixth 0.
      const honour = Math.min(HONOUR_FOR_HELP, DAILY_HONOUR - today.honour)
      today.honour += honour
      // The contribution counts in full even when the honour is cut to 0.
      earnHonour(player, honour, HONOUR_FOR_HELP)
      fulfil(alliance, asker, player)
      return { alHelpCoinDailyHonor: today.honour }
    },
    ALLIANCE_HELP_RECEIVE({ player, params }) {
      forCoins(params)
      // Called only for its refusal of a player without an alliance.
      ownAlliance(player)
      const help = helpOf(player)
      if (!help.request?.helper) throw new Refusal(help.request ? STILL_WAITING : GONE)
      earn(player, { coin: help.request.coins })
      // Without this the same coins could be collected again, and the player could never ask anew.
      help.request = null
      return { selfCoinHelp: ownHelpOf(player) }
    },
    // Needs no alliance, unlike the other answers.
    ALLIANCE_RECEIVE_FAKE_GIFT({ player }) {
      const gift = newcomerGiftOf(player)
      if (gift.isTaken || progressOf(player).level < GIFT_LEVEL) throw new Refusal('alliance_gift_gone')
      gift.isTaken = true
      return { reward: give(player, rewardOfRow(GIFT)), fakeAlReward: 1 }
    },
  },
} satisfies Feature
