import { DATA } from '@/data'
import { extendWorldMap } from '@/features/world'
import { fetchAfterLogin, RequestId } from '@/net'
import { type Described, describePanels, OpenAnime, panel } from '@/ui/panels'
import type { WorldSiteDetailPanel } from './garrison/WorldSiteDetailPanel'
import type { WorldSitePanel } from './popup/WorldSitePanel'
import type { WorldSiteSettingPanel } from './popup/WorldSiteSettingPanel'

extendWorldMap(() => import('./map/onMap'))

// The map asks for them when it is entered.
fetchAfterLogin(RequestId.GET_WORLD_SITE_DATA, () => (DATA.UserData.WorldSites.size > 0 ? {} : null))

const panels = describePanels({
  WorldSiteDetailPanel: panel<WorldSiteDetailPanel>('world/WorldSiteDetailPanel'),
  WorldSiteSettingPanel: panel<WorldSiteSettingPanel>('__subpack/WorldSiteSettingPanel'),
  WorldSitePanel: panel<WorldSitePanel>({
    prefab: '__subpack/WorldSitePanel',
    openAnime: OpenAnime.GrowFast,
  }),
})

declare module '@/ui/panels' {
  interface Panels extends Described<typeof panels> {}
}
