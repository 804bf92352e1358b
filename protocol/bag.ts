import type { ArmyBoxRecord, BuildBoxRecord, ItemRecord } from '@/data/bag'
import { count, type Described, describeRequests, id, request } from './core'
import type { Reward } from './rewards'

export const requests = describeRequests({
  /** `tips` is a text id. */
  ITEM_USE: request({ itemid: id, amount: count }).reply<{ box?: Reward; tips?: string }>(),
  Get_BuildBoxesData: request().reply<{ buildboxs: BuildBoxRecord[] }>(),
})

declare module './index' {
  interface Requests extends Described<typeof requests> {}
  interface Pushes {
    PUSH_TOOL: ItemRecord
    PUSH_ITEMS: { items?: ItemRecord[] }
    PUSH_ArmyBox: ArmyBoxRecord
    PUSH_BUILDING_BOX: BuildBoxRecord
    PUSH_TREASURE_TIME: { time?: number }
  }
}
