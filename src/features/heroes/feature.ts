import type { HeroData } from '@/data/heroes'
import { findService, provide, provideLazily } from '@/framework/service'

import { UI } from '@/ui'
import { type Described, describePanels, OpenAnime, panel, UIDataFrameType } from '@/ui/panels'
import { addToMainScreen, levelFromSetting } from '@/ui/slots'
import { heroNotices } from './notices/heroNotices'

provide('heroNotices', () => heroNotices)

import { HeroController } from './rules/HeroController'

provide('heroes', () => new HeroController())
provideLazily(
  'heroRecruit',
  () => import('./rules/Recruiter'),
  code => new code.Recruiter(),
)

const panels = describePanels({
  HeroRecruitResultPopup: panel<[draw: { extractId: number; num: number; rewards: object[] }]>(
    'hero/HeroRecruitResultPopup',
  ),
  HeroRecruitRewardListPopup: 'hero/HeroRecruitRewardListPopup',
  HeroPropertyPopup: 'hero/HeroPropertyPopup',
  HeroIntroPopup: 'hero/HeroIntroPopup',
  HeroGetPatchPopup: 'hero/HeroGetPatchPopup',
  HeroConvertPatchPopup: 'hero/HeroConvertPatchPopup',
  HeroStarRiseSuccessPopup: 'hero/HeroStarRiseSuccessPopup',
  heroGetTenTalentPopup: 'hero/HeroGetTenTalentPopup',
  heroTalentExchangePop: 'hero/HeroTalentExchangePop',
  HeroListPopup: { prefab: 'hero/HeroListPopup', openAnime: OpenAnime.None, ignorePadAdaptor: true },
  HeroGetNewPopup: { prefab: 'hero/HeroGetNewPopup', openAnime: OpenAnime.None },
  HeroRecruitPopup: {
    prefab: 'hero/HeroRecruitPopup',
    openAnime: OpenAnime.None,
    frameOptions: { frame: UIDataFrameType.Screen, title: 'building_name2601' },
  },
  HeroDetailPopup: panel<[hero: HeroData]>({
    prefab: 'hero/HeroDetailPopup',
    openAnime: OpenAnime.None,
    frameOptions: { frame: UIDataFrameType.Screen, title: 'hero_UI018' },
  }),
  heroLearnSkill: {
    prefab: 'hero/HeroLearnSkill',
    openAnime: OpenAnime.None,
    initType: 1,
    frameOptions: { frame: UIDataFrameType.Screen, title: 'heroSkill_010' },
  },
  herobreakItemPop: {
    prefab: 'hero/HerobreakItemPop',
    openAnime: OpenAnime.None,
    initType: 1,
    frameOptions: { frame: UIDataFrameType.Dialog, title: 'heroSkill_019', height: 543 },
  },
  heroSkillupPop: {
    prefab: 'hero/HeroSkillupPop',
    openAnime: OpenAnime.None,
    initType: 1,
    frameOptions: { frame: UIDataFrameType.Dialog, title: 'heroSkill_021', height: 543 },
  },
  HeroForgottenSkillPop: {
    prefab: 'hero/HeroForgottenSkillPop',
    openAnime: OpenAnime.None,
    initType: 1,
    frameOptions: { frame: UIDataFrameType.Dialog, title: 'heroSkill_020', width: 530, height: 390 },
  },
  HeroUpgradePop: {
    prefab: 'hero/HeroUpgradePop',
    openAnime: OpenAnime.None,
    initType: 1,
    frameOptions: { frame: UIDataFrameType.Dialog, title: '102419', width: 594, height: 952 },
  },
  heroLearnTalent: {
    prefab: 'hero/HeroLearnTalent',
    openAnime: OpenAnime.None,
    initType: 1,
    frameOptions: { frame: UIDataFrameType.Screen, title: 'heroTalent_003' },
  },
  heroSkillObtainPop: {
    prefab: 'hero/HeroSkillObtainPop',
    openAnime: OpenAnime.None,
    initType: 1,
    frameOptions: { frame: UIDataFrameType.Dialog, title: 'skill_lable_009', width: 594, height: 545 },
  },
  heroChipExchangePop: {
    prefab: 'hero/HeroChipExchangePop',
    openAnime: OpenAnime.None,
    initType: 1,
    frameOptions: { frame: UIDataFrameType.Dialog, title: 'skill_lable_012', width: 594, height: 545 },
  },
})

declare module '@/ui/panels' {
  interface Panels extends Described<typeof panels> {}
}

addToMainScreen({
  HeroBtn: {
    slot: 'foot',
    order: 2,
    icon: 'icon/cap',
    text: 'open_hero',
    level: levelFromSetting(24001),
    redPoint: () => findService('heroes')?.isHaveFreeTimes() ?? false,
    onTap: () => UI.OpenUI('HeroListPopup'),
  },
})
