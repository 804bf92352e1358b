import { type Described, describeRequests, id, ids, type Loose, request } from './core'
import type { Reward } from './rewards'

interface Level {
  itemId: number
  /** 1 when it is won. */
  stat: number
}

export const requests = describeRequests({
  NBATTLE_START_PVE_OBSTACLE: request({ areaId: id, pveId: id }).reply<{ reward: Reward }>(),
  STARTA_PVE_OBSTACLE: request({ areaId: id, pveId: id, armyList: ids }).reply<Loose>(),

  // The client handles these replies but sends none of the requests yet: their parameters are still to be described.
  ADVENTURE: request().reply<{ adventure?: Level; nextAdventure?: Level }>(),
  STARTADVENTURE: request().reply<Loose>(),
  ADVENTURECLICK: request().reply<Loose>(),
  STARTA_PVE_OBSTACLE_ATTACK: request().reply<Loose>(),
})

declare module './index' {
  interface Requests extends Described<typeof requests> {}
}
