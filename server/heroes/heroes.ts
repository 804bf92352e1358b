import { HEROES } from '#/content/tables/heroes/hero'
import type { HeroRecord } from '#/protocol/heroes'
import { SETTING } from '@/core/const/settings'
import { type Player, type PlayerKind, slice } from '../core/Player'
import { IMPOSSIBLE, StatusRefusal } from '../core/refusals'
import { settingList } from '../core/settings'

/** The hero levels that open the skill slots. */
const SLOT_LEVELS = settingList(SETTING.skillSlotHeroLevels)
/** The rich player lacks this hero, and has the shards for him. */
export const STILL_TO_COMPOSE = 110

/** Adds an empty skill slot for each slot level that the hero has reached. */
export function openSlots(hero: HeroRecord): HeroRecord {
  const open = SLOT_LEVELS.filter(level => level <= hero.level).length
  while (hero.skills.length < open) hero.skills.push({ skillId: 0, level: 0 })
  return hero
}

export const newHero = (id: number, more: Partial<HeroRecord> = {}): HeroRecord =>
  openSlots({
    id,
    level: 1,
    levelExp: 0,
    star: 1,
    starExp: 0,
    state: 0,
    def: 0,
    skills: [],
    talents: [],
    skinId: 0,
    ...more,
  })

/** The rich player's professor shows how far a hero can come. */
const VETERAN: Partial<HeroRecord> = {
  star: 5,
  skills: [
    { skillId: 2, level: 3 },
    { skillId: 4, level: 1 },
  ],
  talents: [{ talentId: 2, ttsr: 4200, tmpTalentId: 0 }],
}

const BEGINNINGS: Record<PlayerKind, HeroRecord[]> = {
  new: [],
  finished: [newHero(101, { level: 5, def: 1 }), newHero(102, { level: 3 })],
  rich: HEROES.filter(({ id }) => id !== STILL_TO_COMPOSE).map(({ id }, i) =>
    newHero(id, { level: 40, star: 3, def: Number(i < 2), ...(id === 105 && VETERAN) }),
  ),
}

export const heroesOf = slice(({ kind }) => ({
  heroes: new Map(BEGINNINGS[kind].map(hero => [hero.id, structuredClone(hero)])),
  /** Until when each skin is the player's; 0 for ever. */
  skins: new Map<number, { heroId: number; skinId: number; endTime: number }>(),
}))

/** The player's own hero of this id, or a refusal. */
export function heroOf(player: Player, id: number): HeroRecord {
  const hero = heroesOf(player).heroes.get(id)
  if (!hero) throw new StatusRefusal(IMPOSSIBLE)
  return hero
}

/** Pushes the hero's record, and returns the empty reply of a request that has changed it. */
export function tellHero(player: Player, hero: HeroRecord): Record<string, never> {
  player.push('PUSH_HERO_INFO', { hero })
  return {}
}

export function addHero(player: Player, id: number): void {
  const hero = newHero(id)
  heroesOf(player).heroes.set(id, hero)
  tellHero(player, hero)
}
