import type { TPlayerGender } from '@/core/const/profile'
import { type Described, describeRequests, flag, id, int, request, text } from './core'

/** How a player is shown. Everything may be missing, and a platform may add keys of its own. */
export interface Profile {
  /** What the player has chosen in the game. */
  username?: string
  avatarurl?: string
  usergender?: TPlayerGender
  /** What the platform knows of him. */
  nickname?: string
  headimgurl?: string
  gender?: TPlayerGender
  province?: string
  /** The row of "dress_headframe" that he wears. */
  headFrame?: number
  level?: number
  [platformKey: string]: unknown
}

export const requests = describeRequests({
  CHANGE_NICK_NAME: request({ username: text }).reply<{ username: string; changeUserNameTimes: number }>(),
  CHANGE_USER_GENDER: request({ userGender: int.min(1).max(2) }).reply<{
    userGender: number
    changeUserGenderTimes: number
  }>(),
  /** The name of a built-in picture; empty for the platform's picture of the player. */
  CHANGE_AVATAR: request({ avatarurl: text }),
  /** `num` counts the changes so far. The city stays where it is. */
  CHANGE_PROVINCE: request({ province: id }).reply<{ province: number; num: number }>(),
  /** The whole profile as a JSON text. */
  UpdatePlayerInfo: request({ playerInfo: text }),
  /** Asks for the platform's notices of one kind, or for no more of them. */
  NOTICE_REGIST: request({ subscribeType: int.min(0).max(9), subscribe: flag }),
})

declare module './index' {
  interface Requests extends Described<typeof requests> {}
  interface LoginReply {
    userInfo?: Profile
    username?: string
    userGender?: TPlayerGender
    /** How often the player has changed each. */
    updateProvice?: number
    changeUserNameTimes?: number
    changeUserGenderTimes?: number
  }
}
