/*
 * Shows the alliance boss's level, experience, hit points and rewards, and sends donations and the
 * summons. onShow fetches the record, and the drawing methods rely on it being there. Later
 * changes arrive as messages, which replace the record and redraw as much as the change calls for.
 * The record's state decides between the two layouts: buttons while the boss is away, position and
 * remaining time while it is on the map.
 */
import type { AllianceBossRecord } from '#/protocol/territory'
import { WorldMapMsgs } from '@/core/const'
import { KnownItem } from '@/core/const/items'
import { LOCAL, levelText } from '@/core/local'
import { TABLE } from '@/core/table'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import { AllianceAuthorityType } from '@/data/alliance'
import type { Label, Node, ProgressBar, RichText, Sprite } from '@/engine'
import type { FMessage } from '@/framework/messages'
import { service } from '@/framework/service'
import { RequestId } from '@/net'
import { BaseUI, UI } from '@/ui'
import { Asker } from '@/ui/controls'
import * as tileChecks from '@/ui/worldMap/checks'
import type { TileEntity } from '@/ui/worldMap/TileEntity'
import type { BossRewardRow } from './BossRewardRow'
import { BOSS_GROUP, bossRewards, FIRST_LEVEL, fullHitPoints } from './bossLevels'

const { check } = tileChecks

/** What a donation costs after the day's free one. */
const DONATION_ITEM = KnownItem.bossDonation
const BOSS_DAMAGE_TAB = 2

/** The alliance's boss: members raise its level by donations, and an officer summons it to the fortress. */
export class AllianceBossPopup extends BaseUI {
  nameLabel!: Label
  levelLabel!: Label
  hpLabel!: Label
  timeLabel!: Label
  expBar!: ProgressBar
  expLabel!: Label
  rewardRows: BossRewardRow[] = []
  /** The buttons and the hint, while the boss is not on the map. */
  bottomNode!: Node
  freeNode!: Node
  itemNode!: Node
  itemIcon!: Sprite
  /** Takes their place while it is. */
  summonedNode!: Node
  positionText!: RichText
  rankText!: RichText

  /**
   * Null until the first reply; the private drawing methods must not run before that.
   */
  private _data: AllianceBossRecord | null = null
  private _todayFree = false
  private _tileInfo: TileEntity | undefined
  private readonly asker = new Asker(this)

  /** The boss is summoned beside this building. */
  override onShow(para: [tileInfo?: TileEntity]): void {
    super.onShow(para)
    // May be undefined: the popup then still shows the boss and takes donations, but onSetBtnClick
    // does nothing.
    this._tileInfo = para[0]
    GameTools.UpdateItemIcon(DONATION_ITEM, this.itemIcon)
    this.asker.fetch(RequestId.ALLIANCE_BOSS_GET_INFO, {}).draw(({ data }) => {
      if (!data?.allianceBoss) return
      this._data = data.allianceBoss
      this._todayFree = data.todayFree
      this.showRewards()
      this.refresh()
    })
  }

  onFMessage_AllianceMsgBossInfoChange({ data }: FMessage<'AllianceMsgBossInfoChange'>): boolean {
    const before = this._data
    // A message that comes before the first reply is passed over, as there is no earlier record to
    // compare with.
    if (!before || !data?.allianceBoss) return true
    const { level, state } = (this._data = data.allianceBoss)
    // Rewards depend on the level alone, so a mere change of state leaves the rows as they are.
    if (level !== before.level) this.showRewards()
    if (level !== before.level || state !== before.state) this.refresh()
    else {
      this.refreshExp()
      this.refreshHp()
    }
    return true
  }

  // ── drawing ──

  private showRewards() {
    const rewards = bossRewards(this._data!.level)
    // There are at most three rewards: this level's, the next one's and the extra. Rows beyond the
    // list's end get undefined and hide.
    for (const [i, row] of this.rewardRows.entries()) row.show(rewards[i])
  }

