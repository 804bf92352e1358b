import hero from '#/content/tables/heroes/hero'
import hero_skill from '#/content/tables/heroes/hero_skill'
import talent from '#/content/tables/heroes/talent'
import effect_buff from '#/content/tables/science/effect_buff'
import type { HeroRecord } from '#/protocol/heroes'
import { GameDefine } from '@/core/const'
import { SETTING } from '@/core/const/settings'
import { PER_CENT } from '@/core/tools/rules/prices'
import { getSkillBuff, heroStats, ownSkillValues, talentPoints } from '@/data/heroes/heroStats'
import type { Player } from '../core/Player'
import { setting } from '../core/settings'
import { allBuffsOf, effectsOn } from '../player/buffs'

const { ArmyPowerAdd, BattleArmyAddNum } = GameDefine.BuffType
/** Rows of "data_config": what a point of each stat is worth. */
const PER_POINT = {
  war: SETTING.attackPerWar,
  def: SETTING.healthPerDefence,
  command: SETTING.unitsPerCommand,
}

const sum = (values: number[]) => values.reduce((all, one) => all + one, 0)

const worth = ({ id, level, star, starExp }: HeroRecord, stat: keyof typeof PER_POINT) =>
  heroStats(hero.row(id), level, star, starExp)[stat] * setting(PER_POINT[stat])

/** A hero's own skill. Its value grows with his stats. */
function ownSkill({ id, level, star, starExp }: HeroRecord) {
  const row = hero.row(id)
  const skill = hero_skill.row(row.skill)
  const effects = String(skill.effect).split('|').map(Number)
  return ownSkillValues(skill, heroStats(row, level, star, starExp)).map((val, i) => ({
    id: effects[i]!,
    val,
  }))
}

/**
 * The effects of heroes' own skills, of their talents and of what they have learnt from books, in the form of `buffsOf`.
 */
const heroBuffs = (heroes: readonly HeroRecord[]) =>
  heroes.flatMap(one => [
    ...ownSkill(one),
    ...one.talents.map(({ talentId, ttsr }) => {
      const row = talent.row(talentId)
      return { id: row.effect, val: talentPoints(row, ttsr, hero.row(one.id).quality) }
    }),
    ...one.skills.flatMap(({ skillId, level }) => {
      const row = hero_skill.find(skillId)
      return row
        ? { id: Number(row.effect), val: Number(row.para) + getSkillBuff(row.para_equip_skill, level) }
        : []
    }),
  ])

const ofType = (buffs: { id: number; val: number }[], type: number) =>
  buffs.filter(({ id }) => effect_buff.find(id)?.type === type)

function raiseOf(buffs: { id: number; val: number }[], kind: number): number {
  const fitting = ofType(buffs, ArmyPowerAdd).filter(({ id }) => {
    const { para1, value_type } = effect_buff.row(id)
    return value_type > 1 && ['', '0', String(kind)].includes(para1)
  })
  return sum(fitting.map(({ id, val }) => val / effect_buff.row(id).value_type))
}

/** The share by which a unit's power grows; the formation screen shows the same. */
export const powerBonus = (player: Player, heroes: readonly HeroRecord[], kind: number): number =>
  effectsOn(player, ArmyPowerAdd, kind).hundredths / PER_CENT + sum(heroes.map(one => worth(one, 'def')))

/** The share by which its damage grows on top of that. */
export const attackBonus = (heroes: readonly HeroRecord[], kind: number): number =>
  raiseOf(heroBuffs(heroes), kind) + sum(heroes.map(one => worth(one, 'war')))

/** All that raises the power of a force's units, as its battle report lists it. */
export function armyBuffs(player: Player, heroes: readonly HeroRecord[]): { id: number; val: number }[] {
  const sums = new Map<number, number>()
  for (const { id, val } of ofType([...allBuffsOf(player), ...heroBuffs(heroes)], ArmyPowerAdd))
    sums.set(id, (sums.get(id) ?? 0) + val)
  return [...sums].map(([id, val]) => ({ id, val }))
}

/** How many units a formation takes beyond one a slot. */
export const extraPlaces = (player: Player, heroes: readonly HeroRecord[]): number =>
  effectsOn(player, BattleArmyAddNum).flat +
  sum(heroes.map(one => Math.round(worth(one, 'command')))) +
  sum(ofType(heroBuffs(heroes), BattleArmyAddNum).map(({ val }) => val))

/** The factor by which heroes' skills and talents raise a value of this buff type, for the resource `para` if given. */
export function heroFactor(heroes: readonly HeroRecord[], type: number, para?: number): number {
  const fitting = ofType(heroBuffs(heroes), type).filter(
    ({ id }) => para === undefined || Number(effect_buff.row(id).para1) === para,
  )
  return 1 + sum(fitting.map(({ val }) => val)) / PER_CENT
}
