import { GameTools } from '@/core/tools'
import type { Animation, Node } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { Random } from '@/framework/tool'
import { type CardBoard, getUnreversedCards } from './CardBoard'

/** The row of "data_config" with the seconds between two hints. */
const HINT_EVERY = 40007
const GUIDE = { handAt: 0.4, hints: 5, endAt: 5.4 }

/** Invites the player to flip: a hand at his first visit, and later a gleam on some card that lies face down. */
export class CardHints extends ComponentBase {
  board!: CardBoard
  effect_nomal!: Animation
  Hand!: Node

  private isGuiding = false
  private idleSeconds = 0

  guide(): void {
    this.isGuiding = true
    this.effect_nomal.node.position = this.Hand.position
    this.cpnScheduleOnce(this, () => (this.Hand.active = true), GUIDE.handAt)
    for (let second = 1; second <= GUIDE.hints; second++)
      this.cpnScheduleOnce(this, () => this.effect_nomal.play(), second)
    this.cpnScheduleOnce(this, () => this.stopGuide(), GUIDE.endAt)
  }

  stopGuide(): void {
    this.isGuiding = this.Hand.active = false
    this.cpnUnscheduleAllCallbacks()
  }

  override cpnDisable(): void {
    this.stopGuide()
  }

  override cpnUpdate1000MS(): void {
    const limit = Number.parseInt(GameTools.getDataConfigData(HINT_EVERY) || '5', 10)
    if (++this.idleSeconds <= limit || this.isGuiding) return
    this.idleSeconds = 0
    const closed = getUnreversedCards()
    // The draw may land one past the end, and then this hint is skipped.
    const position = closed[Random.getInt(0, closed.length)]
    if (!position) return
    this.effect_nomal.node.position = this.board.cardAt(position).node.position
    this.effect_nomal.play()
  }
}
