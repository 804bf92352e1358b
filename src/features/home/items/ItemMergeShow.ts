import {
  Animation,
  backIn,
  moveTo,
  type Node,
  ParticleSystem,
  parallel,
  point,
  powerOut,
  quadIn,
  runAction,
  scaleTo,
  sequence,
  stopAllActions,
} from '@/engine'
import { BuildingItemUtils } from '../widgets/BuildingItemUtils'
import type { BaseItem } from './BaseItem'
import { itemPoint } from './places'
import { withPrefab } from './withPrefab'

const LIGHT = 'effect/prefab/Effect_hecheng_glow_001'
/** Pixels from the middle of the cells up to the middle of the figure, for each cell of the item's width. */
const LIGHT_UP = 30
/** Pixels for each cell of width by which two items draw apart, before they slide together. */
const APART = 25
/** Seconds until the items of a merge are all in one place. */
export const MEETING = { two: 0.12, row: 0.22 }
const DROP = { from: 90, bounce: 22 }

/** The merge animation: the items slide together, a flash covers them, and the result drops out of it. */
export class ItemMergeShow {
  private mergeLight: Node | null = null

  /** Slides one item of a pair to the merge cell; `direction` is 1 for the left item and −1 for the right. */
  PlayMergeAnime(this: BaseItem, place: number, direction: number): void {
    const there = itemPoint(place)
    this.node.setPosition(there.x - APART * this.Width * direction, there.y)
    this.slideTo(place, MEETING.two)
  }

  /** Slides one item of a batch merge to the merge cell. */
  palyMergeBeforeAni(this: BaseItem, place: number): void {
    this.slideTo(place, MEETING.row)
  }

  private slideTo(this: BaseItem, place: number, seconds: number) {
    this.hideSigns()
    stopAllActions(this.node)
    this.node.opacity = 255
    runAction(this.node, moveTo(seconds, itemPoint(place)).easing(seconds > MEETING.two ? backIn : quadIn))
  }

  /** Shows the merge light, which stays until the merge succeeds or fails. */
  PlayMergeEffect(this: BaseItem): void {
    withPrefab(LIGHT, this, () => {
      const light = this.merging ? this.takeLight() : null
      light?.getComponent(Animation)?.play('flash')
    })
  }

  /** Preloads the merge light's prefab. */
  InitMergeSucEffect(this: BaseItem): void {
    withPrefab(LIGHT, this, () => {})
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

  /** Removes the light after a failed merge. */
  endLight(): void {
    BuildingItemUtils.putNode(LIGHT, this.mergeLight)
    this.mergeLight = null
  }

  /** The new piece drops out of the light and bounces once. */
  showMergeSucAni(this: BaseItem): void {
    this.burst()
    const { ModelNode: figure } = this
    if (!figure) return
    const { x, y } = this._modelOriganPos
    const [ground, air] = [point(x, y), point(x, y + DROP.bounce)]
    stopAllActions(figure)
    figure.setPosition(x, y + DROP.from)
    figure.setScale(1)
    figure.angle = 0
    const land = (wide: number, high: number) => sequence(scaleTo(0.05, wide, high), scaleTo(0.08, 1))
    const fall = moveTo(0.15, ground).easing(quadIn)
    const bounce = sequence(moveTo(0.12, air).easing(powerOut(2)), moveTo(0.12, ground).easing(quadIn))
    runAction(figure, sequence(fall, parallel(land(1.16, 0.82), bounce), land(1.06, 0.94)))
  }

  private burst(this: BaseItem) {
    const light = this.takeLight()
    const motion = light?.getComponent(Animation)
    if (!light || !motion) return
    motion.play('A_hecheng_glow_001')
    motion.once('finished', this.endLight, this)
    light.getComponentInChildren(ParticleSystem)?.restart()
  }
}
