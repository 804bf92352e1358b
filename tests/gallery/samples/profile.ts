/*
 * Opens the panels for a player's profile, language, castle looks and boosts. Where two entries
 * share a panel, its argument picks the variant: the kind of name, or 2 and 1 for boosts.
 */
import { ChangeNameType } from '@/core/const/profile'
import { UI } from '@/ui'

export default {
  Profile: () => UI.OpenUI('userInfoMainPanel'),
  'New name': () => UI.OpenUI('ChangeNamePanel', ChangeNameType.NICKNAME),
  'New name of the kingdom': () => UI.OpenUI('ChangeNamePanel', ChangeNameType.THRONE),
  Gender: () => UI.OpenUI('ChangeGenderPanel'),
  'Own picture': () => UI.OpenUI('ChooseHeadIconPanel'),
  Language: () => UI.OpenUI('ChooseLanguagePanel'),
  'Castle looks': () => UI.OpenUI('CastleFacePopup'),
  'City boosts': () => UI.OpenUI('CityBuffPanel', 2),
  'Boosts from buildings': () => UI.OpenUI('CityBuffPanel', 1),
}
