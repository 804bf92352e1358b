/*
 * Lets players give each other roses and keeps two rankings: ROSES scores what was received,
 * GIVING what was given. A gift is checked against its receiver, paid from the giver's bag and
 * then added to both rankings; a large one is announced to all players of the server. rankPage
 * serves either ranking, and bandsOf turns the settings into the prizes for its places.
 */
import { ITEM } from '#/content/tables/goods/ids'
import rewards from '#/content/tables/goods/reward'
import type { RoseRank } from '#/protocol/eventGames'
import { GameDefine } from '@/core/const'
import { SETTING } from '@/core/const/settings'
import type { Activity, RankBand } from '../activities/Activity'
import { runningActivity } from '../activities/rounds'
import { activityRanking, activityScore, addActivityScore } from '../activities/scores'
import { nameOf } from '../alliance/info'
import { spend } from '../bag/stock'
import type { Answers } from '../core/Feature'
import type { Player } from '../core/Player'
import type { PageRange } from '../core/pages'
import { CHANGED, must, Refusal } from '../core/refusals'
import { settingText } from '../core/settings'
import { islandOf } from '../home/islands'
import { wordsFor } from '../mail/mails'
import { profileOf } from '../profile/feature'
import { rankedPlayer } from '../ranks/rankedPlayer'

/** A gift of so many roses is announced to everybody. */
const ANNOUNCED_FROM = 99

function mayReceive(player: Player): boolean {
  // A usergender that is set wins over gender; if it is 0, gender decides.
  const { usergender, gender } = profileOf(player)
  return (usergender || gender) !== GameDefine.TPlayerGender.Male
}

/** The local server is the only one, so a place in its ranking also wins the prize of all servers. */
function bandsOf(ownSetting: number, allSetting: number): RankBand[] {
  // Reads triples: 1,1,500|2,5,501 becomes two bands, place 1 with reward 500 and places 2 to 5
  // with reward 501.
  const bandsIn = (id: number) =>
    settingText(id)
      .split('|')
      .map(band => band.split(',').map(Number) as [from: number, to: number, reward: number])
  const all = bandsIn(allSetting)
  // Bands are paired by index and the places come from the first setting, so the second needs at
  // least as many bands, in the same order. Rewards of 300 and 200 gold make one prize of 500.
  return bandsIn(ownSetting).map(([from, to, reward], i) => ({
    from,
    to,
    prize: { gold: rewards.row(reward).gold + rewards.row(all[i]![2]).gold },
  }))
}

/** Its own ranking counts the roses received. */
export const ROSES: Activity = {
  id: 26,
  showUiType: 'ActivityValentine',
  priority: 44,
  look: 'roses',
  name: 'activity_rose_name',
  desc: 'activity_rose_banner',
  ranking: {
    bands: bandsOf(SETTING.rosesReceivedRewards, SETTING.rosesReceivedRewardsOfAllServers),
    rivalsReach: 900,
    isRival: mayReceive,
  },
  rankPage,
}

/** Keeps the ranking of the roses given. It is not listed, so its id only has to be unused. */
const GIVING: Activity = {
  ...ROSES,
  id: 1026,
  name: 'activity_rose_2',
  ranking: {
    bands: bandsOf(SETTING.rosesGivenRewards, SETTING.rosesGivenRewardsOfAllServers),
    rivalsReach: 600,
  },
}

/**
 * This has to stay a function declaration: ROSES refers to it further up while the module loads,
 * which works because declarations are hoisted.
 */
function rankPage(player: Player, listType: number, range: PageRange) {
  const board = listType === 1 ? GIVING : ROSES
  const ranking = activityRanking(player.server, board)
  return {
    rank: ranking.placeOf(player),
    score: activityScore(player, board),
    list: ranking.page(
      range,
      (one, score): RoseRank => ({ ...rankedPlayer(one, islandOf(one).power), score }),
    ),
  }
}

function announce(giver: Player, receiver: Player, count: number) {
  // Both profiles are turned into text once, while the message is built anew for each reader.
  const [fromPlayerInfo, toPlayerInfo] = [giver, receiver].map(one => JSON.stringify(profileOf(one)))
  for (const reader of giver.server.players.values())
    reader.push('PUSH_NOTICE', {
      msg: wordsFor(reader, 'activity_rose_notice', nameOf(giver), nameOf(receiver), count),
      rolltimes: 1,
      type: GameDefine.SystemNoticeType.ACTIVITY_VALENTIVE,
      params: { fromPlayerInfo, toPlayerInfo },
    })
}

export const roseAnswers = {
  ACTIVITY_VALENTINE_GIVE({ player, params: { friendUid, count }, server }) {
    runningActivity(player, ROSES.id)
    const receiver = server.receiverOf(friendUid)!
    // This comes before mayReceive, which needs a player to look up; the assertion above only
    // satisfies the type checker.
    must(receiver, CHANGED)
    must(receiver !== player)
    if (!mayReceive(receiver)) throw new Refusal('101121')
    spend(player, 'items', ITEM.rose, count)
    // Ten roses add 10 to the receiver in one ranking and 10 to the giver in the other.
    addActivityScore(receiver, ROSES, count)
    addActivityScore(player, GIVING, count)
    if (count >= ANNOUNCED_FROM) announce(player, receiver, count)
    return { count }
  },

  GET_ACTIVITY_ALLSEVER_RANK({ player, params }) {
    runningActivity(player, params.aid, ROSES.showUiType)
    // The params serve as the page range too. Rows gain a serverId, and the player's own rank and
    // score are left out.
    return {
      list: rankPage(player, params.ttype, params).list.map(row => ({ ...row, serverId: player.server.id })),
    }
  },
} satisfies Answers
