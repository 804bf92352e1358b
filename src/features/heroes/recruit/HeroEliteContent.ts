import {
  BlockInput,
  Button,
  type Label,
  type Node,
  type Point,
  TAP_WOBBLE,
  type TouchEvent,
  toLocal,
} from '@/engine'
import { drawsLeft } from '../rules/drawLimits'
import { Extract } from '../rules/freeDraws'
import { recruit, sayNoDrawsLeft, showChances, showRewards, ticketsFor } from './draws'
import { RecruitPage } from './RecruitPage'
import { type Direction, Turntable } from './Turntable'

/** The kind of draw for each card, keyed by the card's name. */
const KINDS: Record<string, Extract> = { land: Extract.Land, sea: Extract.Sea, sky: Extract.Air }
/** Seconds between the steps of a released wheel, and of one that a tap turns. */
const [SETTLE_STEP, TAP_STEP] = [0.03, 0.01]

const left = () => drawsLeft(Extract.Land)

/** The elite draws, one for each class of heroes: the card that rests in front of the wheel is the chosen one. */
export class HeroEliteContent extends RecruitPage {
  /** Takes the drags, and the taps on side cards. */
  touchArea!: Node
  wheelNode!: Node
  /** Left, front and right at first. */
  cards!: Node[]
  leftLabel!: Label
  tickets!: Label
  private wheel!: Turntable
  /** Where the finger on the wheel was last. */
  private fingerX: number | null = null
  /** That finger has moved further than a tap wobbles. */
  private isDragged = false
  /** How the wheel turns by itself. */
  private motion: { direction: Direction; isTapTurn: boolean; waited: number } | null = null

  override cpnLoad(): void {
    this.wheel = new Turntable(this.cards)
    this.lightFront()
    this.cpnNodeOn(this.touchArea, 'touch-start', this.onTouchStart, this)
    this.cpnNodeOn(this.touchArea, 'touch-move', this.onTouchMove, this)
    this.cpnNodeOn(this.touchArea, 'touch-end', this.onHeroTurnClick, this)
    this.cpnNodeOn(this.touchArea, 'touch-cancel', this.release, this)
  }

  override cpnDisable(): void {
    this.release()
    super.cpnDisable()
  }

  protected refresh(): void {
    this.leftLabel.text = String(left())
    this.tickets.text = String(ticketsFor(Extract.Land))
  }

  /** None while the wheel is touched or turning. */
  private get chosen(): Extract | undefined {
    return this.fingerX === null && !this.motion ? KINDS[this.wheel.front?.name ?? ''] : undefined
  }

  // ── buttons ──

  onHeroRecuiteClick(): void {
    this.draw(1)
  }

  onHeroRecuiteTenClick(): void {
    this.draw(10)
  }

  onRewardPreviewClick(_: TouchEvent, card: string): void {
    if (this.chosen === KINDS[card]) showRewards(KINDS[card]!)
  }

  onProbabilityClick(_: TouchEvent, card: string): void {
    if (this.chosen === KINDS[card]) showChances(KINDS[card]!)
  }

  private draw(num: number) {
    if (left() <= 0) sayNoDrawsLeft()
    else if (this.chosen) recruit(this.chosen, num)
  }

  // ── the wheel ──

  /** A finger catches a settling wheel, but not one that a tap turns. The cards' buttons keep their own touches. */
  private onTouchStart({ target, touch }: TouchEvent) {
    if (target !== this.touchArea || this.motion?.isTapTurn) return
    this.motion = null
    this.isDragged = false
    this.fingerX = touch.point.x
  }

  private onTouchMove({ touch }: TouchEvent) {
    if (this.fingerX === null) return
    this.isDragged ||= Math.abs(touch.point.x - touch.startPoint.x) > TAP_WOBBLE
    if (!this.isDragged) return
    this.wheel.drag(touch.point.x - this.fingerX)
    this.lightFront()
    this.fingerX = touch.point.x
  }

  private onHeroTurnClick({ touch }: TouchEvent) {
    const isTap = this.fingerX !== null && !this.isDragged && this.wheel.front
    this.release()
    const card = isTap && this.sideCardAt(toLocal(this.wheelNode, touch.point))
    if (card) this.motion = { direction: card.x < 0 ? 1 : -1, isTapTurn: true, waited: 0 }
  }

  private sideCardAt({ x, y }: Point): Node | undefined {
    const covers = (card: Node) =>
      Math.abs(x - card.x) <= (card.width * card.scale) / 2 &&
      Math.abs(y - card.y) <= (card.height * card.scale) / 2
    const [top] = this.cards.filter(covers).sort((a, b) => b.zIndex - a.zIndex)
    return top && top !== this.wheel.front ? top : undefined
  }

  private release() {
    if (this.fingerX === null) return
    this.fingerX = null
    if (!this.wheel.front) this.motion = { direction: this.wheel.settlesTo, isTapTurn: false, waited: 0 }
  }

  override cpnUpdate(dt: number): void {
    const { motion, wheel } = this
    if (!motion) return
    motion.waited += dt
    if (motion.waited < (motion.isTapTurn ? TAP_STEP : SETTLE_STEP)) return
    motion.waited = 0
    wheel.step(motion.direction)
    this.lightFront()
    if (wheel.front) this.motion = null
  }

  /** Only the front card's buttons work; a tap on another card turns the wheel, wherever it lands. */
  private lightFront() {
    // A small button also blocks the taps around it.
    for (const card of this.cards)
      for (const kind of [Button, BlockInput])
        for (const part of card.getComponentsInChildren<Button | BlockInput>(kind))
          part.enabled = card === this.wheel.front
  }
}
