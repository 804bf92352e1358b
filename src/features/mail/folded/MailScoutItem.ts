/*
 * Draws one row of the scout list in one of two forms, told apart by whether the content has a
 * `scoutUid`. Both forms write the same labels and head, and each sets or empties all of them, so
 * nothing of an earlier mail stays on the row. What a tap does comes from outside as `open`,
 * except for a jump to the reported place.
 */
import type { Position } from '#/protocol/core'
import type { Mail } from '#/protocol/mail'
import { LOCAL, levelText } from '@/core/local'
import { GameTools } from '@/core/tools'
import { MailType } from '@/data/mail'
import { escapeRichText, type Label, type Node, type RichText, type Sprite } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { contentOf, isUnread, kindOf } from '../kinds'
import { jumpTo } from '../places'
import { type Face, faceOf, scoutOf, showHead } from '../report/faces'
import { getPlayerInfo } from '../report/NBattleReportBiz'

/** One mail of the scout list: a report of the player's scout, a notice that he was scouted, or a throne battle. */
export class MailScoutItem extends ComponentBase {
  titleLabel!: Label
  timeLabel!: Label
  lvLabel!: Label
  unReadTip!: Node
  weizhi!: RichText
  playerName!: Label
  playerIcon!: Sprite
  scouting!: Node
  scouted!: Node

  private scrPoint: Position | null = null
  private open = () => {}

  init(mail: Mail, open: () => void): void {
    this.open = open
    const content = contentOf(mail)
    const isNotice = content.scoutUid != null
    this.unReadTip.active = isUnread(mail)
    this.timeLabel.text = GameTools.GetTimeShow(mail.sendTime)
    this.scouting.active = !isNotice
    this.scouted.active = isNotice
    // A report without a point has null here as well, so a tap on its empty place also opens the
    // mail.
    this.scrPoint = isNotice ? null : (content.point ?? null)
    if (isNotice) this.showNotice(content)
    else this.showReport(mail, content)
  }

  onClick(): void {
    this.open()
  }

  /** The text of a notice lies where the place of a report does: a tap on it opens the mail. */
  SkipToEnemyWorldPoint(): void {
    if (this.scrPoint) jumpTo(this.scrPoint)
    else this.open()
  }

  private showNotice(content: Record<string, any>) {
    this.titleLabel.text = LOCAL.getText('105062')
    this.lvLabel.text = ''
    // The text goes inside colour markup. Unescaped, a "<" in it could be read as a tag.
    this.weizhi.text = `<color=#000000>${escapeRichText(content.text ?? '')}</color>`
    this.showPlayer(scoutOf(content))
  }

  private showReport(mail: Mail, { point, targetUid, battle }: Record<string, any>) {
    const isThrone = kindOf(mail) === MailType.type_throne_attack
    this.titleLabel.text = isThrone ? (mail.title ?? '') : LOCAL.getText('105059')
    this.weizhi.text = point ? LOCAL.getText('112123', Number(point.x), Number(point.y)) : ''
    const hasTarget = targetUid != null
    // `getPlayerInfo` looks in a whole report, so the battle is wrapped to look like one.
    const target =
      hasTarget && battle?.defender ? getPlayerInfo({ reportStr: { battle } }, battle.defender.uid) : null
    // A target without battle data shows level 0 and no head. Without a target the label is empty.
    this.lvLabel.text = hasTarget ? levelText(target ? target.level : 0) : ''
    this.showPlayer(target?.playerInfo ? faceOf(target) : null)
  }

  private showPlayer(face: Face | null) {
    this.playerName.text = GameTools.removeEmptyAllianceName(face?.name ?? '')
    // Opacity hides the picture while its node stays active.
    this.playerIcon.node.opacity = face ? 255 : 0
    showHead(face, this.playerIcon)
  }
}
