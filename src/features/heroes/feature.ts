/*
 * Connects the hero feature to the rest of the program, all as side effects of importing this
 * module. It provides the services, asks for the hero data after login, registers the panels and
 * puts the hero button on the main screen. Two services use code that loads together with this
 * module, the other three come through dynamic imports. The button draws on the rest: its red
 * point asks the heroes service, and its tap opens one of the registered panels.
 */
import { SETTING } from '@/core/const/settings'
import { provide, provideLazily, service } from '@/framework/service'
import { fetchAfterLogin, RequestId } from '@/net'
import { UI } from '@/ui'
import { type Described, describePanels, OpenAnime, panel, UIDataFrameType } from '@/ui/panels'
import { addToMainScreen, levelFromSetting } from '@/ui/slots'
import type { HeroDetailPopup } from './detail/HeroDetailPopup'
import type { HeroIntroPopup } from './detail/HeroIntroPopup'
import type { HeroPropertyPopup } from './detail/HeroPropertyPopup'
import type { HeroListPopup } from './list/HeroListPopup'
import { heroNotices } from './notices/heroNotices'
import type { HeroRecruitPopup } from './recruit/HeroRecruitPopup'
import type { HeroRecruitRewardListPopup } from './recruit/HeroRecruitRewardListPopup'
import type { HeroGetNewPopup } from './results/HeroGetNewPopup'
import type { HeroRecruitResultPopup } from './results/HeroRecruitResultPopup'
import { HeroController } from './rules/HeroController'
import type { HeroConvertPatchPopup } from './shards/HeroConvertPatchPopup'
import type { HeroGetPatchPopup } from './shards/HeroGetPatchPopup'
import type { HeroStarRiseSuccessPopup } from './shards/HeroStarRiseSuccessPopup'
import type { HerobreakItemPop } from './skills/HerobreakItemPop'
import type { HeroChipExchangePop } from './skills/HeroChipExchangePop'
import type { HeroForgottenSkillPop } from './skills/HeroForgottenSkillPop'
import type { HeroLearnSkill } from './skills/HeroLearnSkill'
import type { HeroSkillObtainPop } from './skills/HeroSkillObtainPop'
import type { HeroSkillupPop } from './skills/HeroSkillupPop'
import type { HeroGettalentResultPopup } from './talents/HeroGettalentResultPopup'
import type { HeroLearnTalent } from './talents/HeroLearnTalent'
import type { HeroTalentExchangePop } from './talents/HeroTalentExchangePop'

provide('heroNotices', () => heroNotices)
// HeroController is imported as a value, so its code is loaded with this module. Importing one of
// the lazy classes below in the same way would undo their late loading.
provide('heroes', () => new HeroController())
// The first function loads the module, the second picks the service out of it. Here the service is
// the function itself, not the result of a call.
provideLazily(
  'composeHero',
  () => import('./shards/composeHero'),
  code => code.composeHero,
)
// The service is an instance, unlike the class handed out below, so callers share the state that
// it keeps.
provideLazily(
  'heroRecruit',
  () => import('./rules/Recruiter'),
  code => new code.Recruiter(),
)
// The class itself is the service. The contract narrows it to its static showNewHero, so callers
// can't reach anything else through the type.
provideLazily(
  'newHeroPopup',
  () => import('./results/HeroGetNewPopup'),
  code => code.HeroGetNewPopup,
)

// The request needs no parameters, hence the empty object.
fetchAfterLogin(RequestId.HERO_GET_DATA, () => ({}))

/**
 * The keys are the names that UI.OpenUI takes, so they must match to the letter, small initials as
 * in heroLearnSkill included. A key may differ from its class: heroGetTenTalentPopup is typed by
 * HeroGettalentResultPopup. A plain string gives just the prefab, and the object form adds options
 * to it. Since the classes are imported as types only, this table doesn't load their code.
 */
