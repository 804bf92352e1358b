import { builtPanels } from '#/tests/builtPanels'
import type { Game } from '#/tests/play'
import type { Spot } from '#/tests/play/program/reach'
import type { Node, Point } from '@/engine'
import { Ear, Glance } from './Glance'

/** Controls that end what the player is doing. They are tried when nothing else is left. */
const WAY_OUT = /^(close|back|cancel|veil|btn_back|closeNode|btn_Home|BtnWorld)$/i
/** After one of these there would be less to see: no alliance, another character, another language. */
const LEAVE_ALONE =
  /AllianceMainSetting\/.*(GiveUpLeader|Dissolution|Leave)$|ChooseLanguagePanel\/(?!close)|ChooseServerPanel\/.*rows\/|ServerListPanel\/.*\/(servers|characters)\/|DevSwitch|testBtns/i
/** A control is tapped again at most so often, to get back to what it had opened. */
const MOST_RETURNS = 25
/** So many tries must close a panel; a battle takes its time. */
const MOST_BACKS = 60

interface Control {
  taps: number
  /** The controls that have appeared after a tap on it. */
  opens: Set<Control>
  isSpent: boolean
}

/**
 * Taps every control once, depth first. Controls are known by their path without digits, so the rows of a list count
 * as one. When a panel closes before all of it was tried, he goes back to the control that opened it.
 */
export class Walker {
  private readonly controls = new Map<string, Control>()
  /** What he has tapped since he last saw the main screen. */
  trail: string[] = []
  /** The names of the panels that he has seen. */
  readonly panels = new Set<string>()
  /** Lit buttons that nothing has answered, with the taps that led there. */
  readonly dead = new Map<string, string>()
  /** Those that make no sound. */
  readonly silent = new Set<string>()
  private readonly ear: Ear
  /** What can be tapped now. To find it takes long, so he looks around only after the clock has moved. */
  private reachable: [Spot, Control][] = []

  constructor(
    private readonly game: Game,
    /** Runs after each tap. */
    private readonly inspect: () => void,
    private readonly touch = async (point: Point) => new game.client.engine.Finger(point).lift(),
    /** Whether he looks for lit buttons that nothing answers, which takes a while at each tap. */
    private readonly isWatchful = true,
  ) {
    this.ear = new Ear(game)
  }

  /** Walks until all that can be reached from here has been tried. */
  async walk(mostTaps = Infinity): Promise<void> {
    this.lookAround()
    for (let taps = 0; taps < mostTaps; taps++) {
      const choice = this.choose()
      if (choice) await this.tap(choice)
      else if (this.isAtRest) return
      else await this.goBack()
    }
  }

  private get isAtRest() {
    const { service, isPlaying } = this.game.client
    return isPlaying() && service('ui').GetPopViewNum() === 0
  }

  private lookAround() {
    this.reachable = this.game.client.reach
      .controls()
      .filter(({ node }) => !isLeftAlone(node))
      .map(spot => [spot, this.controlOf(spot.node)])
  }

  private controlOf(node: Node): Control {
    const key = keyOf(node)
    if (!this.controls.has(key)) this.controls.set(key, { taps: 0, opens: new Set(), isSpent: false })
    return this.controls.get(key)!
  }

  private choose(): Spot | undefined {
    const here = this.reachable.filter(([{ node }]) => !isWayOut(node))
    const untried = here.findLast(([, { taps }]) => taps === 0)
    const near = new Set(here.map(([, control]) => control))
    return (untried ?? here.findLast(([, control]) => leadsOn(control, new Set(near))))?.[0]
  }

