import type { ReplyOf } from '#/protocol'
import type { AllianceBossPoint, BossPoint } from '#/protocol/worldPoints'
import { SETTING } from '@/core/const/settings'
import { LOCAL } from '@/core/local'
import { setting, TABLE } from '@/core/table'
import { GameTools } from '@/core/tools'
import { MarchType, WorldMapEntityType } from '@/core/world'
import { DATA } from '@/data'
import { BattleScene, BattleType } from '@/data/battle'
import type { Button, Label, Node, ProgressBar, Sprite } from '@/engine'
import { checkFreeMarchSlot } from '@/features/world'
import { hearing } from '@/framework/events'
import { RequestId } from '@/net'
import { UI } from '@/ui'
import { Asker } from '@/ui/controls'
import * as tileChecks from '@/ui/worldMap/checks'
import { isAllied } from '@/ui/worldMap/rules'
import { TilePopupUI } from '@/ui/worldMap/TilePopupUI'
import { attackPrices, bossRow, showBoss, timeLeftText } from '../bosses'

/** The group of "monster" with the levels of an alliance's boss. */
const ALLIANCE_BOSS = 7
/** Extra attacks are offered after more attacks than this, however many are free. */
const OFFER_AFTER = 4

/** The popup of the world boss, and of an alliance's own boss. */
export class WorldBossDetailPanel extends TilePopupUI {
  static override readonly hears = hearing<WorldBossDetailPanel>({
    UpdateWorldBossAtkCount: 'refreshBoughtNum',
  })

  iconSpr!: Sprite
  nameLabel!: Label
  descLabel!: Label
  leftTimeLabel!: Label
  progressHpLabel!: Label
  process!: ProgressBar
  powerLabel!: Label
  attackNumLabel!: Label
  cdLabel!: Label
  buyAttackNumBtn!: Node
  /** The prizes' button, and what else is only true of the world boss. */
  viewRwdBtn!: Node
  attackBtn!: Button

  private attackNum = 0
  private boughtNum = 0
  private _attackCDEndTime = 0

  private get boss() {
    return this.tileInfo.extData as BossPoint & Partial<AllianceBossPoint>
  }

  private get isAllianceBoss() {
    return this.tileInfo.type === WorldMapEntityType.ALLIANCE_BOSS
  }

  /** Free and bought. */
  private get attacksAllowed() {
    return setting(SETTING.worldBossFreeAttacks) + this.boughtNum
  }

  protected fill(): boolean {
    const { bossId, power, initPower, allianceId } = this.boss
    const row = bossRow(bossId)
    if (!row) return false
    showBoss(bossId, this.nameLabel, this.descLabel, this.iconSpr)
    const health = initPower > 0 ? power / initPower : 0
    this.progressHpLabel.text = `${(100 * health).toFixed(2)}%`
    this.process.progress = health
    this.powerLabel.text = `-${row.cost_energy}`
    this.viewRwdBtn.active = !this.isAllianceBoss
    if (this.isAllianceBoss) {
      this.attackBtn.node.x = 0
      this.attackBtn.node.active = isAllied(allianceId)
      this.askForCooldown()
    } else this.refreshBoughtNum()
    this.cpnUpdate1000MS()
    this.place()
    return true
  }

  override cpnUpdate1000MS(): void {
    if (!this.tileInfo) return
    const { finishTime = 0, expireTime = 0 } = this.boss
    this.leftTimeLabel.text = timeLeftText(Math.floor(finishTime / 1000 || expireTime))
    if (!this.isAllianceBoss) return
    const wait = this._attackCDEndTime - DATA.ServerTime
    this.cdLabel.text =
      wait > 0 ? `${LOCAL.getText('allianceMachine015')}: ${GameTools.getSimpleTimeShow(wait)}` : ''
    this.attackBtn.interactable = wait <= 0
  }

  // ── taps ──

  onClickAttackBtn(): void {
    const { bossId, id, power } = this.boss
    const lineUp = this.isAllianceBoss ? this.allianceLineUp() : this.worldLineUp()
    if (!lineUp || !tileChecks.check(this.attackNum < this.attacksAllowed, '101030')) return
    if (!checkFreeMarchSlot('101031')) return
    const { name, icon } = bossRow(bossId)!
    const enemies = TABLE.getTableDataById('pve_monster', lineUp.id ?? 0)?.enemy_config
    this.startMarch(
      this.isAllianceBoss ? BattleType.AllianceBoss : BattleType.WorldBoss,
      { name: LOCAL.getText(name), scene: BattleScene.Sea, icon, enemies, power },
      { marchType: MarchType.ATTACK_WORLDBOSS, bossHp: power, itemId: bossId, bossUid: id },
    )
  }

  onClickViewRwdBtn(): void {
    UI.OpenUI('WorldBossRankPanel', this.boss.id)
  }

  onClickBuyAttackNum(): void {
    UI.OpenUI('WorldBossAddAtkNumPop')
  }

  /** The chat card translates only the names of the table "boss". */
  chatLinkShareClick(): void {
    const { name, icon } = bossRow(this.boss.bossId)!
    const isKnownToChat = TABLE.getTableDataById('boss', this.boss.bossId) !== undefined
    this.shareLink('sendChatLinkBoss', isKnownToChat ? name : LOCAL.getText(name), icon)
  }

  // ── the row of "pve_monster" to fight; undefined forbids the attack ──

  private allianceLineUp() {
    const { bossId, level } = this.boss
    if (!TABLE.getTableDataById('monster_group', bossId)) return undefined
    const rows = TABLE.getTableByKey('monster', 'group_id', ALLIANCE_BOSS, 'level', level ?? 0)
    return { id: rows?.[0]?.monster_level }
  }

  private worldLineUp() {
    const row = TABLE.getTableDataById('boss', this.boss.bossId)
    if (row && DATA.UserData.Level >= row.player_level) return { id: row.pve_monster }
    if (row) UI.ShowTips(row.player_level + LOCAL.getText('100270'))
    return undefined
  }

  // ── the server's counts ──

  private askForCooldown() {
    new Asker(this).fetch(RequestId.ALLIANCE_BOSS_CD, {}).draw(({ data }) => {
      this._attackCDEndTime = data?.time ?? 0
      this.cpnUpdate1000MS()
    })
  }

  refreshBoughtNum(): void {
    new Asker(this)
      .fetch(RequestId.GET_BOSS_ATTACK_INFO, {})
      .draw(({ data }) => data && this.attackInfoCB(data))
  }

  private attackInfoCB({ worldBossAttackCount, worldBossBuyCount }: ReplyOf<'GET_BOSS_ATTACK_INFO'>) {
    this.attackNum = Number(worldBossAttackCount)
    this.boughtNum = Number(worldBossBuyCount)
    this.attackNumLabel.text = `${LOCAL.getText('100269')}${this.attackNum}/${this.attacksAllowed}`
    this.buyAttackNumBtn.active = this.boughtNum < attackPrices().length && this.attackNum > OFFER_AFTER
  }
}
