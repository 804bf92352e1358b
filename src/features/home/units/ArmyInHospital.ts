import { OrderQueueType } from '@/core/const/orderQueues'
import { DATA } from '@/data'
import { sameId } from '@/data/store'
import { type Node, ProgressBar } from '@/engine'
import type { ArmyItem } from './ArmyItem'

/** The state of a hospital queue that heals. */
const HEALING = 1

/** The sign over a unit that the hospital heals, or that waits for its turn. */
export class ArmyInHospital {
  private HospitalNode: Node | null = null

  watchHospital(this: ArmyItem): void {
    if (this.Hospitaled) this.HospitalNode ??= this.NodeByKey('ArmyHospitalNode')
    this.NodeActive(this.HospitalNode, this.Hospitaled)
    this.cpnUnschedule(this.showHospital)
    if (!this.Hospitaled) return
    this.showHospital()
    this.cpnSchedule(this, this.showHospital, 0.5)
  }

  /** Shows the unit's healing progress, or that it is waiting for the hospital. */
  showHospital(this: ArmyItem): void {
    const queue = DATA.UserData.getOrderQueuesByType(OrderQueueType.Hospital).find(({ orderId }) =>
      sameId(orderId, this.ID),
    )
    if (!queue || !this.HospitalNode) return
    const isHealing = queue.state === HEALING
    this.NodeActive(this.HospitalNode.find('bar'), isHealing)
    this.NodeActive(this.HospitalNode.find('hongzi'), !isHealing)
    const bar = this.HospitalNode.getComponentInChildren(ProgressBar)
    const left = (queue.endTime - DATA.ServerTime) / (queue.endTime - queue.startTime)
    if (bar && isHealing) bar.progress = 1 - left
  }
}
