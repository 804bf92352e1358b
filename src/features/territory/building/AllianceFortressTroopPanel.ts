/*
 * Shows one alliance building in detail, counts its construction value up between the server's
 * answers, and lets the owning alliance send an army or remove the building. Showing the panel
 * asks for the details; an answer is stored in `detail` and redraws the view. While an army is
 * building, a timer runs once a second, and reaching the maximum leads to a new question, so the
 * server decides when the building is finished. Requests name the placed building by `_buildUid`,
 * whereas its record in the alliance's data is found through `detail.buildId`.
 */
import type { BuildingDetail } from '#/protocol/territory'
import { AllianceTerritoryBuildStatus } from '@/core/const/alliance'
import { LOCAL } from '@/core/local'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import { sameId } from '@/data/store'
import type { Label, Node, ProgressBar, Sprite } from '@/engine'
import { withService } from '@/framework/service'
import { RequestId } from '@/net'
import { BaseUI, CONFIRM, tip } from '@/ui'
import { Asker } from '@/ui/controls'
import { showStanding } from '@/ui/worldMap/showStanding'
import type { TileEntity } from '@/ui/worldMap/TileEntity'

/** Seconds between the build value's maximum and the question whether the building is finished. */
const ASK_AGAIN = 2

/** One building of the alliance on the map: its construction, its armies, and its removal. */
export class AllianceFortressTroopPanel extends BaseUI {
  titleLabel!: Label
  buildSpr!: Sprite
  allianceLabel!: Label
  buildValueLabel!: Label
  buildValueBar!: ProgressBar
  marchLabel!: Label
  armyLabel!: Label
  destroyBtn!: Node
  addBtn!: Node

  private _buildUid = 0
  private tileInfo: TileEntity | undefined
  private detail: BuildingDetail | undefined
  /**
   * The shown value, estimated between two answers; an answer sets it afresh from `cur_def`.
   */
  private _curBuildValue = 0
  private readonly asker = new Asker(this)
  private readonly remover = new Asker(this)

  private get building() {
    return this.detail && DATA.UserData.Alliance.territoryData.getTerritoryItemDataById(this.detail.buildId)
  }

  override onShow(para: [{ buildUid: number; tileInfo?: TileEntity }]): void {
    super.onShow(para)
    this._buildUid = para[0].buildUid
    this.tileInfo = para[0].tileInfo
    this.requestInfo()
    // A player who has joined the alliance while on the map has no records of its buildings yet.
    const { territoryData } = DATA.UserData.Alliance
    if (!territoryData.getTerritoryItemDataByUid(this._buildUid)) territoryData.sendCmdGetTerritoryInfo()
  }

  private requestInfo() {
    this.asker.fetch(RequestId.ALLIANCE_GET_A_BUILDING_INFO, { id: this._buildUid }).draw(({ data }) => {
      if (data) this.refreshView(data)
    })
  }

  private refreshView(detail: BuildingDetail) {
    const { aid, tag, name, st, build, march } = detail
    // Stored first, because the `building` getter read below looks its record up by
    // `detail.buildId`.
    this.detail = detail
    this.allianceLabel.text = `[${tag}]${name}`
    this.destroyBtn.active = this.addBtn.active = sameId(aid, DATA.UserData.Alliance.Aid)
    const { building } = this
    if (!building) return
    this.titleLabel.text = building.Name
    showStanding(this.buildSpr, building.Pic)
    this.marchLabel.text = `${march.cur_march}/${march.max_march}`
    this.armyLabel.text = String(march.cur_army)
    // Ends the timers of the previous answer; otherwise two would run side by side and the value
    // would grow twice as fast.
    this.cpnUnscheduleAllCallbacks()
    this._curBuildValue = build.cur_def
    this.setBuildValueShow()
    if (st !== AllianceTerritoryBuildStatus.Building || march.cur_army <= 0) return
    this.cpnSchedule(this, this.setBuildValueShow, 1)
    this.setBuildValueShow()
  }

  /** Adds what the armies build in a second. */
  private setBuildValueShow() {
    const { st, build } = this.detail!
    // With 95 of 100 built and a speed of 2.5, the ticks give 97, 99 and 100: fractions are
    // dropped each time and the maximum caps the last step.
    this._curBuildValue = Math.min(Math.floor(this._curBuildValue + build.spd), build.max_def)
    this.buildValueLabel.text = `${this._curBuildValue}/${build.max_def}`
    this.buildValueBar.progress = GameTools.getFloatPercent(this._curBuildValue, build.max_def)
    if (this._curBuildValue < build.max_def || st !== AllianceTerritoryBuildStatus.Building) return
    // Stops the ticks as well, since each further one would end up here and schedule another
    // request.
    this.cpnUnscheduleAllCallbacks()
    this.cpnScheduleOnce(this, this.requestInfo, ASK_AGAIN)
  }

  /** Sends an army, which builds while the building is unfinished and then stays as its garrison. */
  onClickAddBtn(): void {
    const { building, tileInfo } = this
    if (!building || !tileInfo) return
    // The panel may be gone by the time the service is at hand, hence `isLive`. It closes when the
    // march calls back.
    withService(
      'marchToAllianceBuilding',
      march => this.isLive() && march(building.Id, tileInfo, () => this.close()),
    )
  }

  onClickDestroyBtn(): void {
    const { building } = this
    if (!building) return
    if (!building.allows(DATA.UserData.Alliance.Rank)) return tip('110110')
    CONFIRM.ShowView(
      LOCAL.getText('alliance_120555'),
      LOCAL.getText('102252'),
      this,
      this.sendCmdDestroyBuilding,
    )
  }

  private sendCmdDestroyBuilding() {
    this.remover.send(RequestId.ALLIANCE_REMOVE_A_BUILDING, { id: this._buildUid }).draw(() => this.close())
  }
}
