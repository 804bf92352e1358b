import { CHAT_MAX_LENGTH, CHAT_PAUSE } from '@/core/const/chat'
import { type Player, slice } from '../core/Player'
import { Refusal } from '../core/refusals'
import { setting } from '../core/settings'
import { progressOf } from '../player/progress'

export const UNDELIVERED = 'chat_undelivered'
const WRITING_LEVEL = 23006
/** Milliseconds by which a message may overtake the one before it on its way here. */
const JITTER = 1000

const lastMessageOf = slice(() => ({ time: -CHAT_PAUSE }))

export function checkText(text: string): void {
  if (text === '' || [...text].length > CHAT_MAX_LENGTH) throw new Refusal(UNDELIVERED)
}

/** The channels open at a level; private messages have no such gate. */
export function checkMayWrite(player: Player): void {
  const level = setting(WRITING_LEVEL)
  if (progressOf(player).level < level) throw new Refusal('chat_send_toast', level)
}

/** Counts a message, unless the player's last one was only just now. */
export function keepPause(player: Player, now: number): void {
  const last = lastMessageOf(player)
  if (now - last.time < CHAT_PAUSE - JITTER) throw new Refusal('chat_too_fast')
  last.time = now
}
