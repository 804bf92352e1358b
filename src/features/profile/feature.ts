import type { ChangeNameType } from '@/core/const/profile'
import { provide } from '@/framework/service'
import { type Described, describePanels, OpenAnime, panel, UIDataFrameType } from '@/ui/panels'
import type { CustomerServicePanel } from './consent/CustomerServicePanel'
import { consentGate } from './consent/consentGate'
import type { UserAuthor } from './consent/UserAuthor'

provide('userAuthor', () => consentGate)

const panels = describePanels({
  CastleFacePopup: 'ui/CastleFacePopup',
  MyAppRewardPanel: 'ui/MyAppRewardPanel',
  ChangeNamePanel: panel<[type?: ChangeNameType]>('ui/ChangeNamePanel'),
  DevSwitchPanel: 'ui/prefabDevSwitch',
  UserSettingPanel: 'ui/UserSettingPanel',
  ChooseServerPanel: 'ui/ChooseServerPanel',
  ServerListPanel: 'ui/ServerListPanel',
  CharacterDeletePanel: 'ui/CharacterDeletePanel',
  ChooseLanguagePanel: 'ui/ChooseLanguagePanel',
  PromotionListPanel: { prefab: 'ui/PromotionListPanel', openAnime: OpenAnime.None },
  UserAuthor: panel<UserAuthor>({ prefab: 'ui/UserAuthor', openAnime: OpenAnime.None }),
  UserInfoPanel: { prefab: 'ui/UserInfoPanel', openAnime: OpenAnime.None },
  CustomerServicePanel: panel<CustomerServicePanel>('share/CustomerServicePanel'),
  CityBuffPanel: panel<[viewType?: number]>('__subpack/CityBuffPanel'),
  ChooseHeadIconPanel: '__subpack/ChooseHeadIconPanel',
  BindAccountPanel: { prefab: '__subpack/BindAccountPanel', openAnime: OpenAnime.GrowOnly },
  MigrateAccountPanel: { prefab: '__subpack/MigrateAccountPanel', openAnime: OpenAnime.GrowOnly },
  userInfoMainPanel: {
    prefab: '__subpack/UserInfoMainPanel',
    openAnime: OpenAnime.None,
    initType: 1,
    frameOptions: { frame: UIDataFrameType.Screen, title: '102079' },
  },
  ChangeGenderPanel: {
    prefab: '__subpack/ChangeGenderPanel',
    initType: 1,
    frameOptions: { frame: UIDataFrameType.Dialog, title: 'public159', width: 520, height: 376 },
  },
})

declare module '@/ui/panels' {
  interface Panels extends Described<typeof panels> {}
}
