import type { Game } from '#/tests/play'
import { isLeftAlone, isWayOut, keyOf } from '#/tests/walk/Walker'
import type { Node } from '@/engine'
import type { PanelName } from '@/ui/panels'
import { argumentsOf, bringThings } from '../things'
import { done, failed, HeldAnswers, refused } from './HeldAnswers'

/** What he taps from the opening of a panel on, by the paths of the controls. */
type Way = readonly string[]

const [LONGEST_WAY, MOST_WAYS] = [3, 60]
/** Seconds without a line after which the game asks whether to go on looking for one. */
const GIVEN_UP = 70
/** Seconds from one tap to the next. */
const PAUSE = 0.6
/** So many taps must lead out of every panel. The sign of waiting may keep him for 15 seconds. */
const MOST_TAPS = 30

/** Opens panels, does everything in them that asks the server for something, and has to get out again by touch. */
export class Visitor {
  readonly faults: string[] = []
  /** The controls that he has found, in whichever panel. */
  private readonly known = new Set<string>()
  private readonly answers: HeldAnswers

  constructor(private readonly game: Game) {
    this.answers = new HeldAnswers(game)
  }

  async visit(panel: PanelName): Promise<void> {
    const ways: Way[] = [[]]
    for (const way of ways) {
      if (!(await this.follow(panel, way))) continue
      if (way.length < LONGEST_WAY && ways.length < MOST_WAYS)
        for (const key of this.newControls()) ways.push([...way, key])
      if (this.answers.areAwaited) await this.tryAnswers(panel, way)
      else this.answers.come(done)
    }
  }

  /** He has followed the way, and its answer is still to come. */
  private async tryAnswers(panel: PanelName, way: Way) {
    const { answers, game } = this
    const steps = [panel, ...way.map(key => key.split('/').at(-1))].join(' > ')
    const leave = async (what: string) => {
      const rest = await this.leave()
      if (rest !== undefined) this.faults.push(`${steps}: no way out ${what}. The screen says: ${rest}`)
    }
    answers.come(refused)
    await leave('after a refusal')
    await this.follow(panel, way)
    answers.come(failed)
    await leave('after an error')

    game.online = false
    await this.follow(panel, way)
    await game.stayInBackground(GIVEN_UP / 3600)
    await game.wait(PAUSE)
    game.tap('ConfirmPanel/close')
    await leave('without a line')
    await this.reconnect()
    answers.come(refused)

    await this.follow(panel, way)
    await leave('before the answer')
    await this.follow(panel, way)
    await leave('in the next opening, before the answer to the first')
    await this.follow(panel, way)
    answers.come(done)
    await leave('when the answer comes in a later opening')
  }

  /** What he asks for with the last tap waits for its answer. Returns false if the way has gone. */
  private async follow(panel: PanelName, way: Way): Promise<boolean> {
    const { answers, game } = this
    const { engine, reach, service } = game.client
    await this.goHome()
    bringThings(game)
    answers.areHeld = way.length === 0
    service('ui').OpenUI(panel, ...argumentsOf(game, panel))
    await game.wait(0.8)
    for (const [i, key] of way.entries()) {
      const spot = reach.controls().findLast(({ node }) => keyOf(node) === key)
      if (!spot) return false
      answers.areHeld = i === way.length - 1
      new engine.Finger(spot.point).lift()
      await game.wait(PAUSE)
    }
    return true
  }

  /** Every question has the same button. */
  private newControls(): string[] {
    const controls = this.game.client.reach.controls().map(({ node }) => node)
    const keys = controls
      .filter(node => this.isInPanel(node) && !isWayOut(node) && !isLeftAlone(node))
      .map(keyOf)
    const news = [...new Set(keys)].filter(key => !this.known.has(key) || key.endsWith('/button_yes'))
    for (const key of news) this.known.add(key)
    return news
  }

  /**
   * Taps what looks like a way out, else beside the panel, else whatever there is, from the foot of the screen up. Returns
   * what he reads when he can't get out.
   */
  private async leave(): Promise<string | undefined> {
    const { game } = this
    const { engine, reach } = game.client
    const taps = new Map<Node, number>()
    const rank = (node: Node) =>
      10 * (taps.get(node) ?? 0) + (isWayOut(node) ? 0 : this.isInPanel(node) ? 2 : 1)
    let last: Node | undefined
    for (let tries = 0; tries < MOST_TAPS; tries++) {
      if (this.isOut) return undefined
      const spots = reach.controls().sort((a, b) => rank(a.node) - rank(b.node) || a.point.y - b.point.y)
      // He may be asked whether he is sure.
      const yes = last && isWayOut(last) && spots.find(({ node }) => node.name === 'button_yes')
      const next = yes || spots[0]
      last = next?.node
      if (next) {
        taps.set(next.node, (taps.get(next.node) ?? 0) + 1)
        new engine.Finger(next.point).lift()
      }
      await game.wait(PAUSE)
    }
    return game.screenTexts().slice(-8).join(' | ')
  }

  /** No panel is left, and he can tap the island, the map or the main screen. */
  private get isOut(): boolean {
    const { isPlaying, reach, service } = this.game.client
    if (!isPlaying() || service('ui').GetPopViewNum() > 0) return false
    return reach.controls().some(({ node }) => !this.isInPanel(node))
  }

  private isInPanel(node: Node): boolean {
    const { UICanvasNode } = this.game.client.service('ui')
    for (let above: Node | null = node; above; above = above.parent) if (above === UICanvasNode) return true
    return false
  }

  /** The network is back, and he agrees to connect again. */
  private async reconnect() {
    const { game } = this
    const { NET } = game.client
    game.online = true
    NET.checkLine()
    while (!NET.IsConnected) {
      await game.wait(PAUSE)
      if (game.sees('ConfirmPanel/button_yes')) game.tap('ConfirmPanel/button_yes')
    }
    await game.wait(1)
  }

  private async goHome() {
    const { game } = this
    const { service } = game.client
    service('ui').CloseAllUI()
    await game.wait(0.1)
    for (let tries = 0; service('scenes').CurSceneName !== 'Home'; tries++) {
      if (tries === 10) throw new Error(`No way home: ${game.screenTexts().join(' | ')}`)
      const way = ['btn_Home', 'BtnHome'].find(name => game.sees(name))
      if (way) game.tap(way)
      await game.wait(3)
      service('ui').CloseAllUI()
    }
  }
}
