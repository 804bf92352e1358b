/*
 * Makes the profile's consent gate and dialogs known to the rest of the program. The gate becomes
 * a service, and each panel is described by its prefab and, where needed, its frame and opening
 * animation. The panel classes are imported as types only, so this module does not load their
 * code.
 */
import { provide } from '@/framework/service'
import { type Described, describePanels, OpenAnime, panel, UIDataFrameType } from '@/ui/panels'
import type { CustomerServicePanel } from './consent/CustomerServicePanel'
import { consentGate } from './consent/consentGate'
import type { UserAuthor } from './consent/UserAuthor'
import type { UserInfoMainPanel } from './dialog/UserInfoMainPanel'
import type { ChangeGenderPanel } from './edits/ChangeGenderPanel'
import type { ChangeNamePanel } from './edits/ChangeNamePanel'
import type { ChooseHeadIconPanel } from './edits/ChooseHeadIconPanel'
import type { ChooseLanguagePanel } from './edits/ChooseLanguagePanel'

provide('userAuthor', () => consentGate)

/**
 * The keys are the names by which panels are opened and closed, as in
 * `UI.OpenUI('ChangeNamePanel', type)`. A key and its callers must change together.
 */
const panels = describePanels({
  ChangeNamePanel: panel<ChangeNamePanel>('ui/ChangeNamePanel'),
  ChooseLanguagePanel: panel<ChooseLanguagePanel>('ui/ChooseLanguagePanel'),
  UserAuthor: panel<UserAuthor>({ prefab: 'ui/UserAuthor', openAnime: OpenAnime.None }),
  CustomerServicePanel: panel<CustomerServicePanel>('share/CustomerServicePanel'),
  ChooseHeadIconPanel: panel<ChooseHeadIconPanel>('__subpack/ChooseHeadIconPanel'),
  userInfoMainPanel: panel<UserInfoMainPanel>({
    prefab: '__subpack/UserInfoMainPanel',
    openAnime: OpenAnime.None,
    initType: 1,
    frameOptions: { frame: UIDataFrameType.Screen, title: '102079' },
  }),
  ChangeGenderPanel: panel<ChangeGenderPanel>({
    prefab: '__subpack/ChangeGenderPanel',
    initType: 1,
    frameOptions: { frame: UIDataFrameType.Dialog, title: 'public159', width: 520, height: 376 },
  }),
})

/**
 * Declaration merging adds the panels above to the shared interface, so a new entry in `panels`
 * needs no second declaration.
 */
declare module '@/ui/panels' {
  interface Panels extends Described<typeof panels> {}
}
