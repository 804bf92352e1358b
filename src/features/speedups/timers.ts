import type { Id } from '#/protocol/core'
import { GameDefine } from '@/core/const'
import { GameTools } from '@/core/tools'
import { HealOrders, healQueues, healTimeLeft } from '@/features/hospital'
import { RequestId } from '@/net'
import { tip } from '@/ui'
import type { Asker } from '@/ui/controls'
import { allTrainees, goldFor } from './trainees'

/** What the speed-up panel shortens. `done` runs after a success. */
export interface Timer {
  readonly itemType: GameDefine.ItemType
  /** Seconds in all and left, and the price of the rest. `total` is 0 when nothing runs. */
  figures(): { total: number; left: number; gold: number }
  useItems(itemId: number, count: number, done: () => void): void
  finish(gold: number, done: () => void): void
}

const sum = (values: number[]) => values.reduce((all, value) => all + value, 0)

type Ending = (reply: { ok: boolean }) => unknown

const told =
  (tipId: string): Ending =>
  ({ ok }) =>
    ok && tip(tipId)
const then =
  (done: () => void): Ending =>
  ({ ok }) =>
    ok && done()

/** The training of one unit, or with empty ids that of all. */
export class TrainingTimer implements Timer {
  readonly itemType = GameDefine.ItemType.Speed

  constructor(
    private readonly asker: Asker,
    private readonly buildingId: Id = '',
    private readonly armyId: Id = '',
  ) {}

  figures() {
    const units = allTrainees().filter(({ armyId }) => !this.armyId || String(armyId) === String(this.armyId))
    const total = sum(units.map(({ building }) => building.TotalTime))
    return { total, left: sum(units.map(({ secondsLeft }) => secondsLeft)), gold: goldFor(units) }
  }

  useItems(itemId: number, itemNum: number, done: () => void): void {
    const params = { buildId: this.buildingId, armyid: this.armyId, itemId, itemNum }
    this.asker.send(RequestId.USE_PROP_SPEED_ARMY, params).always(told('110018')).draw(then(done))
  }

  finish(gold: number, done: () => void): void {
    const { asker, buildingId: buildingid, armyId: armyid } = this
    // The unit may have left the queue while the player was being asked.
    if (this.figures().total === 0) return
    if (buildingid && armyid)
      asker
        .send(RequestId.SPEED_ARMY, { buildingid, armyid, isUseGold: 1 })
        .always(told('101066'))
        .draw(then(done))
    else asker.send(RequestId.ARMY_SPEED_ALL, { gold }).always(told('101066')).draw(then(done))
  }
}

/** The heal of one queue, or with an empty id that of all. */
export class HealingTimer implements Timer {
  readonly itemType = GameDefine.ItemType.HospitalSpeedItem
  private readonly orders = new HealOrders()

  constructor(
    private readonly asker: Asker,
    private readonly queueId: Id = '',
  ) {}

  figures() {
    const queues = healQueues().filter(
      queue => healTimeLeft(queue) > 0 && (!this.queueId || String(queue.id) === String(this.queueId)),
    )
    const left = sum(queues.map(healTimeLeft))
    const total = sum(queues.map(({ startTime, endTime }) => endTime - startTime))
    return { total, left, gold: GameTools.GetCDGold(left, true) }
  }

  useItems(itemid: number, amount: number, done: () => void): void {
    this.asker
      .send(RequestId.ITEM_USE, { itemid, amount, param: this.queueId || null })
      .always(told('110019'))
      .draw(then(done))
  }

  finish(_gold: number, done: () => void): void {
    if (this.figures().total === 0) return
    if (this.queueId) this.orders.finish(this.queueId, done)
    else this.orders.finishAll(done)
  }
}
