import { z } from 'zod'
import type { HeroSkin } from '@/data/heroes'
import { count, type Described, describeRequests, id, type Loose, request } from './core'

/** Several heroes or one, and what recruiting has used up. */
interface Heroes {
  list?: Loose[]
  hero?: Loose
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

export const requests = describeRequests({
  /** `useHaveNum` opens the box that advanced draws have filled. */
  HERO_RECRUIT: request({
    extractId: id,
    num: count,
    useDiamond: z.boolean(),
    isFree: z.boolean(),
    useHaveNum: z.boolean(),
  }).reply<{ rewards?: Loose[] }>(),
  HERO_GET_DATA: request().reply<Heroes & { heroSkins?: HeroSkin[] }>(),
})

declare module './index' {
  interface Requests extends Described<typeof requests> {}
  interface Pushes {
    PUSH_HERO_INFO: Heroes
    PUSH_HERO_SKIN_GET: HeroSkin
    PUSH_HERO_SKIN_CHANGE: Pick<HeroSkin, 'heroId' | 'skinId'>
  }
}
