/*
 * Offers what the player can do with an alliance building on the map: those of others get scout
 * and attack buttons, the own ones get buttons by status and rank. `fill` draws what the tile
 * itself tells, then asks the server for the defence, which is added when the answer comes. While
 * the popup is open the building's name on the map is hidden, through a pair of events that have
 * to stay balanced. The buttons for info, building, boss and science open another panel and close
 * this one.
 */
import { GameDefine } from '@/core/const'
import { AllianceTerritoryBuildStatus as Status } from '@/core/const/alliance'
import { GameTools } from '@/core/tools'
import { WorldMapEntityType } from '@/core/world'
import { DATA } from '@/data'
import { OFFICER_RANK } from '@/data/alliance'
import { sameId } from '@/data/store'
import type { Label, Node, ProgressBar } from '@/engine'
import type { TilePanel } from '@/features/world/extensions'
import { EVENT } from '@/framework/events'
import { RequestId } from '@/net'
import { tip, UI } from '@/ui'
import { Asker } from '@/ui/controls'
import { isTileOf, type TileEntity } from '@/ui/worldMap/TileEntity'
import { TilePopupUI } from '@/ui/worldMap/TilePopupUI'
import { getAllianceTerritoryName } from './territoryName'

/** The view of the member list that invites to move. */
const MOVE_INVITATION = 2

/** The popup of an alliance's building on the world map. */
export class WorldFunctionTile extends TilePopupUI {
  nameLabel!: Label
  defenceLabel!: Label
  /** Shows once the server has told the defence. */
  defenceBar!: ProgressBar
  scoutBtn!: Node
  attackBtn!: Node
  infoBtn!: Node
  buildBtn!: Node
  bossBtn!: Node
  scienceBtn!: Node
  inviteBtn!: Node

  /**
   * `declare` narrows the inherited field's type without creating a field here, which could
   * overwrite the value set by the base class.
   */
  declare protected tileInfo: TileEntity<WorldMapEntityType.Territory>
  private readonly asker = new Asker(this)

  protected fill(): boolean {
    if (!isTileOf(this.tileInfo, WorldMapEntityType.Territory)) return false
    const { UserData } = DATA
    const { Alliance } = UserData
    const { id, aid, st } = this.tileInfo.extData
    // A player without an alliance owns no building, whatever `Aid` holds then.
    const isOwn = Alliance.isInAlliance() && sameId(aid, Alliance.Aid)
    this.scoutBtn.active = this.attackBtn.active = !isOwn
    this.infoBtn.active = isOwn
    // The status splits the own buttons: a site can be built on, a finished building offers its
    // boss and science.
    this.buildBtn.active = isOwn && st === Status.Building
    this.bossBtn.active = this.scienceBtn.active = isOwn && st === Status.CanGarrison
    this.inviteBtn.active =
      isOwn && Number(Alliance.Rank) >= OFFICER_RANK && UserData.FunctionOn(GameDefine.FunctionKey.LeagueMove)
    this.nameLabel.text = getAllianceTerritoryName(this.tileInfo.extData)
    this.place()
    // The buttons and the name don't wait for this answer; without data the defence is left as it
    // is.
    this.asker.fetch(RequestId.ALLIANCE_GET_A_BUILDING_INFO_SIMPLE, { id }).draw(({ data }) => {
      if (!data) return
      this.defenceBar.node.active = true
      this.defenceLabel.text = [data.cur_def, data.max_def]
        .map(n => GameTools.GetLargeNumberShow(n))
        .join('/')
      this.defenceBar.progress = GameTools.getFloatPercent(data.cur_def, data.max_def)
    })
    EVENT.emit('HideTerritoryName', String(this.tileInfo.id))
    return true
  }

  override onShow(para: TilePanel): void {
    // Runs first, while `tileInfo` still holds the tile of an earlier showing; once the base class
    // has replaced it, that building's name could no longer be brought back.
    this.showName()
    super.onShow(para)
  }

  /** The building's name comes back however the popup is closed. */
  override cpnDisable(): void {
    super.cpnDisable()
    this.showName()
  }

  private showName() {
    if (this.tileInfo) EVENT.emit('ShowTerritoryName', String(this.tileInfo.id))
  }

  /** Stays open until its button closes it, so it can't keep the map's other popups waiting. */
  override onFMessage_WorldMapHaveOpenTilePopup(): boolean {
    return false
  }

  onScoutClick(): void {
    tip('100349')
  }

  onAttackClick(): void {
    this.onScoutClick()
  }

  onInfoClick(): void {
    const { tileInfo } = this
    UI.OpenUI('AllianceFortressTroopPanel', { buildUid: tileInfo.extData.id, tileInfo })
    this.close()
  }

  onBuildClick(): void {
    UI.OpenUI('AllianceBuildingPanel', this.tileInfo.extData.id)
    this.close()
  }

  onBossBtnClick(): void {
    UI.OpenUI('AllianceBossPopup', this.tileInfo)
    this.close()
  }

  onAllianceScienceBtnClick(): void {
    UI.OpenUI('AllianceSciencePanel')
    this.close()
  }

  onApplyClick(): void {
    // This popup isn't closed here, unlike with the other buttons that open a panel.
    UI.OpenUI('AllianceMemberPopup', DATA.UserData.Alliance.Aid, MOVE_INVITATION, this.tileInfo.extData.id)
  }
}
