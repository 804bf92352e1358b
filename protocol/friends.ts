import { count, type Described, describeRequests, flag, type Id, id, request, text } from './core'
import type { Helped } from './share'

interface OtherPlayer {
  targetUid: Id
  targetLv?: number
  /** The player's province; negative for none. */
  worldId?: number
  /** The player's profile as JSON text. */
  playerInfo?: string
}

export interface Friend extends OtherPlayer {
  /** 1 online, 0 offline. */
  isOnline?: number
  /** Time last online, in server seconds. */
  time?: number
}

export interface FriendRequest extends OtherPlayer {
  /** What the requester wrote. */
  content?: string
  requestTime?: number
}

export const requests = describeRequests({
  /** The player has come by an invitation link of the player `uid`. */
  AddFriend: request({ uid: id }).reply<Helped>(),
  DelFriend: request({ uid: id }),
  /** Asks for a friendship. The limit leaves room for twenty characters of two code units each. */
  AddFriending: request({ uid: id, content: text.max(40) }),
  /** `op` 1 accepts, 0 refuses. */
  ReplyFriending: request({ uid: id, op: flag }),
  /** Refuses all that wait. */
  ReplayAllFriending: request(),
  SendCrystalToFriend: request({ friendUid: id, count }).reply<{ ret: number }>(),
})

declare module './index' {
  interface Requests extends Described<typeof requests> {}
  interface Pushes {
    PUSH_AddFriend: Friend
    PUSH_DelFriend: Pick<Friend, 'targetUid'>
    PUSH_ADDFriending: FriendRequest
    PUSH_CANCELADDFriending: Pick<Friend, 'targetUid'>
  }
  interface LoginReply {
    friends: Friend[]
    otherFriendRequests: FriendRequest[]
  }
}
