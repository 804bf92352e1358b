/*
 * Answers the requests about an alliance's members: lists of them, changes of rank or leader,
 * expulsion, exit and dissolution. A changing request first gets the player's alliance from a
 * helper that refuses him if he lacks one or the right, then checks its target. Only then does it
 * change `alliance.members`, directly or through `leave` and `dissolve`, and tell those concerned.
 * Refusals are thrown before the first change, so a refused request leaves the ranks as they were.
 */
import { MemberDynamicType } from '@/core/const/alliance'
import { DAY } from '@/core/const/time'
import { AllianceAuthorityType, LEADER_RANK, OFFICER_RANK } from '@/data/alliance/AllianceCommon'
import type { Answers } from '../core/Feature'
import type { Player } from '../core/Player'
import { rankBy } from '../core/pages'
import { CHANGED, must, Refusal } from '../core/refusals'
import { seconds } from '../core/time'
import { islandOf } from '../home/islands'
import { progressOf } from '../player/progress'
import { rankedPlayer } from '../ranks/rankedPlayer'
import type { Alliance } from './Alliance'
import { nameOf, playerInfoOf, publicInfoOf, pushInfo, tellInfo } from './info'
import { writeTo } from './letters'
import { dissolve, leave } from './membership'
import { tellNews } from './news'
import { timeAway } from './presence'
import { anyAlliance } from './readyMade'
import { allianceWithRank, allianceWithRight, memberOf, mustBeOwn, NO_RIGHT, ownAlliance } from './rights'
import { type Period, type Score, scoresOf } from './scores'

const { UpMember, ExpelMember, GiveUpPosition, Dismiss } = AllianceAuthorityType

/** An officer may replace a leader who has been away so many days. */
const DAYS_AWAY = 3
const DONE = { statusCode: 0 }
/** The rankings in the order of a request's `type`, which counts from 1. */
const RANKINGS = (['contribution', 'bossDamage'] satisfies Score[]).flatMap(score =>
  (['day', 'week', 'total'] satisfies Period[]).map(period => ({ score, period })),
)

/** Refuses a member whose rank isn't below the officer's. */
function subordinate(alliance: Alliance, officer: Player, uid: number): Player {
  const member = memberOf(alliance, uid)
  // Equal ranks are refused too, so a member of rank 4 can act on rank 3 but not on another 4, nor
  // on himself.
  if (alliance.rankOf(member) >= alliance.rankOf(officer)) throw new Refusal(NO_RIGHT)
  return member
}

/**
 * Checks nothing: the callers have compared the ranks. Only the member himself gets this push.
 */
function setRank(alliance: Alliance, member: Player, rank: number) {
  alliance.members.set(member, rank)
  member.push('PUSH_ALLIANCE_RANK_CHANGE', { rank })
}

function makeLeader(alliance: Alliance, member: Player) {
  // The old leader steps down first, while `alliance.leader` still means him. The other way round,
  // two members would hold `LEADER_RANK` at once.
  setRank(alliance, alliance.leader, OFFICER_RANK)
  setRank(alliance, member, LEADER_RANK)
  pushInfo(alliance)
}

