import { HEROES } from '#/content/tables/heroes/hero'
import { type PlayerKind, slice } from '../core/Player'

export interface Hero {
  id: number
  level: number
  levelExp: number
  star: number
  starExp: number
  /** 1 on a march. */
  state: number
  /** 1 defends the city. */
  def: number
  skills: { skillId: number; level: number }[]
  talents: { talentId: number; ttsr: number; tmpTalentId: number }[]
  skinId: number
}

export const newHero = (id: number, more: Partial<Hero> = {}): Hero => ({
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

const BEGINNINGS: Record<PlayerKind, Hero[]> = {
  new: [],
  finished: [newHero(101, { level: 5, def: 1 }), newHero(102, { level: 3 })],
  rich: HEROES.map(({ id }, i) => newHero(id, { level: 40, star: 3, def: Number(i < 2) })),
}

export const heroesOf = slice(({ kind }) => ({
  heroes: new Map(BEGINNINGS[kind].map(hero => [hero.id, structuredClone(hero)])),
  /** Until when each skin is the player's; 0 for ever. */
  skins: new Map<number, { heroId: number; skinId: number; endTime: number }>(),
  /** What recruiting has used up, under the names that clients read. */
  recruits: {
    hero1FreeEndTime: 0,
    hero2FreeEndTime: 0,
    hero1FreeTodayNum: 5,
    heroSuperRecruit: 0,
    heroSkillFreeTodayNum: 0,
    heroSkillLotteryTodayNum: 0,
    heroSkillFreeEndTime: 0,
    heroEliteNum: 0,
    hero2Num: 0,
  },
}))
