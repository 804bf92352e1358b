import type { Friend, FriendRequest } from '#/protocol/friends'
import { eachEntry, type LoginSteps } from '../store'

declare module '@/framework/events' {
  interface EventValues {
    Friend_Update: [friend: Friend]
    Friend_Del: [friend: Pick<Friend, 'targetUid'>]
    Friending_Update: [request: FriendRequest]
    Friending_Del: [request: Pick<Friend, 'targetUid'>]
  }
}

/** The player's friends and those who want to be. The keys are numbers, however an id was written. */
export class Friends {
  Friends = new Map<number, Friend>()
  Friendings = new Map<number, FriendRequest>()

  UpdateFriends(list?: Friend[] | null): void {
    eachEntry(list, 'updateFriends::datas', friend => this.UpdateFriend(friend))
  }

  UpdateFriend(friend: Friend): void {
    this.Friends.set(Number(friend.targetUid), friend)
  }

  DelFriend({ targetUid }: Friend): void {
    this.Friends.delete(Number(targetUid))
  }

  UpdateFriendings(list?: FriendRequest[] | null): void {
    eachEntry(list, 'updateFriendings::datas', request => this.UpdateFriending(request))
  }

  UpdateFriending(request: FriendRequest): void {
    this.Friendings.set(Number(request.targetUid), request)
  }

  DelFriending({ targetUid }: Friend): void {
    this.Friendings.delete(Number(targetUid))
  }

  CheckIsMyFriend(id: number | string): boolean {
    return this.Friends.has(Number(id))
  }

  /** A login brings both lists whole: friendships may have ended while the line was down. */
  static readonly login: LoginSteps = {
    friends: (user, list) => {
      user.Friends.clear()
      user.UpdateFriends(list)
    },
    otherFriendRequests: (user, list) => {
      user.Friendings.clear()
      user.UpdateFriendings(list)
    },
  }
}
