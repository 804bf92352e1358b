import { allTexts, LANGUAGES, type Language, type Text } from '#/content/texts'
import type { Mail } from '#/protocol/mail'
import type { MailType } from '@/data/mail/MailType'
import { type Player, slice } from '../core/Player'
import { seconds } from '../core/time'

export const mailsOf = slice(() => new Map<string, Mail>())
const idsOf = slice(({ uid }) => ({ last: 100_000 * uid }))

/** A new id for a mail or a report. No two players get the same id. */
export const nextId = (player: Player) => String(++idsOf(player).last)

/** A text in the player's language: the client shows a mail as it comes. */
export const wordsFor = ({ language }: Player, textId: string, ...values: (string | number)[]): string =>
  wordsIn(language, allTexts[textId]!, ...values)

/** The same for a text that clients don't have. */
export function wordsIn(language: string, text: Text, ...values: (string | number)[]): string {
  const column = LANGUAGES.indexOf(language as Language)
  return text[column < 0 ? LANGUAGES.indexOf('en') : column]!.replace(/\{(\d)\}/g, (_, place) =>
    String(values[place]),
  )
}

/** Keeps a mail and pushes it. A reward in `rewardStr`, `rewardId`, `itemStr` or `resouceStr` waits to be claimed. */
export function sendMail(player: Player, mailType: MailType, fields: Partial<Mail>): Mail {
  const mail = {
    mailId: nextId(player),
    mailType,
    status: 0,
    isFavorites: 0,
    sendTime: seconds(),
    xmlId: 0,
    rewardStatus: 0,
    title: '',
    content: '',
    ...fields,
  }
  mailsOf(player).set(String(mail.mailId), mail)
  player.push('PUSH_SINGLE_MAIL', mail)
  return mail
}
