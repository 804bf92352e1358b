/*
 * Turns the report steps of one unit's attack into the ordered actions that the battle screen
 * plays. Each step picks a skill, the skill's bullet group supplies the bullets, and the last
 * plain bullet decides how the hit looks. Shots and hits are gathered in two lists and joined at
 * the end. The result depends on the order of the steps, because skill and impact carry over.
 */
import type { ReportStep } from '#/protocol/battle'
import { GameDefine } from '@/core/const'
import { NBattleActType, NBattleDamageFlags, NBattleUnitAction } from '@/core/const/battle'
import { type RowOf, TABLE } from '@/core/table'
import { FWSTool } from '@/framework/tool'
import type { BattleReport } from '../report/BattleReport'
import type { Aim, Bullets, UnitAction } from './steps'

const { Fire, SpecFire, BulletToTarget, Hit } = NBattleUnitAction

/** A land unit that shoots at several targets takes longer for each shot, and its hits show one after another. */
const SALVO = { flight: 0.2, hitGap: 0.15 }
const DEFAULT_HIT_EFFECT = 'Effect_junjian_baozha'

const heroSkill = (id?: number) => (id ? TABLE.getTableDataById('hero_skill', id) : undefined)

function rowsOf(report: BattleReport, uuid?: string) {
  // A uuid that the report doesn't know gives army id -1.
  const army = TABLE.getTableDataById('army', report.getArmyId(uuid))
  return { army, model: army && TABLE.getTableDataById('model', army.model_id) }
}

const bulletsOf = ({ bullet_group }: RowOf<'skill'>): Bullets =>
  TABLE.getTableByKey('bullet', 'group_id', Number.parseInt(bullet_group, 10)) ?? []

/**
 * Whatever is neither a miss nor a critical hit counts as a plain hit.
 */
function hitTypeOf({ actType }: ReportStep): NBattleDamageFlags {
  if (actType === NBattleActType.Miss) return NBattleDamageFlags.Miss
  return actType === NBattleActType.Crit ? NBattleDamageFlags.Crit : NBattleDamageFlags.Hit
}

/**
 * The actions of one unit's attack on one or more targets: first all its shots, then, target by target, the bullets'
 * flight and the hit. `takePendingSkill` uses up the hero skill that has just fired through the unit, if any.
 */
export function attackActions(
  report: BattleReport,
  group: readonly ReportStep[],
  takePendingSkill: () => number | undefined,
): UnitAction[] {
  // The group must not be empty, and its first step names the shooter for all of them.
  const { source } = group[0]!
  const { army, model } = rowsOf(report, source)
  if (!army || !model?.skill) return []
  const from = { fromForce: report.getForce(source), fromPos: report.getArmyPos(source) }
  const isSalvo = army.type === GameDefine.ArmyType.Land && group.length > 1
  // The model's skill may be a single id or a comma-separated list, so both are read as text.
  const usual = String(model.skill).split(',')
  const fires: UnitAction[] = []
  const hits: UnitAction[] = []
  // Skill and impact carry over from step to step.
  let skillId: number | string = ''
  let impact = { hit_effect: '', number_delay: 0, randomPos: 0, hit_time: 0 }

  for (const [i, step] of group.entries()) {
    // A step's own `add_effect` replaces the skill carried over from earlier steps.
    skillId = heroSkill(step.skill)?.add_effect || skillId
    // Runs only while no skill is set, so the pending hero skill is not used up otherwise. The
    // choice then holds for the following targets too, until an `add_effect` replaces it.
    skillId ||=
      heroSkill(takePendingSkill())?.replace_effect || usual[FWSTool.Random.getInt(0, usual.length - 1)]!
    const skill = TABLE.getTableDataById('skill', skillId)
    if (!skill) continue
    const aim: Aim = { ...from, toForce: report.getForce(step.target), toPos: report.getArmyPos(step.target) }
    const target = rowsOf(report, step.target)
    const type = hitTypeOf(step)
    if (skill.bullet_group) {
      const all = bulletsOf(skill)
      const special = all.filter(bullet => bullet.special)
      const plain = all
        .filter(bullet => !bullet.special)
        .map(bullet => (isSalvo ? inSalvo(bullet, i) : bullet))
      // A group with only special bullets falls back to the default explosion. A skill with no
      // bullet group at all skips this and keeps the previous impact, which is empty at first.
      impact = plain.at(-1) ?? { hit_effect: DEFAULT_HIT_EFFECT, number_delay: 0, randomPos: 0, hit_time: 0 }
      if (special.length > 0)
        fires.push({ ...aim, action: SpecFire, args: [model, skill, special, target.army, type] })
      if (plain.length > 0) {
        fires.push({ ...aim, action: Fire, args: [model, skill, plain] })
        hits.push({ ...aim, action: BulletToTarget, args: [army, target.army, plain, type] })
      }
    }
    // The sign in the report doesn't matter: a `val` of 15 or -15 gives damage -15, and `selfVal`
    // becomes a positive heal.
    const [damage, heal] = [-Math.abs(step.val ?? 0), Math.abs(step.selfVal ?? 0)]
    const { hit_effect, number_delay, randomPos, hit_time } = impact
    const dieEffect = target.model?.die_effect ?? ''
    hits.push({
      ...aim,
      action: Hit,
      offsetTimer: 0,
      args: [hit_effect, damage, type, '', true, dieEffect, heal, number_delay, randomPos, hit_time],
    })
  }
  // Only the last hit stays unmarked, as the end of the attack. Two targets with plain bullets
  // give flight, hit, flight, hit, and the first three are marked.
  for (const action of hits.slice(0, -1)) action.MERGE_ATTACK = true
  return [...fires, ...hits]
}

/**
 * Returns a copy, so the table's row stays unchanged for later attacks. For the third target,
 * `place` is 2 and the number comes 0.3 later, while the flight grows by 0.2 for every target.
 */
const inSalvo = (bullet: RowOf<'bullet'>, place: number): RowOf<'bullet'> => ({
  ...bullet,
  flying_upeffect: bullet.flying_upeffect + SALVO.flight,
  number_delay: bullet.number_delay + SALVO.hitGap * place,
})
