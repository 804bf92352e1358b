import { type Described, describeRequests, flag, id, int, request, text, z } from './core'
import type { Reward } from './rewards'

export interface Helped {
  /** What came of following a link: a text id, or a share box's own code. */
  state?: string | number
}

export interface VideoReward extends Pick<Reward, 'resource'> {
  /** The videos that the player has watched today. */
  goldVideoCount?: number
  /** The videos that the free-gold offer has added. */
  goldVideoTimeCount?: number
  /** The unit has been healed. */
  treat?: boolean
}

/** A place in the game from which players share. */
export interface SharePoint {
  id: number
  type: number
  /** The box that collects the friends who helped; 0 is none. */
  shareBoxId: number
  ison: number
  para?: string | number
  /** A row of "reward". */
  reward?: number
  /** The ids of its `ShareGroup`s, joined by "|". */
  groupId?: string | number
}

/** One text and picture that can be shared, and how likely it is drawn. */
export interface ShareGroup {
  id: number
  weight: number
  text: string
  icon: string
}

/** The friends who followed the player's links for one purpose. */
export interface ShareBox {
  id: number
  time: number
  playerList: Sharer[]
}

export interface Sharer {
  uid: number
  state: number
  /** The friend's profile as a JSON text. */
  playerInfo: string
}

/** Today's free gold, and how often it was earned in which way. */
export interface FreeCoins {
  rewardCount: number
  shareCount: number
  videoCount: number
  goldCount: number
}

export const requests = describeRequests({
  // The player has come by a link that the player `uid` had shared.
  TENURE: request({ uid: id }).reply<Helped>(),
  RENDUOLILIANGDA: request({ uid: id }).reply<Helped>(),
  SpeedDailyTask: request({ id, uid: id }).reply<Helped>(),
  ClickSharebox: request({
    id,
    uid: id,
    query: z.record(text, text),
    encryptedData: text.optional(),
    iv: text.optional(),
  }).reply<Helped>(),

  /** Claims what the friend `uid` has brought into a share box. With `skip_click_verify` a video stands for him. */
  GetShareBoxReward: request({ id, uid: id, skip_click_verify: flag.optional() }).reply<Reward>(),
  GoldGetWelcomeReward: request().reply<Reward>(),
  ShareRewardBoxReceive: request({ type: int }).reply<{ reward: Reward }>(),
  /** Today's shares by share point, and the report of one more. */
  GET_SHARE_TIMES: request().reply<Record<string, number>>(),
  SET_SHARE_TIMES: request({ configId: id }),

  /** The platform's id for a shared message that can be updated. Without one the client shares plainly. */
  GetShareActId: request({ type: z.int(), id, path: text, versionType: z.int() }).reply<{
    activity_id?: string
  }>(),

  /** A video that was not watched to its end has `failed`, and brings nothing. */
  VIDEO_GET_GOLD: request({ failed: flag.optional() }).reply<VideoReward>(),
  /** Claims what a watched video brings. `type` is a `VideoRewardType`, and decides what the parameters mean. */
  VideoRewardGet: request({ type: int, param1: text, param2: text }).reply<VideoReward>(),
})

declare module './index' {
  interface Requests extends Described<typeof requests> {}
  interface Pushes {
    PUSH_FreeCoin: FreeCoins
    PUSH_SHAREBOX: { shareBoxs?: ShareBox[] }
    SHARE_PUSH: { shareId: number | string; common?: { moneyTree?: { name?: string } } }
    SCIENCE_SHARE_USER: object
    SCIENCE_SHARE_NEWUSER: object
    WELCOME_REWARD_STATE: { isGetMunitions?: number }
  }
  interface LoginReply {
    share: SharePoint[]
    share_group: ShareGroup[]
    shareBoxs: ShareBox[]
    coinBox: FreeCoins
    /** 1 once the welcome reward is taken. */
    isGetMunitions?: number
    /** How many videos for gold were watched today, and how many more an item has added. */
    goldVideoCount?: number
    goldVideoTimeCount?: number
    /** 1 once the reward is claimed. */
    subWxPubAcctReward?: number
    favWx?: number
  }
}
