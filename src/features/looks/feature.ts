/*
 * Asks for the player's castle looks after login and adds the popup's description to the typed
 * panels.
 */
import { SETTING } from '@/core/const/settings'
import { setting } from '@/core/table'
import { DATA } from '@/data'
import { fetchAfterLogin, RequestId } from '@/net'
import { type Described, describePanels, panel } from '@/ui/panels'
import type { CastleFacePopup } from './popup/CastleFacePopup'

// The fallback `Infinity` is above any level, so it yields null instead of a request body.
fetchAfterLogin(
  RequestId.GET_MY_CASTLE_FACE,
  () => (DATA.UserData.Level >= setting(SETTING.castleLooksLevel, Infinity) ? {} : null),
  data => {
    // An answer without fields leaves the stored looks untouched.
    if (Object.keys(data).length > 0) DATA.UserData.UpdateMyCastleFace(data)
  },
)

const panels = describePanels({
  CastleFacePopup: panel<CastleFacePopup>('ui/CastleFacePopup'),
})

declare module '@/ui/panels' {
  interface Panels extends Described<typeof panels> {}
}
