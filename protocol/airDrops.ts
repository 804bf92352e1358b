import { marchArmy } from './battle'
import { type Described, describeRequests, id, int, position, request } from './core'

/** A crate as the small map knows it. */
export interface CrateRecord {
  id: number
  /** The point id of its tile. */
  point: number
  /** 0 untouched, 3 gone. */
  state: number
  /** A row of "deploy". */
  item: number
}

/** One flight of the plane, in server seconds, with the point ids over which it drops crates. */
export interface FlightRecord {
  start: number
  end: number
  drops?: { time: number; point: number }[]
}

export const requests = describeRequests({
  /** `start` and `end` are those of the whole event. */
  GET_AIRDROP_INFO: request().reply<{
    start: number
    end: number
    round: number
    airplane: FlightRecord
    infos: CrateRecord[]
  }>(),
  /** The server chooses where the march meets the transport, whatever the position says. */
  INTERCEPT_AIRDROP_MARCH: request({ marchId: id, marchType: int, ...position, ...marchArmy }),
})

declare module './index' {
  interface Requests extends Described<typeof requests> {}
  interface Pushes {
    PUSH_AIRDROP_AIRPLANE: FlightRecord
    /** `op` is 1 for a crate that has just been dropped. */
    PUSH_AIRDROP_DROP_CHANGE: { op: number; info: CrateRecord }
  }
}
