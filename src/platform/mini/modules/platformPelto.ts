import { WebClient } from '@/framework/http'
import { miniSettings } from '../settings'
import type { EditionModule } from './EditionModule'

const USER_PATH = '/api/v1/user'

/** The module of the web portal, which has neither payment nor sharing. */
export const platformPelto: EditionModule = {
  init() {},
  /** The portal's answer holds nothing that the game's login could use, so this login never succeeds. */
  doLogin(_success, failure) {
    WebClient.get(miniSettings.portalHost + USER_PATH, null, ({ status }) => failure?.({ status }))
  },
  doPay() {},
  doShare() {},
}
