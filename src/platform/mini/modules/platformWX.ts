import { PlatformCommon } from '../../PlatformCommon'
import type { EditionModule } from './EditionModule'

/** The module of the mini-game platform. Start-up and sharing go through the facade. */
export const platformWX: EditionModule = {
  init() {},
  doLogin(success, failure) {
    PlatformCommon.login({ step: 1, success: answer => success?.(answer), fail: error => failure?.(error) })
  },
  doPay: payment => globalThis.wx?.requestMidasPayment?.(payment),
  doShare() {},
}
