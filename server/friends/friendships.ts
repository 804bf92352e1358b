import type { Friend, FriendRequest } from '#/protocol/friends'
import { timeAway } from '../alliance/presence'
import { type Player, slice } from '../core/Player'
import { Refusal } from '../core/refusals'
import { seconds } from '../core/time'
import { progressOf } from '../player/progress'
import { profileOf } from '../profile/feature'
import { cityOf } from '../world/cities/City'
import { isNeighbour } from '../world/neighbours/neighbours'

const MOST_FRIENDS = 100
const MOST_REQUESTS = 50

/** Both by uid. A friendship is always mutual; a request lies with the player who is asked. */
export const friendsOf = slice(() => ({
  friends: new Set<number>(),
  requests: new Map<number, Pick<FriendRequest, 'content' | 'requestTime'>>(),
}))

const introduce = (player: Player) => ({
  targetUid: player.uid,
  targetLv: progressOf(player).level,
  worldId: cityOf(player).province,
  playerInfo: JSON.stringify(profileOf(player)),
})

/** A player who has never logged in was last seen when he was made, a neighbour some hours before. */
function presenceOf(player: Player) {
  const away = timeAway(player)
  const { since } = progressOf(player)
  return {
    isOnline: Number(away === 0),
    time: isNeighbour(player) ? since - away : player.lastSeen || since,
  }
}

const friendRecord = (friend: Player): Friend => ({ ...introduce(friend), ...presenceOf(friend) })

/** The lists of the login reply. */
export function listsOf(player: Player): { friends: Friend[]; requests: FriendRequest[] } {
  const { friends, requests } = friendsOf(player)
  const named = (uid: number) => player.server.playerOf(uid)!
  return {
    friends: [...friends].map(uid => friendRecord(named(uid))),
    requests: [...requests].map(([uid, request]) => ({ ...introduce(named(uid)), ...request })),
  }
}

/** A player has come or gone, or others see him differently now: tells his friends and those whom he has asked. */
export function tellFriends(player: Player): void {
  const record = friendRecord(player)
  for (const uid of friendsOf(player).friends) player.server.playerOf(uid)!.push('PUSH_AddFriend', record)
  for (const other of player.server.players.values()) {
    const request = friendsOf(other).requests.get(player.uid)
    if (request) other.push('PUSH_ADDFriending', { ...introduce(player), ...request })
  }
}

export function befriend(a: Player, b: Player): void {
  for (const [player, friend] of [
    [a, b],
    [b, a],
  ] as const) {
    dropRequest(player, friend.uid)
    friendsOf(player).friends.add(friend.uid)
    player.push('PUSH_AddFriend', friendRecord(friend))
  }
}

export function accept(player: Player, asker: Player): void {
  if ([player, asker].some(one => friendsOf(one).friends.size >= MOST_FRIENDS))
    throw new Refusal('friend_list_full')
  befriend(player, asker)
}

export function part(a: Player, b: Player): void {
  for (const [player, { uid }] of [
    [a, b],
    [b, a],
  ] as const) {
    friendsOf(player).friends.delete(uid)
    player.push('PUSH_DelFriend', { targetUid: uid })
  }
}

/** Ends all friendships and requests of a player who is gone for good. */
export function forget(player: Player): void {
  for (const uid of friendsOf(player).friends) part(player, player.server.playerOf(uid)!)
  for (const other of player.server.players.values()) dropRequest(other, player.uid)
}

/** A neighbour accepts at once, and so does a player who has asked for the same. */
export function ask(asker: Player, other: Player, content: string, requestTime = seconds()): void {
  const { friends, requests } = friendsOf(other)
  if (asker === other) throw new Refusal('friend_is_self')
  if (friends.has(asker.uid)) throw new Refusal('friend_already')
  if (isNeighbour(other) || friendsOf(asker).requests.has(other.uid)) return accept(other, asker)
  if (requests.has(asker.uid)) throw new Refusal('friend_asked_already')
  if (requests.size >= MOST_REQUESTS) throw new Refusal('friend_list_full')
  requests.set(asker.uid, { content, requestTime })
  other.push('PUSH_ADDFriending', { ...introduce(asker), content, requestTime })
}

export function dropRequest(player: Player, targetUid: number): void {
  if (friendsOf(player).requests.delete(targetUid)) player.push('PUSH_CANCELADDFriending', { targetUid })
}
