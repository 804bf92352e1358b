import army from '#/content/tables/army/army'
import science from '#/content/tables/science/science'
import type { ArmyRecord } from '#/protocol/home'
import type { OrderQueue } from '#/protocol/hospital'
import { GameDefine } from '@/core/const'
import { OrderQueueType } from '@/core/const/orderQueues'
import { ArmyState } from '@/data/home'
import { did } from '../core/deeds'
import { type Player, slice } from '../core/Player'
import { CHANGED, must } from '../core/refusals'
import { at, seconds } from '../core/time'
import { islandOf } from '../home/islands'
import { hasBuilding, unitOf } from '../home/things'
import { sciencesOf } from '../science/sciences'
import { EMPTY, FREE_WARDS, queuesOf } from './queues'

/** Seconds that a heavy wound takes for each level of the unit: in a bed, and for whoever finds none. */
const [IN_BED, WITHOUT_BED] = [20, 40]
/** The research that grants wards. */
const MORE_WARDS = 329000

/** A ward is an order queue that heals one unit at a time. */
export const wardsOf = (player: Player): OrderQueue[] =>
  queuesOf(player).filter(({ type }) => type === OrderQueueType.Hospital)

export const hospitalOf = slice(() => ({ boughtWards: 0 }))

export const isHealing = (ward: OrderQueue): boolean => ward.state === 1
export const secondsLeft = (ward: OrderQueue): number => (isHealing(ward) ? ward.endTime - seconds() : 0)

/** Adds the wards that the player has bought or researched and doesn't have yet. */
export function addWards(player: Player): OrderQueue[] {
  const research = sciencesOf(player).get(MORE_WARDS)
  const due = FREE_WARDS + hospitalOf(player).boughtWards + (research ? science.row(research).para : 0)
  const queues = queuesOf(player)
  const first = Math.max(...queues.map(({ id }) => Number(id))) + 1
  const added = Array.from({ length: due - wardsOf(player).length }, (_, i) => ({
    id: first + i,
    type: OrderQueueType.Hospital,
    ...EMPTY,
  }))
  queues.push(...added)
  return added
}

/** The same while he plays: whoever waits outside takes the new beds. */
export function openWards(player: Player): OrderQueue[] {
  const orderQueues = addWards(player)
  if (orderQueues.length > 0) player.push('ORDER_QUEUES_BATCH_INFO', { orderQueues })
  fillWards(player)
  return orderQueues
}

/** When each heavily wounded unit gets up by itself, by its id. The worker can't mend it before. */
const heavyWounds = slice(() => new Map<string, number>())
const levelOf = ({ armyId }: ArmyRecord) => army.row(armyId).level

/** Seconds for which the unit has to rest outside the hospital. */
export const restOf = (player: Player, { id }: ArmyRecord): number =>
  Math.max(0, (heavyWounds(player).get(String(id)) ?? 0) - seconds())

/** These units are heavily wounded: the best go to bed, the others get well more slowly. No bed keeps a unit longer. */
export function admit(player: Player, wounded: ArmyRecord[]): void {
  for (const unit of wounded) {
    const [id, end] = [String(unit.id), seconds() + WITHOUT_BED * levelOf(unit)]
    heavyWounds(player).set(id, end)
    at(end, () => heavyWounds(player).get(id) === end && getUp(player, id))
  }
  fillWards(player)
}

function getUp(player: Player, id: string) {
  const ward = wardsOf(player).find(({ orderId }) => orderId === id)
  if (ward) discharge(player, ward)
  else mend(player, unitOf(player, id))
}

/** Heals a unit whose wounds may be heavy. */
export function mend(player: Player, unit: ArmyRecord): void {
  heavyWounds(player).delete(String(unit.id))
  unit.state = ArmyState.Normal
  player.push('PUSH_ARMY', unit)
}

/** Call whenever a bed may have become free, or the hospital has begun to work. */
export function fillWards(player: Player): void {
  if (!hasBuilding(player, GameDefine.BuildingGroup.HOSPITAL)) return
  const empty = wardsOf(player).filter(({ orderId }) => orderId === EMPTY.orderId)
  const admitted = islandOf(player)
    .troops.filter(one => one.state !== ArmyState.Hospital && restOf(player, one) > IN_BED * levelOf(one))
    .sort((a, b) => army.row(b.armyId).power - army.row(a.armyId).power)
    .slice(0, empty.length)
  for (const [i, unit] of admitted.entries()) {
    unit.state = ArmyState.Hospital
    const bed = { orderId: String(unit.id), durationTime: IN_BED * levelOf(unit) }
    player.push('ORDER_QUEUE_INFO', Object.assign(empty[i]!, bed))
  }
  if (admitted.length > 0) player.push('ARMY_INFO_LIST', { updateArmys: admitted })
}

export function startHeal(player: Player, ward: OrderQueue): OrderQueue {
  must(ward.orderId !== EMPTY.orderId && !isHealing(ward), CHANGED)
  // The unit has rested while it waited, and nobody should pay for more than what is left of that.
  const durationTime = Math.min(ward.durationTime!, restOf(player, unitOf(player, ward.orderId)))
  Object.assign(ward, { state: 1, startTime: seconds(), durationTime })
  return endAt(player, ward, seconds() + durationTime)
}

/** Moves the end of a running heal; one that is due ends at once. */
export function endAt(player: Player, ward: OrderQueue, endTime: number): OrderQueue {
  if (endTime <= seconds()) return discharge(player, ward)
  ward.endTime = endTime
  // The ward may have been hastened, or hold another unit by then.
  at(endTime, () => isHealing(ward) && secondsLeft(ward) <= 0 && discharge(player, ward))
  player.push('ORDER_QUEUE_INFO', ward)
  return ward
}

export function discharge(player: Player, ward: OrderQueue): OrderQueue {
  mend(player, unitOf(player, ward.orderId))
  player.push('ORDER_QUEUE_INFO', Object.assign(ward, EMPTY))
  did(player, 'healUnits')
  fillWards(player)
  return ward
}

export function dischargeAll(player: Player): void {
  heavyWounds(player).clear()
  for (const ward of wardsOf(player)) if (ward.orderId !== EMPTY.orderId) discharge(player, ward)
}
