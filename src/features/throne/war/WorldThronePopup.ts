/*
 * Draws a throne or tower tile from three sources: the tile's record, its row in the `throne`
 * table and the shared ThroneData. `onShow` stores the tile and `UpdateView` redraws from it;
 * `ThroneTowerAttack` first fetches the tile's new record and then redraws the same way.
 * `showTower` leaves the shot times in two fields, which `showNextShot` reads during a redraw and
 * on every tick of `cpnUpdate1000MS`. The click handlers hand the tile or its coordinates on, or
 * open another panel.
 */
import type { ThronePoint } from '#/protocol/worldPoints'
import { SETTING } from '@/core/const/settings'
import { LOCAL } from '@/core/local'
import { UpdateSpriteFrame } from '@/core/sprite'
import { setting, TABLE } from '@/core/table'
import { GameTools } from '@/core/tools'
import { type Coord, sameCoord, ThroneType, WorldMapEntityType } from '@/core/world'
import { DATA } from '@/data'
import { PlayerInfo } from '@/data/profile'
import type { Label, Node, ProgressBar, Sprite } from '@/engine'
import type { TilePanel } from '@/features/world'
import { checkInAlliance, ShowThroneView, StrongholdPopup } from '@/features/worldSites'
import { EVENT, hearing } from '@/framework/events'
import { service } from '@/framework/service'
import { UI } from '@/ui'
import { isAllied } from '@/ui/worldMap/rules'
import { isTileOf, type TileEntity } from '@/ui/worldMap/TileEntity'
import { THRONE } from '../ThroneController'

/** The popup of the throne or a tower: the war's actions while it lasts, and in peace the ways into the kingdom. */
export class WorldThronePopup extends StrongholdPopup {
  static override readonly hears = hearing<WorldThronePopup>({
    WorldSite_Update: 'UpdateView',
    ThroneTowerAttack: 'ThroneTowerAttack',
  })

  SiteIcon!: Sprite
  PeaceNode!: Node
  BtnCloseInUI!: Node
  /** What a tower does, and its next shot. */
  LabBuff!: Label
  AttackTime!: Label
  AttackProgress!: ProgressBar
  /** Stands in place of the buttons while there is nothing to do. */
  idleNode!: Node

  private _tileInfo: TileEntity<WorldMapEntityType.Throne> | undefined
  /** A tower's next shot in server seconds, and the seconds between two shots. */
  private AttackNextTime = -1
  private AttackCDTime = 0

  override onShow(para: [...TilePanel, throneId?: number]): void {
    super.onShow(para)
    const [tile, anchor, throneId] = para
    this.take(tile)
    this.open(anchor, throneId)
    this.BtnCloseInUI.active = this.isOnMinimap
    this.UpdateView()
  }

  UpdateView(): void {
    const { _tileInfo: tile, row } = this
    // Without a throne tile or its table row nothing is drawn, so the code below may rely on both.
    if (!tile || !row) return
    const isWar = DATA.UserData.ThroneData.IsFight === 1
    const isOurs = isAllied(tile.extData.aid)
    const acts = !this.isOnMinimap
    this.SelfNode.active = acts && isWar && isOurs
    this.OtherNode.active = acts && isWar && !isOurs
    // The ways into the kingdom belong to the throne alone. A tower in peace gets `idleNode`
    // instead, and on the minimap all four nodes are hidden.
    this.PeaceNode.active = acts && !isWar && row.throne_type === ThroneType.Throne
    this.idleNode.active = acts && !isWar && !this.PeaceNode.active
    this.LabState.text = LOCAL.getText(isWar ? '100415' : '100414')
    this.showPlace(LOCAL.getText(row.name), { x: tile.tileX, y: tile.tileY })
    UpdateSpriteFrame(row.icon, this.SiteIcon)
    this.showHolder(tile.extData, isWar)
    if (row.throne_type === ThroneType.Tower) this.showTower(tile.extData)
    // Fills both countdowns now instead of at the next tick. It comes after `showTower`, whose
    // times it reads.
    this.cpnUpdate1000MS()
  }

  override cpnUpdate1000MS(): void {
    this.showTimeLeft(GameTools.getSimpleTimeShow(DATA.UserData.ThroneData.NextTime - DATA.ServerTime))
    this.showNextShot()
  }

