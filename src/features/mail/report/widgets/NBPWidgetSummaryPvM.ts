/*
 * Shows a whole monster fight at once: result, monster, the attacker's losses and the reward. The
 * monster is looked up by pveId, the counts come from the attacker's standings, and the goods from
 * the report or else from the mail. Since a widget can be filled again for another report, each
 * part is also reset when its data is missing.
 */
import type { Mail } from '#/protocol/mail'
import { NBattleResult } from '@/core/const/battle'
import { LOCAL, levelText } from '@/core/local'
import { GameTools } from '@/core/tools'
import { monsterOf } from '@/data/battle'
import { FWSAssertCaches } from '@/display/assets'
import type { Label, Node, Sprite } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { GetRewardToPanel_New } from '@/ui/rewards/GetRewardToPanel'
import { RewardController } from '@/ui/rewards/RewardController'
import { placeText } from '../../places'
import { showHead } from '../faces'
import { getForcePowerOffset } from '../NBattleReportBiz'
import { PREFAB_PROP_CELL, type ReportDetail, type ReportWidget } from '../NBattleReportCommon'

/** A monster fight in one widget, from the attacker's side. No layout of the report panel uses it. */
export class NBPWidgetSummaryPvM extends ComponentBase implements ReportWidget {
  winNode!: Node
  loseNode!: Node
  rewardNode!: Node
  rewardContainer!: Node
  myPowerSub!: Label
  myUnitCount!: Label
  myWoundedCount!: Label
  mySurvialCount!: Label
  enemyName!: Label
  enemyPosition!: Label
  enemyLevel!: Label
  enemyIcon!: Sprite
  datetime!: Label

  setMailData(mail: Mail, { reportStr: { battle, pveId, pointStr, reward } }: ReportDetail): void {
    // Judged for the attacker, without asking which side the reader was on.
    const hasWon = battle.result === NBattleResult.AttackerWon
    this.winNode.active = this.rewardNode.active = hasWon
    this.loseNode.active = !hasWon

    const monster = monsterOf(pveId)
    this.enemyName.text = monster?.name ?? LOCAL.getText('kingdom_070')
    this.enemyLevel.text = monster ? levelText(monster.level) : ''
    this.enemyPosition.text = placeText(pointStr)
    // An unknown monster is null here, for which showHead puts up the picture for nobody.
    showHead(monster, this.enemyIcon)
    // The table row of the monster's group shifts its picture; without a monster it returns to 0,
    // 0, so that no earlier shift remains.
    this.enemyIcon.node.setPosition(monster?.group.x_para ?? 0, monster?.group.y_para ?? 0)

    // Missing standings, or single missing fields, count as 0.
    const { total = 0, wounded = 0, survival = 0 } = battle.attacker.allStandings ?? {}
    this.datetime.text = GameTools.GetTimeShow(mail.sendTime)
    this.myUnitCount.text = String(total)
    this.myWoundedCount.text = String(wounded)
    this.mySurvialCount.text = String(survival)
    this.myPowerSub.text = GameTools.GetLargeNumberShow(getForcePowerOffset(battle.attacker))

    const cell = FWSAssertCaches.getPrefab(PREFAB_PROP_CELL)
    // Comes before the return, so that a lost fight doesn't keep the rewards of the report shown
    // before.
    this.rewardContainer.destroyChildren()
    if (!hasWon || !cell) return
    // The report's reward takes precedence over the mail's resources, the reverse of the order in
    // NBPWidgetPropList.
    if (reward) GetRewardToPanel_New(this.rewardContainer, reward, cell)
    else RewardController.Instance.setRewardItems(this.rewardContainer, cell, mail.resouceStr)
  }
}
