/*
 * Answers questions about the player's heroes: sorted lists, the neighbours of a hero, the heroes
 * for a march, and the bonuses they bring. Nothing is cached here: each call reads the user data
 * and the tables again, so a result is only as fresh as its call. The lists build on two shared
 * sort orders, and the lookups by id walk the shown lists joined together. Only the march choice
 * is written, to local storage under a key that holds the player's UID.
 */
import { GameDefine } from '@/core/const'
import { SETTING } from '@/core/const/settings'
import { LOCAL } from '@/core/local'
import { TABLE } from '@/core/table'
import { DATA } from '@/data'
import { getSkillBuff, HeroData, HeroState, ownSkillValues, talentPoints } from '@/data/heroes'
import { LocalStorageUtils } from '@/framework/storage'
import { Extract, isFreeDraw } from './freeDraws'

/** Heroes that a formation takes. */
const MARCH_HEROES = 2
const MOST_SKILL_VALUES = 3

/**
 * Best first by quality, then star, then level. The id decides last, so two different heroes never
 * tie and the order stays the same between calls.
 */
export const sortHandle2 = (a: HeroData, b: HeroData): number =>
  b.Quality - a.Quality || b.Star - a.Star || b.Level - a.Level || b.Id - a.Id

/** Heroes that can rise a star come first. */
export const sortHandle = (a: HeroData, b: HeroData): number =>
  Number(b.CanStarRise) - Number(a.CanStarRise) || sortHandle2(a, b)

const owned = () => [...DATA.UserData.Heros.values()]
const marchKey = () => `MarchSaveHero${DATA.UserData.UID}`

/** What other features ask about the player's heroes. */
export class HeroController {
  // ── lists ──

  getHaveHeroList(): HeroData[] {
    return owned()
      .filter(hero => hero.IsShow !== 0)
      .sort(sortHandle)
  }

  getNotHaveHeroList(): HeroData[] {
    // Heroes not owned have no stored data, so fresh objects are built from their table rows on
    // each call. Don't expect the same instance twice.
    return (TABLE.getTableByKey('hero', 'is_show', 1) ?? [])
      .filter(({ id }) => !DATA.UserData.Heros.has(id))
      .map(row => new HeroData(row))
      .sort(sortHandle)
  }

  getHaveHeroCanMarchList(): HeroData[] {
    return owned()
      .filter(hero => hero.State === HeroState.Default)
      .sort(sortHandle2)
  }

  getProtectHeroList(): HeroData[] {
    return owned()
      .filter(hero => hero.ServerDef === 1)
      .sort(sortHandle2)
  }

  getProtectHeroListId(): number[] {
    return this.getProtectHeroList()
      .map(hero => hero.Id)
      .sort((a, b) => a - b)
  }

  getHeroDataById(id: number): HeroData | null {
    return this.neighbour(id, 0)
  }

  getPreHeroData(id: number): HeroData | null {
    return this.neighbour(id, -1)
  }

  getNextHeroData(id: number): HeroData | null {
    return this.neighbour(id, 1)
  }

  /**
   * Owned heroes come first, then the others, and both ends wrap. From place 0 a step of -1 gives
   * at(-1), the last hero; from the last of 5, (4 + 1) % 5 gives 0. An owned hero with IsShow 0 is
   * in neither list, so even a step of 0 returns null for him.
   */
  private neighbour(id: number, step: number) {
    const all = [...this.getHaveHeroList(), ...this.getNotHaveHeroList()]
    const place = all.findIndex(hero => hero.Id === Number(id))
    return place < 0 ? null : all.at((place + step) % all.length)!
  }

  // ── marches ──

  /** The last choice while all of its heroes are free, or else the best that are. */
  getSaveMarchHero(): number[] {
    const free = this.getHaveHeroCanMarchList().map(hero => hero.Id)
    const saved: unknown = LocalStorageUtils.get(marchKey())
    // A saved empty list passes the check too and comes back empty. Only a missing value or a hero
    // who is no longer free leads to the default choice.
    return Array.isArray(saved) && saved.every(id => free.includes(id)) ? saved : free.slice(0, MARCH_HEROES)
  }

  saveMarchHeroToLocal(heroIds: readonly number[]): void {
    LocalStorageUtils.set(marchKey(), heroIds)
  }

  /** The unit places that these heroes add to a formation. */
  getMarchHeroArmyAdd(heroIds: readonly number[]): number {
    const perPoint = TABLE.getTableDataById('data_config', SETTING.unitsPerCommand)?.value
    if (perPoint === undefined) return 0
    // Each hero's share is rounded before the sum. At 0.5 units a point, two heroes with 3 command
    // give 2 + 2, not 3.
    const commanded = heroIds.map(id =>
      Math.round((DATA.UserData.Heros.get(id)?.Command ?? 0) * Number(perPoint)),
    )
    return commanded.reduce(
      (sum, one) => sum + one,
      this.getSkillSum(heroIds, GameDefine.BuffType.BattleArmyAddNum),
    )
  }

  /** What the learnt skills and the talents of these heroes add to a buff type; with `para1`, only the effects about that. */
  getSkillSum(heroIds: readonly number[], type: number, para1?: number): number {
    let sum = 0
    const add = (effectId: number | string, value: number) => {
      const effect = TABLE.getTableDataById('effect_buff', effectId)
      if (effect?.type === type && (para1 === undefined || Number(effect.para1) === para1)) sum += value
    }
    // Ids of heroes the player doesn't own drop out here, as flatMap flattens the empty array
    // away.
    for (const hero of heroIds.flatMap(id => DATA.UserData.Heros.get(id) ?? [])) {
      for (const { skillId = 0, level } of hero.ExtraSkill) {
        const skill = TABLE.getTableDataById('hero_skill', skillId)
        if (skill) add(skill.effect, Number(skill.para) + getSkillBuff(skill.para_equip_skill, level))
      }
      for (const { talentId, ttsr } of hero.Talents) {
        const talent = TABLE.getTableDataById('talent', talentId)
        if (talent) add(talent.effect, talentPoints(talent, ttsr, hero.Quality))
      }
    }
    return sum
  }

  // ── showing ──

  /** The hero's own skill, with the numbers that his stats give it. */
  getHeroSkillBaseInfo(heroId: number): { name: string; desc: string; icon: string } {
    const row = TABLE.getTableDataById('hero', heroId)
    const skill = row && TABLE.getTableDataById('hero_skill', row.skill)
    if (!row || !skill) return { name: '', desc: '', icon: '' }
    // For a hero not owned, the numbers come from the stats of a fresh object made from his row.
    const hero = DATA.UserData.Heros.get(row.id) ?? new HeroData(row)
    const { War: war, Def: def, Command: command } = hero
    const values = ownSkillValues(skill, { war, def, command }).map(value => value.toFixed(1))
    const desc = values.length > MOST_SKILL_VALUES ? '' : LOCAL.getText(skill.desc, ...values)
    return { name: LOCAL.getText(skill.name), desc, icon: skill.skill_icon }
  }

  /** A free normal or advanced draw waits. */
  isHaveFreeTimes(): boolean {
    return isFreeDraw(Extract.Normal) || isFreeDraw(Extract.Advanced)
  }
}
