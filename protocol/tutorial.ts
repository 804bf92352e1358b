import { type Described, describeRequests, request, text } from './core'

export const requests = describeRequests({
  /** The step as decimal text. */
  SaveGuideStep: request({ text }),
  /** How many coins the adviser has given. */
  GET_NPC_COIN: request().reply<{ npcCoin: number }>(),
})

declare module './index' {
  interface Requests extends Described<typeof requests> {}
}
