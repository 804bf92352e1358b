import type { Page } from 'playwright-core'
import type { Eyes } from './eyes'
import type { GamePage } from './GamePage'
import type { Spot } from './Player'

declare const eyes: Eyes

type Belongings = ReturnType<Eyes['belongings']>

/** Plays on the home island with a finger. Places are position ids: 12024 is the cell (12, 24). */
export class Islander {
  private readonly page: Page

  constructor(private readonly game: GamePage) {
    this.page = game.page
  }

  async comesHome(): Promise<void> {
    await this.game.reachHome()
    await this.page.addScriptTag({ type: 'module', url: '/tests/browser/eyes.ts' })
    await this.isHome()
  }

  owns(): Promise<Belongings> {
    return this.page.evaluate(() => eyes.belongings())
  }

  /** Waits until the player's things are so. */
  async sees(isSo: (now: Belongings) => boolean, what: string): Promise<void> {
    await this.game.until(async () => isSo(await this.owns()), `He never ${what}`)
    await this.game.draw()
  }

  async tap(place: number): Promise<void> {
    const { x, y } = await this.find(place, true)
    await this.page.touchscreen.tap(x, y)
    await this.game.wait(0.3)
  }

  async drag(from: number, to: number): Promise<void> {
    await this.carry(await this.find(from, true), await this.find(to))
  }

  /** Drags a card out of the build bar. */
  async build(card: string, place: number): Promise<void> {
    const { x, y } = await this.find(place, true)
    await this.press('Build')
    // The bar comes up card by card.
    await this.game.wait(1.5)
    // The building hangs above the finger.
    await this.carry(await this.look(`BuildingListPanel/${card}`), { x, y: y + 28 })
  }

  /** Taps what has this name or text, as soon as he has seen it. */
  async press(target: string): Promise<void> {
    const { x, y } = await this.look(target)
    await this.game.wait(0.5)
    await this.page.touchscreen.tap(x, y)
    await this.game.wait(0.3)
  }

  finds(target: string): Promise<boolean> {
    return this.page.evaluate(target => eyes.thing(target) !== null, target)
  }

  /** There, and home again. */
  async visitFriend(): Promise<void> {
    await this.page.evaluate(() => eyes.visitFriend())
    await this.game.until(() => this.page.evaluate(() => eyes.isVisiting()), 'He never reached his friend')
    // The curtain opens.
    await this.game.wait(1)
    await this.press('BtnHome')
    await this.isHome()
  }

  private find(place: number, comes = false): Promise<Spot> {
    return this.page.evaluate(([place, comes]) => eyes.place(place, comes), [place, comes] as const)
  }

  /** Finds the target as soon as it stands still. */
  private look(target: string): Promise<Spot> {
    let last: Spot | null = null
    const see = async () => {
      const before = last
      last = await this.page.evaluate(target => eyes.thing(target), target)
      return last && before && Math.hypot(last.x - before.x, last.y - before.y) < 1 ? last : null
    }
    return this.game.until(see, `There is no "${target}" on the screen`)
  }

  private async carry(from: Spot, to: Spot): Promise<void> {
    const { mouse } = this.page
    await mouse.move(from.x, from.y)
    await mouse.down()
    for (let step = 1; step <= 10; step++) {
      await mouse.move(from.x + ((to.x - from.x) * step) / 10, from.y + ((to.y - from.y) * step) / 10)
      await this.game.wait(0.03)
    }
    await mouse.up()
  }

  private async isHome(): Promise<void> {
    await this.game.until(() => this.page.evaluate(() => eyes.isHome()), 'He never came home')
    await this.game.wait(1)
    await this.game.draw()
  }
}
