import type { Page } from 'playwright-core'
import type { Eyes } from './eyes'
import type { Spot } from './Player'

declare const eyes: Eyes

type Belongings = ReturnType<Eyes['belongings']>

/** Plays on the home island with a finger, in real time. Places are position ids: 12024 is the cell (12, 24). */
export class Islander {
  constructor(private readonly page: Page) {}

  async comesHome(): Promise<void> {
    await this.page.addScriptTag({ type: 'module', url: '/tests/browser/eyes.ts' })
    await this.page.waitForFunction(() => eyes.isHome())
  }

  owns(): Promise<Belongings> {
    return this.page.evaluate(() => eyes.belongings())
  }

  /** Waits until the player's things are so. */
  async sees(isSo: (now: Belongings) => boolean, what: string): Promise<void> {
    await this.until(async () => isSo(await this.owns()), `He never ${what}`)
  }

  async tap(place: number): Promise<void> {
    const { x, y } = await this.find(place, true)
    await this.page.mouse.click(x, y)
  }

  async drag(from: number, to: number): Promise<void> {
    await this.carry(await this.find(from, true), await this.find(to))
  }

  /** Drags a card out of the build bar. */
  async build(card: string, place: number): Promise<void> {
    const { x, y } = await this.find(place, true)
    await this.press('Build')
    // A busy machine is late to show that the bar comes up, card by card.
    await this.page.waitForTimeout(1500)
    // The building hangs above the finger.
    await this.carry(await this.look(`BuildingListPanel/${card}`), { x, y: y + 28 })
  }

  /** Taps what has this name or text, as soon as it is there. */
  async press(target: string): Promise<void> {
    const { x, y } = await this.look(target)
    await this.page.mouse.click(x, y)
  }

  /** There, and home again. */
  async visitFriend(): Promise<void> {
    await this.page.evaluate(() => eyes.visitFriend())
    await this.page.waitForFunction(() => eyes.isVisiting())
    // The curtain opens.
    await this.page.waitForTimeout(1000)
    await this.press('BtnHome')
    await this.page.waitForFunction(() => eyes.isHome())
  }

  private find(place: number, comes = false): Promise<Spot> {
    return this.page.evaluate(([place, comes]) => eyes.place(place, comes), [place, comes] as const)
  }

  /** As soon as it stands still. */
  private look(target: string): Promise<Spot> {
    let last: Spot | null = null
    const see = async () => {
      const before = last
      last = await this.page.evaluate(target => eyes.thing(target), target)
      return last && before && Math.hypot(last.x - before.x, last.y - before.y) < 1 ? last : null
    }
    return this.until(see, `There is no "${target}" on the screen`)
  }

  private async carry(from: Spot, to: Spot): Promise<void> {
    const { mouse } = this.page
    await mouse.move(from.x, from.y)
    await mouse.down()
    for (let step = 1; step <= 10; step++) {
      await mouse.move(from.x + ((to.x - from.x) * step) / 10, from.y + ((to.y - from.y) * step) / 10)
      await this.page.waitForTimeout(30)
    }
    await mouse.up()
  }

  private async until<T>(ask: () => Promise<T>, complaint: string): Promise<NonNullable<T>> {
    for (let tries = 0; tries < 300; tries++) {
      const answer = await ask()
      if (answer) return answer
      await this.page.waitForTimeout(100)
    }
    throw new Error(complaint)
  }
}
