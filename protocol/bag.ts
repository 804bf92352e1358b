import { count, type Described, describeRequests, type Id, id, int, request } from './core'
import type { Reward } from './rewards'

export interface ItemUseReply extends Pick<Reward, 'resource' | 'energy'> {
  /** A text id, in place of the usual tip. */
  tips?: string
  /** What a box held. */
  box?: Reward
  /** What a lottery box has brought. Its turntable shows it. */
  tbox?: Reward
}

export interface ItemRecord {
  itemId: Id
  amount: number
}

export interface ArmyBoxRecord {
  armyId: Id
  armyNum: number
}

export interface BuildBoxRecord {
  buildId: Id
  buildNum: number
}

export const requests = describeRequests({
  /** `param` is the player's choice, for an item that offers one. */
  ITEM_USE: request({ itemid: id, amount: count, param: id.nullish() }).reply<ItemUseReply>(),
  /** `type` is 0 for an item, 1 for a stored building, 2 for stored units. */
  ITEM_DELETE: request({ itemid: id, amount: count, type: int.min(0).max(2) }),
  /** In these three, `num` is how many of the next level are made. A slot's part can be among those used. */
  COMPOSE_ARMY_EQUIP: request({ itemId: id, num: count, armyType: int.optional(), pos: int.optional() }),
  LEVEL_UP_UNINSTALLED_HERO_SKILL: request({ itemId: id, num: count }),
  Build_Box_MERGE: request({ buildId: id, num: count }),
  /** Splits `num` stored decorations into those that they were made of. */
  Build_Box_Resolve: request({ buildId: id, num: count }),
  BuyEnergry: request(),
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
  interface LoginReply {
    items: ItemRecord[]
    armyBoxs: ArmyBoxRecord[]
  }
}
