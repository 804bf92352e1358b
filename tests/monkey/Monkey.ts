import type { Dice } from '#/server/core/Dice'
import type { Game } from '#/tests/play'
import type { Spot } from '#/tests/play/program/reach'
import { isWayOut } from '#/tests/walk/Walker'
import type { Node, Point } from '@/engine'
import { PLACES } from './places'

const WORDS = [
  '',
  '0',
  '7',
  '-1',
  '999999999999',
  'Ann',
  ' ',
  '{0}|{1}',
  '<b>"&',
  'Ёж 玩具 🙂',
  'w'.repeat(300),
]
/** How often he goes on with a control that has just appeared. Without this he rarely finishes a task of several taps. */
const CURIOSITY = 0.6
/** Seconds of one step of a moving finger. */
const STEP = 0.05

/** A player who knows nothing of the game. He finds what he can touch in the scene tree. */
export class Monkey {
  /** How often he has tapped each control, by its path. */
  private readonly taps = new Map<string, number>()
  /** The controls that were there before his last move. */
  private before = new Set<Node>()

  constructor(
    readonly game: Game,
    private readonly dice: Dice,
    private readonly note: (text: string) => void,
  ) {}

  /** Leaves what he is doing for a place in `PLACES`, if he can. */
  async goTo(place: string, other: Game | undefined): Promise<void> {
    const { game, dice } = this
    for (let tries = 0; tries < 5 && hasPanel(game); tries++) {
      this.back()
      await game.wait(0.4)
    }
    if (hasPanel(game) || !game.client.isPlaying()) return
    this.note(`go to ${place}`)
    await PLACES[place]!({ game, dice, other })
  }

  /** Follows what each tap brings, so many buttons deep. */
  async dive(depth: number): Promise<void> {
    for (let tap = 0; tap < depth; tap++) {
      const appeared = this.appeared().filter(({ node }) => !isWayOut(node))
      await this.tapControl(1, appeared.length > 0 ? appeared : undefined)
      await this.game.wait(0.8)
    }
  }

  /** One random move, and a short pause after it. */
  async move(): Promise<void> {
    const moves: [weight: number, make: () => unknown][] = [
      [36, () => this.tapControl()],
      [6, () => this.tapControl(2)],
      [16, () => this.tapPicture()],
      [3, () => this.tapPicture(2)],
      [4, () => this.longPress()],
      [12, () => this.dragToTwin()],
      [8, () => this.swipe()],
      [3, () => this.twoFingers()],
      [2, () => this.turnWheel()],
      [5, () => this.back()],
      [4, () => this.wait()],
    ]
    const appeared = this.appeared()
    if (appeared.length > 0 && this.dice.chance(CURIOSITY)) await this.tapControl(1, appeared)
    else await this.dice.weighted(moves, ([weight]) => weight)[1]()
    await this.game.wait(this.dice.pick([0.05, 0.2, 0.4, 0.8])!)
  }

  /** The controls that have come up since he last looked. */
  private appeared(): Spot[] {
    const controls = this.game.client.reach.controls()
    const appeared = controls.filter(({ node }) => !this.before.has(node))
    this.before = new Set(controls.map(({ node }) => node))
    return appeared
  }

  /** Prefers the controls that he has tried least, which leads him into the deeper panels. */
  async tapControl(times = 1, controls = this.game.client.reach.controls()): Promise<void> {
    if (controls.length === 0) return this.tapPicture(times)
    const tapsOn = ({ node }: Spot) => this.taps.get(pathOf(node)) ?? 0
    const spot = this.dice.weighted(controls, one => 1 / (1 + tapsOn(one)) ** 2)
    this.taps.set(pathOf(spot.node), tapsOn(spot) + 1)
    await this.tap(spot, times)
    this.write(spot.node)
  }

  back(): void {
    const { keys, BACK_KEY } = this.game.client.engine
    this.note('back')
    keys.press(BACK_KEY)
  }

  private tapPicture(times = 1) {
    return this.tap(this.somePicture(), times)
  }

  private async tap(spot: Partial<Spot> & { point: Point }, times: number) {
    this.note(`${times > 1 ? 'double-tap' : 'tap'} ${nameOf(spot)}`)
    for (let i = 0; i < times; i++) {
      if (i > 0) await this.game.wait(this.dice.pick([0, STEP, 3 * STEP])!)
      this.finger(spot.point).lift()
    }
  }

