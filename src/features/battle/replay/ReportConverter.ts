/*
 * Translates a battle report into queued messages, in the report's order and without waiting for
 * anything to play. Neighbouring steps that belong together are grouped first, then each group is
 * handled by the type of its first step. Entering units are also put into the formation model
 * during the conversion. A skill step leaves its id behind for the same unit's next attack, so the
 * steps must be converted in order.
 */
import type { ReportStep, ReportUnit } from '#/protocol/battle'
import {
  NBattleForces,
  NBattleSkillPlayType,
  NBattleSkillShowType,
  NBattlePvPDataProcessType as Step,
} from '@/core/const/battle'
import { TABLE } from '@/core/table'
import { DATA } from '@/data'
import { X } from '@/framework/errors'
import { NBattleModel } from '../formation/NBattleModel'
import { NBattleMsgs } from '../messages/NBattleMsgs'
import type { BattleReport } from '../report/BattleReport'
import { attackActions } from './attackActions'
import type { From } from './steps'

/**
 * The type rules out an empty group, so `group[0]` can be read without a check.
 */
type Group = readonly [ReportStep, ...ReportStep[]]

const { Attacker, Defender } = NBattleForces
/** The `skill` of an EnterHero step for a hero of the defender. */
const DEFENDING = 2

const heroSkill = (id = 0) => TABLE.getTableDataById('hero_skill', id)

/** Neighbouring steps of one time, type and source play as one. */
function groupsOf(steps: readonly ReportStep[]): Group[] {
  const groups: [ReportStep, ...ReportStep[]][] = []
  for (const step of steps) {
    // Only the latest group can still grow. Attacks at one time from a, a, b, a give three groups
    // of 2, 1 and 1 steps, because the last a does not join the first group.
    const open = groups.at(-1)
    if (open && open[0].tl === step.tl && open[0].t === step.t && open[0].source === step.source)
      open.push(step)
    else groups.push([step])
  }
  return groups
}

function heroOf(force: NBattleForces, heroId?: number) {
  const side = DATA.CurBattleData?.[force === Attacker ? 'Attacker' : 'Defender']
  // The ids are compared as text, so 7 and "7" match. Of several heroes with one id the last is
  // taken; without a match the data is null.
  return { heroId, heroData: side?.heros?.findLast(({ Id }) => String(Id) === String(heroId)) ?? null }
}

/** Turns the steps of one report into the messages of the battle queue, all at once. */
export class ReportConverter {
  /** The hero skill that changes a unit's next attack. */
  private readonly pendingSkills = new Map<ReportUnit | null, number | undefined>()

  constructor(private readonly report: BattleReport) {}

  convert(): void {
    // A report without steps queues nothing.
    for (const group of groupsOf(this.report.battle.process ?? [])) this.executeProcess(group)
  }

  private executeProcess(group: Group) {
    switch (group[0].t) {
      case Step.Enter:
        return this.pushEnter(group[0])
      case Step.Attack:
        return this.pushAttack(group)
      case Step.Skill:
        // The methods are passed unbound, so `forEach` needs `this` as its second argument.
        return group.forEach(this.pushSkill, this)
      case Step.Round:
        return NBattleMsgs.send('NBattle_Round')
      case Step.RemoveSkillBuff:
        return group.forEach(this.pushRemoveSkillBuff, this)
      case Step.EnterHero:
        return group.forEach(this.pushEnterHero, this)
      case Step.AddSkillBuff:
        return group.forEach(this.pushAddSkillBuff, this)
      default:
        X.warn('异常数据', group)
    }
  }

  /** The formation model holds the unit at once, so that later steps find its slot; the field shows it in its turn. */
  private pushEnter({ source = '', val = 0 }: ReportStep) {
    const { report } = this
    const force = report.isAttacker(source) ? Attacker : Defender
    const armyID = report.getArmyId(source)
    const soldiers =
      report
        .getArmyUnit(source)
        ?.uuids?.map(({ uuid }) => uuid)
        .filter(Boolean) ?? []
    // Empty soldier ids have been dropped by now. If none is left, the unit's own id stands in as
    // a single soldier, so the stack is never created empty.
    const armys = (soldiers.length > 0 ? soldiers : [source]).map(serverID => ({ armyID, serverID }))
    const [pos, power] = [report.getIndexFromPosID(val, force), report.getArmyMaxPower(source)]
    if (force === Attacker) NBattleModel.instance.createAttackArmyByCount(armys, pos, power)
    else NBattleModel.instance.createDefendArmyByCount(armys, pos, power)
  }

  private pushAttack(group: Group) {
    const unit = this.report.getArmyUnit(group[0].source)
    // `attackActions` gets a function, so the skill stays pending until it is asked for. Taking it
    // also deletes it: a second call yields undefined, and one skill changes one attack.
    const takePendingSkill = () => {
      const skillId = this.pendingSkills.get(unit)
      this.pendingSkills.delete(unit)
      return skillId
    }
    for (const action of attackActions(this.report, group, takePendingSkill))
      NBattleMsgs.send('NBattle_UnitAction', action)
    // Closes the attack with a pause, since the view holds this message for 1000 ms at speed 1.
    NBattleMsgs.send('NBattle_ActionGroup')
  }

  private pushSkill(step: ReportStep) {
    const { source, val: skillId = 0, hero } = step
    // The key is the unit object itself, not its id. A second skill before the attack replaces the
    // first.
    this.pendingSkills.set(this.report.getArmyUnit(source), skillId)
    // Skills that play at the start of a battle are shown by `pushEnterHero`. Here they are merely
    // kept for the attack.
    if (heroSkill(skillId)?.playback === NBattleSkillPlayType.StartBattle) return
    const from = this.slotOf(source)
    const type = NBattleSkillShowType.single
    NBattleMsgs.send('NBattle_UnitSkill', { skillId, ...from, type, ...heroOf(from.fromForce, hero) })
    this.pushAddSkillBuff(step)
  }

  private pushEnterHero({ hero, skill: side }: ReportStep) {
    // In this step `skill` tells the side, so the skill's id has to come from the hero's table
    // row.
    const skill = hero ? heroSkill(TABLE.getTableDataById('hero', hero)?.skill) : undefined
    if (skill?.playback !== NBattleSkillPlayType.StartBattle) return
    const fromForce = side === DEFENDING ? Defender : Attacker
    const type = NBattleSkillShowType.all
    NBattleMsgs.send('NBattle_UnitSkill', {
      skillId: skill.id,
      fromForce,
      fromPos: -1,
      type,
      ...heroOf(fromForce, hero),
    })
  }

  private pushAddSkillBuff({ target, val: skillId = 0 }: ReportStep) {
    // The buff belongs to the target, although its slot travels as `fromForce` and `fromPos`.
    if (target && heroSkill(skillId)?.sustained_buff)
      NBattleMsgs.send('NBattle_AddBuff', { skillId, ...this.slotOf(target) })
  }

  private pushRemoveSkillBuff({ source, skill: skillId }: ReportStep) {
    // Unlike the step that adds a buff, this one names the unit in `source` and the id in `skill`.
    if (skillId) NBattleMsgs.send('NBattle_RemoveBuff', { skillId, ...this.slotOf(source) })
  }

  private slotOf(uuid?: string): From {
    return { fromForce: this.report.getForce(uuid), fromPos: this.report.getArmyPos(uuid) }
  }
}
