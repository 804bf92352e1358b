/*
 * Raises heroes with items from the bag: experience for levels, shards for steps and stars, and
 * common shards exchanged for a hero's own. Both experience and star steps end in levelUp(),
 * because a new star can lift the level cap and set free experience that was held back.
 */
import { commonShard, heroShard } from '#/content/tables/goods/ids'
import item from '#/content/tables/goods/item'
import { KIND } from '#/content/tables/goods/newItem'
import heroTable from '#/content/tables/heroes/hero'
import hero_level from '#/content/tables/heroes/hero_level'
import type { HeroRecord } from '#/protocol/heroes'
import { heroStats, LAST_STAR, levelCap } from '@/data/heroes/heroStats'
import { spend, store } from '../bag/stock'
import type { Answers } from '../core/Feature'
import { CHANGED, must, Refusal } from '../core/refusals'
import { heroOf, openSlots, tellHero } from './heroes'

/** The experience that a level takes, or the shards of a step at a star, for a hero of this quality. */
const needOf = ({ id }: HeroRecord, what: 'exp' | 'star', key: number) =>
  hero_level.row(key)[`${what}${heroTable.row(id).quality as 1 | 2 | 3 | 4 | 5}`]

/** Turns experience into levels. What the cap holds back is kept, and counts after the next star. */
function levelUp(hero: HeroRecord): HeroRecord {
  // Each round pays the need of the level being left, as the ++ takes effect after its value is
  // read. A hero at level 4 with 250 experience, where the levels need 100 and 120, reaches level
  // 6 and keeps 30, if the cap allows.
  while (hero.level < levelCap(hero.star) && hero.levelExp >= needOf(hero, 'exp', hero.level))
    hero.levelExp -= needOf(hero, 'exp', hero.level++)
  return openSlots(hero)
}

export const growthAnswers = {
  HERO_USE_EXP_ITEMS({ player, params: { heroId, items } }) {
    const hero = heroOf(player, heroId)
    // Refuses only a hero already at the cap, before anything is spent. Below it, surplus
    // experience is kept.
    if (hero.level >= levelCap(hero.star)) throw new Refusal('hero_UI037')
    for (const entry of items) {
      const [itemId, count] = entry.split(',').map(Number) as [number, number]
      const row = item.find(itemId)
      // Tested before spending, so an item of another kind isn't used up. An unknown id fails here
      // too.
      must(row?.type === KIND.heroExperience)
      spend(player, 'items', itemId, count)
      hero.levelExp += count * Number(row.para1)
    }
    return tellHero(player, levelUp(hero))
  },

  HERO_STAR_RISE({ player, params: { heroId } }) {
    const hero = heroOf(player, heroId)
    must(hero.star < LAST_STAR, CHANGED)
    // The price goes by the star, so all steps within one star cost the same.
    spend(player, 'items', heroShard(heroId), needOf(hero, 'star', hero.star))
    const { steps } = heroStats(heroTable.row(heroId), hero.level, hero.star, hero.starExp)
    // With 5 steps and starExp at 4, this call makes it 5, so the star rises and the steps start
    // again at 0.
    if (++hero.starExp >= steps) Object.assign(hero, { star: hero.star + 1, starExp: 0 })
    return tellHero(player, levelUp(hero))
  },

  HERO_CONVERT_PATCH({ player, params: { heroId, itemId, num } }) {
    // Only the common shard of the hero's own quality will do, and it is exchanged one for one.
    must(itemId === commonShard(heroTable.row(heroOf(player, heroId).id).quality))
    spend(player, 'items', itemId, num)
    store(player, 'items', heroShard(heroId), num)
    return {}
  },
} satisfies Answers
