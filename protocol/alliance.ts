import type { MemberDynamicType } from '@/core/const/alliance'
import type { OwnHelpRecord } from './allianceHelp'
import {
  count,
  type Described,
  describeRequests,
  flag,
  type Id,
  id,
  int,
  type Position,
  page,
  type RankedPlayer,
  request,
  text,
} from './core'
import type { Reward } from './index'
import type { Buff } from './player'

export interface AllianceBasic {
  name: string
  tag: string
  /** The badge. */
  symbolTotem: number
  symbolColor: number
  joinType: number
  /** 0 for none. */
  levelLimit: number
  /** -1 for none. */
  provinceLimit: number
}

export interface AllianceInfo {
  aid: number
  serverId: number
  leaderUid: number
  leaderName: string
  power: number
  memberCount: number
  memberMax: number
  manifesto: string
  basic: AllianceBasic
  /** Only members get the rest. */
  notice?: string
  rank?: number
  applyCount?: number
  selfCoinHelp?: OwnHelpRecord
}

/** An alliance in the list of those to join. */
export interface ListedAlliance extends AllianceInfo {
  /** The player's application waits. */
  isApply: boolean
}

export interface Applicant extends RankedPlayer {
  level: number
}

export interface AllianceMember {
  uid: number
  rank: number
  /** The member's profile as a JSON text. */
  playerInfo: string
  level: number
  power: number
  /** 0 while he is offline. Only members get this and the time. */
  isOnline?: number
  lastShowTime?: number
}

export interface StarTasks {
  star: number
  /** When the alliance will be dissolved; 0 for never. */
  dismiss: number
  /** 1 while a reward waits. */
  reward: number
  list: { id: number; val: number; st: number }[]
}

/** A line of the alliance's news. Players among the parameters are profiles as JSON texts. */
export interface NewsRecord {
  event: MemberDynamicType
  params: (string | number)[]
  time: number
}

/** A present that the members find in the chat. Times are server seconds. */
export interface ChatPresent {
  id: Id
  aid: number
  type: number
  /** A row of "reward", given `multiple` times. */
  reward: number
  multiple: number
  start: number
  end: number
  /** The giver's profile as a JSON text. */
  player: string
}

/** A member invites the player to move his city. An invitation that has ended has the uid 0 and no more. */
export interface MoveInvitation {
  uid: number
  playerInfo?: string
  pointId?: number
  time?: number
}

/** 0 for success. */
type Coded = { statusCode: number }

const basic = {
  name: text.max(100),
  tag: text.max(100),
  symbolTotem: count,
  joinType: flag,
  levelLimit: int.min(0),
  provinceLimit: int.min(-1),
}
/** Boxes count characters, and one character may take two units of a string. */
const letters = (most: number) => text.refine(written => [...written].length <= most)
const application = { allianceId: id, targetUid: id }

