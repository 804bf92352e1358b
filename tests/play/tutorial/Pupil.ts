import { GuideState } from '@/core/const/tutorial'
import type { Node, Point } from '@/engine'
import type { GuideData } from '@/features/tutorial/progress/GuideData'
import type { Game } from '../Game'

/** Panels that go on with a tap anywhere. */
const PAGES = ['NpcPlayerGuidePanel', 'NpcNoticePanel', 'NewGuideNickPanel', 'NewGuideDoctorPanel']
/** The obvious way on in the panels that have one. A question lies over all others. */
const BUTTONS = ['ConfirmPanel/button_yes', 'BattleWinPanel/btn_back']
/** Seconds between two looks at the screen. */
const GLANCE = 0.5
/** Seconds that he may be left without anything to do: the first battle plays this long. */
const PATIENCE = 30

/** A new player who knows nothing: he taps through dialogs, and touches only where a hand points. */
export class Pupil {
  /** What he has done, for the message of a failed test. */
  readonly moves: string[] = []

  constructor(protected readonly game: Game) {}

  get tutorial(): GuideData {
    return this.game.client.service('tutorial')
  }

  /** The tutorial is over, its last dialog is heard, and the build button is there. */
  get isThrough(): boolean {
    return (
      this.tutorial.GuideStep === GuideState.End && !this.tutorial.isTalking && this.game.sees('BtnBuild')
    )
  }

  /** Follows the tutorial until the condition holds. Throws when nothing shows him how to go on. */
  async followUntil(isDone = () => this.isThrough): Promise<void> {
    for (let idle = 0; !isDone(); ) {
      const move = await this.act()
      if (move) this.moves.push(move)
      idle = move ? 0 : idle + GLANCE
      if (idle > PATIENCE || this.moves.length > 200) {
        const screen = this.game.screenTexts().join(' | ')
        throw new Error(
          `Stuck in ${GuideState[this.tutorial.GuideStep]} at "${screen}" after ${this.moves.slice(-30)}`,
        )
      }
      await this.game.wait(GLANCE)
    }
  }

  protected async act(): Promise<string | undefined> {
    const page =
      PAGES.find(name => this.game.sees(name)) ??
      (this.game.sees('GuideNpcNode/tapMark') && 'NewGuideBlockPanel')
    const target = BUTTONS.find(name => this.game.sees(name)) ?? (page && `${page}/veil`)
    if (target) {
      if (this.game.sees(target)) this.game.tap(target)
      return target
    }
    const { screen, engine, reach } = this.game.client
    const path = screen.find('TipsGuide/path')
    if (path) return this.drag(this.onScreen(path, path.width), this.onScreen(path))
    const hand = screen.find('TipsGuide/Hand') ?? screen.find('TaskGuide/tip')
    if (!hand) return undefined
    new engine.Finger(reach.spotOf(hand).point).lift()
    return 'hand'
  }

  private async drag(from: Point, to: Point) {
    const finger = new this.game.client.engine.Finger(from)
    for (let step = 0; step < 5; step++) {
      finger.move((to.x - from.x) / 5, (to.y - from.y) / 5)
      await this.game.wait(0.05)
    }
    finger.lift()
    await this.game.wait(1)
    return 'drag'
  }

  private onScreen(node: Node, x = 0): Point {
    const { toWorld, worldToScreen } = this.game.client.engine
    return worldToScreen(node, toWorld(node, { x, y: 0 }))
  }
}