const panels = describePanels({
  HeroRecruitResultPopup: panel<HeroRecruitResultPopup>('hero/HeroRecruitResultPopup'),
  HeroRecruitRewardListPopup: panel<HeroRecruitRewardListPopup>({
    prefab: 'hero/HeroRecruitRewardListPopup',
    isSnapshot: true,
  }),
  HeroPropertyPopup: panel<HeroPropertyPopup>('hero/HeroPropertyPopup'),
  HeroIntroPopup: panel<HeroIntroPopup>('hero/HeroIntroPopup'),
  HeroGetPatchPopup: panel<HeroGetPatchPopup>('hero/HeroGetPatchPopup'),
  HeroConvertPatchPopup: panel<HeroConvertPatchPopup>({
    prefab: 'hero/HeroConvertPatchPopup',
    isSnapshot: true,
  }),
  HeroStarRiseSuccessPopup: panel<HeroStarRiseSuccessPopup>('hero/HeroStarRiseSuccessPopup'),
  heroGetTenTalentPopup: panel<HeroGettalentResultPopup>('hero/HeroGetTenTalentPopup'),
  heroTalentExchangePop: panel<HeroTalentExchangePop>('hero/HeroTalentExchangePop'),
  HeroListPopup: panel<HeroListPopup>({
    prefab: 'hero/HeroListPopup',
    openAnime: OpenAnime.None,
    ignorePadAdaptor: true,
  }),
  HeroGetNewPopup: panel<HeroGetNewPopup>({ prefab: 'hero/HeroGetNewPopup', openAnime: OpenAnime.None }),
  HeroRecruitPopup: panel<HeroRecruitPopup>({
    prefab: 'hero/HeroRecruitPopup',
    openAnime: OpenAnime.None,
    frameOptions: { frame: UIDataFrameType.Screen, title: 'building_name2601' },
  }),
  HeroDetailPopup: panel<HeroDetailPopup>({
    prefab: 'hero/HeroDetailPopup',
    openAnime: OpenAnime.None,
    frameOptions: { frame: UIDataFrameType.Screen, title: 'hero_UI018' },
  }),
  heroLearnSkill: panel<HeroLearnSkill>({
    prefab: 'hero/HeroLearnSkill',
    openAnime: OpenAnime.None,
    initType: 1,
    frameOptions: { frame: UIDataFrameType.Screen, title: 'heroSkill_010' },
  }),
  herobreakItemPop: panel<HerobreakItemPop>({
    prefab: 'hero/HerobreakItemPop',
    openAnime: OpenAnime.None,
    initType: 1,
    frameOptions: { frame: UIDataFrameType.Dialog, title: 'heroSkill_019', height: 543 },
  }),
  heroSkillupPop: panel<HeroSkillupPop>({
    prefab: 'hero/HeroSkillupPop',
    openAnime: OpenAnime.None,
    initType: 1,
    frameOptions: { frame: UIDataFrameType.Dialog, title: 'heroSkill_021', height: 543 },
  }),
  HeroForgottenSkillPop: panel<HeroForgottenSkillPop>({
    prefab: 'hero/HeroForgottenSkillPop',
    openAnime: OpenAnime.None,
    initType: 1,
    frameOptions: { frame: UIDataFrameType.Dialog, title: 'heroSkill_020', width: 530, height: 390 },
  }),
  heroLearnTalent: panel<HeroLearnTalent>({
    prefab: 'hero/HeroLearnTalent',
    openAnime: OpenAnime.None,
    initType: 1,
    frameOptions: { frame: UIDataFrameType.Screen, title: 'heroTalent_003' },
  }),
  heroSkillObtainPop: panel<HeroSkillObtainPop>({
    prefab: 'hero/HeroSkillObtainPop',
    openAnime: OpenAnime.None,
    initType: 1,
    frameOptions: { frame: UIDataFrameType.Dialog, title: 'skill_lable_009', width: 594, height: 545 },
  }),
  heroChipExchangePop: panel<HeroChipExchangePop>({
    prefab: 'hero/HeroChipExchangePop',
    openAnime: OpenAnime.None,
    initType: 1,
    frameOptions: { frame: UIDataFrameType.Dialog, title: 'skill_lable_012', width: 594, height: 545 },
    isSnapshot: true,
  }),
})

/**
 * Derived from the table above, so a panel added there gets its type here without a second list to
 * maintain.
 */
declare module '@/ui/panels' {
  interface Panels extends Described<typeof panels> {}
}

addToMainScreen({
  HeroBtn: {
    slot: 'foot',
    order: 2,
    icon: 'icon/cap',
    text: 'open_hero',
    level: levelFromSetting(SETTING.heroesLevel),
    // The service is looked up when the function runs, not while this module loads, so adding the
    // button doesn't create the controller.
    redPoint: () => service('heroes').isHaveFreeTimes(),
    everySecond: true,
    // Opens the list by its key in the table above; renaming that key means changing it here as
    // well.
    onTap: () => UI.OpenUI('HeroListPopup'),
  },
})
