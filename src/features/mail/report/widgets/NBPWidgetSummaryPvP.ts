/*
 * Shows the outcome of a battle and its two leaders. setMailData sets the result, place and time,
 * then calls showSide once for each half; that finds the leader or monster and lets a SummarySide
 * draw it. The face on the right is the opponent, and is passed on for sharing.
 */
import type { Position } from '#/protocol/core'
import type { Mail } from '#/protocol/mail'
import { LOCAL } from '@/core/local'
import { GameTools } from '@/core/tools'
import { monsterOf } from '@/data/battle'
import type { Label, Node, Sprite } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { placeText } from '../../places'
import { type Face, faceOf, reportOpponent, showHead } from '../faces'
import { getPlayerByLeftRight, isAttacker, isWinner } from '../NBattleReportBiz'
import type { ReportDetail, ReportWidget } from '../NBattleReportCommon'

/** One of the two leaders in the summary. */
export class SummarySide extends ComponentBase {
  avatar!: Sprite
  leaderName!: Label
  location!: Label
  attack!: Node
  defend!: Node

  show(face: Face | null, hasAttacked: boolean, place?: Position): void {
    showHead(face, this.avatar)
    this.leaderName.text = face?.name ?? LOCAL.getText('kingdom_070')
    this.attack.active = hasAttacked
    this.defend.active = !hasAttacked
    this.location.text = placeText(place)
    // Hides the label altogether when the report names no place for this side.
    this.location.node.active = !!place
  }
}

/** Heads a battle report: the result, place and time, and the leaders, with the player's side on the left. */
export class NBPWidgetSummaryPvP extends ComponentBase implements ReportWidget {
  left!: SummarySide
  right!: SummarySide
  warPos!: Label
  dateTime!: Label
  winBg!: Node
  loseBg!: Node

  setMailData(mail: Mail, detail: ReportDetail): void {
    const hasWon = isWinner(detail)
    this.winBg.active = hasWon
    this.loseBg.active = !hasWon
    this.warPos.text = placeText(detail.reportStr.pointStr)
    this.dateTime.text = GameTools.GetTimeShow(mail.sendTime)
    this.showSide(detail, true)
    // An opponent without a face becomes an empty object, for which no message is sent.
    reportOpponent(this.showSide(detail, false) ?? {})
  }

  private showSide(detail: ReportDetail, isLeft: boolean): Face | null {
    const { pveId, pointStr, srcPointStr } = detail.reportStr
    // True for exactly one half. If the reader defended, the left gives true === false and the
    // right false === false, so the right one attacked.
    const hasAttacked = isLeft === isAttacker(detail)
    const leader = getPlayerByLeftRight(detail, isLeft)
    const player = leader && Number(leader.uid) !== 0 ? faceOf(leader) : null
    // A monster only ever stands on the defending side, and there it goes before any player.
    const face = (hasAttacked ? null : monsterOf(pveId)) ?? player
    const side = isLeft ? this.left : this.right
    // The attacker is shown with the place he set out from, the defender with the place of the
    // battle.
    side.show(face, hasAttacked, hasAttacked ? srcPointStr : pointStr)
    return face
  }
}
