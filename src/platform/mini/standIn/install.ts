import { installLocalServices, type Surroundings } from '../../app/StandInApp'
import { languageOf } from '../../native/bridge/languageOf'
import { IP_LOCATION_PATH, LOG_PATHS } from '../../publisher/base/paths'
import { SystemInfo } from '../../publisher/base/state'
import { installMiniEdition } from '../install'
import { LOCAL_SIGNING, PUBLISHER_PATH, SHARE_MANAGER_PATH } from './protocol'
import { StandInPlatform } from './StandInPlatform'

/**
 * Starts the mini-game edition on the stand-in platform. Call it before the game starts. `query` is that of the link
 * which opened the game; with `publisher` in it, the publisher's SDK is switched on.
 */
export function installStandInMini(
  surroundings: Surroundings,
  query: Record<string, string>,
): StandInPlatform {
  installLocalServices(surroundings)
  const platform = new StandInPlatform(surroundings, query)
  globalThis.wx = platform.createRuntime()
  globalThis.isOpenQnSDK = 'publisher' in query
  useLocalPublisher(surroundings.address)
  // On the real platform the edition is always Chinese.
  installMiniEdition({ defaultLanguage: languageOf(surroundings.language) })
  return platform
}

function useLocalPublisher(address: string) {
  Object.assign(SystemInfo, {
    clientId: 'stand-in',
    loginUrl: address + PUBLISHER_PATH,
    shareManagerUrl: address + SHARE_MANAGER_PATH,
    biLogServer: address + LOG_PATHS.clicks,
    errorLogServer: address + LOG_PATHS.errors,
    ipLocServer: address + IP_LOCATION_PATH,
    signPrefix: LOCAL_SIGNING.prefix,
    signSuffix: LOCAL_SIGNING.suffix,
  })
}
