/*
 * Opens the hero panels, most of them on one trained hero with id 104. `marshal` writes that hero
 * into the player's store and returns the stored object, while `change` and `books` prepare the
 * arguments for talents and skill books. These helpers run when a sample is called, so building
 * the map touches no data. The store is shared, and each call to `marshal` sends its record again.
 */
import { commonShard, heroShard, ITEM, SIZES, skillBook } from '#/content/tables/goods/ids'
import { some } from '#/tests/some'
import { TABLE } from '@/core/table'
import { DATA } from '@/data'
import type { ItemData } from '@/data/bag'
import { HeroData } from '@/data/heroes'
import { UI } from '@/ui'

const TALENTS = [
  { talentId: 1, ttsr: 6400, tmpTalentId: 0 },
  { talentId: 5, ttsr: 1500, tmpTalentId: 0 },
]
/**
 * The sample that forgets a skill passes the first entry together with `pos: 0`, so that entry has
 * to stay first.
 */
const SKILLS = [
  { skillId: 1, level: 4 },
  { skillId: 0, level: 0 },
]

/** Puts a well-trained hero into the store. */
function marshal(more: object = {}): HeroData {
  // `more` comes last and wins: `marshal({ star: 5, starExp: 0 })` changes those two and keeps
  // level 24.
  const hero = { id: 104, level: 24, levelExp: 700, star: 3, starExp: 2, skills: SKILLS, ...more }
  DATA.UserData.UpdateHeros(some({ hero }))
  // Read back from the store, because the panels take a `HeroData` and not the plain record. The
  // key is fixed, so `more` must not change `id`.
  return DATA.UserData.Heros.get(104)!
}

/**
 * A reward with a single kind of item, the shape of each of the ten draws.
 */
const item = (itemId: number, itemCount: number) => ({ items: [{ itemId, itemCount }] })

/**
 * A change of talent from progress 0.64 to 0.66. Both bonuses are 0.14 of their progress: 0.64
 * gives 0.0896 and 0.66 gives 0.0924. Each call also runs `marshal`, even when `more` brings other
 * fields.
 */
const change = (more: object) => ({
  nowTalentId: 1,
  nowProgress: 0.64,
  nowAdd: 0.0896,
  newTalentId: 1,
  newProgress: 0.66,
  newAdd: 0.0924,
  type: 1 as const,
  heroData: marshal(),
  index: 0,
  ...more,
})

function books(amount: number): ItemData {
  // The amount has to be written before the lookup, which searches the player's list and returns
  // the entry found there.
  DATA.UserData.UpdateItem({ itemId: skillBook(1, 2), amount })
  return DATA.UserData.getItemList().find(({ ItemId }) => ItemId === skillBook(1, 2))!
}

/**
 * In the ten draws, a number above 100 is a hero's id and gives five of that hero's shards. A
 * smaller one is an index into the list of three items and gives two of that item: 104 is five
 * shards of hero 104, and 1 is two talent rerolls. The hero that is not recruited is built
 * straight from a table row and never enters the store.
 */
export default {
  Heroes: () => UI.OpenUI('HeroListPopup'),
  'Hero: page': () => UI.OpenUI('HeroDetailPopup', marshal()),
  'Hero: not recruited': () =>
    UI.OpenUI('HeroDetailPopup', new HeroData(TABLE.getTableDataById('hero', 110)!)),
  'Hero: properties': () => UI.OpenUI('HeroPropertyPopup', marshal()),
  'Hero: story': () => UI.OpenUI('HeroIntroPopup', 104, 1, 'hero_UI032'),
  'Hero: stats explained': () => UI.OpenUI('HeroIntroPopup', 104, 2, 'hero_UI024'),
  'Hero: recruitment': () => UI.OpenUI('HeroRecruitPopup'),
  'Hero: super recruitment': () => UI.OpenUI('HeroRecruitPopup', { goSuper: true }),
  'Hero: skill research': () => UI.OpenUI('HeroRecruitPopup', { goSkill: true }),
  'Hero: elite wheel': () => UI.OpenUI('HeroRecruitPopup', { goElite: true }),
  'Hero: prizes': () => UI.OpenUI('HeroRecruitRewardListPopup', 1),
  'Hero: ten draws': () =>
    UI.OpenUI('HeroRecruitResultPopup', {
      extractId: 2,
      num: 10,
      rewards: [104, 0, 101, 107, 1, 103, 2, 101, 0, 107].map(n =>
        n > 100
          ? item(heroShard(n), 5)
          : item([SIZES.heroExperience + 2, ITEM.talentReroll, commonShard(4)][n]!, 2),
      ),
    }),
  'Hero: legendary': () => UI.OpenUI('HeroGetNewPopup', 109, null, null, '', true, false),
  'Hero: shard sources': () => UI.OpenUI('HeroGetPatchPopup', marshal()),
  'Hero: convert shards': () => UI.OpenUI('HeroConvertPatchPopup', marshal()),
  'Hero: promoted': () => UI.OpenUI('HeroStarRiseSuccessPopup', marshal(), marshal({ starExp: 3 })),
  'Hero: skill library': () => UI.OpenUI('heroLearnSkill', { isBarn: true }),
  'Hero: merge books': () => UI.OpenUI('heroSkillupPop', { id: Number(books(7).ItemId) }),
  'Hero: take books apart': () => UI.OpenUI('herobreakItemPop', books(4)),
  'Hero: book sources': () => UI.OpenUI('heroSkillObtainPop'),
  'Hero: chip exchange': () => UI.OpenUI('heroChipExchangePop'),
  'Hero: forget for chips': () =>
    UI.OpenUI('HeroForgottenSkillPop', { heroData: marshal(), skill: SKILLS[0]!, pos: 0 }),
  'Hero: talents': () => UI.OpenUI('heroLearnTalent', marshal({ star: 5, starExp: 0, talents: TALENTS })),
  'Hero: talent trained': () => UI.OpenUI('heroTalentExchangePop', change({})),
  'Hero: talent rolled': () =>
    UI.OpenUI('heroTalentExchangePop', change({ type: 0, newTalentId: 3, newProgress: 0.64 })),
  'Hero: talent trained ten times': () =>
    UI.OpenUI(
      'heroGetTenTalentPopup',
      change({ addTtsrs: [100, 150, 400, 100, 200, 150, 100, 100, 200, 150] }),
    ),
}
