import { marchArmy } from './battle'
import { type Described, describeRequests, id, int, position, request } from './core'

export const requests = describeRequests({
  INTERCEPT_AIRDROP_MARCH: request({ marchId: id, marchType: int, ...position, ...marchArmy }),
})

declare module './index' {
  interface Requests extends Described<typeof requests> {}
}
