import { type Described, describeRequests, id, int, request } from './core'
import type { Reward } from './rewards'

/** Names a request for help. A member has one at a time, for coins: `type` and `qid` are 0. */
interface HelpKey {
  uid: number
  type: number
  qid: number
}

export interface HelpRecord extends HelpKey {
  aid: number
  requestTime: number
  /** The coins, which the helper pays. */
  num: number
  /** What the helper earns. */
  honor: number
  /** 1 once a member has helped, and the coins wait. */
  state: number
  /** A profile as JSON, with the level. */
  playerInfo: string
  /** Of a request for items, which some servers know. */
  itemId?: number
  helpCount?: number
  maxCount?: number
}

/** The player's own request, and his counters of the day. */
export interface OwnHelpRecord {
  todayRequestCount: number
  requestMaxCount: number
  alHelpCoinDailyHonor: number
  alHelpCoinDailyMaxHonor: number
  /** What a new request would bring. */
  coin: number
  requestHelp?: HelpRecord
  helperInfo?: { playerInfo: string }
}

const which = { type: int, qid: id }

export const requests = describeRequests({
  ALLIANCE_GET_HELPLIST: request().reply<{ coinHelps: HelpRecord[]; selfCoinHelp: OwnHelpRecord }>(),
  ALLIANCE_HELP_APPLY: request(which).reply<{ selfCoinHelp: OwnHelpRecord }>(),
  ALLIANCE_HELP_MEMBER: request({ helpedUid: id, ...which }).reply<{ alHelpCoinDailyHonor: number }>(),
  ALLIANCE_HELP_RECEIVE: request(which).reply<{ selfCoinHelp: OwnHelpRecord }>(),
  ALLIANCE_RECEIVE_FAKE_GIFT: request().reply<{ reward?: Reward; fakeAlReward?: number }>(),
})

declare module './index' {
  interface Requests extends Described<typeof requests> {}
  interface Pushes {
    PUSH_ALLIANCE_HELP_DATA: OwnHelpRecord
    PUSH_ALLIANCE_HELP_ADD: { coinHelps: HelpRecord[] }
    PUSH_ALLIANCE_HELP_REMOVE: HelpKey
  }
  interface LoginReply {
    /** 1 once the newcomer's gift of the alliance is taken. */
    fakeAlReward?: number
  }
}
