/*
 * Connects the air drop to the world map, the requests after login and the panel registry. The map
 * part is a dynamic import, so its code isn't loaded together with this module.
 */
import { DATA } from '@/data'
import { extendWorldMap } from '@/features/world'
import { fetchAfterLogin, RequestId } from '@/net'
import { type Described, describePanels, panel } from '@/ui/panels'
import type { AirDropExchangePanel } from './AirDropExchangePanel'
import type { AirDropPanel } from './AirDropPanel'

extendWorldMap(() => import('./map/onMap'))

fetchAfterLogin(
  RequestId.GET_AIRDROP_INFO,
  () => ({}),
  data => DATA.UserData.UpdateAirDropData(data),
)

const panels = describePanels({
  AirDropPanel: panel<AirDropPanel>('__subpack/AirDropPanel'),
  AirDropExchangePanel: panel<AirDropExchangePanel>('__subpack/AirDropExchangePanel'),
})

/**
 * Merges the panels described above into the shared type, so that they can be opened by name.
 */
declare module '@/ui/panels' {
  interface Panels extends Described<typeof panels> {}
}
