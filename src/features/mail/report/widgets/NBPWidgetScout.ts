/*
 * Shows the head of a scout mail in one of two forms: a report on the scouted player with level
 * and place, or a notice with a text about the scout. Both forms yield a face, which supplies the
 * name and picture and is passed on for sharing. A second widget shows the end of a shield.
 */
import type { ReportStr } from '#/protocol/battle'
import type { Mail } from '#/protocol/mail'
import { LOCAL, levelText } from '@/core/local'
import { GameTools } from '@/core/tools'
import type { Label, Sprite } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { placeText } from '../../places'
import { type Face, faceOf, reportOpponent, scoutOf, showHead } from '../faces'
import { getPlayerInfo } from '../NBattleReportBiz'
import type { ReportDetail, ReportWidget } from '../NBattleReportCommon'

/** Heads a scout mail: whom the player has scouted, or who has scouted him. */
export class NBPWidgetScout extends ComponentBase implements ReportWidget {
  nameLabel!: Label
  levelLabel!: Label
  posLabel!: Label
  textLabel!: Label
  avatarSprite!: Sprite

  setMailData(_mail: Mail, detail: ReportDetail): void {
    const { flag, battle } = detail.reportStr
    // The flag 1 marks a notice, for which scoutLayout places this widget alone. A report without
    // a defender is treated as a notice too.
    const isReport = flag !== 1 && !!battle?.defender
    this.levelLabel.node.active = this.posLabel.node.active = isReport
    this.textLabel.node.active = !isReport
    // Each form fills only its own labels; those of the other are hidden above, so their old text
    // isn't seen.
    const face = isReport ? this.showTarget(detail) : this.showNotice(detail.reportStr)
    this.nameLabel.text = face?.name ?? LOCAL.getText('kingdom_070')
    showHead(face, this.avatarSprite)
    // The icon is left out, and reportOpponent sends nothing for a missing field.
    if (face) reportOpponent({ name: face.name, uid: face.uid })
  }

  private showTarget(detail: ReportDetail): Face | null {
    const { battle, pointStr } = detail.reportStr
    const target = getPlayerInfo(detail, battle.defender.uid)
    // A missing target or one with uid 0 has no level to show.
    this.levelLabel.text = target && Number(target.uid) !== 0 ? levelText(target.level) : ''
    this.posLabel.text = placeText(pointStr)
    return target && faceOf(target)
  }

  private showNotice(report: ReportStr): Face {
    this.textLabel.text = GameTools.removeEmptyAllianceName(report.text ?? '')
    // The name in the report replaces the one from the profile; picture and uid still come from
    // scoutOf.
    return { ...scoutOf(report), name: GameTools.removeEmptyAllianceName(report.scoutName ?? '') }
  }
}

/** When the shield of a scouted city ends. */
export class SuperScoutItem extends ComponentBase implements ReportWidget {
  labTime!: Label

  setMailData(_mail: Mail, { reportStr: { shieldTime = 0 } }: ReportDetail): void {
    this.labTime.text = LOCAL.getText('advanced_scout_03', GameTools.GetTimeShow(shieldTime))
  }
}
