import { CHAT_MAX_LENGTH, CHAT_PAUSE } from '@/core/const/chat'
import { SETTING } from '@/core/const/settings'
import { type Player, slice } from '../core/Player'
import { Refusal } from '../core/refusals'
import { setting } from '../core/settings'
import { progressOf } from '../player/progress'

export const UNDELIVERED = 'chat_undelivered'
/** Milliseconds by which a message may overtake the one before it on its way here. */
const JITTER = 1000

/** The most messages in one pause. Each panel of the client has a pause of its own, and a new one may send at once. */
const BURST = 3

const lastMessagesOf = slice(() => ({ times: [] as number[] }))

export function checkText(text: string): void {
  if (text === '' || [...text].length > CHAT_MAX_LENGTH) throw new Refusal(UNDELIVERED)
}

/** The channels open at a level; private messages have no such gate. */
export function checkMayWrite(player: Player): void {
  const level = setting(SETTING.chatWritingLevel)
  if (progressOf(player).level < level) throw new Refusal('chat_send_toast', level)
}

/** Counts a message, unless the player has only just written several. */
export function keepPause(player: Player, now: number): void {
  const last = lastMessagesOf(player)
  last.times = last.times.filter(time => now - time < CHAT_PAUSE - JITTER)
  if (last.times.length >= BURST) throw new Refusal('chat_too_fast')
  last.times.push(now)
}
