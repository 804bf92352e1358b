import type { Text } from '#/content/texts'
import type { RoomMessage } from '#/protocol/roomChat'
import type { Player } from '../core/Player'
import { wordsIn } from '../mail/mails'
import { senderInfoOf } from './rooms/history'

/** What a neighbour says at a second, and the value for its `{0}`. */
export interface Remark {
  time: number
  speaker: Player | undefined
  words: Text | undefined
  value?: string | number
}

/** The remark in the reader's language, or nothing where nobody had anything to say. */
export function wordedFor(reader: Player, roomId: string, { time, speaker, words, value = '' }: Remark) {
  if (!speaker || !words) return []
  const msg = wordsIn(reader.language, words, value)
  return [{ roomId, msg, serverTime: 1000 * time, senderInfo: senderInfoOf(speaker) }] satisfies RoomMessage[]
}
