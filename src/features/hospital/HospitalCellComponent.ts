/*
 * Draws one cell of the hospital's list and reports taps on it. `wardOf` derives a cell's state
 * from a queue; `UpdateView` keeps the ward and switches the nodes to match, and the timed update
 * and the tap then work from that kept ward. The cell doesn't select itself: it sends a message,
 * and `isSelected` comes from the caller.
 */
import type { OrderQueue } from '#/protocol/hospital'
import { GameDefine, MvcMsgs } from '@/core/const'
import { DATA } from '@/data'
import type { Node, ProgressBar } from '@/engine'
import { ComponentBase } from '@/framework/component'
import type { PropItem } from '@/ui/items'
import { healProgress, holdsUnit } from './HealOrders'

const { ADD, ING, UN_BEGIN, UN_IDLE, UN_OPEN } = GameDefine.HospitalCellState

/** A heal queue, or the last cell of the list: the next queue for sale, or the sign that there is none. */
export interface Ward {
  queue?: OrderQueue
  state: GameDefine.HospitalCellState
}

/**
 * An empty queue is idle whatever its `state` says; that field only decides between healing and
 * waiting once there is a unit.
 */
export const wardOf = (queue: OrderQueue): Ward => ({
  queue,
  state: !holdsUnit(queue) ? UN_IDLE : queue.state ? ING : UN_BEGIN,
})

export class HospitalCellComponent extends ComponentBase {
  unit!: PropItem
  bar!: ProgressBar
  waitingNode!: Node
  idleNode!: Node
  addNode!: Node
  lockNode!: Node
  selectNode!: Node
  private ward: Ward | null = null

  UpdateView(ward: Ward, isSelected: boolean): void {
    this.ward = ward
    const { queue, state } = ward
    // If the unit isn't found, its picture is hidden, but the other nodes still follow the ward's
    // state.
    const patient = queue?.orderId && DATA.UserData.getArmyByArmyUuid(queue.orderId)
    this.unit.node.active = Boolean(patient)
    if (patient) this.unit.UpdateArmyItem(patient.ArmyId)
    this.bar.node.active = state === ING
    this.waitingNode.active = state === UN_BEGIN
    this.idleNode.active = state === UN_IDLE
    this.addNode.active = state === ADD
    this.lockNode.active = state === UN_OPEN
    this.selectNode.active = isSelected
    // Sets the bar at once, as a reused cell would otherwise show its former progress until the
    // next update.
    this.cpnUpdate100MS()
  }

  override cpnUpdate100MS(): void {
    // `wardOf` gives this state only together with a queue, which the assertion relies on.
    if (this.ward?.state === ING) this.bar.progress = healProgress(this.ward.queue!)
  }

  cellItemClick(): void {
    // A ward without a queue sends a null ID, so the receiver must go by the state.
    if (this.ward)
      MvcMsgs.send(MvcMsgs.Names.MVC_HOSPITAL_SEL, {
        id: this.ward.queue?.id ?? null,
        state: this.ward.state,
      })
  }
}
