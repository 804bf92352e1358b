/*
 * Fills the fixed labels, icons and army rows of a report panel from one mail, reusing the same
 * nodes for each mail drawn. ShowDetailData resets them through clear, hands the mail to showBody,
 * which a subclass overrides and from which it may call showScouting or showReward, and finally
 * lets the mail's trueContent displace the reward caption. A scouted place is kept in scrPoint for
 * the tap handlers, so it belongs to the mail drawn last.
 */
import type { Position } from '#/protocol/core'
import type { Mail } from '#/protocol/mail'
import { LOCAL } from '@/core/local'
import { GameTools } from '@/core/tools'
import { MailType } from '@/data/mail'
import { escapeRichText, type Label, type Node, type Prefab, type RichText, type Sprite } from '@/engine'
import { UI } from '@/ui'
import { GetRewardToPanel_New } from '@/ui/rewards/GetRewardToPanel'
import { MailDetailPanel } from '../detail/MailDetailPanel'
import { contentOf, kindOf } from '../kinds'
import { jumpTo } from '../places'
import { scoutOf, showHead } from '../report/faces'
import { bossDamageText, openBossRank } from '../report/widgets/NBPWidgetBossDamage'
import type { LegacyArmy } from './LegacyArmy'

/** The colour of a place, and of the player who has scouted. */
export const LINK = '#014c7d'

/** What the two older report panels share. Nothing in the game opens them: reports go to `NMailBattlePanel`. */
export class LegacyReportPanel extends MailDetailPanel {
  tittleLabel!: Label
  timeLabel!: Label
  playerIcon!: Sprite
  nameLabel!: Label
  weizhiLabel!: RichText
  battleWinNode!: Node
  battleLoseNode!: Node
  rewardLabel!: Label
  pvpChallengeContent!: Label
  resParent!: Node
  resItem!: Prefab
  myArmy!: LegacyArmy
  enemyArmy!: LegacyArmy
  bossDesc!: Label
  btnOpenRank: Node | null = null
  btnReplay!: Node
  waiting!: Node
  /** Hidden when the mail tells the player that he was scouted. */
  onScoutNoUseNodes!: Node[]

  protected override readonly shareTip = '110052'
  /** The text ids above the reward and the two armies of a battle. */
  protected readonly captions: readonly string[] = []
  private scrPoint: Position | null = null

  // ── taps ──

  ReplayClick(): void {}

  SkipToWorldPoint(): void {
    // The scouted place wins over the place in the report. With neither, jumpTo gets nothing and
    // does nothing.
    jumpTo(this.scrPoint ?? this.mailData?.reportContent?.pointStr)
  }

  SkipToEnemyWorldPoint(): void {
    jumpTo(this.scrPoint)
  }

  onShowMyEffectBuffs(): void {
    UI.OpenUI('MailBattleBuffsPanel', LOCAL.getText('112003'), [])
  }

  onShowEnemyEffectBuffs(): void {
    UI.OpenUI('MailBattleBuffsPanel', LOCAL.getText('118750'), [])
  }

  onOpenBossRank(): void {
    if (this.mailData) openBossRank(this.mailData)
  }

  // ── drawing ──

  protected override ShowDetailData(mail: Mail): void {
    // Has to run before showBody: it resets scrPoint, the texts and the hidden nodes, and would
    // otherwise wipe what the subclass has just drawn.
    this.clear(mail)
    this.showBody(mail)
    const { trueContent } = contentOf(mail)
    this.pvpChallengeContent.text = trueContent ?? ''
    // Comes last because both clear and showScouting write this label.
    if (trueContent) this.rewardLabel.text = ''
  }

  protected showBody(_mail: Mail): void {}

  /** `linkTo` gives the markup of the scouted place. */
  protected showScouting(mail: Mail, linkTo: (place: Position) => string): void {
    const content = contentOf(mail)
    this.btnReplay.active = false
    // A scoutUid marks a mail about someone scouting the player: it shows the scout and the
    // message, then returns before any army, place or reward is filled in.
    if (content.scoutUid != null) {
      const scout = scoutOf(content)
      this.rewardLabel.text = ''
      // Escaped because the label reads markup, so a tag inside the message would otherwise be
      // taken as formatting.
      this.weizhiLabel.text = `<color=${LINK}>${escapeRichText(content.text ?? '')}</color>`
      this.nameLabel.text = scout.name
      showHead(scout, this.playerIcon)
      for (const node of this.onScoutNoUseNodes) node.active = false
      return
    }
    this.rewardLabel.text = LOCAL.getText('110048')
    this.myArmy.show('110049', '110049')
    this.enemyArmy.show('110050', '110051')
    this.scrPoint = content.point ? { x: Number(content.point.x), y: Number(content.point.y) } : null
    this.weizhiLabel.text = this.scrPoint ? linkTo(this.scrPoint) : ''
    this.showReward({ resource: content.resource, itemStr: content.itemStr })
  }

  protected showReward(reward?: object): void {
    GetRewardToPanel_New(this.resParent, reward, this.resItem)
  }

  private clear(mail: Mail) {
    const isBoss = kindOf(mail) === MailType.type_boss
    const hasResult = !isBoss && kindOf(mail) !== MailType.type_scout
    const { result } = contentOf(mail)
    const [reward = '', own = '', enemy = ''] = this.captions
    this.scrPoint = null
    this.tittleLabel.text = mail.title ?? ''
    this.timeLabel.text = GameTools.GetTimeShow(mail.sendTime)
    this.nameLabel.text = this.weizhiLabel.text = ''
    showHead(null, this.playerIcon)
    // A missing result becomes NaN and shows neither node, while 1 or '1' shows the win and 0 or
    // '0' the loss. Boss and scout mails show neither, whatever their result.
    this.battleWinNode.active = hasResult && Number(result) === 1
    this.battleLoseNode.active = hasResult && Number(result) === 0
    this.rewardLabel.text = LOCAL.getText(reward)
    this.showReward()
    this.myArmy.show(own, '110053')
    this.enemyArmy.show(enemy, '110049')
    this.bossDesc.node.active = isBoss
    this.bossDesc.text = isBoss ? bossDamageText(mail) : ''
    if (this.btnOpenRank) this.btnOpenRank.active = isBoss
    this.waiting.active = false
    // Brings back what showScouting may have hidden for the mail drawn before.
    for (const node of [this.btnReplay, ...this.onScoutNoUseNodes]) node.active = true
  }
}
