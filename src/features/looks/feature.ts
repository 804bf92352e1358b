import { setting } from '@/core/table'
import { DATA } from '@/data'
import { fetchAfterLogin, RequestId } from '@/net'
import { type Described, describePanels, panel } from '@/ui/panels'
import type { CastleFacePopup } from './popup/CastleFacePopup'

/** The setting for the level from which castles have skins. */
const CASTLE_FACE_LEVEL = 19102

fetchAfterLogin(
  RequestId.GET_MY_CASTLE_FACE,
  () => (DATA.UserData.Level >= setting(CASTLE_FACE_LEVEL, Infinity) ? {} : null),
  data => {
    if (Object.keys(data).length > 0) DATA.UserData.UpdateMyCastleFace(data)
  },
)

const panels = describePanels({
  CastleFacePopup: panel<CastleFacePopup>('ui/CastleFacePopup'),
})

declare module '@/ui/panels' {
  interface Panels extends Described<typeof panels> {}
}