  private write(node: Node) {
    const box = node.isValid ? node.getComponent(this.game.client.engine.EditBox) : null
    if (!box?.isEditing) return
    const word = this.dice.pick(WORDS)!
    this.note(`type ${JSON.stringify(word.slice(0, 20))}`)
    box.type(word)
    if (this.dice.chance(0.5)) box.pressReturn()
    else box.endEditing()
  }

  private async longPress() {
    const spot = this.somePicture()
    this.note(`long press ${nameOf(spot)}`)
    const finger = this.finger(spot.point)
    await this.game.wait(this.dice.between(0.4, 1.5))
    finger.lift()
  }

  /** Drags a picture onto one that looks the same: that merges and swaps things. */
  private async dragToTwin() {
    const { reach, engine } = this.game.client
    const frameOf = ({ node }: Spot) => node.getComponent(engine.Sprite)!.spriteFrame
    const pictures = reach.pictures()
    const from = this.dice.pick(pictures)
    const to = from && this.dice.pick(pictures.filter(one => one !== from && frameOf(one) === frameOf(from)))
    if (!from || !to) return this.swipe()
    this.note(`drag ${nameOf(from)} to ${placeOf(to.point)}`)
    ;(await this.slide(from.point, to.point)).lift()
  }

  private async swipe() {
    const [from, to] = [this.somePicture(), this.anywhere()]
    this.note(`drag ${nameOf(from)} to ${placeOf(to)}`)
    ;(await this.slide(from.point, to)).lift()
  }

  /** A second finger lands in the middle of a drag, and either may lift first. */
  private async twoFingers() {
    const [from, to] = [this.somePicture(), this.anywhere()]
    const other = this.dice.pick(this.game.client.reach.controls()) ?? this.somePicture()
    const end = this.dice.chance(0.5) ? other.point : this.anywhere()
    this.note(`drag ${nameOf(from)} to ${placeOf(to)}, a second finger ${nameOf(other)} to ${placeOf(end)}`)
    const fingers = [await this.slide(from.point, to), await this.slide(other.point, end)]
    for (const finger of this.dice.chance(0.5) ? fingers : fingers.reverse()) finger.lift()
  }

  private turnWheel() {
    const [{ point }, y] = [this.somePicture(), Math.round(this.dice.between(-600, 600))]
    this.note(`wheel ${y} at ${placeOf(point)}`)
    this.game.client.engine.turnWheel(point, { x: 0, y })
  }

  private wait() {
    const seconds = this.dice.pick([1, 2, 3, 5, 12])!
    this.note(`wait ${seconds} s`)
    return this.game.wait(seconds)
  }

  /** The finger is still down at the end. */
  private async slide(from: Point, to: Point) {
    const finger = this.finger(from)
    const steps = this.dice.pick([2, 5, 8])!
    for (let step = 0; step < steps; step++) {
      finger.move((to.x - from.x) / steps, (to.y - from.y) / steps)
      await this.game.wait(STEP)
    }
    return finger
  }

  private finger(point: Point) {
    return new this.game.client.engine.Finger(point)
  }

  private somePicture(): Partial<Spot> & { point: Point } {
    const picture = this.dice.chance(0.8) && this.dice.pick(this.game.client.reach.pictures())
    return picture || { point: this.anywhere() }
  }

  private anywhere(): Point {
    const { width, height } = this.game.client.engine.screen.visible
    return { x: this.dice.between(0, width), y: this.dice.between(0, height) }
  }
}

/** A client that restarts has no canvas yet. */
export const hasPanel = ({ client }: Game): boolean => (client.serviceInUse('ui')?.GetPopViewNum() ?? 0) > 0

const pathOf = (node: Node, depth = 4): string =>
  node.parent && depth > 1 ? `${pathOf(node.parent, depth - 1)}/${node.name}` : node.name

const placeOf = ({ x, y }: Point) => `(${Math.round(x)}, ${Math.round(y)})`

const nameOf = ({ node, point }: Partial<Spot> & { point: Point }) =>
  node ? `${pathOf(node)} ${placeOf(point)}` : placeOf(point)
