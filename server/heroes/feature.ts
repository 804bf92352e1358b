/*
 * Joins the hero modules into one feature: their answers, the recruiting activity, the hero who
 * arrives at a certain level and the skins unpacked from items. Heroes and skins are kept in one
 * record, the draw counters in two others, one of which begins anew each day. HERO_GET_DATA brings
 * them together for the client.
 */
import { commonShard, heroShard, ITEM, SIZES, skillBook } from '#/content/tables/goods/ids'
import { KIND } from '#/content/tables/goods/newItem'
import { store } from '../bag/stock'
import type { Feature } from '../core/Feature'
import { countersOf } from './counters'
import { welcomeFirstHero } from './firstHero'
import { growthAnswers } from './growth'
import { heroesOf, STILL_TO_COMPOSE } from './heroes'
import { recruitingAnswers } from './recruiting'
import { skillAnswers } from './skills'
import { grantSkin, skinAnswers, unpackSkin } from './skins'
import { SUPER_RECRUITMENT } from './superRecruitment'
import { talentAnswers } from './talents'

/** What the rich player has for his heroes, on top of the usual bag. */
const SUPPLIES = [
  [ITEM.recruitAdvanced, 12],
  [ITEM.recruitSuper, 12],
  [ITEM.recruitSkill, 12],
  [ITEM.recruitElite, 12],
  [ITEM.skillChip, 180],
  [ITEM.talentReroll, 20],
  [SIZES.heroExperience + 2, 15],
  [heroShard(104), 9],
  [heroShard(105), 60],
  [heroShard(STILL_TO_COMPOSE), 40],
  [commonShard(3), 30],
  [commonShard(4), 30],
  [commonShard(5), 80],
  [skillBook(2, 3), 2],
  [skillBook(3, 1), 7],
  [skillBook(5, 2), 1],
] as const

export default {
  activities: [SUPER_RECRUITMENT],
  furnish(player) {
    // Other kinds of player get no supplies and no skin from here.
    if (player.kind !== 'rich') return
    for (const [itemId, amount] of SUPPLIES) store(player, 'items', itemId, amount)
    grantSkin(player, 1010)
  },
  answers: [
    {
      HERO_GET_DATA({ player }) {
        const { heroes, skins } = heroesOf(player)
        // The counters are spread in as top-level fields beside the lists. They are read through
        // the daily slice, so after midnight this reply already shows the new day's free draws.
        return { list: [...heroes.values()], heroSkins: [...skins.values()], ...countersOf(player) }
      },
    },
    recruitingAnswers,
    growthAnswers,
    skinAnswers,
    skillAnswers,
    talentAnswers,
  ],
  levelReached: welcomeFirstHero,
  itemUses: { [KIND.heroSkin]: unpackSkin },
} satisfies Feature
