import type { OwnHelpRecord } from './allianceHelp'
import { type Described, describeRequests, type Id, id, type Loose, request } from './core'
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

export const requests = describeRequests({
  /** Without an id it asks for the player's own alliance. */
  ALLIANCE_GET_INFO: request({ allianceId: id.optional() }).reply<{ allianceInfo?: AllianceInfo }>(),
  /** The reply has the info when the player joined at once. */
  ALLIANCE_APPLY: request({ allianceId: id }).reply<{ allianceInfo?: AllianceInfo }>(),
  ALLIANCE_GET_RECOMMEND: request().reply<{ aid?: Id }>(),
  Get_Alliance_Chat_Reward_List: request().reply<{ list?: Loose[] }>(),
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
    PUSH_ALLIANCE_MEMBER_DYNAMIC: Loose[]
    PUSH_ALLIANCE_BUILDING_CHANGE: Loose & { id: Id }
    PUSH_ALLIANCE_BOSS: Loose
    PUSH_ALLIANCE_BUFF: { buffs?: Buff[] }
    ALLIANCE_CHAT_REWARD_PUSH: { op?: number; info: Loose & { id: Id } }
    /** `login` is 0 for an invitation that has just been made. */
    PUSH_ALLIANCE_MOVE_INVITE: Loose & { login: number }
  }
}
