/*
 * Brings players into alliances, by their own request or as neighbours drawn to one. `knock` is
 * the shared door: an alliance open to all admits at once, any other keeps an application until an
 * officer or, under a neighbour's lead, a timer accepts it. Both ways end in `admit`, so news,
 * membership, gift and star follow alike. `objectionTo` decides who may knock, and is asked again
 * when a timer fires because things may have changed.
 */
import { MemberDynamicType } from '@/core/const/alliance'
import { SETTING } from '@/core/const/settings'
import { AllianceAuthorityType, AllianceJoinType } from '@/data/alliance/AllianceCommon'
import type { Answers } from '../core/Feature'
import type { GameServer } from '../core/GameServer'
import type { Player } from '../core/Player'
import { setting } from '../core/settings'
import { at, seconds } from '../core/time'
import { islandOf } from '../home/islands'
import { progressOf } from '../player/progress'
import { earn } from '../player/purse'
import { rankedPlayer } from '../ranks/rankedPlayer'
import { cityOf } from '../world/cities/City'
import { isNeighbour, neighboursOf } from '../world/neighbours/neighbours'
import { type Alliance, allianceOf, applicantsOf, MEMBER_MAX } from './Alliance'
import { infoFor, publicInfoOf } from './info'
import { timesBetween } from './living'
import { APPLICATION, endApplication, exists, join } from './membership'
import { tellNews } from './news'
import { allAlliances, findAlliance } from './readyMade'
import { allianceWithRight, mustBeOwn, ownAlliance } from './rights'
import { starsOf } from './starTasks'
import { type Objection, refuseFor } from './statuses'

const OPEN_LEVEL = setting(SETTING.alliancesLevel)
const FIRST_JOIN_GOLD = setting(SETTING.firstAllianceGold)
const LIST_LENGTH = 50
/** Seconds that a neighbour takes to apply, or to accept an application. */
const THINKING = 5
/** How many neighbours apply to a new alliance. */
const NEWCOMERS = 3
/** How many come later, and up to how many members. */
const [NEWCOMERS_A_DAY, LARGE] = [0.5, 12]

/** Why the player can't become a member. */
function objectionTo(alliance: Alliance, player: Player): Objection | undefined {
  // The first objection found is the one reported, so a full alliance says so before it speaks of
  // level or province.
  const { joinType, levelLimit, provinceLimit } = alliance.basic
  if (allianceOf(player).alliance) return 'hasAlliance'
  if (joinType === AllianceJoinType.Closed) return 'closed'
  if (alliance.members.size >= MEMBER_MAX) return 'full'
  // A limit of 0 still leaves `OPEN_LEVEL` in force; a limit can only raise the bar.
  if (progressOf(player).level < Math.max(levelLimit, OPEN_LEVEL)) return 'levelTooLow'
  // For a city in province 4, the limits -1 and 4 pass and 7 doesn't.
  return [-1, cityOf(player).province].includes(provinceLimit) ? undefined : 'wrongProvince'
}

/** Pays the gift for a player's first alliance. */
export function welcome(player: Player): void {
  // The flag belongs to the player, not to the alliance, so leaving and joining again pays
  // nothing.
  const own = allianceOf(player)
  if (!own.joinedBefore) earn(player, { gold: FIRST_JOIN_GOLD })
  own.joinedBefore = true
}

/**
 * The news is told while the newcomer isn't a member yet. `starsOf` has to follow `join`, or he
 * would be missing from the count.
 */
function admit(alliance: Alliance, player: Player) {
  tellNews(alliance, MemberDynamicType.join_alliance, player)
  join(alliance, player)
  welcome(player)
  // The star for enough members stays when some of them leave again.
  starsOf(alliance)
}

/**
 * The push comes after `admit`, because `infoFor` gives rank and notice only to members. Someone
 * who joins at once gets the info in his answer instead.
 */
function accept(alliance: Alliance, player: Player) {
  admit(alliance, player)
  player.push('PUSH_ALLIANCE_APPLY_ACCEPTED', { allianceInfo: infoFor(alliance, player) })
}

/** Joins or applies, as the alliance wants it. The caller has found no objection. */
function knock(alliance: Alliance, player: Player) {
  if (alliance.basic.joinType === AllianceJoinType.AtOnce) return admit(alliance, player)
  applicantsOf(alliance).add(player)
  alliance.push('PUSH_ALLIANCE_APPLY_CHANGE', { type: APPLICATION.made })
  // A real leader decides for himself, so his applicants wait for an officer.
  if (!isNeighbour(alliance.leader)) return
  // In these 5 seconds the alliance may have ended or filled up, and the player may have withdrawn
  // or joined another, so everything is checked anew.
  at(seconds() + THINKING, () => {
    if (exists(alliance) && applicantsOf(alliance).has(player) && !objectionTo(alliance, player))
      accept(alliance, player)
  })
}

