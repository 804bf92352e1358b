/*
 * Moves hero skills between the bag and the slots of a hero, and turns books into other goods. A
 * book in the bag is an item that stands for a skill and a level; an installed one is an entry in
 * the hero's `skills`, where `skillId` 0 marks an empty slot. The requests that change a hero end
 * by pushing his whole record.
 */
import { skillBook } from '#/content/tables/goods/ids'
import item from '#/content/tables/goods/item'
import { KIND } from '#/content/tables/goods/newItem'
import hero_level from '#/content/tables/heroes/hero_level'
import hero_skill from '#/content/tables/heroes/hero_skill'
import skill_box_convert from '#/content/tables/heroes/skill_box_convert'
import { BOOKS_FOR_NEXT, TOP_BOOK_LEVEL } from '@/core/tools/rules/goods'
import { chipsOf, fragmentsOf } from '@/data/heroes/skillBooks'
import { spend, stockOf, store } from '../bag/stock'
import type { Answers } from '../core/Feature'
import { CHANGED, must, Refusal } from '../core/refusals'
import { give } from '../player/rewards'
import { heroOf, tellHero } from './heroes'

const CHIPS = item.rows.filter(({ type }) => type === KIND.skillChip)
/** The installed book is one of the set. */
const BOOKS_FROM_BAG = BOOKS_FOR_NEXT - 1

/** The skill that a book teaches, or a refusal for any other item. */
function skillIn(itemId: number) {
  const row = item.find(itemId)
  must(row?.type === KIND.skillBook)
  // A new object for each call, so it can go straight into a slot and be levelled up there without
  // touching the table.
  return { skillId: Number(row.para1), level: row.level }
}

export const skillAnswers = {
  STUDY_HERO_SKILL({ player, params: { heroId, index, itemId } }) {
    const hero = heroOf(player, heroId)
    const skill = skillIn(itemId)
    must(index < hero.skills.length)
    if (hero.skills[index]!.skillId) throw new Refusal('hero_slot_taken')
    // Keeps a skill from being learnt twice by one hero, at whatever level.
    if (hero.skills.some(({ skillId }) => skillId === skill.skillId)) throw new Refusal('hero_skill_known')
    spend(player, 'items', itemId, 1)
    hero.skills[index] = skill
    tellHero(player, hero)
    return { tips: 'hero_skill_learnt' }
  },

  LEVEL_UP_INSTALLED_HERO_SKILL({ player, params: { heroId, itemId } }) {
    const hero = heroOf(player, heroId)
    const { skillId, level } = skillIn(itemId)
    // The book must match the installed one in level too: a book of level 2 raises a skill from
    // level 2 to 3.
    const slot = hero.skills.find(one => one.skillId === skillId && one.level === level)
    must(slot)
    if (level >= TOP_BOOK_LEVEL) throw new Refusal('hero_top_level')
    // Checked ahead of `spend` to tell the player how many books it takes.
    if (stockOf(player, 'items', itemId) < BOOKS_FROM_BAG)
      throw new Refusal('hero_books_short', BOOKS_FROM_BAG)
    spend(player, 'items', itemId, BOOKS_FROM_BAG)
    slot.level++
    return tellHero(player, hero)
  },

  FORGET_HERO_SKILL({ player, params: { heroId, index, itemId } }) {
    const hero = heroOf(player, heroId)
    const { skillId = 0, level = 0 } = hero.skills[index] ?? {}
    // Without an `itemId` the skill goes back to the bag as a book of its level; with one, which
    // must be a book of the same skill, it becomes chips. An index without a slot yields skill 0
    // and is refused.
    must(skillId > 0 && (itemId === undefined || skillIn(itemId).skillId === skillId), CHANGED)
    const { quality } = hero_skill.row(skillId)
    if (itemId === undefined) store(player, 'items', skillBook(skillId, level))
    else give(player, { items: chipsOf({ level, quality }, at => hero_level.row(at).SkillExp, CHIPS) })
    // The slot is emptied, not removed: the other skills keep their indexes, and `openSlots` goes
    // by the length of the list.
    hero.skills[index] = { skillId: 0, level: 0 }
    return tellHero(player, hero)
  },

  DECOMPOSE_HERO_SKILL({ player, params: { itemId, num } }) {
    const { skillId, level } = skillIn(itemId)
    spend(player, 'items', itemId, num)
    give(player, { items: [fragmentsOf(hero_skill.row(skillId).decomposition, level, num)] })
    return {}
  },

  CONVERT_HERO_SKILL_BOX({ player, params: { id } }) {
    // Ids count from 1, so id 1 is the first row; id 0 finds no row and is refused.
    const trade = skill_box_convert.rows[id - 1]
    must(trade)
    // Both columns hold an item id and a count, so "200|5" means five of item 200.
    const [chip, price] = trade.needItem.split('|').map(Number) as [number, number]
    const [box, count] = trade.rewardItem.split('|').map(Number) as [number, number]
    spend(player, 'items', chip, price)
    store(player, 'items', box, count)
    return {}
  },
} satisfies Answers
