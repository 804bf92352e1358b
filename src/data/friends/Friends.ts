import { eachEntry, type LoginSteps } from '../store'

declare module '@/framework/events' {
  interface EventValues {
    Friend_Update: [friend: Friend]
    Friend_Del: [friend: Friend]
    Friending_Update: [request: Friend]
    Friending_Del: [request: Friend]
  }
}

/** Another player, as the server sends him; "targetUid" is who. */
export type Friend = Record<string, any>

/** The player's friends and those who want to be. An id is a key as the server writes it. */
export class Friends {
  Friends = new Map<number | string, Friend>()
  Friendings = new Map<number | string, Friend>()

  UpdateFriends(list?: Friend[] | null): void {
    eachEntry(list, 'updateFriends::datas', friend => this.UpdateFriend(friend))
  }

  UpdateFriend(friend: Friend): void {
    this.Friends.set(friend.targetUid, friend)
  }

  DelFriend({ targetUid }: Friend): void {
    this.Friends.delete(targetUid)
  }

  UpdateFriendings(list?: Friend[] | null): void {
    eachEntry(list, 'updateFriendings::datas', request => this.UpdateFriending(request))
  }

  UpdateFriending(request: Friend): void {
    this.Friendings.set(request.targetUid, request)
  }

  DelFriending({ targetUid }: Friend): void {
    this.Friendings.delete(targetUid)
  }

  CheckIsMyFriend(id: number | string): boolean {
    return this.Friends.has(id)
  }

  static readonly login: LoginSteps = {
    friends: (user, list) => user.UpdateFriends(list),
    otherFriendRequests: (user, list) => user.UpdateFriendings(list),
  }
}
