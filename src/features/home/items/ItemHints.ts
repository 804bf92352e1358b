import {
  type Action,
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
const ASIDE = { far: 45, time: 0.3 }
const BOB = { far: 22, time: 0.5 }
const BACK = 0.15

/** Small motions of the figure that tell what a drop would do. An item shows one at a time. */
export class ItemHints {
  private hint: Action | null = null
  /** The item that is currently stepping aside for this one. */
  private _coincideItem: BaseItem | null = null

  // ── changing places ──

  /** The item that this one would change places with steps aside, or back. */
  onShowCoincideAni(this: BaseItem, show: boolean): void {
    const swap = show ? findService('itemMerge')?.getCoinCideItem(this) : null
    const partner: BaseItem | null = swap?.partner ?? null
    if (partner) this.NodeActive(this.RedNode, false)
    if (partner === this._coincideItem) return
    this._coincideItem?.stopHint()
    this._coincideItem = partner
    if (swap) partner?.playCoincideAni(swap.spot)
  }

  private playCoincideAni(this: BaseItem, spot: number) {
    this.playHint(moveTo(ASIDE.time, this.towards(spot, ASIDE.far)).easing(backOut))
  }

  // ── merging ──

  /** The held item leans towards an equal one beside it. */
  showCanMergeAni(this: BaseItem, neighbour: number): void {
    this.bob(neighbour)
  }

  hideCanMergeAni(this: BaseItem): void {
    this.stopHint()
  }

  /** A drop would merge the item with others at this place. */
  palyWillMerge(this: BaseItem, place: number): void {
    if (place !== this.Pos) this.bob(place)
  }

  stopWillMerge(this: BaseItem): void {
    this.stopHint()
  }

  private bob(this: BaseItem, place: number) {
    const there = moveTo(BOB.time, this.towards(place, BOB.far))
    this.playHint(repeatForever(sequence(there, moveTo(BOB.time, this.restPoint()))))
  }

  // ── one at a time ──

  private towards(this: BaseItem, place: number, far: number): Point {
    const [from, to, { x, y }] = [itemPoint(this.Pos), itemPoint(place), this.restPoint()]
    const share = far / Math.hypot(to.x - from.x, to.y - from.y)
    return point(x + (to.x - from.x) * share, y + (to.y - from.y) * share)
  }

  private playHint(this: BaseItem, motion: Action) {
    const { ModelNode: figure, hint } = this
    if (!figure) return
    if (hint) stopAction(figure, hint)
    this.hint = runAction(figure, motion)
  }

  private stopHint(this: BaseItem) {
    if (!this.hint) return
    this.playHint(moveTo(BACK, this.restPoint()))
    this.hint = null
  }
}
