/*
 * Draws the card of one alliance building from its record and leads on to building or visiting it.
 * `setData` looks the record up and keeps it; the tick and the clicks then read their state from
 * the kept record. That state decides what the card shows: conditions when locked, a way to build,
 * or the place on the map with a construction value or a countdown.
 */
import { AllianceTerritoryBuildStatus as Status } from '@/core/const/alliance'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import type { AllianceTerritoryItemData } from '@/data/alliance'
import { Button, Color, type Label, type Node, type ProgressBar, type RichText, type Sprite } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { FMessage } from '@/framework/messages'
import { service } from '@/framework/service'
import { tip, UI } from '@/ui'
import { showStanding } from '@/ui/worldMap/showStanding'
import { unlockConditions } from './unlockConditions'

const UNMET = Color.fromHex('fa582b')

/** The card of one building: what it needs, how far its construction is, or where it stands. */
export class AllianceFortressItem extends ComponentBase {
  titleLabel!: Label
  buildSpr!: Sprite
  canCreateNode!: Node
  buildingValueNode!: Node
  buildingValueLabel!: Label
  buildingValueBar!: ProgressBar
  createLeftTimeNode!: Node
  createLeftTimeLabel!: Label
  coorNode!: Node
  coorLabel!: RichText
  unlockConditionNode!: Node
  detailNode!: Node
  /** From the top down; the conditions take as many as they need. */
  conditionLabels: Label[] = []

  private building: AllianceTerritoryItemData | undefined

  setData(id: number): void {
    const building = DATA.UserData.Alliance.territoryData.getTerritoryItemDataById(id)
    // Kept even when undefined, so that a click or tick on a card without a record finds nothing
    // to act on.
    this.building = building
    if (!building) return
    const { State, CurBuildValue, MaxBuildValue, WorldMapPos } = building
    this.titleLabel.text = building.Name
    showStanding(this.buildSpr, building.Pic)
    this.canCreateNode.active = State === Status.CanBuild
    this.node.getComponent(Button)!.enabled = this.isPlaced || State === Status.CanBuild
    this.coorNode.active = this.isPlaced
    this.coorLabel.text = this.isPlaced
      ? `<color=#000000><u>(${WorldMapPos.x},${WorldMapPos.y})</u></color>`
      : ''
    // A site without an army shows how much is built; with an army, the countdown takes the place
    // of this node.
    this.buildingValueNode.active = State === Status.Building && building.CurArmyNum === 0
    this.buildingValueLabel.text = [CurBuildValue, MaxBuildValue]
      .map(n => GameTools.GetLargeNumberShow(n))
      .join('/')
    this.buildingValueBar.progress = GameTools.getFloatPercent(CurBuildValue, MaxBuildValue)
    this.unlockConditionNode.active = State === Status.Locked
    if (State === Status.Locked) this.showLockView(building)
    // Runs the tick at once, so that a card given another record doesn't show the former countdown
    // until the next second.
    this.cpnUpdate1000MS()
  }

  override cpnUpdate1000MS(): void {
    const { building } = this
    // `BuildFinishTime` is used as the time still left, and read anew at each tick. 0 hides the
    // countdown.
    const left = building?.State === Status.Building && building.CurArmyNum > 0 ? building.BuildFinishTime : 0
    this.createLeftTimeNode.active = left > 0
    if (left > 0) this.createLeftTimeLabel.text = GameTools.getSimpleTimeShow(left)
  }

  onClickGoToCreateBtn(): void {
    const { building } = this
    if (building?.State !== Status.CanBuild) return
    if (!building.allows(DATA.UserData.Alliance.Rank)) return tip('110110')
    // Closing comes first, because the way to the map may open the choice of a province.
    UI.CloseAllUI()
    service('worldTodo').gotoWorldAndDo('WORLD_BUILD_BUILDING', building.Id)
  }

  onClickGoToWorldBtn(): void {
    // `isPlaced` is false without a building, which makes the `!` hold. The message gets a copy of
    // the position.
    if (this.isPlaced) new FMessage('WorldMapJumpToTile', { ...this.building!.WorldMapPos }).send()
  }

  private get isPlaced() {
    return this.building?.State === Status.Building || this.building?.State === Status.CanGarrison
  }

  private showLockView(building: AllianceTerritoryItemData) {
    this.detailNode.active = building.haveUnlockCondition()
    const conditions = unlockConditions(building)
    // Goes through the labels, not the conditions: with two conditions and four labels, slots 0
    // and 1 are filled and slots 2 and 3 hidden.
    for (const [slot, label] of this.conditionLabels.entries()) {
      const condition = conditions[slot]
      label.node.active = condition !== undefined
      label.node.color = condition?.isMet ? Color.WHITE : UNMET
      label.text = condition?.text ?? ''
    }
  }
}
