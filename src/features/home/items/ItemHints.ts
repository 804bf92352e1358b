import {
  type Action,
  backIn,
  backOut,
  moveTo,
  type Point,
  point,
  repeatForever,
  runAction,
  sequence,
  stopAction,
} from '@/engine'
import { findService } from '@/framework/service'
import type { BaseItem } from './BaseItem'
import { itemPoint } from './places'

/** Pixels and seconds. */
const ASIDE = { x: -40, y: 20, time: 0.3 }
const BOB = { far: 20, time: 0.5 }
const LEAN = { x: 20, y: 10 }
const BACK = 0.15

/** Small motions of the figure that tell what a drop would do. An item shows one at a time. */
export class ItemHints {
  /** The figure's present motion, which may be its way back to rest. */
  private motion: Action | null = null
  private isHinting = false
  /** The item that is currently stepping aside for this one. */
  private _coincideItem: BaseItem | null = null

  // ── changing places ──

  /** The item that this one would change places with steps aside, or back. */
  onShowCoincideAni(this: BaseItem, show: boolean): void {
    const partner: BaseItem | null = (show && findService('itemMerge')?.getCoinCideItem(this)) || null
    if (partner) this.NodeActive(this.RedNode, false)
    if (partner === this._coincideItem) return
    this._coincideItem?.stopCoincideAni()
    this._coincideItem = partner
    partner?.playCoincideAni()
  }

  private playCoincideAni(this: BaseItem) {
    const { x, y } = this.restPoint()
    this.playHint(moveTo(ASIDE.time, point(x + ASIDE.x, y + ASIDE.y)).easing(backOut))
  }

  private stopCoincideAni(this: BaseItem) {
    if (this.isHinting) this.moveFigure(moveTo(ASIDE.time, this.restPoint()).easing(backIn))
    this.isHinting = false
  }

  // ── merging ──

  /** The held item leans towards an equal one beside it. */
  showCanMergeAni(this: BaseItem, neighbour: number): void {
    const [from, to] = [itemPoint(this.Pos), itemPoint(neighbour)]
    this.bob(point(Math.sign(to.x - from.x) * LEAN.x, Math.sign(to.y - from.y) * LEAN.y))
  }

  hideCanMergeAni(this: BaseItem): void {
    this.stopHint()
  }

  /** A drop would merge the item with others at this place. */
  palyWillMerge(this: BaseItem, place: number): void {
    if (place === this.Pos) return
    const [from, to] = [itemPoint(this.Pos), itemPoint(place)]
    const share = BOB.far / Math.hypot(to.x - from.x, to.y - from.y)
    this.bob(point((to.x - from.x) * share, (to.y - from.y) * share))
  }

  stopWillMerge(this: BaseItem): void {
    this.stopHint()
  }

  private bob(this: BaseItem, by: Point) {
    const rest = this.restPoint()
    const there = moveTo(BOB.time, point(rest.x + by.x, rest.y + by.y))
    this.playHint(repeatForever(sequence(there, moveTo(BOB.time, rest))))
  }

  // ── one at a time ──

  private playHint(this: BaseItem, hint: Action) {
    this.isHinting = true
    this.moveFigure(hint)
  }

  private stopHint(this: BaseItem) {
    if (!this.isHinting) return
    this.isHinting = false
    this.restFigure()
  }

  /** Returns the figure to its resting point. */
  restFigure(this: BaseItem): void {
    this.moveFigure(moveTo(BACK, this.restPoint()))
  }

  private moveFigure(this: BaseItem, motion: Action) {
    const { ModelNode: figure } = this
    if (!figure) return
    if (this.motion) stopAction(figure, this.motion)
    this.motion = runAction(figure, motion)
  }
}
