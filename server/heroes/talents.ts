/*
 * Opens talent slots for a hero, raises the progress of their talents and exchanges the talents. A
 * slot holds its talent, the progress `ttsr`, and in `tmpTalentId` a rolled talent that waits
 * until the player accepts it. A roll therefore changes nothing in force; a second request puts
 * the new talent in place.
 */
import { heroShard, ITEM } from '#/content/tables/goods/ids'
import talent from '#/content/tables/heroes/talent'
import { SETTING } from '@/core/const/settings'
import { FULL_TALENT, LAST_STAR } from '@/data/heroes/heroStats'
import { spend } from '../bag/stock'
import { freshDice } from '../core/Dice'
import type { Answers } from '../core/Feature'
import type { Player } from '../core/Player'
import { CHANGED, must, Refusal } from '../core/refusals'
import { setting, settingList } from '../core/settings'
import { pay } from '../player/purse'
import { todayOf } from './counters'
import { heroOf, tellHero } from './heroes'

const SLOT_PRICES = settingList(SETTING.talentSlotPrices)
const ROLLS_A_DAY = setting(20017)
/** What one comprehension adds to the progress; each entry is as likely as the others. */
const GAINS = [100, 100, 150, 150, 200, 400]

/**
 * Each talent left after the exclusions is equally likely. The table must hold more talents than
 * are excluded.
 */
const anyTalentBut = (...ids: number[]) =>
  freshDice().pick(talent.rows.filter(({ id }) => !ids.includes(id)))!.id

function openSlot(player: Player, { heroId, index }: { heroId: number; index: number }) {
  const hero = heroOf(player, heroId)
  const slot = hero.talents[index]
  must(slot)
  return { hero, slot }
}

export const talentAnswers = {
  UNLOCK_HERO_TALENT_SLOT({ player, params: { heroId, index } }) {
    const hero = heroOf(player, heroId)
    // Slots open one after another: with two open, just index 2 is accepted. A repeated request is
    // refused, as the list has grown.
    must(hero.star === LAST_STAR && index === hero.talents.length && index < SLOT_PRICES.length, CHANGED)
    pay(player, { gold: SLOT_PRICES[index] })
    hero.talents.push({ talentId: anyTalentBut(), ttsr: 0, tmpTalentId: 0 })
    return tellHero(player, hero)
  },

  /** Stops at full progress, and takes shards only for the comprehensions until then. */
  UNDERSTAND_HERO_TALENT({ player, params }) {
    const { hero, slot } = openSlot(player, params)
    if (slot.ttsr >= FULL_TALENT) throw new Refusal('hero_talent_full')
    const dice = freshDice()
    const addTtsrs: number[] = []
    while (addTtsrs.length < params.num && slot.ttsr < FULL_TALENT) {
      // The last gain is cut to what is missing: a roll of 200 with 50 to go adds 50, so progress
      // ends exactly at full.
      const gain = Math.min(dice.pick(GAINS)!, FULL_TALENT - slot.ttsr)
      slot.ttsr += gain
      addTtsrs.push(gain)
    }
    // Ten comprehensions asked for and full after four cost four shards.
    spend(player, 'items', heroShard(hero.id), addTtsrs.length)
    tellHero(player, hero)
    return { addTtsrs }
  },

  RANDOM_HERO_TALENT({ player, params }) {
    const { hero, slot } = openSlot(player, params)
    // Counted per player and day, across heroes and slots.
    if (++todayOf(player).talentRolls > ROLLS_A_DAY) throw new Refusal('100462')
    spend(player, 'items', ITEM.talentReroll, 1)
    // Leaves out the present talent and the one waiting, so a further roll brings a different
    // offer.
    slot.tmpTalentId = anyTalentBut(slot.talentId, slot.tmpTalentId)
    return tellHero(player, hero)
  },

  REPLACE_HERO_TALENT({ player, params }) {
    const { hero, slot } = openSlot(player, params)
    must(slot.tmpTalentId, CHANGED)
    // The progress stays with the slot: talent 2 with 7 waiting becomes 7 with none waiting, at
    // the same `ttsr`.
    Object.assign(slot, { talentId: slot.tmpTalentId, tmpTalentId: 0 })
    return tellHero(player, hero)
  },
} satisfies Answers
