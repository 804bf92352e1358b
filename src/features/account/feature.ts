/*
 * Registers the account feature when the module is imported: two services, one component on the
 * canvas, and the panels under the names by which `UI.OpenUI` opens them. The panel classes come
 * in as types only, so this import doesn't load their code; `changeServer`, `developerLogin` and
 * `CopyGesture` are real imports and load with it.
 */
import { provide } from '@/framework/service'
import { addToCanvas } from '@/ui'
import { type Described, describePanels, OpenAnime, panel } from '@/ui/panels'
import type { BindAccountPanel } from './binding/BindAccountPanel'
import type { MigrateAccountPanel } from './binding/MigrateAccountPanel'
import { CopyGesture } from './developer/CopyGesture'
import type { DevSwitchPanel } from './developer/DevSwitchPanel'
import { developerLogin } from './developer/developerLogin'
import type { UserInfoPanel } from './hub/UserInfoPanel'
import type { MyAppRewardPanel } from './promotion/MyAppRewardPanel'
import type { PromotionListPanel } from './promotion/PromotionListPanel'
import type { CharacterDeletePanel } from './servers/CharacterDeletePanel'
import type { ChooseServerPanel } from './servers/ChooseServerPanel'
import { changeServer } from './servers/changeServer'
import type { ServerListPanel } from './servers/ServerListPanel'
import type { UserSettingPanel } from './settings/UserSettingPanel'

// The name and type of each service must match its entry in the `Services` interface in
// `contract.ts`.
provide('changeServer', () => changeServer)
provide('developerLogin', () => developerLogin)
// Belongs to no panel: it listens for copied player ids wherever they are copied.
addToCanvas(CopyGesture)

/**
 * A plain string gives just the prefab; the object form is needed to set an opening animation too.
 */
const panels = describePanels({
  UserInfoPanel: panel<UserInfoPanel>({ prefab: 'ui/UserInfoPanel', openAnime: OpenAnime.None }),
  UserSettingPanel: panel<UserSettingPanel>('ui/UserSettingPanel'),
  DevSwitchPanel: panel<DevSwitchPanel>('ui/prefabDevSwitch'),
  ChooseServerPanel: panel<ChooseServerPanel>('ui/ChooseServerPanel'),
  ServerListPanel: panel<ServerListPanel>('ui/ServerListPanel'),
  CharacterDeletePanel: panel<CharacterDeletePanel>('ui/CharacterDeletePanel'),
  BindAccountPanel: panel<BindAccountPanel>({
    prefab: '__subpack/BindAccountPanel',
    openAnime: OpenAnime.GrowOnly,
  }),
  MigrateAccountPanel: panel<MigrateAccountPanel>({
    prefab: '__subpack/MigrateAccountPanel',
    openAnime: OpenAnime.GrowOnly,
  }),
  PromotionListPanel: panel<PromotionListPanel>({
    prefab: 'ui/PromotionListPanel',
    openAnime: OpenAnime.None,
  }),
  MyAppRewardPanel: panel<MyAppRewardPanel>('ui/MyAppRewardPanel'),
})

declare module '@/ui/panels' {
  // Derived from the table above, so a new panel needs an entry there and no second declaration
  // here.
  interface Panels extends Described<typeof panels> {}
}
