import { type Described, describeRequests, id, page, type RankedPlayer, request } from './core'

/** What anybody may know of a player. */
export interface PlayerCard {
  uid?: number
  /** The player's profile as a JSON text. */
  playerInfo?: string
  level?: number
  power?: number
  /** The player's province; negative for none. */
  worldId?: number
  /** 0 for none. */
  allianceId?: number | string
  allianceTag?: string
  allianceName?: string
}

export interface RankedAlliance {
  aid?: number
  name?: string
  leader_name?: string
  icon?: number
  score?: number
}

export const requests = describeRequests({
  PLAYER_INFO: request({ uid: id }).reply<PlayerCard>(),
  /** Reports a player for what he wrote in chat. */
  ChatReport: request({ ban_uid: id }),
  /** `rank` is the player's own place, counted from 0. */
  POWER_RANK: request(page).reply<{ rank: number; list?: RankedPlayer[] }>(),
  /** `my` is the place of the player's alliance, counted from 1; 0 without one. */
  ALLIANCE_POWER_RANK: request(page).reply<{ my: number; ranks?: RankedAlliance[] }>(),
})

declare module './index' {
  interface Requests extends Described<typeof requests> {}
}
