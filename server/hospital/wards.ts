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
import { hasBuilding, unitOf } from '../home/things'
import { sciencesOf } from '../science/sciences'
import { EMPTY, FREE_WARDS, queuesOf } from './queues'

const SECONDS_A_LEVEL = 120
/** The research that grants wards. */
const MORE_WARDS = 329000

/** A ward is an order queue that heals one unit at a time. */
export const wardsOf = (player: Player): OrderQueue[] =>
  queuesOf(player).filter(({ type }) => type === OrderQueueType.Hospital)

export const hospitalOf = slice(() => ({ boughtWards: 0 }))

export const isHealing = (ward: OrderQueue): boolean => ward.state === 1
export const secondsLeft = (ward: OrderQueue): number => (isHealing(ward) ? ward.endTime - seconds() : 0)

/** Adds the wards that the player has bought or researched and doesn't have yet. */
export function openWards(player: Player): OrderQueue[] {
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

/** Puts wounded units into the empty wards. Those who find none stay with the worker. */
export function admit(player: Player, wounded: ArmyRecord[]): void {
  if (!hasBuilding(player, GameDefine.BuildingGroup.HOSPITAL)) return
  const empty = wardsOf(player).filter(({ orderId }) => orderId === EMPTY.orderId)
  for (const [i, unit] of wounded.slice(0, empty.length).entries()) {
    unit.state = ArmyState.Hospital
    const durationTime = SECONDS_A_LEVEL * army.row(unit.armyId).level
    player.push('ORDER_QUEUE_INFO', Object.assign(empty[i]!, { orderId: String(unit.id), durationTime }))
  }
}

export function startHeal(player: Player, ward: OrderQueue): OrderQueue {
  must(ward.orderId !== EMPTY.orderId && !isHealing(ward), CHANGED)
  Object.assign(ward, { state: 1, startTime: seconds() })
  return endAt(player, ward, seconds() + ward.durationTime!)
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
  const unit = unitOf(player, ward.orderId)
  unit.state = ArmyState.Normal
  player.push('PUSH_ARMY', unit)
  player.push('ORDER_QUEUE_INFO', Object.assign(ward, EMPTY))
  did(player, 'healUnits')
  return ward
}

export const dischargeAll = (player: Player): OrderQueue[] =>
  wardsOf(player)
    .filter(({ orderId }) => orderId !== EMPTY.orderId)
    .map(ward => discharge(player, ward))
