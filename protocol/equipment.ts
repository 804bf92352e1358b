/*
 * Describes the requests that unlock, fill, empty and upgrade equipment slots, and merges them, a
 * push and a login field into the protocol's shared interfaces.
 */
import { type Described, describeRequests, id, int, request } from './core'
import type { OrderQueue } from './hospital'

/**
 * Each request here names its slot by this pair. `pos` may be 0 but not negative; `armyType` has
 * no such limit.
 */
const slot = { armyType: int, pos: int.min(0) }

export interface EquipRecord {
  armyType: number
  pos: number
  itemId: number
}

export const requests = describeRequests({
  UNLOCK_ARMY_EQUIP_POS: request(slot).reply<EquipRecord>(),
  INSTALL_ARMY_EQUIP: request({ ...slot, itemId: id }),
  TAKEOFF_ARMY_EQUIP: request(slot),
  /** In these two, `itemId` is the next level. The first takes its time, the second gold. */
  LEVEL_UP_INIT_ARMY_EQUIP: request({ ...slot, itemId: id }).reply<OrderQueue>(),
  IMM_LEVEL_UP_INIT_ARMY_EQUIP: request({ ...slot, itemId: id }).reply<EquipRecord>(),
})

declare module './index' {
  interface Requests extends Described<typeof requests> {}
  interface Pushes {
    ARMY_EQUIP_INFO_PUSH: EquipRecord
  }
  interface LoginReply {
    armyEquips: EquipRecord[]
  }
}
