import { type Described, describeRequests, id, request } from './core'
import type { Helped } from './share'

/** Another player as clients show him. */
export interface Friend {
  targetUid: number
  targetLv?: number
  worldId?: number
  /** His profile as a JSON text. */
  playerInfo: string
}

export const requests = describeRequests({
  AddFriend: request({ uid: id }).reply<Helped>(),
})

declare module './index' {
  interface Requests extends Described<typeof requests> {}
  interface Pushes {
    PUSH_AddFriend: Friend
    PUSH_DelFriend: Pick<Friend, 'targetUid'>
    PUSH_ADDFriending: Friend
    PUSH_CANCELADDFriending: Pick<Friend, 'targetUid'>
  }
}