  private async tap({ node, point }: Spot) {
    const { game } = this
    const control = this.controlOf(node)
    const before = new Set(this.reachable.map(([, one]) => one))
    if (this.isAtRest && this.trail.length > 8) this.trail = this.trail.slice(-2)
    this.trail.push(pathOf(node))
    const glance = this.isWatchful && this.isLit(node) ? new Glance(game, this.ear) : undefined
    const path = pathOf(node, 12)
    // It may have come a moment ago, at the end of another's motion.
    await game.wait(0.3)
    const { sounds } = this.ear
    this.ear.pressed = null
    await this.touch(point)
    const isAnswered = glance?.isAnsweredAtOnce
    // On the map the things themselves answer, each in its own time.
    const wasPressed = this.ear.pressed === node && /\/UICanvas\//.test(path)
    if (glance && wasPressed && this.ear.sounds === sounds) this.silent.add(path)
    if (node.isValid) node.getComponent(game.client.engine.EditBox)?.endEditing()
    await this.settle()
    if (glance && !isAnswered && !glance.isAnswered) this.dead.set(path, this.trail.slice(-6).join('\n    '))
    const appeared = this.reachable.filter(([spot, one]) => !before.has(one) && !isWayOut(spot.node))
    for (const [, one] of appeared) control.opens.add(one)
    control.isSpent = ++control.taps > MOST_RETURNS || !appeared.some(([, one]) => isOpenEnd(one, before))
  }

  /** A disabled button looks so, and the chosen one of several stays chosen. */
  private isLit(node: Node) {
    const { Button, Toggle } = this.game.client.engine
    const button = node.getComponent(Button)
    return button?.enabled && button.interactable && !(button instanceof Toggle && button.isChecked)
  }

  /** Leaves the panel in front. The back key closes all panels at once, so their own buttons come first. */
  private async goBack() {
    const { game } = this
    const { keys, BACK_KEY, Finger } = game.client.engine
    const open = () => game.client.service('ui').popLayer.children
    const panel = open().at(-1)
    const isStuck = () => !this.isAtRest && open().some(one => one === panel)
    for (let tries = 0; tries < MOST_BACKS && isStuck(); tries++) {
      const out = this.reachable.findLast(([{ node }]) => isWayOut(node))?.[0]
      if (out && tries % 3 !== 2) new Finger(out.point).lift()
      else keys.press(BACK_KEY)
      await this.settle()
    }
    if (isStuck()) throw new Error(`No way out of ${panel?.name}: ${game.screenTexts().join(' | ')}`)
  }

  private async settle(questions = 3): Promise<void> {
    const { game } = this
    await game.wait(0.7)
    for (let waited = 0; waited < 30 && !game.client.isPlaying(); waited++) await game.wait(1)
    for (const name of builtPanels) if (game.client.service('ui').getUIByUIData(name)) this.panels.add(name)
    this.inspect()
    this.lookAround()
    // He says yes to every question.
    const yes = this.reachable.find(([{ node }]) => node.name === 'button_yes')?.[0]
    if (!yes || questions === 0) return
    await this.touch(yes.point)
    await this.settle(questions - 1)
  }
}

const isOpenEnd = (control: Control, passed: Set<Control>) =>
  control.taps === 0 || leadsOn(control, new Set(passed))

/** Whether something untried lies behind the control. */
function leadsOn(control: Control, passed: Set<Control>): boolean {
  if (control.isSpent) return false
  passed.add(control)
  return [...control.opens].some(next => !passed.has(next) && (next.taps === 0 || leadsOn(next, passed)))
}

export const isWayOut = (node: Node): boolean => WAY_OUT.test(node.name)

export const isLeftAlone = (node: Node): boolean => LEAVE_ALONE.test(pathOf(node, 12))

const pathOf = (node: Node, depth = 7): string =>
  node.parent && depth > 1 ? `${pathOf(node.parent, depth - 1)}/${node.name}` : node.name

/** Tabs keep their one digit, and those of the activities their ids; other long numbers are ids of rows. */
export const keyOf = (node: Node): string =>
  pathOf(node, 12).replace(/(?<!\b(strip\/view\/content|views)\/\d*)\d{2,}/g, '')
