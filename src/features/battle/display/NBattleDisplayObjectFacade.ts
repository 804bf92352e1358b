import { NBattleForces, NBattleTerrainType } from '@/core/const/battle'
import { type RowOf, TABLE } from '@/core/table'
import { type Node, type Point, point, toLocal, toWorld } from '@/engine'
import { X } from '@/framework/errors'
import { singleton } from '@/framework/service'
import { elementOf } from './armyClass'
import { FootNode } from './markers'
import { PrefabPlaceHolder } from './PrefabPlaceHolder'
import { UnitLife } from './UnitLife'

type Maybe<T> = T | null | undefined
type BySlot = Record<number, Maybe<Node>>

const FIRE_NODE = 'fireNode'

const isDefender = (force: NBattleForces) => force === NBattleForces.Defender

/** The origin of one node in the coordinates of another. */
export const originIn = (from: Maybe<Node>, to: Maybe<Node>): Point =>
  from && to ? toLocal(to, toWorld(from, point())) : point()

function lifeOf(model: Maybe<Node>): UnitLife | null {
  const unit = model?.isValid ? model.getComponent(UnitLife) : null
  return unit?.isLive() && unit._army ? unit : null
}

/** The nodes of the open battle screen, by side and slot. The scene root registers them. */
export class BattleDisplayObjects {
  /** A battle covers the map; the views below it skip their periodic work. */
  active = false
  /** Each side's units. */
  attackerNode: Node | null = null
  defenderNode: Node | null = null
  /** The effects at each side, in the same coordinates as its units. */
  attackerEffects: Node | null = null
  defenderEffects: Node | null = null
  attackerBgNode: Node | null = null
  defenderBgNode: Node | null = null
  /** Damage numbers and markers, above both sides. */
  bloodUINode: Node | null = null
  attackHeroSkillNodes: Node | null = null
  defendHeroSkillNodes: Node | null = null
  AttackPosNodes: BySlot = {}
  DefenderPosNodes: BySlot = {}
  /** The placeholder nodes that hold the units' models. */
  readonly attackUnits: BySlot = {}
  readonly defendUnits: BySlot = {}
  attackerTerrainType: NBattleTerrainType = NBattleTerrainType.Ground
  defenderTerrainType: NBattleTerrainType = NBattleTerrainType.Ground

  // ── lookups ──

  getPosNode(force: NBattleForces, pos: number): Node | null {
    return (isDefender(force) ? this.DefenderPosNodes : this.AttackPosNodes)[pos] ?? null
  }

  getForceNode(force: NBattleForces): Node | null {
    return isDefender(force) ? this.defenderNode : this.attackerNode
  }

  getEffectLayer(force: NBattleForces): Node | null {
    return isDefender(force) ? this.defenderEffects : this.attackerEffects
  }

  getForceBgNode(force: NBattleForces): Node | null {
    return isDefender(force) ? this.defenderBgNode : this.attackerBgNode
  }

  getHeroSkillNodeByForceNode(force: NBattleForces): Node | null {
    return isDefender(force) ? this.defendHeroSkillNodes : this.attackHeroSkillNodes
  }

  getTerrainType(force: NBattleForces): NBattleTerrainType {
    return isDefender(force) ? this.defenderTerrainType : this.attackerTerrainType
  }

  getUnits(force: NBattleForces): BySlot {
    return force === NBattleForces.Attacker ? this.attackUnits : this.defendUnits
  }

  /** The node as it was registered: it may have been destroyed since. */
  getArmyPlaceHolder(force: NBattleForces, pos: number): Node | null {
    const isSide = force === NBattleForces.Attacker || isDefender(force)
    return (isSide && this.getUnits(force)[pos]) || null
  }

  getModelPrefabPlaceHolder(force: NBattleForces, pos: number): PrefabPlaceHolder | null {
    const node = this.getArmyPlaceHolder(force, pos)
    if (node?.isValid) return node.getComponent(PrefabPlaceHolder)
    if (node) this.getUnits(force)[pos] = null
    return null
  }

  /** Null while the model loads, and after the unit has died. */
  getModelNode(force: NBattleForces, pos: number): Node | null {
    const model = this.getModelPrefabPlaceHolder(force, pos)?.entityNode
    // A destroyed node stays valid until the frame ends, but leaves its parent at once.
    return model?.isValid && model.parent ? model : null
  }

  // ── places: of the slots, since the models sway ──

  getPositionByForceNode(force: NBattleForces, pos: number): Point {
    return originIn(this.getPosNode(force, pos), this.getForceNode(force))
  }

  getBloodPositionByForceNode(force: NBattleForces, pos: number): Point {
    return originIn(this.getPosNode(force, pos), this.bloodUINode)
  }

  getBgPositionByForceNode(force: NBattleForces, model: Node): Point {
    return originIn(model, this.getForceBgNode(force))
  }

  getFireNodeByModel(model: Maybe<Node>, { shoot_point }: RowOf<'bullet'>): Node | null {
    if (!model?.isValid) return null
    return (shoot_point && model.find(shoot_point === '0' ? FIRE_NODE : shoot_point)) || model
  }

  getFireEffectNodeByModel(model: Maybe<Node>, { attack_effect_point: name }: RowOf<'skill'>): Node | null {
    if (!model?.isValid) return null
    return model.find(!name || name === '0' ? FIRE_NODE : name) ?? model
  }

  getFootNodesByModel(model: Maybe<Node>): Node[] {
    return model?.getComponentsInChildren(FootNode).map(foot => foot.node) ?? []
  }

  // ── changes ──

  /** Shows what lies under a ship or a plane in the slot; without an army id, hides it. */
  setModelBack(force: NBattleForces, pos: number, armyId?: Maybe<number | string>): void {
    const slot = this.getPosNode(force, pos)
    if (!slot) return X.log('!!!!!!!!!!!! posNode is Nil')
    if (!slot.active) {
      slot.active = true
      setActive(slot.find('back'), false)
    }
    const [layer, view, sea] = [slot.find('ArmyBack'), slot.find('ArmyBack/view'), slot.find('sea')]
    if (!layer || !view) return
    const element = armyId ? elementOf(TABLE.getTableDataById('army', armyId)) : NBattleTerrainType.Ground
    if (element === undefined) return
    const isAshore = this.getTerrainType(force) === NBattleTerrainType.Ground
    setActive(sea, element === NBattleTerrainType.Water && isAshore)
    layer.active = element !== NBattleTerrainType.Ground
    if (layer.active) for (const child of view.children) child.active = child.name === String(element)
  }

  /**
   * Sets the front soldier's life, or with `isOffset` changes it (`full` is then ignored). True when a damage has
   * taken his last life.
   */
  setModelHP(model: Maybe<Node>, life: Maybe<number>, full: Maybe<number>, isOffset = false): boolean {
    const unit = lifeOf(model)
    if (!unit || life == null || full == null) return false
    if (isOffset) return unit.changeLife(life)
    unit.setLife(life, full)
    return false
  }

  /** Runs the bar down by the amount; the stack's total stays. True when no life is left. */
  setModelHPByServer(model: Maybe<Node>, amount: Maybe<number>): boolean {
    return amount != null && (lifeOf(model)?.lowerLife(amount) ?? false)
  }

  clearModelNode(force: NBattleForces): void {
    const units = this.getUnits(force)
    for (const [pos, node] of Object.entries(units)) {
      node?.destroy()
      units[Number(pos)] = null
    }
  }
}

function setActive(node: Node | null, active: boolean) {
  if (node) node.active = active
}

export const NBattleDisplayObjectFacade = singleton('battleView', () => new BattleDisplayObjects())
