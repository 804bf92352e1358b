/*
 * Chooses one of two implementations by whether a global `wx` exists, and passes the game's calls
 * on to it. The choice falls at the first call and is kept, so `wx` has to be set before that;
 * setting it later changes nothing.
 */
import { X } from '@/framework/errors'
import type { Payment } from '../runtime'
import type { EditionModule } from './EditionModule'
import { platformPelto } from './platformPelto'
import { platformWX } from './platformWX'

let picked: EditionModule | undefined

/** Picks the edition's module, once in a run. */
export function PlatformPicker(): EditionModule {
  if (!picked) {
    X.log('PlatformPicker', globalThis.wx ? 'mini-game' : 'browser')
    picked = globalThis.wx ? platformWX : platformPelto
  }
  return picked
}

/**
 * Choosing the module happens inside the `try` as well. Only what is thrown during the call is
 * caught: an error in a listener that runs on a later turn passes this by.
 */
function guarded(note: string, call: (module: EditionModule) => void) {
  try {
    call(PlatformPicker())
  } catch (error) {
    X.error(note, error)
  }
}

/** Calls the picked module. Its errors are logged, and the caller hears nothing of them. */
export const Platform = {
  init: () => guarded('Platform init error cathed === ', module => module.init()),
  doPlatformPay: (payment: Payment) =>
    guarded('doPlatformPay error cathed === ', module => module.doPay(payment)),
  doPlatformLogin: (...listeners: Parameters<EditionModule['doLogin']>) =>
    guarded('doPlatformLogin error cathed === ', module => module.doLogin(...listeners)),
  doPlatformShare: (data: object) =>
    guarded('doPlatformShare error cathed ===', module => module.doShare(data)),
}
