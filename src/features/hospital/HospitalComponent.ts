/*
 * Shows the heal queues as a list, followed by one cell for buying a further queue, with buttons
 * for the selected cell and for all queues together. `UpdateView` rebuilds `wards` from the store,
 * draws the cells and then runs `cpnUpdate100MS`, which works out times, prices and visible
 * buttons and also repeats on its own. A selection arrives as a message and is kept as an id,
 * because the `wards` objects are replaced on each rebuild. Taps pass the work to `HealOrders` or
 * open another panel, and the heard events redraw the list.
 */
import type { Id } from '#/protocol/core'
import type { OrderQueue } from '#/protocol/hospital'
import { EventId, GameDefine, type MvcMsgs } from '@/core/const'
import { LOCAL } from '@/core/local'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import type { Label, Node, ProgressBar } from '@/engine'
import { hearing } from '@/framework/events'
import { BaseUI, hasGold, UI } from '@/ui'
import type { EntryList } from '@/ui/lists'
import { HealOrders, healQueues, healTimeLeft, isWaiting } from './HealOrders'
import { HospitalCellComponent, type Ward, wardOf } from './HospitalCellComponent'
import { boughtHospitalQueues, nextHospitalQueuePrice } from './queuePrice'

const { BuildingGroup, HospitalCellState, ItemType } = GameDefine
const { ADD, ING, UN_BEGIN, UN_OPEN } = HospitalCellState
const HINT_DELAY = 0.2

const hasSpeedups = () => DATA.UserData.getItemAmountByType(ItemType.HospitalSpeedItem) > 0
const priceOf = (seconds: number) => GameTools.GetCDGold(seconds, true)
const total = (queues: OrderQueue[], of: (queue: OrderQueue) => number) =>
  queues.reduce((sum, queue) => sum + of(queue), 0)

/** Queues with a unit first: the higher level, then the higher row, then the later start. */
function displayOrder(a: OrderQueue, b: OrderQueue): number {
  const [one, other] = [a, b].map(({ orderId = '0' }) => DATA.UserData.getArmyByArmyUuid(orderId))
  // Reached when at least one of the two has no unit. If only `b` has one, 1 - 0 puts `a` behind
  // it; if both are empty the difference is 0 and the numeric ids decide.
  if (!one || !other) return Number(!one) - Number(!other) || Number(a.id) - Number(b.id)
  return other.Level - one.Level || other.ArmyId - one.ArmyId || b.startTime - a.startTime
}

/** The heal queues, and the ways to start, shorten and add to them. */
export class HospitalComponent extends BaseUI {
  static override readonly hears = hearing<HospitalComponent>({
    [EventId.HospitalOrderQueueAdd]: 'AddQueueByServer',
    [EventId.HospitalUpdateOrderQueue]: 'RreshQueue',
  })

  counterLabel!: Label
  timeLabel!: Label
  idleLabel!: Node
  bar!: ProgressBar
  infoBtn!: Node
  list!: EntryList

  // Buttons for the selected cell
  goldBtn!: Node
  singleGold!: Label
  itemBtn!: Node
  startBtn!: Node
  addBtn!: Node

  // Buttons for all queues
  startAllBtn!: Node
  endAllBtn!: Node
  endAllGold!: Label
  itemAllBtn!: Node

  /** A queue's id, null for the last cell; nothing is selected at first. */
  private selected: Id | null | undefined
  /** The selected cell shows it, until a new queue makes the list anew. */
  private isMarked = false
  /** The selected heal is offered for items, not for gold: decided at the selection. */
  private takesItems = false
  private wards: Ward[] = []
  private readonly orders = new HealOrders()

  override cpnEnable(): void {
    super.cpnEnable()
    this.scheduleOnce(() => GameTools.showMiniProTip(this.node), HINT_DELAY)
  }

  override onShow(para: []): void {
    super.onShow(para)
    this.UpdateView()
    const hospitals = DATA.UserData.getBuildingArrayByBuildingGroup(BuildingGroup.HOSPITAL)
    // Without a hospital there is nothing to show, so closing is handed to the scheduler instead
    // of being done inside `onShow`.
    if (hospitals.length === 0) this.scheduleOnce(() => this.close())
  }

  /** A login lists all queues as new. */
  override renew(): void {
    this.isMarked = true
    super.renew()
  }

