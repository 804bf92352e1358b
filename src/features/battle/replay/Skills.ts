/*
 * Shows hero skills during a fight: a banner on the hero's side, short marks over units, and
 * effects that stay on a unit's model. doActionSkill puts up the banner and announces the skill,
 * then leaves the marks to a later call on the battle clock. No list of lasting effects is kept
 * here; the name given to an effect's node is what finds it again.
 */
import { NBattleSkillShowType } from '@/core/const/battle'
import { LOCAL } from '@/core/local'
import { TABLE } from '@/core/table'
import { delay, fadeOut, type Node, point, remove, runAction, sequence } from '@/engine'
import { NBattleDisplayObjectFacade as facade, originIn } from '../display/NBattleDisplayObjectFacade'
import { NBattleFactory } from '../display/NBattleFactory'
import { AT_ONCE, NBattleMsgs, type Slot } from '../messages/NBattleMsgs'
import type { BattleClock } from './BattleClock'
import { removeAfter, showEffect } from './showEffect'
import type { SkillOnUnit, UnitSkill } from './steps'

export const SKILL_MARKS = {
  one: 'Effect_skill_jiantou',
  all: 'Effect_skill_beidong',
  hero: 'Effect_skill_shengbo',
}
/** A skill of a whole side marks this many slots. */
const MARKED_SLOTS = 10

const buffName = (skillId: number) => `skill${skillId}`

/** Heroes' skills: the banner, the marks on the units, and effects that last. */
export class Skills {
  constructor(private readonly clock: BattleClock) {}

  /** False when there is nowhere to show it. */
  doActionSkill(skill: UnitSkill): boolean {
    const { fromForce: force, heroId } = skill
    const parent = facade.getHeroSkillNodeByForceNode(force)
    if (!parent?.isValid) return false
    const name = TABLE.getTableDataById('hero_skill', skill.skillId)?.name
    const { node } = NBattleFactory.getInstance().createSkillNew(
      skill.heroData,
      heroId,
      name ? LOCAL.getText(name) : '',
    )
    parent.addChild(node)
    // Stays for one second and fades for another, so the banner is gone after two.
    runAction(node, sequence(delay(1), fadeOut(1), remove()))
    NBattleMsgs.send('NBattle_HeroSkill', { force, heroId }, AT_ONCE)
    this.clock.afterFixed(100, () => this.mark(skill))
    return true
  }

  showSkillSelectEffect({ force, pos }: Slot, name: string): Node | null {
    return removeAfter(showEffect(name, facade.getModelNode(force, pos)), 1)
  }

  showSkillBuffEffect({ skillId, fromForce, fromPos }: SkillOnUnit): void {
    const model = facade.getModelNode(fromForce, fromPos)
    // A buff that is reported twice keeps its first effect, so one removal clears it.
    if (model?.find(buffName(skillId))) return
    const effect = showEffect(TABLE.getTableDataById('hero_skill', skillId)?.sustained_buff, model)
    if (effect) effect.name = buffName(skillId)
  }

  doRemoveSkillBuff({ skillId, fromForce, fromPos }: SkillOnUnit): void {
    facade.getModelNode(fromForce, fromPos)?.find(buffName(skillId))?.destroy()
  }

  private mark({ type, fromForce: force, fromPos }: UnitSkill) {
    if (type === NBattleSkillShowType.all) {
      // This branch must return before the model lookup below, since `fromPos` is -1 here. Slots
      // without a model simply get no mark: showEffect gives null and removeAfter passes it on.
      for (let pos = 0; pos < MARKED_SLOTS; pos++) this.showSkillSelectEffect({ force, pos }, SKILL_MARKS.all)
      return
    }
    const model = facade.getModelNode(force, fromPos)
    if (!model) return
    const { x, y } = originIn(model, facade.bloodUINode)
    // The mark sits 50 above the model's origin, converted to the layer's coordinates. At speed 2
    // it stays for 0.5 engine seconds.
    removeAfter(showEffect(SKILL_MARKS.one, facade.bloodUINode, point(x, y + 50)), 1 / this.clock.speed())
  }
}
