import type { WorldSiteState } from '@/core/const/world'
import { type Described, describeRequests, type Id, id, type Position, request } from './core'
import type { ServerMarch } from './marches'

/** The player who has taken a site, and his alliance. */
export interface SiteOwner {
  uid: number
  name: string
  /** The player's profile as a JSON text. */
  playerInfo: string
  aid: number
  a_name: string
  a_tag: string
  a_totem: number
  a_color: number
}

export interface SiteRecord extends Position {
  pointId: number
  /** A row of "district". */
  bornArea: number
  state: WorldSiteState
  /** When the state ends, in server seconds. */
  time: number
  owner?: SiteOwner
  /** The alliance that the site counts for. While it is contested, another one may occupy it. */
  activityAid: number
  wonderName?: string
}

export interface StationedMarch {
  marchInfo: ServerMarch & { playerInfo: string }
  armyInfoList: { armyId: number; armyDbIds: Id[] }[]
  /** Of a rally. */
  teamId?: number
  targetUid?: number
  target?: { targetType?: number; itemId?: number }
}

/** The marches that stand at a site, the throne or a tower. */
export interface Garrison {
  pointId: number
  defenseMarchList?: StationedMarch[]
}

export const requests = describeRequests({
  GET_WORLD_SITE_DATA: request().reply<{ worldWonders?: SiteRecord[] }>(),
  /** The list is empty for a player who isn't allied with the garrison. */
  GET_WORLD_POINT_MARCH: request({ pointId: id }).reply<Garrison>(),
  WORLD_SITE_GIVEUP: request({ pointId: id }),
})

declare module './index' {
  interface Requests extends Described<typeof requests> {}
  interface Pushes {
    WORLD_SITE_PUSH: SiteRecord
    WORLD_SITES_PUSH: { worldWonders?: SiteRecord[] }
    WORLD_POINT_MARCH_PUSH: Garrison
  }
}
