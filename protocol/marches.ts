import type { MarchState, MarchType } from '@/core/const/world'
import { marchArmy } from './battle'
import { type Described, describeRequests, type Id, id, int, position, request } from './core'
import type { ArmyRecord } from './home'

/** An army away from home. Times are server seconds; those of the way back are 0 until it turns. */
export interface ServerMarch {
  marchId: Id
  marchType: MarchType
  state: MarchState
  marchStartTime: number
  marchArrive: number
  /** Earlier than `marchArrive` when it was recalled on its way. */
  returnStartTime: number
  returnArriveTime: number
  /** `bk` and `tk` are server ids. */
  begin: { bx: number; by: number; bk: number }
  target: { tx: number; ty: number; tk: number; itemId?: number; targetType?: number }
  /** The uid of its owner. */
  uid: number
  name: string
  aid?: number
  gatherStartTime?: number
  armyLoad?: number
  /** Amount a second. */
  gatherspeed?: number
  fire?: number
  /** The crate that a transport carries: a row of "deploy". */
  deploy?: number
  /** Only for a rally: the number of members, the leader's avatar and the members' avatars. */
  mc?: number
  av?: string
  mavs?: string[]
  armySkin?: number | string
  marchIcon?: string
  /** A row of "march_skin". */
  marchSkin?: number | null
}

export const requests = describeRequests({
  MARCH_WORLD_POINT: request({ marchType: int, ...position, ...marchArmy }).reply<{ marchId: number }>(),
  RECALL_MARCH: request({ marchId: id }),
  /** Uses the item, or buys it for gold when the player has none. */
  MARCH_SPEED_UP: request({ marchId: id, itemId: id }),
  /** Seconds from (`ownerx`, `ownery`) to the target. */
  GET_MARCH_TIME: request({ type: int, ownerx: int, ownery: int, ...position }).reply<{
    marchTime: number
  }>(),
  /** `be_move`: 1 when this transport may be intercepted, 0 not now, -1 never. `rate` is in per cent of the crate `item`. */
  PRE_INTERCEPT_AIRDROP_MARCH: request({ marchId: id }).reply<{
    be_move: number
    item?: number
    rate?: number
  }>(),
  GET_ALL_MY_MARCH_INFO: request().reply<{ marches: { marchInfo: ServerMarch }[] }>(),
})

declare module './index' {
  interface Requests extends Described<typeof requests> {}
  interface Pushes {
    /** Another player's march, to those who look at the map. */
    MARCH_INFO: ServerMarch
    /** The player's own, wherever he is. */
    USER_MARCH_INFO: { marchInfo: ServerMarch }
    /** `result` is 1 for a victory; `pveId` is a row of "monster". */
    MARCH_ATTACKMONSTER_FINISH: { result: number; pveId?: number }
    USERARMY_MARCHSTATE: { armyInfos?: ArmyRecord[] }
    /** `attackState` is 1 while the player `uid` attacks. */
    PUSH_ATTACK_ARMIES: { uid: Id; attackState?: number }
  }
  interface LoginReply {
    marchNum?: number
    marchMax?: number
    allPvpAttack?: { uid: Id; attackState?: number }[]
  }
}
