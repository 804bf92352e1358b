import { CHAT_MAX_LENGTH } from '@/core/const/chat'
import { Refusal } from '../core/Feature'
import type { Player } from '../core/Player'
import { setting } from '../core/settings'
import { progressOf } from '../player/progress'

export const UNDELIVERED = 'chat_undelivered'
const WRITING_LEVEL = 23006

export function checkText(text: string): void {
  if (text === '' || [...text].length > CHAT_MAX_LENGTH) throw new Refusal(UNDELIVERED)
}

/** The channels open at a level; private messages have no such gate. */
export function checkMayWrite(player: Player): void {
  const level = setting(WRITING_LEVEL)
  if (progressOf(player).level < level) throw new Refusal('chat_send_toast', level)
}