  UpdateView(): void {
    const queues = healQueues().sort(displayOrder)
    this.wards = queues.map(wardOf)
    // The extra cell has no `queue`, which is how `selectedWard` finds it. A negative count means
    // that queues are still due from the server, so no cell is offered yet. With two prices listed
    // and two queues bought, the price is null and the cell becomes `UN_OPEN`.
    if (boughtHospitalQueues() >= 0) this.wards.push({ state: nextHospitalQueuePrice() ? ADD : UN_OPEN })
    // A `durationTime` of -1 marks a queue that is not in use: three queues with one at -1 show as
    // 2/3.
    const busy = queues.filter(({ durationTime }) => durationTime !== -1).length
    this.counterLabel.text = `${LOCAL.getText('110031')}${busy}/${queues.length}`
    // Comparing by identity works because `selectedWard` is looked up in this same array.
    this.list.show(this.wards, HospitalCellComponent, (cell, ward) =>
      cell.UpdateView(ward, this.isMarked && ward === this.selectedWard),
    )
    // The buttons depend on the `wards` just rebuilt, so they are brought up to date now and not
    // at the next tick.
    this.cpnUpdate100MS()
  }

  AddQueueByServer(): void {
    // Takes away only the mark; `selected` stays, so the single buttons still refer to that cell.
    this.isMarked = false
    this.UpdateView()
  }

  /** The buttons follow the selected queue. */
  RreshQueue({ id }: OrderQueue): void {
    // Selecting again also decides anew between items and gold, and brings the mark back.
    if (id === this.selected) this.select(id)
    else this.UpdateView()
  }

  onFMessage_MVC_HOSPITAL_SEL({ data }: MvcMsgs.Message<'MVC_HOSPITAL_SEL'>): boolean {
    this.select(data.id)
    return true
  }

  private select(id: Id | null) {
    this.selected = id
    this.isMarked = true
    this.takesItems = hasSpeedups()
    this.UpdateView()
  }

  override cpnUpdate100MS(): void {
    const queues = healQueues()
    const healing = queues.filter(queue => healTimeLeft(queue) > 0)
    const left = total(healing, healTimeLeft)
    this.idleLabel.active = left === 0
    // Queues heal side by side, so the label shows the longest time and not the sum. The leading 0
    // keeps `Math.max` from giving -Infinity when nothing heals.
    this.timeLabel.text = GameTools.getSimpleTimeShow(Math.max(0, ...healing.map(healTimeLeft)))
    // With 30 of 60 and 10 of 40 seconds left, this gives 1 - 40/100 = 0.6. The test for `left`
    // avoids dividing 0 by 0.
    this.bar.progress = left > 0 ? 1 - left / total(healing, queue => queue.durationTime ?? 0) : 0

    const hasItems = hasSpeedups()
    // One waiting queue is enough to hide the buttons that end all, so they never show together
    // with `startAllBtn`.
    const canEndAll = left > 0 && !queues.some(isWaiting)
    this.startAllBtn.active = queues.some(isWaiting)
    this.endAllBtn.active = canEndAll && !hasItems
    this.itemAllBtn.active = canEndAll && hasItems
    this.endAllGold.text = String(priceOf(left))

    // With no match `state` is undefined, which hides all four buttons. The last cell has a state
    // but no queue, so `healTimeLeft` has to accept undefined.
    const { state, queue } = this.selectedWard ?? {}
    this.goldBtn.active = state === ING && !this.takesItems
    this.itemBtn.active = state === ING && this.takesItems
    this.startBtn.active = state === UN_BEGIN
    this.addBtn.active = state === ADD
    this.singleGold.text = String(priceOf(healTimeLeft(queue)))
  }

  private get selectedWard() {
    // The last cell compares as null. Before the first selection `selected` is undefined, which
    // equals neither an id nor null, so nothing is found.
    return this.wards.find(({ queue }) => (queue?.id ?? null) === this.selected)
  }

  // ── taps ──

  startHealClick(): void {
    if (this.selected) this.orders.start(this.selected)
  }

  StartAllQueue(): void {
    this.orders.startAll()
  }

  useGoldSpeedUpClick(): void {
    const queue = this.selectedWard?.queue
    // The price is worked out again at the tap, since the displayed one can be a tick old.
    if (queue && hasGold(priceOf(healTimeLeft(queue)))) this.orders.finish(queue.id)
  }

  EndAllQueue(): void {
    if (hasGold(priceOf(total(healQueues(), healTimeLeft)))) this.orders.finishAll()
  }

  singleUseItemSpeedUpClick(): void {
    if (this.selected) UI.OpenUI('SpeedCDPanel', { speedUpType: 1, queueId: this.selected })
  }

  useItemSpeedcdUp(): void {
    UI.OpenUI('SpeedCDPanel', { speedUpType: 1, queueId: '' })
  }

  addCellClick(): void {
    // Without a price the panel would close itself as soon as it is shown.
    if (nextHospitalQueuePrice()) UI.OpenUI('HostipalLearnPanel')
  }

  ShowDetailed(): void {
    UI.OpenUI('DetailDesPanel', this.infoBtn, LOCAL.getText('110033'), '')
  }
}
