/*
 * Registers alliance science as soon as it is imported: the request service, two fetches after
 * login and the panels. The login fetches write into the same store as the service's own requests,
 * but don't go through the service.
 */
import { DATA } from '@/data'
import { provideLazily } from '@/framework/service'
import { fetchAfterLogin, RequestId } from '@/net'
import { type Described, describePanels, OpenAnime, panel, UIType } from '@/ui/panels'
import type { AllianceDonateConfirmPanel } from './AllianceDonateConfirmPanel'
import type { AllianceSciencePopup } from './AllianceSciencePopup'
import type { AllianceSciencePopupView } from './AllianceSciencePopupView'
import { hasAllianceScience, storeAllianceScience } from './records'

provideLazily(
  'allianceScience',
  () => import('./AllianceScienceNet'),
  code => code.AllianceScienceNet,
)

// The alliance is looked up when the list arrives, not at registration, when there may be no
// player data yet.
fetchAfterLogin(
  RequestId.ALLIANCE_GET_SCIENCE,
  () => (hasAllianceScience() ? {} : null),
  list => storeAllianceScience(DATA.UserData.Alliance, list),
)

/** The price of the next donation for gold depends on them. */
fetchAfterLogin(
  RequestId.ALLIANCE_SCIENCE_INFO,
  () => (hasAllianceScience() ? {} : null),
  counts => DATA.UserData.Alliance.scienceData.updateDonations(counts),
)

/**
 * The panel classes are imported as types only, so naming them here doesn't load their code.
 */
const panels = describePanels({
  // The names cross over: the class `AllianceSciencePopup` is the tree, the panel of that name shows one science.
  AllianceSciencePanel: panel<AllianceSciencePopup>('alliance/AllianceSciencePanel'),
  AllianceSciencePopup: panel<AllianceSciencePopupView>('alliance/AllianceSciencePopup'),
  AllianceDonateConfirmPanel: panel<AllianceDonateConfirmPanel>({
    prefab: 'ui/AllianceDonateConfirmPanel',
    uiType: UIType.TYPE_TIPS,
    openAnime: OpenAnime.GrowOnly,
  }),
})

/**
 * Derived from the object above, so a panel added there is typed without a second entry.
 */
declare module '@/ui/panels' {
  interface Panels extends Described<typeof panels> {}
}
