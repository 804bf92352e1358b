import {
  Animation,
  backIn,
  moveBy,
  moveTo,
  type Node,
  ParticleSystem,
  point,
  runAction,
  scaleTo,
  sequence,
  sineIn,
  stopAllActions,
} from '@/engine'
import { BuildingItemUtils } from '../widgets/BuildingItemUtils'
import type { BaseItem } from './BaseItem'
import { itemPoint } from './places'
import { withPrefab } from './withPrefab'

const LIGHT = 'effect/prefab/Effect_hecheng_glow_001'
/** Pixels from the middle of the cells up to the middle of the figure, for each cell of the item's width. */
const LIGHT_UP = 30
/** Two items draw apart, by so many pixels for each cell of their width, and swing together. */
const PAIR = { apart: 50, out: 0.05, back: 0.32 }
/** Seconds until two items have met. */
export const PAIR_TIME = PAIR.out + PAIR.back
const GATHER = 0.3
/** Scales of the item at which others gather, and the seconds to reach each. */
const SWELLING = [
  [0.5, 1.5],
  [1, 1.7],
  [0.5, 1],
] as const
/** What was not used up returns from this share of the way. */
const RETURN = { share: 0.6, time: 0.22 }
const POP = { scale: 1.3, up: 0.05, down: 0.3 }

/** The merge animation: items meet at one place, and the result pops up in a flash. */
export class ItemMergeShow {
  private mergeLight: Node | null = null

  /** Plays one side of a merge of two at the merge cell; `direction` is 1 for the left item and −1 for the right. */
  PlayMergeAnime(this: BaseItem, place: number, direction: number): void {
    const { node } = this
    const apart = PAIR.apart * this.Width * direction
    stopAllActions(node)
    node.opacity = 255
    node.position = itemPoint(place)
    runAction(node, sequence(moveBy(PAIR.out, point(-apart)), moveBy(PAIR.back, point(apart)).easing(backIn)))
  }

  /** Gathers one item of a batch at the merge cell, where the first item swells. */
  palyMergeBeforeAni(this: BaseItem, place: number): void {
    const { ModelNode: figure } = this
    if (!figure) return
    stopAllActions(figure)
    if (place === this.Pos) {
      runAction(figure, sequence(...SWELLING.map(([seconds, scale]) => scaleTo(seconds, scale))))
      return
    }
    const [from, to] = [itemPoint(this.Pos), itemPoint(place)]
    const away = moveBy(GATHER, point(to.x - from.x, to.y - from.y)).easing(backIn)
    runAction(figure, sequence(away, scaleTo(0, 0)))
  }

  /** Ends the gathering: an item that has not been used up slides back to its own cell. */
  palyMergeAfterAni(this: BaseItem, place: number): void {
    const { ModelNode: figure } = this
    if (!figure) return
    const [rest, from, to] = [this._modelOriganPos, itemPoint(this.Pos), itemPoint(place)]
    stopAllActions(figure)
    figure.setScale(1)
    figure.setPosition(rest.x + (to.x - from.x) * RETURN.share, rest.y + (to.y - from.y) * RETURN.share)
    runAction(figure, moveTo(RETURN.time, rest))
  }

  /** Preloads the merge light's prefab. */
  InitMergeSucEffect(this: BaseItem): void {
    withPrefab(LIGHT, this, () => {})
  }

  /** The result of a merge pops up in a flash. */
  showMergeSucAni(this: BaseItem): void {
    this.flash()
    const { node } = this
    this.SelectEnable = false
    const end = this.cpnCallFunc(() => {
      this.SelectEnable = true
    })
    runAction(node, sequence(scaleTo(POP.up, POP.scale), scaleTo(POP.down, 1).easing(sineIn), end))
  }

  private flash(this: BaseItem) {
    const light = this.takeLight()
    const motion = light?.getComponent(Animation)
    if (!light || !motion) return
    motion.play('A_hecheng_glow_001')
    motion.once('finished', this.endLight, this)
    light.getComponentInChildren(ParticleSystem)?.restart()
  }

  private takeLight(this: BaseItem): Node | null {
    if (this.mergeLight) return this.mergeLight
    const light = BuildingItemUtils.getNode(LIGHT)
    if (!light) return null
    const { x, y } = this._modelOriganPos
    light.setPosition(x, y + LIGHT_UP * this.Width)
    light.scale = this.Width
    this.node.addChild(light)
    this.mergeLight = light
    return light
  }

  private endLight() {
    BuildingItemUtils.putNode(LIGHT, this.mergeLight)
    this.mergeLight = null
  }
}