/** A neighbour without an alliance joins this one, or applies. */
function attractNeighbour(alliance: Alliance) {
  // Those who have already applied are passed over, so repeated calls reach different neighbours.
  // The search starts from the end of the list, and nothing happens if nobody is willing.
  const willing = (one: Player) => !objectionTo(alliance, one) && !applicantsOf(alliance).has(one)
  const neighbour = neighboursOf(alliance.server).findLast(willing)
  if (neighbour) knock(alliance, neighbour)
}

/** A few neighbours come to a new alliance, so that its founder has somebody to lead. */
export function attractNeighbours(alliance: Alliance): void {
  // They come one at a time, after 5, 10 and 15 seconds, and each timer first makes sure that the
  // alliance still exists.
  for (let nth = 1; nth <= NEWCOMERS; nth++)
    at(seconds() + nth * THINKING, () => exists(alliance) && attractNeighbour(alliance))
}

/** Others follow day by day, until a player's alliance is large enough for every fortress. */
export function bringNewcomers(alliance: Alliance, since: number, until: number): void {
  if (isNeighbour(alliance.leader)) return
  // At 0.5 a day one comes every second day. For a leader with uid 7, the first day gives
  // floor(1.5) - floor(1) = 0 and the second floor(2) - floor(1.5) = 1. The limits are read anew
  // in each round, as the one before may have added a member or an applicant.
  for (let due = timesBetween(alliance.leader, NEWCOMERS_A_DAY, since, until); due > 0; due--)
    if (alliance.members.size < LARGE && applicantsOf(alliance).size < NEWCOMERS) attractNeighbour(alliance)
}

function applicant(server: GameServer, alliance: Alliance, uid: number): Player {
  // An unknown uid and a player who hasn't applied are refused alike. `refuseFor` throws, so the
  // player exists at the return.
  const player = server.playerOf(uid)
  if (!player || !applicantsOf(alliance).has(player)) refuseFor('noApplication')
  return player!
}

/**
 * Cuts the list before building the infos, each of which sums up the power of all members.
 * `isApply` depends on who reads.
 */
const listed = (alliances: Alliance[], reader: Player) => ({
  list: alliances
    .slice(0, LIST_LENGTH)
    .map(alliance => ({ ...publicInfoOf(alliance), isApply: applicantsOf(alliance).has(reader) })),
})

export const joiningAnswers = {
  // Leaves out only full alliances; those closed to this player for other reasons stay listed.
  ALLIANCE_GET_RECOMMEND_LIST: ({ player, server }) =>
    listed(
      allAlliances(server).filter(({ members }) => members.size < MEMBER_MAX),
      player,
    ),

  ALLIANCE_SEARCH({ player, params, server }) {
    // Case and outer spaces don't matter. An empty search is contained in every text, so it lists
    // the first 50 alliances.
    const wanted = params.nameOrTag.trim().toLowerCase()
    const matches = ({ basic }: Alliance) =>
      [basic.name, basic.tag].some(text => text.toLowerCase().includes(wanted))
    return listed(allAlliances(server).filter(matches), player)
  },

  // Offers only an alliance he could enter at once; `aid` is undefined if there is none.
  ALLIANCE_GET_RECOMMEND: ({ player, server }) => ({
    aid: allAlliances(server).find(
      one => one.basic.joinType === AllianceJoinType.AtOnce && !objectionTo(one, player),
    )?.id,
  }),

  ALLIANCE_APPLY({ player, params, server }) {
    // The result can be missing despite the `!`; the next line refuses in that case, so the code
    // below has an alliance.
    const alliance = findAlliance(server, params.allianceId)!
    refuseFor(alliance ? objectionTo(alliance, player) : 'noSuchAlliance')
    // An old application doesn't stand in the way of an alliance that now admits at once.
    if (alliance.basic.joinType !== AllianceJoinType.AtOnce && applicantsOf(alliance).has(player))
      refuseFor('hasApplied')
    knock(alliance, player)
    // Membership tells how the knock ended: info for a new member, an empty answer for an
    // applicant.
    return alliance.members.has(player) ? { allianceInfo: infoFor(alliance, player) } : {}
  },

  ALLIANCE_GET_APPLYLIST: ({ player }) => ({
    list: [...applicantsOf(ownAlliance(player))].map(one => ({
      ...rankedPlayer(one, islandOf(one).power),
      level: progressOf(one).level,
    })),
  }),

  ALLIANCE_AGREE_APPLY({ player, params, server }) {
    const alliance = allianceWithRight(player, AllianceAuthorityType.ManageApply)
    mustBeOwn(alliance, params.allianceId)
    const newcomer = applicant(server, alliance, params.targetUid)
    // Only room is asked for, not `objectionTo`: level, province and a closed door don't bind an
    // officer who accepts an existing application.
    if (alliance.members.size >= MEMBER_MAX) refuseFor('full')
    accept(alliance, newcomer)
    return {}
  },

  ALLIANCE_REFUSE_APPLY({ player, params, server }) {
    const alliance = allianceWithRight(player, AllianceAuthorityType.ManageApply)
    mustBeOwn(alliance, params.allianceId)
    endApplication(alliance, applicant(server, alliance, params.targetUid), APPLICATION.ended)
    return {}
  },
} satisfies Answers
