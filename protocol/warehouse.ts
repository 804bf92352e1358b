import { type Described, describeRequests, homePosition, type Id, id, request } from './core'

export interface WarehouseRecord {
  /** The building's id, and its row of the table "building". */
  warehouseId: Id
  itemId: number
  /** Open slots, and how many of them were bought. */
  latticeNum: number
  addLatticeNum: number
}

export const requests = describeRequests({
  GET_WAREHOUSE_INFO: request({ buildId: id }).reply<WarehouseRecord>(),
  ADD_WAREHOUSE_LATTICE: request({ buildId: id }).reply<WarehouseRecord>(),
  /** Stores all units of the warehouse's kind that fit. */
  ARMY_STORE: request({ buildId: id }),
  ARMY_WAREHOUSE_MERGE: request({ buildId: id, delId: id, targetId: id }).reply<{
    res: 'suc'
    armyId: number
    targetId: string
  }>(),
  ARMY_WAREHOUSE_BATCH_MERGE: request({ buildId: id }),
  MOVE_ARMY_OUT_WAREHOUSE: request({ id, ...homePosition }),
})

declare module './index' {
  interface Requests extends Described<typeof requests> {}
}
