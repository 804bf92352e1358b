import { type Described, describeRequests, flag, id, int, type Loose, request, text, z } from './core'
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
    PUSH_FreeCoin: { rewardCount?: number; shareCount?: number; videoCount?: number; goldCount?: number }
    PUSH_SHAREBOX: { shareBoxs?: Loose[] }
    SHARE_PUSH: { shareId: number | string; common?: { moneyTree?: { name?: string } } }
    SCIENCE_SHARE_USER: object
    SCIENCE_SHARE_NEWUSER: object
    WELCOME_REWARD_STATE: { isGetMunitions?: number }
  }
  interface LoginReply {
    share: Loose[]
    share_group: Loose[]
    shareBoxs: Loose[]
    coinBox: { rewardCount?: number; shareCount?: number; videoCount?: number; goldCount?: number }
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
