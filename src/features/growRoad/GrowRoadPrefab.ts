/*
 * Runs the two tabs of the panel and keeps them in step with the player's data. Opening the panel,
 * switching the tab, a successful claim and a successful purchase all end in refresh, which
 * redraws only the tab in view and then both badges. Stage rows report back by message, whereas
 * task rows get a callback. The badges are also redrawn by cpnUpdate1000MS, so they follow changes
 * made elsewhere.
 */
import type { MvcMsgs } from '@/core/const'
import { DAY } from '@/core/const/time'
import { LOCAL } from '@/core/local'
import { TABLE } from '@/core/table'
import { DATA } from '@/data'
import { DialogContentComponent } from '@/display/component'
import { Label, type Node, type Point, type Toggle } from '@/engine'
import { service } from '@/framework/service'
import { NET, RequestId } from '@/net'
import { Asker } from '@/ui/controls'
import type { EntryList } from '@/ui/lists'
import { onClaim } from './claims'
import { GrowRoadCellPrefab } from './GrowRoadCellPrefab'
import { GrowRoadTaskRow } from './GrowRoadTaskRow'
import { stageRows, waitingStages, waitingTasks } from './waiting'

const PASS = 17001

/** The grow road: one tab with the stages and their rewards, one with the tasks that earn the score. */
export class GrowRoadPrefab extends DialogContentComponent {
  roadTab!: Toggle
  growNode!: Node
  gettedLabel!: Label
  nowScoreLabel!: Label
  leftDaysLabel!: Label
  exchangeNode!: Node
  exchangePriceLabel!: Label
  stageList!: EntryList
  scoreNode!: Node
  taskList!: EntryList
  growRoadRedDot!: Node
  scoreRedDot!: Node
  /**
   * An index into the stage list, not a stage id.
   */
  private selectedStage = 0
  /** Where the player has left the list of the hidden tab. */
  private readonly places = new Map<EntryList, Point>()
  private readonly asker = new Asker(this)

  override onShow(_para: []): void {
    this.ownerDialogFrame.dfcTitle.text = LOCAL.getText('grow_003')
    this.onTabClick()
  }

  override cpnDisable(): void {
    super.cpnDisable()
    this.places.clear()
  }

  override cpnUpdate1000MS(): void {
    this.drawBadges()
  }

  /** Each list stays in its place until the panel closes, although a hidden one returns to its start by itself. */
  onTabClick(): void {
    const { growNode, scoreNode, stageList, taskList, places } = this
    const { isChecked } = this.roadTab
    const [opened, left] = isChecked ? [stageList, taskList] : [taskList, stageList]
    // The offset is read before the active flags change, because hiding a list sends it back to
    // its start. A list that is already hidden is skipped, or its reset offset would replace the
    // stored one. The copy keeps the stored point apart from the live offset.
    if (left.node.activeInHierarchy) places.set(left, { ...left.scrollview.offset })
    growNode.active = isChecked
    scoreNode.active = !isChecked
    const place = places.get(opened)
    if (place) opened.scrollview.returnTo(place)
    places.delete(opened)
    this.refresh()
  }

  quickGetClick(): void {
    this.asker.through(settled =>
      NET.send(
        RequestId.AWARD_GROW_ROAD_ALL_STAGES,
        {},
        onClaim(settled, () => this.refresh()),
      ),
    )
  }

  exchangeClick(): void {
    // The terms are checked again at the tap, since the button only reflects the last refresh.
    if (canBuyPass()) service('exchange').payByExchangeId(PASS, 'ExBuyGrowCard')
  }

  onFMessage_GROW_ROAD_CELL_STATE_CHANGE(): boolean {
    this.refresh()
    return true
  }

  onFMessage_MVC_PAY_EXCHANGE_RESULT({ data }: MvcMsgs.Message<'MVC_PAY_EXCHANGE_RESULT'>): boolean {
    // The offer isn't compared with PASS, so any successful purchase redraws the open tab.
    if (data.isSuc) this.refresh()
    return true
  }

  onFMessage_MVC_GROW_ROAD_CELL_CLICK({ data }: MvcMsgs.Message<'MVC_GROW_ROAD_CELL_CLICK'>): boolean {
    this.selectedStage = Number(data)
    // The index has to be stored before this call: the row callback given to the list in
    // refreshGrowNode reads selectedStage when it runs, not when it was made.
    this.stageList.redraw()
    return true
  }

  /** Draws the open tab. An answer may come after the panel has closed. */
  private refresh() {
    if (!this.isLive() || !this.node.activeInHierarchy) return
    if (this.growNode.active) this.refreshGrowNode()
    else this.refreshScoreNode()
    this.drawBadges()
  }

  private refreshGrowNode() {
    // Without grow road data the tab still draws, with a score of 0, nothing claimed and 0 days
    // left.
    const { score = 0, normalRewarded = [], nextUpdateZeroTime = 0 } = DATA.UserData.GrowRoad ?? {}
    const [stages, offers] = [stageRows(), service('exchange')]
    // Counts the free rewards only; those of the pass don't add to it.
    this.gettedLabel.text = `${normalRewarded.length}/${stages.length}`
    this.nowScoreLabel.text = String(score)
    // A day that has begun counts as a whole one: one and a half days left show as 2. Once the
    // time has passed, the label stays at 0 instead of going negative.
    this.leftDaysLabel.text = String(Math.max(0, Math.ceil((nextUpdateZeroTime - DATA.ServerTime) / DAY)))
    this.exchangeNode.active = canBuyPass()
    this.exchangePriceLabel.text = offers.getPriceWithUnit(offers.getCanPayExchangeConfigById(PASS))
    this.stageList.show(stages, GrowRoadCellPrefab, (row, stage, index) =>
      row.init(index, stage, index === this.selectedStage),
    )
  }

  private refreshScoreNode() {
    const tasks = Object.values(TABLE.getTableGroup('grow_road_task') ?? {})
    this.taskList.show(tasks, GrowRoadTaskRow, (row, task, index) =>
      row.show(task, index, () => this.refresh()),
    )
  }

  private drawBadges() {
    showCount(this.growRoadRedDot, waitingStages())
    showCount(this.scoreRedDot, waitingTasks())
  }
}

/** The pass is sold on the terms of a monthly card. */
const canBuyPass = () => !DATA.UserData.GrowRoadSuperFlag && service('exchange').isMonthlyCardCanBuyById(PASS)

function showCount(badge: Node, count: number) {
  badge.active = count > 0
  badge.getComponentInChildren(Label)!.text = String(count)
}
