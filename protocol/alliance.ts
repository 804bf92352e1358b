import { type Described, describeRequests, type Id, type Loose, request } from './core'
import type { Buff } from './player'

export const requests = describeRequests({
  ALLIANCE_GET_RECOMMEND: request().reply<{ aid?: Id }>(),
  Get_Alliance_Chat_Reward_List: request().reply<{ list?: Loose[] }>(),
})

declare module './index' {
  interface Requests extends Described<typeof requests> {}
  interface Pushes {
    PUSH_ALLIANCE_INFO: { allianceInfo?: Loose }
    PUSH_ALLIANCE_INFO_CHANGE: { allianceInfo?: Loose }
    PUSH_ALLIANCE_APPLY_ACCEPTED: { allianceInfo?: Loose }
    PUSH_ALLIANCE_RANK_CHANGE: { rank?: number }
    PUSH_ALLIANCE_KICKED: object
    /** `type` 3 is a new application; 0 and 1 end one. */
    PUSH_ALLIANCE_APPLY_CHANGE: { type: number }
    PUSH_ALLIANCE_HELP_DATA: {
      todayRequestCount?: number
      requestMaxCount?: number
      alHelpCoinDailyHonor?: number
      alHelpCoinDailyMaxHonor?: number
      coin?: number
      requestHelp?: Loose
      helperInfo?: Loose | string
    }
    PUSH_ALLIANCE_HELP_ADD: { coinHelps?: Loose[] }
    PUSH_ALLIANCE_HELP_REMOVE: { uid: number; type: number; qid: number }
    PUSH_ALLIANCE_MEMBER_DYNAMIC: Loose[]
    PUSH_ALLIANCE_SCIENCEDATA: { scs?: Loose[] }
    PUSH_ALLIANCE_DIAMOND_DONATE_NUM: { alDiamondDonateNum?: number; alDonateDailyHonor?: number }
    PUSH_ALLIANCE_SHOP: Loose
    PUSH_ALLIANCE_BUILDING_CHANGE: Loose & { id: Id }
    PUSH_ALLIANCE_BOSS: Loose
    PUSH_ALLIANCE_BUFF: { buffs?: Buff[] }
    ALLIANCE_CHAT_REWARD_PUSH: { op?: number; info: Loose & { id: Id } }
    /** `login` is 0 for an invitation that has just been made. */
    PUSH_ALLIANCE_MOVE_INVITE: Loose & { login: number }
  }
}
