import { NBattleDamageFlags, NBattleForces } from '@/core/const/battle'
import { LOCAL } from '@/core/local'
import { type RowOf, TABLE } from '@/core/table'
import { GameTools } from '@/core/tools'
import type { HeroData } from '@/data/heroes'
import { FWSAssertCaches } from '@/display/assets'
import { instantiate, Label, type Node, type Prefab } from '@/engine'
import { provide, service } from '@/framework/service'
import type { ArmyCfg } from '../formation/BattleItem'
import type { SlotContents } from '../messages/NBattleMsgs'
import { elementOf } from './armyClass'
import { HeroItemBattle } from './HeroItemBattle'
import { InstancePool } from './InstancePool'
import { NBattleArmy } from './NBattleArmy'
import type { PrefabPlaceHolder } from './PrefabPlaceHolder'
import { effectPath, newPlaceHolder } from './placeHolders'

type Maybe<T> = T | null | undefined
type End = [handler?: Maybe<() => void>, target?: Maybe<object>]
type ArmyKind = Pick<RowOf<'army'>, 'id' | 'type'>

export const SKILL_BANNER = 'Effect_skill_touxiangkuang'
export const DAMAGE_NUMBERS = {
  crit: 'ko_prefab/battle/battlecrit',
  miss: 'ko_prefab/battle/battledodge',
  hit: 'ko_prefab/battle/battlecommon',
}
/** Army ids that the preview shows as infantry. */
const INFANTRY = { first: 10001, last: 10007 }

function write(instance: Node, child: string, text: string) {
  const label = instance.find(child)?.getComponent(Label)
  if (label) label.text = text
}

/** The word of a number is painted in simplified Chinese, and written in every other language. */
function showWord(instance: Node) {
  const isPainted = LOCAL.CurrLang === 'zh_cn'
  const [painted, written] = [instance.find('png'), instance.find('label')]
  if (painted) painted.active = isPainted
  if (written) written.active = !isPainted
}

/** Makes all that the battlefield shows, as placeholders that fill themselves. */
export class NBattleFactory {
  /** Stand-ins for models that still load: infantry, land, sea and air, each as defender and then as attacker. */
  preArmyPrefabs: readonly Prefab[] | null = null
  private pool = new InstancePool()

  static getInstance(): NBattleFactory {
    return service('battleFactory')
  }

  /** Destroys the effects and numbers that the ended battle has kept for reuse. */
  endBattle(): void {
    this.pool.close()
    this.pool = new InstancePool()
  }

  purge(): void {
    this.pool.close()
  }

  createPrefabPlaceHolder(path: string, removesAtEnd = true, ...[handler, target]: End): PrefabPlaceHolder {
    const holder = newPlaceHolder(path)
    holder.effectPlayEndAutoDestory = removesAtEnd
    holder.effectPlayEndCallbackHandler = handler ?? null
    holder.effectPlayEndCallbackTarget = target ?? null
    if (removesAtEnd) holder.pool = this.pool
    return holder
  }

  addNodeToParent(node: Maybe<Node>, parent: Maybe<Node>): void {
    if (node?.isValid && parent?.isValid) parent.addChild(node)
  }

  // ── effects ──

  addEffectToParent(template: string, name: Maybe<string>, parent: Maybe<Node>, ...end: End) {
    if (!name?.trim()) return null
    const holder = this.createPrefabPlaceHolder(template.replace('{0}', name), true, ...end)
    this.addNodeToParent(holder.node, parent)
    return holder
  }

  /** The effects below differ only in what their callers show with them. */
  readonly createEffect = (name: Maybe<string>, parent: Maybe<Node>, ...end: End) =>
    this.addEffectToParent(effectPath('{0}'), name, parent, ...end)
  readonly createAttackEffect = this.createEffect
  readonly createBulletEffect = this.createEffect
  readonly createHitEffect = this.createEffect
  readonly createSkillSelectEffect = this.createEffect
  readonly createSkillBuffEffect = this.createEffect
  readonly createAfectAttackEffect = this.createEffect

  createSelectedEffect(parent: Maybe<Node>, ...end: End): PrefabPlaceHolder | null {
    return this.createEffect('Effect_zhandouzhishi', parent, ...end)
  }

  // ── units ──

  /** A model row whose figure was replaced (the piglet) shows that figure; all others show the army's own. */
  createArmyModel(force: NBattleForces, model: RowOf<'model'>, army: ArmyCfg, pos: number) {
    const isAttacker = force === NBattleForces.Attacker
    const view = isAttacker ? 'model_down' : 'model_up'
    const path =
      model[view] === TABLE.getTableDataById('model', model.id)?.[view]
        ? GameTools.getABTestResFullPath(army.id, isAttacker ? 3 : 2)
        : `ko_prefab/army/${model[view]}`
    const holder = newPlaceHolder<SlotContents>(path)
    holder.instantiateCallback = instance =>
      instance.addComponent(NBattleArmy).setModel(force, model, army, pos)
    if (!FWSAssertCaches.PrefabCaches.get(path)) this.createPrefab(army, holder.node, force)
    return holder
  }

  /** Puts the preview of the army's class under the node. */
  createPrefab(army: Maybe<ArmyKind>, node: Node, force: NBattleForces): void {
    const preview =
      this.preArmyPrefabs?.[2 * this.getArmyClass(army) + (force === NBattleForces.Attacker ? 1 : 0)]
    if (preview) node.addChild(instantiate(preview))
  }

  /** 0 infantry, 1 land, 2 sea, 3 air. */
  getArmyClass(army: Maybe<ArmyKind>): number {
    if (army && army.id >= INFANTRY.first && army.id <= INFANTRY.last) return 0
    const element = elementOf(army) ?? 0
    return element <= 2 ? element + 1 : element
  }

  // ── words ──

  createDamage(amount: number, flags: number): PrefabPlaceHolder {
    const { Crit, Miss } = NBattleDamageFlags
    const holder = this.createPrefabPlaceHolder(
      DAMAGE_NUMBERS[flags & Crit ? 'crit' : flags & Miss ? 'miss' : 'hit'],
    )
    holder.instantiateCallback = instance => {
      write(instance, 'hurt', `-${Math.abs(amount)}`)
      showWord(instance)
    }
    return holder
  }

  /** The banner with a hero's portrait and the name of his skill. */
  createSkillNew(heroData: Maybe<HeroData>, heroId: Maybe<number>, skillStr: string): PrefabPlaceHolder {
    const holder = this.createPrefabPlaceHolder(effectPath(SKILL_BANNER))
    holder.instantiateCallback = instance =>
      instance.getComponent(HeroItemBattle)?.init({ heroId, heroData, skillStr })
    return holder
  }

  /** A banner with only a skill's name. */
  createSkill(name: string): PrefabPlaceHolder {
    const holder = this.createPrefabPlaceHolder('ko_prefab/battle/battleSkill')
    holder.instantiateCallback = instance => write(instance, 'name', name)
    return holder
  }
}

provide('battleFactory', () => new NBattleFactory())
