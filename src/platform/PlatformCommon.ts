import { X } from '@/framework/errors'
import { WebClient } from '@/framework/http'
import { singleton } from '@/framework/service'
import { PlatformNativeGame } from './native/PlatformNativeGame'
import { OPERATIONS, type OperationName, type Operations, type Properties } from './operations'

/** The platform as game code sees it: the edition's properties, and the same operations in every edition. */
export type Platform = Readonly<Properties> & Pick<Operations, OperationName>

declare module '@/framework/service' {
  interface Services {
    platform: Platform
  }
}

/** What stands behind the facade: one for each edition. */
export interface Adapter {
  getProperties(): Partial<Properties>
  getAPIs(): Partial<Operations>
}

/** An operation that the adapter doesn't have returns nothing, with a warning in the developer's console. */
function createPlatform(adapter: Adapter): Platform {
  const apis: Record<string, any> = { ...adapter.getAPIs() }
  apis.getMobilePlatform = () => apis.getSystemInfoSync?.().platform || ''
  apis.isAndroid = () => apis.getMobilePlatform() === 'android'
  apis.isIos = () => apis.getMobilePlatform() === 'ios'
  const call =
    (name: OperationName) =>
    (...values: unknown[]) => {
      if (apis[name]) return apis[name](...values)
      X.warn(`接口<${name}>不存在`)
    }
  const platform = Object.fromEntries(OPERATIONS.map(name => [name, call(name)]))
  for (const [name, value] of Object.entries(adapter.getProperties()))
    Object.defineProperty(platform, name, { get: () => value, enumerable: true, configurable: true })
  return platform as unknown as Platform
}

let platform: Platform | undefined
let chosen: Adapter = PlatformNativeGame

/** Another edition than the native one says so before the game starts. */
export function chooseAdapter(adapter: Adapter): void {
  chosen = adapter
}

/** The one facade of the run, made when the game starts; a game reset keeps it. */
export const PlatformCommon = singleton('platform', () => {
  if (platform) return platform
  platform = createPlatform(chosen)
  WebClient.settings.requestTimeout = platform.requestTimeout
  return platform
})

// For the app that holds the game, and the developer's console.
Object.assign(globalThis, { PlatformCommon })
