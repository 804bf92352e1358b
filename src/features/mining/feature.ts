/*
 * Registers the mine's service, its fetch after login and its three panels as a side effect of
 * being imported. The controller comes through a dynamic import inside the factory, and the panel
 * classes are imported as types alone, so this module does not pull in their code.
 */
import { DATA } from '@/data'
import { provideLazily } from '@/framework/service'
import { fetchAfterLogin, RequestId } from '@/net'
import { type Described, describePanels, OpenAnime, panel, UIDataFrameType } from '@/ui/panels'
import type { StrengthenexchangePanel } from './exchange/StrengthenexchangePanel'
import type { StrengthenminingPanel } from './recipes/StrengthenminingPanel'
import type { StrengthenPanel } from './run/StrengthenPanel'

provideLazily(
  'strengthen',
  () => import('./StrengthenController'),
  code => new code.StrengthenController(),
)

// Membership is read when the callback runs, not when this module is loaded.
fetchAfterLogin(RequestId.GetAllianceExchangesByTypeHandlerNew, () =>
  DATA.UserData.Alliance.isInAlliance() ? {} : null,
)

const panels = describePanels({
  strengthenPanel: panel<StrengthenPanel>({
    prefab: '__subpack/StrengthenPanel',
    openAnime: OpenAnime.None,
    initType: 1,
    frameOptions: { frame: UIDataFrameType.Screen, title: '106947' },
  }),
  StrengthenminingPanel: panel<StrengthenminingPanel>({
    prefab: '__subpack/StrengthenminingPanel',
    openAnime: OpenAnime.None,
    initType: 1,
    frameOptions: { frame: UIDataFrameType.Dialog, title: 'mining008' },
  }),
  StrengthenexchangePanel: panel<StrengthenexchangePanel>({
    prefab: '__subpack/StrengthenexchangePanel',
    initType: 1,
    frameOptions: { frame: UIDataFrameType.Dialog, title: 'mining009', height: 530 },
  }),
})

/**
 * Derived from `panels`, so an entry added there is typed here without a second edit.
 */
declare module '@/ui/panels' {
  interface Panels extends Described<typeof panels> {}
}
