// A whole client, as a play test starts it: once for each player, each with modules and state of its own.
import { WIDTHS } from '#/assets/fonts/fonts'
import {
  director,
  HeadlessDevice,
  type Host,
  installDevice,
  installHost,
  installTextMeasurer,
  TableMeasurer,
  type TextStorage,
} from '@/engine'

export { DATA } from '@/data'
export * as engine from '@/engine'
export { itemUnder } from '@/features/home/map/itemUnder'
export { VideoRewardGet } from '@/features/share/videos/videoReward'
export { moveCity } from '@/features/world/city/moveCity'
export { EVENT } from '@/framework/events'
export { FMessage, Router } from '@/framework/messages'
export { providedServices, replaceService, service, serviceInUse, withService } from '@/framework/service'
export { NET } from '@/net'
export { PF, PlatformCommon } from '@/platform'
export { qnwx } from '@/platform/publisher/qnwx'
export * as panels from '@/ui/panels'
export { boot, isPlaying } from './boot'
export { onError } from './errors'
export * as reach from './reach'
export * as screen from './screen'

/** The phone, before the game starts on it. */
export function switchOn(host: Host, storage?: TextStorage): HeadlessDevice {
  installHost(host)
  installTextMeasurer(new TableMeasurer(WIDTHS))
  const device = new HeadlessDevice()
  if (storage) Object.assign(device, { storage })
  installDevice(device)
  // As many frames as a play test has steps.
  director.frameRate = 20
  director.run()
  return device
}
