import type { PushOf, ReplyOf } from '#/protocol'
import type { HeroList, HeroSkin } from '#/protocol/heroes'
import { MvcMsgs } from '@/core/const'
import { Obj } from '@/framework/tool'
import { eachEntry } from '../store'
import { HeroData } from './HeroData'

/** What the server counts of the player's recruitments. Times are server seconds. */
const NO_RECRUITS = {
  hero1FreeEndTime: 0,
  hero2FreeEndTime: 0,
  hero1FreeTodayNum: 0,
  heroSuperRecruit: 0,
  heroSkillFreeTodayNum: 0,
  heroSkillLotteryTodayNum: 0,
  heroSkillFreeEndTime: 0,
  heroEliteNum: 0,
  hero2Num: 0,
}

const RECRUIT_KEYS = Object.keys(NO_RECRUITS) as (keyof typeof NO_RECRUITS)[]

export class Heroes {
  Heros = new Map<number, HeroData>()
  HerosSkin = new Map<number, HeroSkin>()
  HeroRecruits = NO_RECRUITS

  /** Replaces all heroes, skins and counters. */
  storeHeroData(data: ReplyOf<'HERO_GET_DATA'>): void {
    this.HeroRecruits = NO_RECRUITS
    this.Heros.clear()
    this.UpdateHeros(data)
    this.HerosSkin.clear()
    this.initHeroSkin(data)
  }

  /** A hero that has changed is a new record: views look theirs up again. */
  UpdateHeros(data?: HeroList | null): void {
    if (!data) return
    eachEntry(data.list, 'UpdateHeros::list', hero => this.Heros.set(Number(hero.id), new HeroData(hero)))
    if (data.hero) this.Heros.set(Number(data.hero.id), new HeroData(data.hero))
    this.updateFreeInfo(data)
    MvcMsgs.send(MvcMsgs.Names.MVC_HERO_REFRESH)
  }

  /** Changes only the counters that the payload has: a single hero comes without any. */
  updateFreeInfo(data: HeroList): void {
    const sent = RECRUIT_KEYS.filter(key => key in data).map(key => [key, data[key] ?? 0])
    this.HeroRecruits = { ...this.HeroRecruits, ...Object.fromEntries(sent) }
  }

  initHeroSkin(data?: { heroSkins?: HeroSkin[] } | null): void {
    eachEntry(data?.heroSkins, 'initHeroSkin::heroSkins', skin =>
      this.HerosSkin.set(Number(skin.skinId), skin),
    )
  }

  addHeroSkin(skin: HeroSkin): void {
    if (skin.heroId && skin.skinId) this.HerosSkin.set(Number(skin.skinId), skin)
  }

  heroSkinChange({ heroId, skinId }: PushOf<'PUSH_HERO_SKIN_CHANGE'>): void {
    if (!Obj.isEmpty(heroId) && !Obj.isEmpty(skinId))
      this.Heros.get(Number(heroId))?.UpdateSkin(Number(skinId))
  }
}
