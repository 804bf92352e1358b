import type { Reward } from '#/protocol'
import type { Flip } from '#/protocol/eventGames'
import { CARD_LINES, CARD_POSITIONS } from '@/core/const/cards'
import { TABLE } from '@/core/table'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import type { Animation } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { ActivityReverseRewardPopupView, type LinePrize } from './ActivityReverseRewardPopupView'
import { FLIP_TIME, type FlipCard, SHUFFLE_TIME } from './FlipCard'
import { tierName } from './faces'

/** Seconds: between the cards of a flip of all, from a lit line to its circles, and from these to its popup. */
const RIPPLE = 0.09
const LIGHTING = 0.5
const CIRCLING = 0.7
const MIDDLE = 5

const openFaces = () => DATA.UserData.ActivityReverseCardData.open_positions

/** The positions that lie face down; none before the server has told the board. */
export function getUnreversedCards(): number[] {
  const open = openFaces()
  return open ? CARD_POSITIONS.filter(position => !open[position]) : []
}

/** The lists of a flip's reply. */
export function listIn<T>(json: string | undefined): T[] {
  const list = GameTools.JSON_PARSE(json)
  return Array.isArray(list) ? list : []
}

/** Draws the nine cards of the store, and plays their flips, paying lines and shuffles. */
export class CardBoard extends ComponentBase {
  cards: FlipCard[] = []
  /** In the order of `CARD_LINES`. */
  effect_line: Animation[] = []

  /** A paying line or a shuffle is being shown. */
  isShowing = false
  private turning = 0

  /** Nothing moves. */
  get isStill(): boolean {
    return !this.isShowing && this.turning === 0
  }

  override cpnEnable(): void {
    ActivityReverseRewardPopupView.enter()
  }

  override cpnDisable(): void {
    ActivityReverseRewardPopupView.leave()
    this.cpnUnscheduleAllCallbacks()
    this.isShowing = false
    this.turning = 0
    this.darkenLines()
  }

  cardAt(position: number): FlipCard {
    return this.cards[position - 1]!
  }

  /** Leaves a board alone that is in motion: it already heads for what the store says. */
  draw(): void {
    if (this.isStill)
      for (const position of CARD_POSITIONS) this.cardAt(position).lay(openFaces()?.[position])
  }

  /** The store already has the faces of these positions. */
  flip(positions: number[], reply: Flip): void {
    const lines = listIn<string>(reply.lines).map(String)
    for (const [i, position] of positions.entries())
      this.cardAt(position).flip(openFaces()![position]!, i * RIPPLE)
    this.turning++
    this.isShowing ||= lines.length > 0
    const turned = () => {
      this.turning--
      if (lines.length > 0) this.lineReward(lines, listIn(reply.rewards))
    }
    this.cpnScheduleOnce(this, turned, (positions.length - 1) * RIPPLE + FLIP_TIME)
  }

  shuffle(): void {
    this.isShowing = true
    for (const [i, card] of this.cards.entries()) card.shuffle(this.cardAt(MIDDLE).node.position, 5 * (i - 4))
    this.cpnScheduleOnce(this, () => (this.isShowing = false), SHUFFLE_TIME)
  }

  /** Each line is a text of three positions and the row that pays. */
  private lineReward(lines: string[], rewards: Reward[]) {
    const circled = new Set<FlipCard | undefined>()
    const prizes: LinePrize[] = []
    for (const [i, line] of lines.entries()) {
      const fields = line.split(',').map(Number)
      const faces = fields.slice(0, 3).map(position => openFaces()![position])
      for (const position of fields.slice(0, 3)) circled.add(this.cards[position - 1])
      this.light(this.effect_line[CARD_LINES.findIndex(known => line.startsWith(`${known.join(',')},`))])
      const name = tierName(TABLE.getTableDataById('turn_card_reward', fields[3] ?? 0)?.reward_level)
      if (faces.every(Boolean)) prizes.push({ lines: faces.join(','), reward: rewards[i], name })
    }
    const circle = () => {
      for (const card of circled) card?.celebrate()
    }
    const end = () => {
      this.darkenLines()
      this.isShowing = false
      ActivityReverseRewardPopupView.popup(prizes)
    }
    this.cpnScheduleOnce(this, circle, LIGHTING)
    this.cpnScheduleOnce(this, end, LIGHTING + CIRCLING)
  }

  private light(beam: Animation | undefined) {
    if (!beam) return
    beam.node.active = true
    beam.play()
  }

  private darkenLines() {
    for (const beam of this.effect_line) beam.node.active = false
  }
}
