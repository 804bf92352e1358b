/*
 * Shows how far a training or a heal has come and lets the player end it early. onShow picks a
 * timer by the kind of speed-up, and the rest of the panel works through that timer without
 * knowing the kind. The periodic update redraws bar, time and price, while a newly chosen item
 * redraws the list and the proposed count. Both ways to pay go through the timer, which runs the
 * closing callback after a success.
 */
import type { Id } from '#/protocol/core'
import { LOCAL } from '@/core/local'
import { TABLE } from '@/core/table'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import type { Label, Node, ProgressBar } from '@/engine'
import { BaseUI, confirmGold, hasGold } from '@/ui'
import { Asker, Choice, type CountPicker } from '@/ui/controls'
import type { EntryList } from '@/ui/lists'
import { SpeedItemRow } from './SpeedItemRow'
import { HealingTimer, type Timer, TrainingTimer } from './timers'

/** Empty ids mean all units in training, or all heal queues. */
export type SpeedUp = { speedUpType: 0; buildingId: Id; armyId: Id } | { speedUpType: 1; queueId: Id }

/**
 * A missing row, or a para1 that is zero or no number, counts as one second, so the division in
 * drawItems stays finite.
 */
const secondsOf = (itemId: number) => Number(TABLE.getTableDataById('item', itemId)?.para1) || 1

/** Finishes a training or a heal early, with speed-up items or with gold. */
export class SpeedCDPanel extends BaseUI {
  curCD!: ProgressBar
  curCDTime!: Label
  haveItemsNode!: Node
  noItemsNode!: Node
  list!: EntryList
  picker!: CountPicker
  totalcdTime!: Label
  userItemBtn!: Node
  buyBtn!: Node
  totalCoinCost!: Label

  private timer: Timer | undefined
  private itemIds: number[] = []
  private readonly selected = new Choice<number>(this, () => this.drawItems())
  private readonly asker = new Asker(this)

  override onShow(para: [what: SpeedUp]): void {
    super.onShow(para)
    const [what] = para
    this.timer =
      what.speedUpType === 0
        ? new TrainingTimer(this.asker, what.buildingId, what.armyId)
        : new HealingTimer(this.asker, what.queueId)
    this.itemIds = DATA.UserData.getItemsByType(this.timer.itemType)
      .filter(({ Amount }) => Amount > 0)
      .map(({ ItemId }) => ItemId)
      .sort((a, b) => a - b)
    this.haveItemsNode.active = this.itemIds.length > 0
    this.noItemsNode.active = this.itemIds.length === 0
    // Comes after the timer and the ids are set, because drawItems reads both.
    this.selected.begin(this.itemIds[0])
    this.cpnUpdate1000MS()
  }

  override cpnUpdate1000MS(): void {
    if (!this.timer) return
    const { total, left, gold } = this.timer.figures()
    this.buyBtn.active = total > 0
    this.userItemBtn.active = total > 0 && this.itemIds.length > 0
    // With nothing running the bar and texts keep their last values, and 0 / 0 never reaches the
    // bar.
    if (total === 0) return
    // With 600 seconds in all and 150 left the bar stands at 0.75.
    this.curCD.progress = Math.max(0, 1 - left / total)
    this.curCDTime.text = GameTools.getSimpleTimeShow(left)
    this.totalCoinCost.text = String(gold)
  }

  /** Proposes the most items that don't exceed the remaining time. */
  private drawItems() {
    const { itemIds, selected } = this
    const itemId = (selected.value = itemIds.find(id => id === selected.value) ?? itemIds[0])
    if (itemId === undefined) return
    // With 1000 seconds left and an item of 300 this gives 3; a fourth would waste 200 seconds.
    const value = Math.floor(this.timer!.figures().left / secondsOf(itemId))
    const owned = () => DATA.UserData.getItemAmount(itemId)
    this.picker.offer({ value, max: owned, sliderReach: Infinity, of: itemId })
    this.showSavedTime()
    this.list.show(itemIds, SpeedItemRow, (row, id) =>
      row.show(id, id === itemId, chosen => selected.take(chosen)),
    )
  }

  showSavedTime(): void {
    const saved = GameTools.getSimpleTimeShow(this.picker.value * secondsOf(this.selected.value!))
    this.totalcdTime.text = LOCAL.getText('110017') + saved
  }

  UseItemSpeed(): void {
    this.timer?.useItems(this.selected.value!, this.picker.value, () => this.close())
  }

  UseGoldSpeed(): void {
    const { timer } = this
    if (!timer) return
    // A function, not a number, because the price falls as time passes while the player is being
    // asked.
    const price = () => timer.figures().gold
    if (hasGold(price()))
      confirmGold(price, this, gold => timer.finish(gold, () => this.isLive() && this.close()))
  }
}
