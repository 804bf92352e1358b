import type { WarehouseRecord } from '#/protocol/warehouse'
import { SETTING } from '@/core/const/settings'
import { setting, TABLE } from '@/core/table'
import { DATA } from '@/data'
import type { ArmyData, BuildingData } from '@/data/home'
import { healProgress, healQueues } from '@/features/hospital'
import { findTrainee } from '@/features/speedups'

/** What the next slot of a warehouse costs; none when all are open. */
export function slotPrice({ addLatticeNum }: WarehouseRecord): { itemId: number; count: number } | undefined {
  const count = TABLE.getTableDataById('player_level', addLatticeNum + 1)?.lattice_price
  return count === undefined ? undefined : { itemId: setting(SETTING.warehouseSlotItem), count }
}

const healQueueOf = (unit: ArmyData) =>
  healQueues().find(({ orderId }) => String(orderId) === String(unit.Id))

/** How far a unit's training or heal has come; undefined while it waits for its heal, or has neither. */
export function progressOf(unit: ArmyData): number | undefined {
  if (unit.Producing) return findTrainee(unit.Id)?.progress ?? 0
  const queue = unit.Hostipal ? healQueueOf(unit) : undefined
  return queue?.state ? healProgress(queue) : undefined
}

const rankOf = (unit: ArmyData) =>
  [unit.CanBattle, unit.Producing, unit.Hostipal, unit.Injured, true].indexOf(true)

/** When its running training or heal ends; 0 while that waits, −1 without one. */
function endOf(unit: ArmyData): number {
  const trainee = unit.Producing ? findTrainee(unit.Id) : undefined
  if (trainee) return trainee.isFirst ? trainee.building.ProductTime : 0
  const queue = unit.Hostipal ? healQueueOf(unit) : undefined
  return queue ? queue.state && queue.endTime : -1
}

/** The higher level first; within one: ready, in training, in hospital, injured, marching. */
export const storedIn = ({ Id }: BuildingData): ArmyData[] =>
  DATA.UserData.Armys.filter(({ WarehouseId }) => WarehouseId === Id).sort(
    (a, b) => b.Level - a.Level || rankOf(a) - rankOf(b) || endOf(b) - endOf(a),
  )

function mayMerge(armyId: number): boolean {
  const row = TABLE.getTableDataById('army', armyId)
  return row !== undefined && row.level < DATA.UserData.getMergeArmyMaxLevel(row.type)
}

/** The rows of the table "army" that are left when all pairs have merged. A new unit is paired again first. */
export function MerageArms(ids: readonly number[]): number[] {
  const first = ids.findIndex((id, i) => ids.includes(id, i + 1) && mayMerge(id))
  if (first < 0) return [...ids]
  const second = ids.indexOf(ids[first]!, first + 1)
  return MerageArms([ids[first]! + 1, ...ids.filter((_, i) => i !== first && i !== second)])
}

/** Which units merging the whole warehouse will use up and make, the highest first. */
export function mergeForecast(warehouse: BuildingData): { used: number[]; made: number[] } {
  const used = storedIn(warehouse)
    .filter(unit => unit.CanBattle && mayMerge(unit.ArmyId))
    .map(({ ArmyId }) => ArmyId)
  const made: number[] = []
  for (const id of MerageArms(used)) {
    const unchanged = used.lastIndexOf(id)
    if (unchanged >= 0) used.splice(unchanged, 1)
    else made.push(id)
  }
  return { used, made: made.sort((a, b) => b - a) }
}