export const requests = describeRequests({
  ALLIANCE_CHECK_NAME_CANUSE: request({ name: basic.name }).reply<Coded>(),
  ALLIANCE_CHECK_TAG_CANUSE: request({ tag: basic.tag }).reply<Coded>(),
  ALLIANCE_CREATE: request(basic).reply<Coded & { allianceInfo?: AllianceInfo }>(),
  ALLIANCE_CHANGE_INFO: request({ ...basic, symbolColor: count }).reply<object>(),
  ALLIANCE_REVISE_NOTICE: request({ allianceId: id, notice: letters(200) }).reply<{ allianceId?: number }>(),
  ALLIANCE_CHANGE_MANIFESTO: request({ allianceId: id, manifesto: letters(200) }).reply<{
    allianceId?: number
  }>(),
  ALLIANCE_SEND_TO_ALL_MAIL: request({
    title: letters(15).min(1),
    content: letters(200).min(1),
  }).reply<object>(),

  ALLIANCE_GET_RECOMMEND_LIST: request().reply<{ list?: ListedAlliance[] }>(),
  ALLIANCE_SEARCH: request({ nameOrTag: text.max(100) }).reply<{ list?: ListedAlliance[] }>(),
  ALLIANCE_GET_APPLYLIST: request().reply<{ list?: Applicant[] }>(),
  ALLIANCE_AGREE_APPLY: request(application).reply<object>(),
  ALLIANCE_REFUSE_APPLY: request(application).reply<object>(),

  ALLIANCE_GET_MEMBER_LIST: request({ allianceId: id }).reply<{ members?: AllianceMember[] }>(),
  /** `type` 1 to 3 ranks the contribution of the day, the week and all time, 4 to 6 the boss damage; none the power. */
  ALLIANCE_GET_MEMBER_RANK_LIST: request({ allianceId: id, ...page, type: count.max(6).optional() }).reply<{
    ranks?: (RankedPlayer & { r_level?: number })[]
    /** For a member; `rank` counts from 0. A stranger gets the alliance's info instead. */
    myRank?: { rank: number; power: number }
    allianceInfo?: AllianceInfo
  }>(),
  ALLIANCE_CHANGE_MEMBER_RANK: request({ targetUid: id, rank: count.max(4) }).reply<Coded>(),
  ALLIANCE_KICK_MEMBER: request({ targetUid: id }).reply<Coded>(),
  ALLIANCE_CHANGE_LEADER: request({ targetUid: id }).reply<object>(),
  ALLIANCE_RECALL_LEADER: request({ targetUid: id }).reply<object>(),
  ALLIANCE_EXIT: request().reply<Coded>(),
  ALLIANCE_DISSOLUTION: request({ allianceId: id }).reply<Coded>(),

  ALLIANCE_MOVE_INVITE: request({ buildId: id, uid: id }).reply<{ ret: number }>(),
  /** `type` 1 pays with the alliance's moving item, 2 with the ordinary one, 3 with gold. */
  ALLIANCE_MOVE_ACCEPT: request({ type: count.max(3) }).reply<Position>(),

  Get_Alliance_Star_Task: request().reply<StarTasks>(),
  Get_Alliance_Star_Task_Reward: request().reply<{ reward?: Reward }>(),

  /** Without an id it asks for the player's own alliance. */
  ALLIANCE_GET_INFO: request({ allianceId: id.optional() }).reply<{ allianceInfo?: AllianceInfo }>(),
  /** The reply has the info when the player joined at once. */
  ALLIANCE_APPLY: request({ allianceId: id }).reply<{ allianceInfo?: AllianceInfo }>(),
  ALLIANCE_GET_RECOMMEND: request().reply<{ aid?: Id }>(),
  Get_Alliance_Chat_Reward_List: request().reply<{ list?: ChatPresent[] }>(),
})

declare module './index' {
  interface Requests extends Described<typeof requests> {}
  interface Pushes {
    PUSH_ALLIANCE_INFO: { allianceInfo?: AllianceInfo }
    PUSH_ALLIANCE_INFO_CHANGE: { allianceInfo?: AllianceInfo }
    PUSH_ALLIANCE_APPLY_ACCEPTED: { allianceInfo?: AllianceInfo }
    PUSH_ALLIANCE_RANK_CHANGE: { rank?: number }
    PUSH_ALLIANCE_KICKED: object
    PUSH_COUNTRY_NOTICE_INFO: object
    /** `type` 3 is a new application; 0 and 1 end one. */
    PUSH_ALLIANCE_APPLY_CHANGE: { type: number }
    PUSH_ALLIANCE_MEMBER_DYNAMIC: NewsRecord[]
    PUSH_ALLIANCE_BUFF: { buffs?: Buff[] }
    ALLIANCE_CHAT_REWARD_PUSH: { op?: number; info: ChatPresent }
    /** `login` is 0 for an invitation that has just been made. */
    PUSH_ALLIANCE_MOVE_INVITE: MoveInvitation & { login: number }
  }
  interface LoginReply {
    /** Missing for a player without an alliance. */
    allianceInfo?: AllianceInfo
    isJoinedBefore: boolean
  }
}
