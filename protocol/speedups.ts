import { z } from 'zod'
import { count, type Described, describeRequests, flag, id, request } from './core'

const idOrAll = z.union([id, z.literal('')])

export const requests = describeRequests({
  /** Both ids are empty for all units in training. */
  USE_PROP_SPEED_ARMY: request({ buildId: idOrAll, armyid: idOrAll, itemId: id, itemNum: count }),
  SPEED_ARMY: request({ buildingid: id, armyid: id, isUseGold: flag }),
  /** `gold` is the price that the player saw: he is never charged more. */
  ARMY_SPEED_ALL: request({ gold: count }),
})

declare module './index' {
  interface Requests extends Described<typeof requests> {}
}
