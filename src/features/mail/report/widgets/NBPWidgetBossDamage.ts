import type { Mail } from '#/protocol/mail'
import { NBattleReportType } from '@/core/const/battle'
import { LOCAL } from '@/core/local'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import type { Label } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { UI } from '@/ui'
import type { ReportDetail, ReportWidget } from '../NBattleReportCommon'

/** The tab of the alliance's member ranking that lists the damage dealt to its boss. */
const BOSS_DAMAGE_TAB = 2

export const bossDamageText = ({ itemStr }: Mail): string =>
  itemStr ? LOCAL.getText('100150', GameTools.GetLargeNumberShow(Math.round(Number(itemStr[0]) || 0))) : ''

export const openBossRank = ({ itemStr }: Mail): void => UI.OpenUI('WorldBossRankPanel', itemStr?.[1])

/** The damage dealt to a boss, and the way to its ranking. */
export class NBPWidgetBossDamage extends ComponentBase implements ReportWidget {
  damageLabel!: Label

  private mail: Mail | null = null
  private isAllianceBoss = false

  setMailData(mail: Mail, { reportStr }: ReportDetail): void {
    this.mail = mail
    this.isAllianceBoss = reportStr.battle.fightType === NBattleReportType.PvB_Alliance
    this.damageLabel.text = bossDamageText(mail)
  }

  onBossRankClick(): void {
    if (this.isAllianceBoss) UI.OpenUI('AllianceMemberRankPopup', DATA.UserData.Alliance.Aid, BOSS_DAMAGE_TAB)
    else if (this.mail) openBossRank(this.mail)
  }
}
