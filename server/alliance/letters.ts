import type { Reward } from '#/protocol'
import { MailType } from '@/data/mail/MailType'
import type { Player } from '../core/Player'
import { sendMail, wordsFor } from '../mail/mails'
import type { Alliance } from './Alliance'

/** Mails a present or former member what has happened to him: he may be away, and pushes don't wait for him. */
export function writeTo(
  player: Player,
  { basic }: Alliance,
  textId: string,
  { name = '', rewardStr }: { name?: string; rewardStr?: Reward } = {},
): void {
  const content = wordsFor(player, textId, name)
  sendMail(player, MailType.type_system, { title: basic.name, content, rewardStr })
}
