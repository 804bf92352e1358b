import type { ArmyRecord } from '@/data/home'
import {
  type Described,
  describeRequests,
  flag,
  type Id,
  id,
  int,
  type Loose,
  type Position,
  position,
  request,
} from './core'

type Site = Loose & { pointId: number }

export const requests = describeRequests({
  /** Monsters of one `groupType` drop the same. */
  WORLD_SEARCH_MONSTER: request({ minLevel: int, maxLevel: int, groupType: int, pointType: int }).reply<{
    point?: Position
  }>(),
  /** Uses one item (`amount` 1), or buys it for gold (`isPurchase` 1). */
  MOVE_CITY_POSITION: request({ itemId: id, amount: flag, isPurchase: flag, ...position }),
  /** The reply says where the city is built up again. */
  WORLD_DESSTORYED_CONFIRM: request().reply<{ point?: Loose }>(),
  GET_WORLD_SITE_DATA: request().reply<{ worldWonders?: Site[] }>(),
  GET_AIRDROP_INFO: request().reply<Loose>(),
})

declare module './index' {
  interface Requests extends Described<typeof requests> {}
  interface Pushes {
    MARCH_INFO: Loose
    USER_MARCH_INFO: Loose
    MARCH_ATTACKMONSTER_FINISH: Loose
    USERARMY_MARCHSTATE: { armyInfos?: ArmyRecord[] }
    /** `attackState` is 1 while the player `uid` attacks. */
    PUSH_ATTACK_ARMIES: { uid: Id; attackState?: number }
    WORLD_POINT_MARCH_PUSH: { pointId: number; defenseMarchList?: Loose[] | string }

    PUSH_TILEINFO: Loose
    PUSH_TERRITORY_INFO: Loose
    PUSH_OWNER_WORLD_POINT_INFO: Loose
    /** With `merge` the city was lost because two servers have become one. */
    PUSH_WORLD_DESTORYED: { merge?: number | boolean }
    USER_SHIELD_PUSH: { shieldTime?: number }
    MINE_INFO: Loose
    PUSH_FIND_REFUGEECAMP: Partial<Position>
    PUSH_ITEM_GET_MONSTER: Partial<Position>

    WORLD_SITE_PUSH: Site
    WORLD_SITES_PUSH: { worldWonders?: Site[] }
    PUSH_THRONE_INFO: Loose
    PUSH_THRONE_KING_GIFT: Loose
    PUSH_THRONE_TOWER_ATTACK: Loose
    PUSH_AIRDROP_AIRPLANE: Loose
    PUSH_AIRDROP_DROP_CHANGE: Loose
  }
}
