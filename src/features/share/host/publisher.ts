import type { PublisherSdk } from '@/data/player/PublisherSdk'
import { setTimer } from '@/engine'
import { PlatformCommon } from '@/platform'

const RETRY_MS = 1000

const usesPublisher = () => Boolean(globalThis.isOpenQnSDK) && PlatformCommon.platformSID === 'wx'

/** The publisher's SDK, where it is switched on, which only the mini-game edition can be. */
export const publisher = (): PublisherSdk | undefined => (usesPublisher() ? globalThis.qnwx : undefined)

/** Tells the SDK how the game came to the front, as soon as the SDK has loaded. */
export function qnOnshowAction(shown?: object): void {
  if (!shown || !usesPublisher()) return
  const sdk = publisher()
  if (sdk) sdk.wxOnshowAction(shown)
  else setTimer(() => qnOnshowAction(shown), RETRY_MS)
}
