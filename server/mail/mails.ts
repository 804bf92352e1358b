import type { ReportStr } from '#/protocol/battle'
import { NBattleResult } from '@/core/const/battle'
import type { Mail } from '@/data/mail'
import type { MailType } from '@/data/mail/MailType'
import { type Player, slice } from '../core/Player'
import { seconds } from '../core/time'

export const mailsOf = slice(() => new Map<string, Mail>())
/** The reports behind the player's battle mails, by `reportId`. */
export const reportsOf = slice(() => new Map<string, ReportStr>())
/** No two players have a mail of the same id. */
const idsOf = slice(({ uid }) => ({ last: 100_000 * uid }))
const nextId = (player: Player) => String(++idsOf(player).last)

const [VICTORY, DEFEAT] = ['101094', '101095']

/** Keeps a mail and pushes it. */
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

/** Mails a battle's report to each of these players; the mail says whether his own side has won. */
export function mailReport(
  players: readonly Player[],
  mailType: MailType,
  report: ReportStr,
  fields: Partial<Mail> = {},
): void {
  const { attacker, result } = report.battle
  for (const player of players) {
    const hasAttacked = attacker.players?.some(({ uid }) => uid === player.uid) ?? false
    const hasWon = hasAttacked === (result === NBattleResult.AttackerWon)
    const reportId = nextId(player)
    reportsOf(player).set(reportId, { newFight: 1, ...report })
    const content = JSON.stringify({ result: Number(hasWon) })
    sendMail(player, mailType, { title: hasWon ? VICTORY : DEFEAT, content, reportId, ...fields })
  }
}
