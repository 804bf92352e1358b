/*
 * Connects the throne to the rest of the server. It answers what every player may ask about
 * titles, gifts, past reigns and the ranking, hands out the king's greeting gift, and adds the
 * requests of the rulers. A player's welcome starts the phases of peace and war, founds the
 * kingdom and then tells him of it, in that order. The buildings enter the world through populate.
 */
import army from '#/content/tables/army/army'
import reward from '#/content/tables/goods/reward'
import throne_gift, { KINGS_GIFT } from '#/content/tables/throne/throne_gift'
import throne_title from '#/content/tables/throne/throne_title'
import { GIFT_ARMY } from '@/core/tools/rules/gifts'
import { MarchType } from '@/core/world'
import type { Answers, Feature } from '../core/Feature'
import { Refusal } from '../core/refusals'
import { mustHaveSeen } from '../core/sight'
import { pricesOf, progressOf } from '../player/progress'
import { give, rewardOfRow } from '../player/rewards'
import { rankedPlayer } from '../ranks/rankedPlayer'
import { occupiersOf } from '../worldSites/occupiers'
import { garrisonErrand } from '../worldSites/Stronghold'
import { favoursOf, kingdomOf, subjectOf } from './Kingdom'
import { foundKingdom } from './readyMade'
import { giftRecord, rulingAnswers } from './ruling'
import { ThroneBuilding, throneBuildingsOf } from './ThroneBuilding'
import { rankingOf, startPhases } from './war'

const occupiers = occupiersOf(throneBuildingsOf)

/** What every player may ask. */
const subjectAnswers = {
  THRONE_GET_OFFICIAL_LIST: ({ server }) => ({
    titles: throne_title.rows.map(({ id }) => {
      // A title that nobody holds is listed as well, with uid 0 and no player info.
      const holder = kingdomOf(server).officials.get(id)
      return { id, ...(holder ? subjectOf(holder) : { uid: 0, playerInfo: '' }) }
    }),
  }),

  THRONE_GIFT_DATA: ({ server }) => ({
    gifts: throne_gift.rows.map(({ id }) => giftRecord(kingdomOf(server), id)),
  }),

  THRONE_HISTORY_DATA: ({ server }) => ({ historys: kingdomOf(server).reigns }),

  THRONE_POWER_RANK({ player, params, server }) {
    const kingdom = kingdomOf(server)
    const ranking = rankingOf(kingdom)
    const list = ranking
      .page(params, rankedPlayer)
      .map(({ uid, power: score, ...rest }) => ({ ...rest, uid: String(uid), score }))
    // The place counts from 0, so the leader gets rank 0. A player who has no points yet still
    // gets a score of 0.
    return { rank: ranking.placeOf(player), score: kingdom.scores.get(player) ?? 0, list }
  },

  THRONE_KING_GIFT({ player, server }) {
    const kingdom = kingdomOf(server)
    if (kingdom.isFight) throw new Refusal('kingdom_at_war')
    if (!kingdom.greets(player)) throw new Refusal('kingdom_gift_gone')
    mustHaveSeen(pricesOf(player).since)
    const { level } = progressOf(player)
    // The unit has the player's own level: at level 4 he gets the level 4 row of the gift army.
    const unit = army.rows.find(row => row.type === GIFT_ARMY && row.level === level)!
    // Must be set before tell, which shows the player whether the gift is still to be had, and
    // before give, so that a second request is refused.
    favoursOf(player).isGreeted = true
    kingdom.tell(player)
    const armys = [{ itemId: unit.id, itemCount: 1 }]
    return { reward: give(player, { ...rewardOfRow(reward.row(KINGS_GIFT)), armys }) }
  },
} satisfies Answers

export default {
  welcome(player, server) {
    // Runs at every welcome, but only the first one on a server starts the clock.
    startPhases(server)
    // Everybody reads in the events who is king, also before his first look at the map.
    foundKingdom(server).tell(player)
    occupiers.tellGarrisons(player)
  },
  // The gift's unit is of the new level.
  levelReached: player => kingdomOf(player.server).tell(player),
  lastingBuffs: player => kingdomOf(player.server).buffsFor(player),
  world: {
    populate: ({ server }) => throneBuildingsOf(server),
    errands: { [MarchType.THRONE]: { ...garrisonErrand(ThroneBuilding), rally: 'too' } },
  },
  alliance: occupiers.hooks,
  answers: [subjectAnswers, rulingAnswers],
} satisfies Feature
