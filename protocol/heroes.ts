import { z } from 'zod'
import { count, type Described, describeRequests, type Id, id, request } from './core'
import type { ItemAmount } from './rewards'

export interface HeroRecord {
  id: number
  level: number
  levelExp: number
  star: number
  starExp: number
  /** 1 on a march. */
  state: number
  /** 1 defends the city. */
  def: number
  /** One for each open slot; an empty one has the skill 0. */
  skills: { skillId: number; level: number }[]
  talents: { talentId: number; ttsr: number; tmpTalentId: number }[]
  skinId: number
}

/** Several heroes or one, and what recruiting has used up. */
export interface HeroList {
  list?: HeroRecord[]
  hero?: HeroRecord
  hero1FreeEndTime?: number
  hero2FreeEndTime?: number
  hero1FreeTodayNum?: number
  heroSuperRecruit?: number
  heroSkillFreeTodayNum?: number
  heroSkillLotteryTodayNum?: number
  heroSkillFreeEndTime?: number
  heroEliteNum?: number
  hero2Num?: number
}

/** What one draw has brought. A duplicate hero is named in `herosplit`, and his shards are the `items`. */
export interface Drawn {
  items?: ItemAmount[]
  hero?: ItemAmount[]
  herosplit?: ItemAmount[]
}

/** A skill slot or a talent slot of a hero, counted from 0. */
const slot = { heroId: id, index: z.number().int().min(0) }
const oneOrTen = count.refine(num => num === 1 || num === 10)

/** A skin and its expiry in server seconds; 0 means permanent. */
export interface HeroSkin {
  heroId: Id
  skinId: Id
  endTime: number
}

export const requests = describeRequests({
  /** `useHaveNum` opens the box that advanced draws have filled. */
  HERO_RECRUIT: request({
    extractId: id,
    num: oneOrTen,
    useDiamond: z.boolean(),
    isFree: z.boolean(),
    useHaveNum: z.boolean(),
  }).reply<{ rewards?: Drawn[] }>(),
  HERO_GET_DATA: request().reply<HeroList & { heroSkins?: HeroSkin[] }>(),
  /** Each of `items` is "item id,count". */
  HERO_USE_EXP_ITEMS: request({
    heroId: id,
    items: z
      .array(z.string().regex(/^\d{1,9},[1-9]\d{0,8}$/))
      .min(1)
      .max(20),
  }),
  HERO_COMPOSE: request({ heroId: id }),
  HERO_STAR_RISE: request({ heroId: id }),
  /** Turns the common shards `itemId` into the hero's own. */
  HERO_CONVERT_PATCH: request({ heroId: id, itemId: id, num: count }),
  /** Skin 0 is the hero's own look. */
  HERO_SKIN_CHANGE: request({ heroId: id, skinId: z.number().int().min(0) }).reply<{
    heroId: number
    skinId: number
  }>(),

  STUDY_HERO_SKILL: request({ ...slot, itemId: id }).reply<{ tips?: string }>(),
  /** `itemId` is the book of the skill at its present level. */
  LEVEL_UP_INSTALLED_HERO_SKILL: request({ heroId: id, itemId: id }),
  /** The book returns to the bag. With `itemId`, any book of the skill, skill chips come in its place. */
  FORGET_HERO_SKILL: request({ ...slot, itemId: id.optional() }),
  DECOMPOSE_HERO_SKILL: request({ itemId: id, num: count }),
  /** `id` is the position of a row of "skill_box_convert", from 1. */
  CONVERT_HERO_SKILL_BOX: request({ id }),

  UNLOCK_HERO_TALENT_SLOT: request(slot),
  /** `addTtsrs` has the progress that each comprehension added, in ten-thousandths. */
  UNDERSTAND_HERO_TALENT: request({ ...slot, num: oneOrTen }).reply<{ addTtsrs: number[] }>(),
  RANDOM_HERO_TALENT: request(slot),
  REPLACE_HERO_TALENT: request(slot),
})

declare module './index' {
  interface Requests extends Described<typeof requests> {}
  interface Pushes {
    PUSH_HERO_INFO: HeroList
    PUSH_HERO_SKIN_GET: HeroSkin
    PUSH_HERO_SKIN_CHANGE: Pick<HeroSkin, 'heroId' | 'skinId'>
  }
}
