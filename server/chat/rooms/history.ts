// What has been said in the rooms and in private. Messages are frozen, so a request's undo copy skips them.
import type { PrivateMessage, RoomMessage, SenderInfo } from '#/protocol/roomChat'
import { type Alliance, allianceOf, allianceSlice } from '../../alliance/Alliance'
import { type Player, slice } from '../../core/Player'
import { sharedSlice } from '../../core/Slices'
import { progressOf } from '../../player/progress'
import { profileOf } from '../../profile/feature'
import { cityOf } from '../../world/cities/City'

/** Messages that a room, a channel or a conversation keeps. */
const KEPT = 100

export const worldRoomOf = (server: { id: number }): string => `original_${server.id}`
export const roomOf = ({ id, server }: Alliance): string => `alliance_${server.id}_${id}`

export const worldLinesOf = sharedSlice((): RoomMessage[] => [])
export const allianceLinesOf = allianceSlice((): RoomMessage[] => [])
/** Keyed by the partner's uid. Each side has a copy of its own, so one may delete it alone. */
export const conversationsOf = slice(() => new Map<number, PrivateMessage[]>())

/** Appends a message, and drops the oldest of a full list. */
export function keep<Message extends object>(list: Message[], message: Message): Message {
  if (list.push(Object.freeze(message)) > KEPT) list.shift()
  return message
}

/** The sender as the server knows him. What his client says about him is never passed on. */
export function senderInfoOf(player: Player): Required<SenderInfo> {
  const profile = profileOf(player)
  return {
    fuuid: String(player.uid),
    playerInfo: { _data: { ...profile } },
    allianceTag: allianceOf(player).alliance?.basic.tag ?? '',
    level: progressOf(player).level,
    province: cityOf(player).province,
    headUrl: profile.avatarurl || profile.headimgurl,
  }
}

/** Stores a private message for both sides. Returns the sender's copy and the receiver's. */
export function storePrivate(from: Player, to: Player, content: string, time: number): PrivateMessage[] {
  const message = {
    sender: String(from.uid),
    receiver: String(to.uid),
    content,
    time,
    senderInfo: senderInfoOf(from),
  }
  const store = (owner: Player, { uid }: Player) => {
    const all = conversationsOf(owner)
    if (!all.has(uid)) all.set(uid, [])
    return keep(all.get(uid)!, { ...message, read: owner === from })
  }
  return [store(from, to), store(to, from)]
}

export function markRead(reader: Player, partner: number): void {
  const list = conversationsOf(reader).get(partner) ?? []
  for (const [i, message] of list.entries())
    if (!message.read) list[i] = Object.freeze({ ...message, read: true })
}
