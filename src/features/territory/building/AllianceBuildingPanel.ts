/*
 * Shows an alliance building's progress and what a donation costs and brings, and sends donations
 * of coins or gold. onShow looks the building up in the local territory data and asks the server
 * if it isn't there. UpdateView runs again whenever that data changes, so progress after a
 * donation comes from the store and not from the reply. Both donate buttons check the player's
 * means first and share one sending method, which closes the panel once the building is finished.
 */
import { GameDefine } from '@/core/const'
import { AllianceTerritoryBuildStatus } from '@/core/const/alliance'
import { LOCAL } from '@/core/local'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import type { AllianceTerritoryItemData } from '@/data/alliance'
import type { Label, Node, ProgressBar, Sprite } from '@/engine'
import { hearing } from '@/framework/events'
import { RequestId } from '@/net'
import { BaseUI, tip } from '@/ui'
import { Asker } from '@/ui/controls'
import * as tileChecks from '@/ui/worldMap/checks'
import { showStanding } from '@/ui/worldMap/showStanding'

const { check } = tileChecks
/**
 * The values go to the server as the donation's type.
 */
const [COINS, GOLD] = [1, 2] as const

/** The coin donations that the player has left. */
const allowance = () => DATA.UserData.getEnergy(GameDefine.EnergyType.ALLIANCE_BUILDING_DONATE_NUM)

const findBuilding = (id: number) => DATA.UserData.Alliance.territoryData.getTerritoryItemDataByUid(id)

/** Donations of coins and gold to a building under construction. */
export class AllianceBuildingPanel extends BaseUI {
  /**
   * Connects the data's update event to UpdateView, which also fills a panel that opened before
   * its building was known.
   */
  static override readonly hears = hearing<AllianceBuildingPanel>({
    AllianceTerritoryDataUpdate: 'UpdateView',
  })

  LabTitle!: Label
  BuildingIcon!: Sprite
  LabWidth!: Label
  Progress!: ProgressBar
  LabProgress!: Label
  LabBuildingNumAddValue!: Label
  AllianceScoreNode!: Node
  LabAllianceScoreAddValue!: Label
  LabCoinTime!: Label
  BtnCoinDonate!: Node
  LabCoinCost!: Label
  LabGoldCost!: Label

  /** The building's id on the map, not its row. */
  private BuildingId = 0
  /** Stays when the building is removed: the server then says so to whoever donates. */
  private TerritoryItemData: AllianceTerritoryItemData | undefined
  private readonly asker = new Asker(this)

  override onShow(para: [buildingUid: number | string]): void {
    super.onShow(para)
    this.BuildingId = Number.parseInt(String(para[0]), 10)
    // Cleared so that a building from an earlier showing can't pass for this one in the tests
    // below.
    this.TerritoryItemData = undefined
    this.UpdateView()
    if (this.TerritoryItemData) return
    DATA.UserData.Alliance.territoryData.sendCmdGetTerritoryInfo(isFetched => {
      // UpdateView sets the field as soon as the building is found, so if it is still empty after
      // a successful fetch, the building doesn't exist.
      if (isFetched && this.isLive() && !this.TerritoryItemData) tip('territory_gone')
    })
  }

  override cpnUpdate1000MS(): void {
    if (this.TerritoryItemData) this.UpdateRecoverTime()
  }

  UpdateView(): void {
    const building = findBuilding(this.BuildingId)
    // Leaves the last figures on screen when the building is no longer in the data.
    if (!building) return
    this.TerritoryItemData = building
    const { GetLargeNumberShow, getFloatPercent } = GameTools
    const { CurBuildValue, MaxBuildValue } = building
    this.LabTitle.text = building.Name
    showStanding(this.BuildingIcon, building.Pic)
    this.LabWidth.text = LOCAL.getText('league_build_003', building.TerritoryWidth, building.TerritoryHeight)
    this.LabProgress.text = `${CurBuildValue}/${MaxBuildValue}`
    this.Progress.progress = getFloatPercent(CurBuildValue, MaxBuildValue)
    this.LabBuildingNumAddValue.text = GetLargeNumberShow(building.DonationValue)
    this.AllianceScoreNode.active = building.DonationScore > 0
    this.LabAllianceScoreAddValue.text = GetLargeNumberShow(building.DonationScore)
    this.LabCoinCost.text = GetLargeNumberShow(building.CoinCost)
    this.LabGoldCost.text = GetLargeNumberShow(building.GoldCost)
    this.UpdateRecoverTime()
  }

  private UpdateRecoverTime() {
    // Without an allowance record both values are 0, so the label takes the branch with the
    // waiting time.
    const { Point = 0, NextPointRecoverTime = 0 } = allowance() ?? {}
    // Shows the number of donations left or, at none, the time until the next one.
    this.LabCoinTime.text =
      Point > 0
        ? LOCAL.getText('100392') + Point
        : GameTools.getSimpleTimeShow(NextPointRecoverTime) + LOCAL.getText('102567')
  }

  onDonateCoinClick(): void {
    const cost = this.TerritoryItemData?.CoinCost
    // Coins need a donation left as well as the money. A missing allowance becomes NaN, which is
    // not above 0, and so is refused. An unknown or zero cost ends the call without a request.
    if (!check(Number(allowance()?.Point) > 0, 'alliance_120524') || !cost) return
    if (check(cost <= DATA.UserData.Resource.Coin, '100323')) this.sendDonateToServer(COINS, cost)
  }

  onDonateGoldClick(): void {
    const cost = this.TerritoryItemData?.GoldCost
    // Gold has no daily allowance to check here, just the price.
    if (cost && check(cost <= DATA.UserData.Resource.Gold, '102054')) this.sendDonateToServer(GOLD, cost)
  }

  private sendDonateToServer(type: 1 | 2, cost: number) {
    // Copied now, because the panel may show another building by the time the reply comes.
    const id = this.BuildingId
    // The push about the building comes before the reply.
    const find = () => findBuilding(id)
    // Looks the building up afresh on each call, so the answer reflects the push and not the state
    // at the click.
    const isBuilt = () => find()?.State === AllianceTerritoryBuildStatus.CanGarrison
    this.asker
      .send(RequestId.ALLIANCE_BUILDING_DONATE, { id, type })
      .always(({ ok }) => {
        // A building that has vanished meanwhile gets no message, and the name below can be read
        // without a further test.
        if (!ok || !find()) return
        if (isBuilt()) tip('league_build_008', find()!.Name)
        else tip('league_build_002')
      })
      .draw(({ ok }) => {
        if (!ok) return
        // Uses the cost from the moment of the click, since the stored one may have changed with
        // the push.
        if (type === COINS) GameTools.AddCoinCostExp(cost, this.BtnCoinDonate)
        if (isBuilt()) this.close()
      })
  }
}
