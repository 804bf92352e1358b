// The mails that tell of what happened on the world map.

import monster from '#/content/tables/world/monster'
import monster_group from '#/content/tables/world/monster_group'
import type { Reward } from '#/protocol'
import type { ReportSide, ReportStr } from '#/protocol/battle'
import type { Position } from '#/protocol/core'
import type { Mail } from '#/protocol/mail'
import { NBattleReportType, NBattleResult } from '@/core/const/battle'
import { PlayerInfoTool } from '@/core/sprite/PlayerInfoTool'
import { readProfile } from '@/data/battle/readProfile'
import { MailType } from '@/data/mail/MailType'
import { type Player, slice } from '../core/Player'
import { profileOf } from '../profile/feature'
import { giftIn } from './gifts'
import { mailsOf, nextId, sendMail, wordsFor } from './mails'

/** The reports behind the player's battle mails, by `reportId`. They are kept as JSON, since they never change. */
export const reportsOf = slice(() => new Map<string, string>())

/** How many reports of one kind are kept once they were read, unless the player marks them. */
const KEPT = 100

/** Call when the client asks for its list: reports that went in between would still stand there. */
export function dropOldReports(player: Player, mailType: number): void {
  const mails = mailsOf(player)
  const read = [...mails.values()].filter(
    mail =>
      (mail.reportId || mailType === MailType.type_collect) &&
      mail.mailType === mailType &&
      mail.status === 1 &&
      !mail.isFavorites &&
      !giftIn(mail),
  )
  for (const { mailId, reportId } of read.slice(0, Math.max(0, read.length - KEPT))) {
    mails.delete(String(mailId))
    reportsOf(player).delete(String(reportId))
  }
}

/** Mails a battle's report to each of these players; the mail says whether his own side has won. */
export function mailReport(
  players: readonly Player[],
  mailType: MailType,
  report: ReportStr,
  fields: Partial<Mail> = {},
): void {
  const { attacker, defender, result, fightType } = report.battle
  const json = JSON.stringify({ newFight: 1, ...report })
  for (const player of players) {
    const hasAttacked = attacker.players?.some(({ uid }) => uid === player.uid) ?? false
    const hasWon = hasAttacked === (result === NBattleResult.AttackerWon)
    const reportId = nextId(player)
    reportsOf(player).set(reportId, json)
    // Those who hold a city for its owner are on his side.
    const isGuest = fightType === NBattleReportType.PvP && defender.uid !== player.uid
    const [aggressor, target] = [nameOf(attacker, player), nameOf(defender, player, report.pveId)]
    const title = hasAttacked
      ? wordsFor(player, 'mail_attack_on', target)
      : isGuest
        ? wordsFor(player, 'mail_attacked_ally', aggressor, target)
        : wordsFor(player, 'mail_attacked_by', aggressor)
    const content = JSON.stringify({ result: Number(hasWon) })
    // What a battle brings is paid at once.
    sendMail(player, mailType, { title, content, reportId, rewardStatus: 1, ...fields })
  }
}

function nameOf({ players }: ReportSide, reader: Player, pveId?: number): string {
  if (pveId) return wordsFor(reader, monster_group.row(monster.row(pveId).group_id).name)
  const profile = readProfile(players?.[0]?.playerInfo)
  return PlayerInfoTool.getNameFromTPlayerInfo(profile, wordsFor(reader, 'kingdom_070'))
}

/** The content of a scout or throne mail is its report. Their list reads the place and the target from its top. */
export const asContent = (report: ReportStr): string =>
  JSON.stringify({ ...report, point: report.pointStr, targetUid: report.battle.defender.uid })

export const mailScouting = (player: Player, report: ReportStr): Mail =>
  sendMail(player, MailType.type_scout, { content: asContent(report) })

/** Tells the player who has scouted him. */
export function mailScouted(player: Player, scout: Player, report: ReportStr): Mail {
  const profile = profileOf(scout)
  return mailScouting(player, {
    ...report,
    flag: 1,
    text: wordsFor(player, 'scout_notice'),
    scoutUid: scout.uid,
    scoutName: PlayerInfoTool.getNameFromTPlayerInfo(profile),
    scoutPlayerInfo: JSON.stringify(profile),
  })
}

/** Lists what an army has brought home from a mine; the player has it already. */
export const mailGathered = (
  player: Player,
  mineId: number,
  place: Position,
  resouceStr: Reward['resource'],
  finds: readonly number[],
): Mail =>
  sendMail(player, MailType.type_collect, {
    xmlId: mineId,
    title: wordsFor(player, '102051'),
    content: JSON.stringify(place),
    resouceStr,
    itemStr: finds.map(itemId => ({ itemId, amount: 1 })),
    rewardStatus: 1,
  })
