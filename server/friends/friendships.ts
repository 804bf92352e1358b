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

/** Friends and requests, keyed by uid. A friendship is always mutual; a request lies with the player who is asked. */
export const friendsOf = slice(() => ({
  friends: new Map<number, Friend>(),
  requests: new Map<number, FriendRequest>(),
}))

const introduce = (player: Player) => ({
  targetUid: player.uid,
  targetLv: progressOf(player).level,
  worldId: cityOf(player).province,
  playerInfo: JSON.stringify(profileOf(player)),
})

/** A player who has never logged in was last seen when he was made. */
function presenceOf(player: Player) {
  const away = timeAway(player)
  const hasPlayed = player.lastSeen > 0 || isNeighbour(player)
  return { isOnline: Number(away === 0), time: hasPlayed ? seconds() - away : progressOf(player).since }
}

/** Writes how the friend is now into the player's list. */
function note(player: Player, friend: Player) {
  const record = { ...introduce(friend), ...presenceOf(friend) }
  friendsOf(player).friends.set(friend.uid, record)
  player.push('PUSH_AddFriend', record)
}

/** Tells a player's friends that he has come or gone. */
export function tellFriends(player: Player): void {
  for (const uid of friendsOf(player).friends.keys()) note(player.server.playerOf(uid)!, player)
}

export function befriend(a: Player, b: Player): void {
  for (const [player, friend] of [
    [a, b],
    [b, a],
  ] as const) {
    dropRequest(player, friend.uid)
    note(player, friend)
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

/** A neighbour accepts at once, and so does a player who has asked for the same. */
export function ask(asker: Player, other: Player, content: string, requestTime = seconds()): void {
  const { friends, requests } = friendsOf(other)
  if (asker === other) throw new Refusal('friend_is_self')
  if (friends.has(asker.uid)) throw new Refusal('friend_already')
  if (isNeighbour(other) || friendsOf(asker).requests.has(other.uid)) return accept(other, asker)
  if (requests.has(asker.uid)) throw new Refusal('friend_asked_already')
  if (requests.size >= MOST_REQUESTS) throw new Refusal('friend_list_full')
  const request = { ...introduce(asker), content, requestTime }
  requests.set(asker.uid, request)
  other.push('PUSH_ADDFriending', request)
}

export function dropRequest(player: Player, targetUid: number): void {
  if (friendsOf(player).requests.delete(targetUid)) player.push('PUSH_CANCELADDFriending', { targetUid })
}
