/*
 * Takes a member's donation to alliance science, for coins or gold, and turns it into experience
 * for the science and honour for the member. The science is checked first, then the payment is
 * taken, and only then do the gains reach the shared science record and the player's counts of the
 * day. Those counts set the next gold price and cap the honour. The other members get the new
 * record, and a ready-made officer is called in case the level is now full.
 */
import player_level from '#/content/tables/player/player_level'
import type { DonationCounts } from '#/protocol/allianceScience'
import { GameDefine } from '@/core/const'
import { SETTING } from '@/core/const/settings'
import { spareDonationExp } from '@/core/tools/rules/donations'
import { ladderPrice } from '@/core/tools/rules/goods'
import { allianceDid } from '../alliance/deeds'
import { ownAlliance } from '../alliance/rights'
import { earnHonour } from '../alliance/scores'
import { dailySlice } from '../core/dailySlice'
import { did } from '../core/deeds'
import type { Answers } from '../core/Feature'
import type { Player } from '../core/Player'
import { Refusal } from '../core/refusals'
import { setting, settingText } from '../core/settings'
import { mustHaveSeen } from '../core/sight'
import { energyNow, gainEnergy } from '../player/energy'
import { pricesOf, progressOf } from '../player/progress'
import { pay } from '../player/purse'
import { callOfficer } from './levelUps'
import { CHANGED, isReady, lackingExp, pushSciences, rowOf, scienceIn } from './sciences'

const WITH_COINS = 1
const GOLD_PRICES = settingText(SETTING.donationGoldPrices)
const DAILY_HONOUR = setting(SETTING.donationHonourADay)
const { ALLIANCE_DONATE_NUM } = GameDefine.EnergyType

const donatedToday = dailySlice(() => ({ withGold: 0, honour: 0 }))

function countsOf(player: Player): DonationCounts {
  const { withGold, honour } = donatedToday(player)
  return { alDiamondDonateNum: withGold, alDonateDailyHonor: honour }
}

/** With the alliance that he left, his client has forgotten the counts, on which the price of a donation for gold depends. */
export function tellDonations(player: Player): void {
  const counts = countsOf(player)
  if (counts.alDonateDailyHonor) player.push('PUSH_ALLIANCE_DIAMOND_DONATE_NUM', counts)
}

/** Returns false for a donation beyond the player's regular ones, which is worth little. */
function payCoins(player: Player): boolean {
  pay(player, { coin: player_level.row(progressOf(player).level).donation_gold })
  // Read before a point is taken off, so the last point still buys a regular donation: 1 left
  // gives true, 0 gives false.
  const isRegular = energyNow(player, ALLIANCE_DONATE_NUM).point > 0
  if (isRegular) gainEnergy(player, -1, ALLIANCE_DONATE_NUM)
  return isRegular
}

function payGold(player: Player): true {
  const today = donatedToday(player)
  // The price goes by the count before this donation: the first of the day is looked up with 0,
  // and the push below then says 1.
  pay(player, { gold: ladderPrice(GOLD_PRICES, today.withGold++) })
  // Without the honour: the client adds the reply's points to its own count.
  player.push('PUSH_ALLIANCE_DIAMOND_DONATE_NUM', { alDiamondDonateNum: today.withGold })
  return true
}

export const donationAnswers = {
  ALLIANCE_SCIENCE_INFO({ player }) {
    ownAlliance(player)
    return countsOf(player)
  },
  ALLIANCE_DOANTE_SCIENCE({ player, params: { scienceId, type } }) {
    if (type === WITH_COINS) mustHaveSeen(pricesOf(player).since)
    const alliance = ownAlliance(player)
    const science = scienceIn(alliance, scienceId)
    // A full level that waits for its start is reported as full. One that is already rising, or
    // the top level, lacks nothing either, but counts as an outdated view.
    if (lackingExp(science) <= 0) throw new Refusal(isReady(science) ? 'alliance_science_full' : CHANGED)

    const isRegular = type === WITH_COINS ? payCoins(player) : payGold(player)
    const { donation_exp, alliance_point } = rowOf(science)
    const today = donatedToday(player)
    // The level takes no more than it lacks: with 4 missing, a donation worth 10 adds 4.
    const addExp = Math.min(isRegular ? donation_exp : spareDonationExp(donation_exp), lackingExp(science))
    // Capped by what is left of the day's honour: at 395 of 400, a row worth 10 gives 5.
    const addPoint = isRegular ? Math.min(alliance_point, DAILY_HONOUR - today.honour) : 0
    science.exp += addExp
    today.honour += addPoint
    earnHonour(player, addPoint, addExp)
    allianceDid(alliance, 'donation')
    did(player, 'donate')
    pushSciences(alliance, [science], player)
    // Calling again before the officer acts does no harm: he looks up the ready sciences anew, and
    // a started one is no longer ready.
    callOfficer(alliance)
    return { ...science, addExp, addPoint }
  },
} satisfies Answers