  /** The throne, and a tower that doesn't shoot, keep an empty bar. */
  private showNextShot() {
    const { AttackNextTime: next, AttackCDTime: period } = this
    // With a period of 10 and the next shot at 1000, server time 996 leaves 4 seconds and a bar of
    // 1 - 4/10 = 0.6. At 1000 nothing is left, so the bar is full and a text replaces the time.
    // `Math.min` keeps the bar from going below 0 when more than one period is left.
    const left = period > 0 ? next - DATA.ServerTime : 0
    const show = (text: string, share: number) => {
      this.AttackTime.text = text
      this.AttackProgress.progress = share
    }
    // A record without a next shot arrives here as -1, and the fields also start that way. This
    // case must be checked first, or such a tile would show the full bar of the last branch.
    if (next <= 0) show('', 0)
    else if (left > 0) show(GameTools.getSimpleTimeShow(left), 1 - Math.min(left / period, 1))
    else show(LOCAL.getText('kingdom_084'), 1)
  }

  /** The tower's next shot stands in a new record. */
  ThroneTowerAttack(tower: Partial<Coord>): void {
    const { coord } = this
    // The event may concern another tower, so only the one at this popup's coordinates redraws. A
    // missing coordinate turns into NaN, which equals no number.
    if (!coord || !sameCoord(coord, { x: Number(tower?.x), y: Number(tower?.y) })) return
    this.take(service('worldMapModel').getTileInfoByCoord(coord.x, coord.y))
    this.UpdateView()
  }

  // ── in war ──

  onReinforceClick(): void {
    if (this._tileInfo) ShowThroneView(this._tileInfo)
  }

  onScoutClick(): void {
    if (checkInAlliance()) this.scout()
  }

  onAssemblyClick(): void {
    if (this.coord && checkInAlliance()) THRONE.createAssembly(this.coord.x, this.coord.y)
  }

  onAttackClick(): void {
    if (this.coord && checkInAlliance()) THRONE.doAttack(this.coord.x, this.coord.y)
  }

  // ── in peace ──

  onOfficialClick(): void {
    this.leaveFor('ThroneOfficialPopup')
  }

  onPastKingsClick(): void {
    this.leaveFor('ThronePastKingsPopup')
  }

  onManageClick(): void {
    this.leaveFor('ThroneManagePopup')
  }

  onRankClick(): void {
    this.leaveFor('ThroneRankPopup')
  }

  // ── always ──

  onMiniMapJumpClick(): void {
    // The district is read and sent out before the popup closes.
    EVENT.emit('MiniMapViewToThrone', this.DistictId)
    this.close()
  }

  onInfoClick(): void {
    UI.OpenUI('ThroneHelpPopup')
  }

  chatLinkShareClick(): void {
    if (this.row) this.share(this.row.icon)
  }

  /**
   * Looked up anew on each access, so it follows whatever record `take` stored last.
   */
  private get row() {
    return this._tileInfo && TABLE.getTableDataById('throne', this._tileInfo.extData.itemId)
  }

  private take(tile: TileEntity | undefined) {
    // Any other kind of tile, or none, is ignored and the earlier record stays. `UpdateView` can
    // therefore still draw after a lookup that found nothing.
    if (isTileOf(tile, WorldMapEntityType.Throne)) this._tileInfo = tile
  }

  private leaveFor(panel: `Throne${'Official' | 'PastKings' | 'Manage' | 'Rank'}Popup`) {
    UI.OpenUI(panel)
    this.close()
  }

  /** In peace the picture is the king's, also on a tile that nobody holds. */
  private showHolder({ aid, a_name, a_tag, a_totem, playerInfo }: ThronePoint, isWar: boolean) {
    const { PlayerInfo: king, KingUid } = DATA.UserData.ThroneData
    // In war the profile comes from the tile's record, in peace from ThroneData. The name depends
    // on the tile's `aid` in both cases, but the picture in peace on `KingUid`, so the two can
    // differ in whether they are shown.
    const profile = isWar ? new PlayerInfo(playerInfo) : king
    this.showOccupant({
      name: aid ? profile.getDisplayName() : LOCAL.getText('kingdom_070'),
      avatar: (isWar ? aid : KingUid) ? profile.getDisplayAvatarUrl() : undefined,
      alliance: { name: a_name, tag: a_tag, totem: a_totem },
    })
  }

  private showTower({ nextTime = -1, waitTime = 0 }: ThronePoint) {
    this.AttackNextTime = nextTime
    // `showNextShot` divides by this period, so a missing or zero wait is replaced by the setting.
    this.AttackCDTime = waitTime > 0 ? waitTime : setting(SETTING.towerShotSeconds)
    this.LabBuff.text = LOCAL.getText('kingdom_083')
  }
}
