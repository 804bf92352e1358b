import { EventId } from '@/core/const'
import {
  type Animation,
  delay,
  distance,
  moveBy,
  moveTo,
  type Node,
  type Point,
  place,
  point,
  repeat,
  repeatForever,
  runAction,
  sequence,
  stopAllActions,
  toLocal,
  toWorld,
} from '@/engine'
import { ComponentBase } from '@/framework/component'
import { EVENT, hearing } from '@/framework/events'
import { GuideData } from '../progress/GuideData'
import { isCovered } from '../sight'
import { isThere, SHOW_AFTER } from './targets'

/** In seconds. */
const POINT_FOR = 5
const DRAG = { after: 0.3, pause: 0.2, way: 1, passes: 8, lasts: 9.6, scroll: 6 }

/** Ruins ask for the hand again and again, so their hint gives way to any other. */
const isRuin = (node: Node | null | undefined) => node?.name === 'BrokenNode'

/** The hand on the island: it taps a thing, or drags one thing onto another. */
export class GuideTips extends ComponentBase {
  static override readonly hears = hearing<GuideTips>({
    [EventId.ShowGuideTips]: 'onShowGuideNode',
    [EventId.ShowGuideMoveTips]: 'onShowGuideMoveNode',
    [EventId.HideGuideTips]: 'onHideGuideTips',
    [EventId.GuideStepChange]: 'onHideGuideTips',
  })

  BaseNode!: Node
  Hand!: Node
  Hand1Animation!: Animation
  /** The ring under the tapping finger. */
  HandEffect!: Node
  /** The masked strip along a drag, and the arrows that scroll inside it. */
  pathNode!: Node
  pathSprNode!: Node
  private readonly imgSize = 200
  private _target: Node | null = null
  private _startNode: Node | null = null
  private _endNode: Node | null = null

  onShowGuideNode(node?: Node | null): void {
    GuideData.getInst().ClearCount()
    if (isRuin(this._target) && !isRuin(node)) {
      this._target = null
      EVENT.emit(EventId.ResetCheckGuide)
    }
    if (this._target && !isRuin(this._target)) return
    this._target = node ?? null
    this.cpnUnschedule(this.onHideGuideTips0)
    this.cpnScheduleOnce(this, this.onHideGuideTips0, SHOW_AFTER)
  }

  /** Shows the pending point hint, once no popup hides its target. */
  private onHideGuideTips0() {
    if (isCovered(this.BaseNode)) return this.cpnScheduleOnce(this, this.onHideGuideTips0, SHOW_AFTER)
    if (!isThere(this._target) || !this._target.activeInHierarchy || this.Hand.active)
      return this.onHideGuideTips()
    this.showHand(this.placeOf(this._target), POINT_FOR)
    this.Hand1Animation.play('A_zhiyin_shou')
    this.HandEffect.active = true
  }

  onShowGuideMoveNode({ sNode, eNode }: { sNode: Node; eNode: Node }): void {
    this._startNode = sNode
    this._endNode = eNode
    // Without both ends the pending hide stays, or a hand on show would never go.
    if (!isThere(sNode) || !isThere(eNode)) return
    GuideData.getInst().ClearCount()
    this.cpnUnschedule(this.onHideGuideTips)
    this.cpnUnschedule(this.onShowMoveAni)
    this.cpnScheduleOnce(this, this.onShowMoveAni, DRAG.after)
  }

  /** Shows the pending drag, once no popup hides it: on a slow phone the panel that has asked for it is still fading. */
  private onShowMoveAni() {
    if (isCovered(this.BaseNode)) {
      // A point hint that waits, too, would end this one at once.
      this.cpnUnschedule(this.onHideGuideTips0)
      return this.cpnScheduleOnce(this, this.onShowMoveAni, DRAG.after)
    }
    if (!isThere(this._startNode) || !isThere(this._endNode)) return this.onHideGuideTips()
    const [start, end] = [this.placeOf(this._startNode), this.placeOf(this._endNode)]
    this.showHand(end, DRAG.lasts)
    this.HandEffect.active = false
    const pass = sequence(delay(DRAG.pause), moveTo(DRAG.way, start), delay(DRAG.pause), place(end))
    runAction(this.Hand, repeat(DRAG.passes, pass))
    this.showPath(start, end)
  }

  /** After a merge the hand would drag from an empty place, and beneath a popup it points at what can't be tapped. */
  override cpnUpdate100MS(): void {
    const hasLostWay = this.pathNode.active && !(isThere(this._startNode) && isThere(this._endNode))
    if (hasLostWay || (this.Hand.active && isCovered(this.BaseNode))) this.onHideGuideTips()
  }

  private showHand(at: Point, seconds: number) {
    stopAllActions(this.Hand)
    this.Hand1Animation.stop()
    this.Hand.position = at
    this.Hand.active = true
    this.cpnUnschedule(this.onHideGuideTips)
    this.cpnScheduleOnce(this, this.onHideGuideTips, seconds)
  }

  private showPath(start: Point, end: Point) {
    const { pathNode: strip, pathSprNode: arrows } = this
    const round = 2 * this.imgSize
    strip.position = start
    strip.width = distance(start, end)
    strip.angle = (Math.atan2(end.y - start.y, end.x - start.x) * 180) / Math.PI
    strip.active = true
    stopAllActions(arrows)
    arrows.width = strip.width + round
    arrows.x = 0
    runAction(arrows, repeatForever(sequence(moveBy(DRAG.scroll, point(-round, 0)), place(point()))))
  }

  onHideGuideTips(): void {
    GuideData.getInst().map?.SetEnableScrollMap(true)
    this.cpnUnscheduleAllCallbacks()
    this.Hand.active = this.pathNode.active = false
    this._target = this._startNode = this._endNode = null
  }

  private placeOf(node: Node): Point {
    return toLocal(this.BaseNode, toWorld(node.parent!, node.position))
  }
}
