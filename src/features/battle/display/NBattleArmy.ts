/*
 * Dresses a unit's model for battle: it sets the scale, the walking animation, the life bar, the
 * foot effects, the shadow and the discs. The factory adds the component to a freshly made model
 * and hands it its data through `setModel`, while the bar arrives on its own through a
 * placeholder. Data and bar can come in either order, so enabling, `setModel` and the bar's
 * arrival all lead to `updateModel`, which must therefore bear being run again. Life itself is
 * kept by `UnitLife`, and what lies under the unit is left to the facade.
 */
import { NBattleForces, NBattleTerrainType } from '@/core/const/battle'
import type { RowOf } from '@/core/table'
import { Label, type Node, ProgressBar, picture, SizeMode, Skeleton, Sprite } from '@/engine'
import type { ArmyCfg } from '../formation/BattleItem'
import { elementOf } from './armyClass'
import { NBattleDisplayObjectFacade as facade } from './NBattleDisplayObjectFacade'
import { PrefabPlaceHolder } from './PrefabPlaceHolder'
import { effectPath, newPlaceHolder } from './placeHolders'
import { takeBack } from './takeBack'
import { isAllianceBossBattle, UnitLife } from './UnitLife'

export const HP_BAR = 'ko_prefab/battle/Blood'
const BAR_Y = 80
const BAR_Z = 10
const MOST_DISCS = 3
/** The height of one disc, in pixels. */
const DISC = 6.7

/** A unit on the battlefield, on the root of its model. */
export class NBattleArmy extends UnitLife {
  _force: NBattleForces = NBattleForces.Attacker
  _model: RowOf<'model'> | null = null
  _pos = 0
  myHPNode: PrefabPlaceHolder | null = null

  override cpnLoad(): void {
    this.myHPNode = newPlaceHolder(HP_BAR)
    // Set before the node is attached, since a cached prefab may be instantiated as soon as the
    // placeholder is enabled.
    this.myHPNode.instantiateCallback = bar => this.bindBar(bar)
    this.node.addChild(this.myHPNode.node)
  }

  override cpnEnable(): void {
    this.node.setSize(160, 140)
    this.cpnNodeOn(this.node, 'touch-start', this.onClick, this)
    this.updateModel()
  }

  override cpnDisable(): void {
    this.cpnNodeOff('touch-start', this.onClick, this)
  }

  onClick(): void {
    takeBack(this.node)
  }

  setModel(force: NBattleForces, model: RowOf<'model'>, army: ArmyCfg, pos: number): void {
    this._force = force
    this._model = model
    this._army = army
    this._pos = pos
    this.updateModel()
  }

  /**
   * Does nothing until `setModel` has given the data. Each full run also puts the front soldier
   * back to full life.
   */
  updateModel(): void {
    const { node, _force: force, _model: model, _army: army } = this
    if (!model || !army) return
    const isAttacker = force === NBattleForces.Attacker
    node.scale = model.scale_battle || 1
    this.placeBar(isAttacker)
    for (const skeleton of node.getComponentsInChildren(Skeleton))
      skeleton.setAnimation(0, isAttacker ? 'run_W' : 'run_F', true)
    this.addMoveEffects(model)
    // `setLife` caps this at the stack's total, except in an alliance boss battle: with `power`
    // 100 and `maxPower` 60 the bar starts at 60%.
    const full = !isAttacker && isAllianceBossBattle() ? army.boss_power : army.power
    this.setLife(full, full)
    const shadow = node.find('shadow')
    if (shadow) shadow.active = facade.getTerrainType(force) !== NBattleTerrainType.Air
    this.showDiscs()
    facade.setModelBack(force, this._pos, army.id)
  }

  /** A stack stands on one enamel disc for each soldier, up to three. Ships swim without. */
  showDiscs(): void {
    const discs = this.node.find('discs')
    const sprite = discs?.getComponent(Sprite)
    if (!discs || !sprite || !this._army) return
    const count = Math.min(Math.max(this._army.maxNum, 1), MOST_DISCS)
    const color = this._force === NBattleForces.Attacker ? 'blue' : 'red'
    discs.active = elementOf(this._army) !== NBattleTerrainType.Water
    discs.y = -count * DISC
    sprite.sizeMode = SizeMode.Raw
    sprite.spriteFrame = picture(`effect/disc_${color}_${count}`)
  }

  private bindBar(bar: Node) {
    this.myHP = bar.getComponent(ProgressBar)
    this.myHPLabel = bar.find('Label')?.getComponent(Label) ?? null
    this.updateModel()
  }

  private placeBar(isAttacker: boolean) {
    const bar = this.myHPNode?.node
    if (!bar) return
    bar.zIndex = BAR_Z
    bar.setPosition(0, BAR_Y)
    // Cancels the model's own scale, so bars are equally large on all units: at a scale of 0.8 the
    // bar gets 1.25.
    bar.scale = 1 / this.node.scale
    if (this.myHP?.bar) this.myHP.bar.spriteFrame = picture(`kit/fill_${isAttacker ? 'green' : 'red'}_s`)
  }

  /**
   * The names, split at commas, match the foot nodes by index; a foot without a name stays bare. A
   * foot that already holds a placeholder is skipped, or repeated updates would stack effects.
   */
  private addMoveEffects({ move_effect }: RowOf<'model'>) {
    const names = move_effect.split(',')
    for (const [i, foot] of facade.getFootNodesByModel(this.node).entries()) {
      const name = names[i]
      if (!name || foot.children.some(child => child.getComponent(PrefabPlaceHolder))) continue
      foot.addChild(newPlaceHolder(effectPath(name)).node)
    }
  }
}
