import { type Described, describeRequests, id, type Position, page, request, text } from './core'
import type { Reward } from './index'

/** A player, with his profile as a JSON text. */
export interface Subject {
  uid: number
  playerInfo: string
}

/** `id` is a row of "throne_title". A vacant title has the uid 0 and no profile. */
export interface Official extends Subject {
  id: number
}

/** Who has received the gift of this row of "throne_gift" in the present reign. */
export interface GiftRecord {
  id: number
  players: Subject[]
}

export interface Reign extends Subject {
  name: string
  /** When the war ended that made him king, in server seconds. */
  endTime: number
}

export interface ThroneInfo {
  isFight: number
  nextTime: number
  /** How many wars have been fought. */
  num: number
  ownerUid?: number
  ownerPlayerInfo?: string
  /** The kingdom's name, and the king's notice. */
  name: string
  desc: string
  /** The receiver's own row of "throne_title"; -1 for none. */
  title: number
  /** Bought rows of "throne_buff". */
  buff1: { id: number; beginTime: number; endTime: number }[]
  /** Standing ones. */
  buff2: { id: number }[]
}

/** What every player may take once in a reign. */
export interface KingsGift {
  kingUid: number
  playerInfo?: string
  isGet: number
  login: number
  isFight: number
  rewardId: number
}

export const requests = describeRequests({
  THRONE_GET_OFFICIAL_LIST: request().reply<{ titles: Official[] }>(),
  /** The uid 0 leaves the title vacant. `ret` is 0 for success. */
  THRONE_CHANGE_PLAYER_OFFICIAL: request({ id, uid: id }).reply<{ ret: number }>(),
  THRONE_CHANGE_SERVER_NAME: request({ name: text }),
  THRONE_CHANGE_NOTICE: request({ desc: text }),
  THRONE_BUY_BUFF: request({ id }),
  THRONE_GIVE_GIFT: request({ id, uid: id }).reply<GiftRecord>(),
  THRONE_GIFT_DATA: request().reply<{ gifts?: GiftRecord[] }>(),
  /** `rank` counts from 0; it is -1 for a player without points. */
  THRONE_POWER_RANK: request({ ...page }).reply<{
    rank: number
    score: number
    list?: { uid: string; playerInfo: string; score: number; worldId: number }[]
  }>(),
  /** The latest reign comes first. */
  THRONE_HISTORY_DATA: request().reply<{ historys?: Reign[] }>(),
  THRONE_KING_GIFT: request().reply<{ reward: Reward }>(),
})

declare module './index' {
  interface Requests extends Described<typeof requests> {}
  interface Pushes {
    PUSH_THRONE_INFO: ThroneInfo
    PUSH_THRONE_KING_GIFT: KingsGift
    /** The tower on this tile has fired at the throne. */
    PUSH_THRONE_TOWER_ATTACK: Position
  }
}