export const memberAnswers = {
  ALLIANCE_GET_MEMBER_LIST({ player, params, server }) {
    const alliance = anyAlliance(server, params.allianceId)
    const members = [...alliance.members].map(([member, rank]) => {
      // An online member has 0 here, which gives `isOnline` 1 and the current time. With 7200 he
      // gets 0 and a time two hours ago.
      const away = timeAway(member)
      return {
        uid: member.uid,
        rank,
        playerInfo: playerInfoOf(member),
        level: progressOf(member).level,
        power: islandOf(member).power,
        // Strangers don't learn who is away.
        ...(alliance.members.has(player) && { isOnline: Number(away === 0), lastShowTime: seconds() - away }),
      }
    })
    return { members }
  },

  ALLIANCE_GET_MEMBER_RANK_LIST({ player, params, server }) {
    const alliance = anyAlliance(server, params.allianceId)
    // Type 5 is index 4, the boss damage of the week. A missing type, 0 or 7 finds no row, and the
    // list then goes by power.
    const kind = RANKINGS[(params.type ?? 0) - 1]
    const scores = kind && scoresOf(alliance, kind.score, kind.period)
    // `scoresOf` has a 0 for members without points, so they stay at 0. Power steps in only when
    // no ranking was chosen.
    const scoreOf = (member: Player) => scores?.get(member) ?? islandOf(member).power
    const ranking = rankBy(alliance.players, scoreOf)
    const ranks = ranking.page(params, (member, score) => ({
      ...rankedPlayer(member, score),
      r_level: alliance.rankOf(member),
    }))
    // Only a member has a place in the ranking. His `power` key carries the score of whichever
    // ranking was asked for.
    return alliance.members.has(player)
      ? { ranks, myRank: { rank: ranking.placeOf(player), power: scoreOf(player) } }
      : { ranks, allianceInfo: publicInfoOf(alliance) }
  },

  ALLIANCE_CHANGE_MEMBER_RANK({ player, params: { targetUid, rank } }) {
    const alliance = allianceWithRight(player, UpMember)
    const member = subordinate(alliance, player, targetUid)
    // The new rank has to stay below the officer's own: rank 4 can raise a 2 to 3, but not to 4.
    if (rank >= alliance.rankOf(player)) throw new Refusal(NO_RIGHT)
    if (rank === alliance.rankOf(member)) throw new Refusal('100380')
    // Compared before `setRank`, after which the old rank is gone.
    const news = rank > alliance.rankOf(member) ? MemberDynamicType.up_power : MemberDynamicType.down_power
    setRank(alliance, member, rank)
    // The rank alone draws nothing anew.
    tellInfo(alliance, member)
    tellNews(alliance, news, player, member, rank)
    return DONE
  },

  ALLIANCE_KICK_MEMBER({ player, params }) {
    const alliance = allianceWithRight(player, ExpelMember)
    const member = subordinate(alliance, player, params.targetUid)
    leave(alliance, member)
    // `leave` tells the member nothing, and the news goes to an alliance he is no longer in.
    member.push('PUSH_ALLIANCE_KICKED', {})
    writeTo(member, alliance, 'alliance_letter_removed')
    tellNews(alliance, MemberDynamicType.kick_alliance, player, member)
    return DONE
  },

  ALLIANCE_CHANGE_LEADER({ player, params }) {
    const alliance = allianceWithRight(player, GiveUpPosition)
    // The list of heirs has a row for the leader too.
    must(params.targetUid !== player.uid, 'alliance_leads_already')
    // `subordinate` runs before `makeLeader`, so an unknown heir changes no rank.
    makeLeader(alliance, subordinate(alliance, player, params.targetUid))
    return {}
  },

  ALLIANCE_RECALL_LEADER({ player, params }) {
    const alliance = allianceWithRank(player, OFFICER_RANK)
    // Kept from before the change, because the letter below goes to the replaced leader.
    const { leader } = alliance
    // The leader passes the rank check as well, so he is ruled out here, as is a request naming
    // somebody who no longer leads.
    must(leader !== player && leader.uid === params.targetUid, CHANGED)
    // Exactly three days suffice. A leader whom the server plays is away 40 hours at most, so he
    // can't be replaced this way.
    if (timeAway(leader) < DAYS_AWAY * DAY) throw new Refusal('alliance_leader_active', DAYS_AWAY)
    makeLeader(alliance, player)
    writeTo(leader, alliance, 'alliance_letter_replaced', { name: nameOf(player) })
    return {}
  },

  ALLIANCE_EXIT({ player }) {
    const alliance = ownAlliance(player)
    // `leave` is only for members other than the leader.
    if (alliance.leader === player) throw new Refusal('alliance_leader_stays')
    leave(alliance, player)
    tellNews(alliance, MemberDynamicType.exit_alliance, player)
    return DONE
  },

  ALLIANCE_DISSOLUTION({ player, params }) {
    const alliance = allianceWithRight(player, Dismiss)
    mustBeOwn(alliance, params.allianceId)
    // Naming the requester spares him the push and the letter, and makes the others' letter the
    // one for a deliberate end.
    dissolve(alliance, player)
    return DONE
  },
} satisfies Answers
