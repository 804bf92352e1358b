import type { Node } from '@/engine'

/** The side slots stand at ±`REACH`, the front slot `FRONT_DROP` below the middle; the back arc rises by `BACK_RISE`. */
const REACH = 196
const FRONT_DROP = 172
const BACK_RISE = 30
const SIDE_SCALE = 0.75
/** Where two passing cards change their order, and are faintest. */
const COVER = 100
const FAINTEST = 25
/** A released wheel goes on turning when the incoming card has moved further than this. */
const TURN_FROM = 70
/** The finger's way that one step of an animation stands for. */
const STEP = 15

/** −1 moves the front cards to the left, 1 to the right. */
export type Direction = -1 | 1

const arc = (x: number) => Math.sqrt(Math.max(0, 1 - (x / REACH) ** 2))
const isBehind = ({ y }: Node) => y > 0

/** Opaque in the slots, faintest at the cover bounds. */
function fade(x: number): number {
  const away = Math.abs(x) - COVER
  return FAINTEST + (255 - FAINTEST) * (away < 0 ? -away / COVER : away / (REACH - COVER))
}

/** Three cards on a wheel: one in front and two at the sides, or while it turns two on the front arc and one behind. */
export class Turntable {
  private direction: Direction = 1

  /** The cards begin in the left, the front and the right slot. */
  constructor(private readonly cards: readonly Node[]) {
    for (const [i, card] of cards.entries()) {
      placeInFront(card, (i - 1) * REACH)
      card.zIndex = i === 1 ? 2 : 0
    }
  }

  /** The card in the front slot; none while the wheel stands between its slots. */
  get front(): Node | undefined {
    return this.cards.some(isBehind) ? undefined : this.cards.find(({ x }) => x === 0)
  }

  /** Follows a finger that has moved so far to the right. */
  drag(distance: number): void {
    if (distance === 0) return
    const direction = (this.direction = distance < 0 ? -1 : 1)
    const { back, outgoing, incoming } = this.roles()
    // The back card travels twice as far as the others. The test looks a double step ahead, so the last step jumps.
    const completes = -direction * (back.x - 2 * distance) >= REACH
    const x = completes ? -direction * REACH : back.x - distance
    back.setPosition(x, BACK_RISE * arc(x))
    placeInFront(outgoing, completes ? direction * REACH : outgoing.x + distance / 2)
    placeInFront(incoming, completes ? 0 : incoming.x + distance / 2)
    outgoing.opacity = fade(outgoing.x)
    if (completes || incoming.opacity < 255) incoming.opacity = fade(incoming.x)
    const hasPassed = direction * outgoing.x > COVER
    back.zIndex = 0
    outgoing.zIndex = hasPassed ? 1 : 2
    incoming.zIndex = hasPassed ? 2 : 1
  }

  step(direction: Direction): void {
    this.drag(direction * STEP)
  }

  /** Where a wheel that is let go between its slots turns: back, unless the incoming card has come far enough. */
  get settlesTo(): Direction {
    const moved = REACH - Math.abs(this.roles().incoming.x)
    return moved > TURN_FROM ? this.direction : (-this.direction as Direction)
  }

  private roles() {
    // From the card furthest behind in the turning direction to the one furthest ahead.
    const order = this.cards.toSorted((a, b) => this.direction * (a.x - b.x))
    const back = order.find(isBehind) ?? order[2]!
    const [incoming, outgoing] = order.filter(card => card !== back)
    return { back, incoming: incoming!, outgoing: outgoing! }
  }
}

function placeInFront(card: Node, x: number) {
  const aside = Math.abs(x) / REACH
  card.setPosition(x, -FRONT_DROP * arc(x))
  card.scale = 1 - (1 - SIDE_SCALE) * aside
  const shadow = card.find('shadow')
  if (shadow) shadow.opacity = 255 * aside
}