  private refresh() {
    const { level, state, x, y } = this._data!
    const group = TABLE.getTableDataById('monster_group', BOSS_GROUP)
    if (group) this.nameLabel.text = LOCAL.getText(group.name)
    this.levelLabel.text = levelText(level)
    this.refreshHp()
    this.refreshExp()
    this.bottomNode.active = !state
    this.summonedNode.active = Boolean(state)
    this.positionText.text = state ? `<u>${LOCAL.getText('allianceMachine007')}: ${x}:${y}</u>` : ''
    this.rankText.text = `<u>${LOCAL.getText('107269')}</u>`
    // The full life time is what a boss not yet summoned shows. For a summoned one the update in
    // the next line replaces it with the time left, so the order matters.
    this.timeLabel.text = GameTools.getSimpleTimeShow(group?.life_time ?? 0)
    this.cpnUpdate1000MS()
    this.showPrice()
  }

  private refreshHp() {
    const { level, state, hp } = this._data!
    const full = fullHitPoints(level)
    // When the tables give no full value the label keeps its text. A boss that isn't summoned
    // shows as full, whatever hp the record holds.
    if (full)
      this.hpLabel.text = [state ? hp : full, full].map(n => GameTools.GetLargeNumberShow(n)).join('/')
  }

  private refreshExp() {
    const { level, exp } = this._data!
    // The experience needed stands in the row of the next level: at level 12, row 13 is read. Past
    // the last row the bar is full and the label repeats the experience on both sides.
    const needed = TABLE.getTableDataById('player_level', level + 1)?.boss_exp
    this.expBar.progress = needed ? GameTools.getFloatPercent(exp, needed) : 1
    this.expLabel.text = `${exp}/${needed ?? exp}`
  }

  private showPrice() {
    this.freeNode.active = this._todayFree
    this.itemNode.active = !this._todayFree
  }

  override cpnUpdate1000MS(): void {
    // Ticks only for a summoned boss; otherwise the label keeps the life time that refresh wrote.
    if (this._data?.state)
      this.timeLabel.text = GameTools.getSimpleTimeShow(this._data.endTime - DATA.ServerTime)
  }

  // ── buttons ──

  onDonateBtnClick(): void {
    // The free donation needs no item; after it at least one must be owned.
    if (!check(this._todayFree || DATA.UserData.getItemAmount(DONATION_ITEM) > 0, '102410')) return
    this.asker
      .send(RequestId.ALLIANCE_BOSS_DONATE, {})
      .always(({ data }) => data && UI.ShowRewardTips(data.reward))
      .draw(({ data }) => {
        if (!data) return
        // Any donation that brings data ends the free one. Level and experience are not taken from
        // this reply but from onFMessage_AllianceMsgBossInfoChange.
        this._todayFree = false
        this.showPrice()
      })
  }

  onSetBtnClick(): void {
    const { _data: boss, _tileInfo: tile } = this
    // The permission is checked last, so its message can't appear while the record or the tile is
    // lacking.
    if (
      !boss ||
      !tile ||
      !check(service('alliance').isHasPermission(AllianceAuthorityType.SetBoss), 'allianceMachine012')
    )
      return
    // Level 9 is refused, level 10 passes. Nothing is redrawn here: the layout changes when a
    // message brings the new state.
    if (check(boss.level >= FIRST_LEVEL, 'allianceMachine011'))
      this.asker.send(RequestId.ALLIANCE_BOSS_SET, { x: tile.tileX, y: tile.tileY })
  }

  onPositionClick(): void {
    // The position text is empty without a summoned boss, and the record's coordinates are not
    // used then.
    if (!this._data?.state) return
    const { x, y } = this._data
    WorldMapMsgs.send('WorldMapSetTileView', { x, y, s: DATA.UserData.ServerId, mark: true })
    this.close()
  }

  onRankClick(): void {
    UI.OpenUI('AllianceMemberRankPopup', DATA.UserData.Alliance.Aid, BOSS_DAMAGE_TAB)
  }
}
