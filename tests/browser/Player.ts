import { type Browser, chromium, type Page } from 'playwright-core'
import { inject } from 'vitest'
import type { Node } from '@/engine'
import type { Handles } from '@/engine/view/heldStill'
import { comparePicture } from './comparePicture'
import { PATIENCE } from './GamePage'
import { passTime } from './passTime'

declare const clock: Handles['clock']
declare const engine: Handles['engine']

let browser: Promise<Browser> | undefined

export interface Spot {
  x: number
  y: number
}

/** Plays the game in a real browser, by what is on the screen. Time passes only when he waits. */
export class Player {
  private constructor(
    readonly page: Page,
    private readonly errors: string[],
  ) {}

  static async come(size = { width: 320, height: 568 }): Promise<Player> {
    browser ??= chromium.connect(inject('browser'))
    const page = await (await browser).newPage({ viewport: size })
    page.setDefaultTimeout(PATIENCE)
    const errors: string[] = []
    page.on('pageerror', error => errors.push(String(error.stack)))
    page.on('console', message => message.type() === 'error' && errors.push(message.text()))
    return new Player(page, errors)
  }

  async leave(): Promise<void> {
    await this.page.context().close()
  }

  async open(address: string): Promise<void> {
    if (this.page.url() === 'about:blank') await this.page.goto(new URL(address, inject('page')).href)
    else
      await this.page.evaluate(address => {
        history.pushState(null, '', address)
        dispatchEvent(new PopStateEvent('popstate'))
        // Chance repeats itself in each scene.
        Object.assign(clock, { seed: 1 })
      }, address)
    const ready = this.page.waitForSelector('html[data-ready]', { state: 'attached' })
    await ready.catch(error => {
      throw new Error([error.message, ...this.errors].join('\n'))
    })
    // The first picture asks for what it needs, such as fonts.
    await this.wait(0.1)
    await this.page.evaluate(() => document.fonts.ready)
    await this.wait(0.1)
  }

  wait(seconds: number): Promise<void> {
    return passTime(this.page, seconds)
  }

  /** The window's new size reaches the game in the browser's own time. */
  async resize(size: { width: number; height: number }): Promise<void> {
    await this.page.setViewportSize(size)
    await this.page.waitForFunction(height => engine.screen.frame.height === height, size.height)
    await this.wait(0.1)
  }

  /** Leaves out of the picture what looks different elsewhere, by the texts on it. */
  async hide(...texts: string[]): Promise<void> {
    await this.page.evaluate(texts => {
      for (const shown of engine.stage.scene!.getComponentsInChildren(engine.TextRenderer))
        if (texts.some(text => shown.text.includes(text))) shown.node.opacity = 0
    }, texts)
    await this.wait(0.1)
  }

  /** Where on the page a node's middle is seen, by the path from the scene's root; its last names will do. */
  async find(path: string): Promise<Spot> {
    return this.page.evaluate(path => {
      const { ownRect, screen, stage, toWorld, worldToScreen } = engine
      const search = (node: Node): Node | null => {
        let found = node.find(path)
        for (const child of node.children) found ??= search(child)
        return found
      }
      const node = search(stage.scene!)
      if (!node) throw new Error(`There is no "${path}" on the screen`)
      const box = ownRect(node)
      const middle = toWorld(node, { x: box.x + box.width / 2, y: box.y + box.height / 2 })
      const { x, y } = worldToScreen(node, middle)
      return { x: x / screen.scale, y: (screen.visible.height - y) / screen.scale }
    }, path)
  }

  async tap(path: string): Promise<void> {
    const { x, y } = await this.find(path)
    await this.page.mouse.click(x, y)
    await this.wait(0.2)
  }

  async press(path: string): Promise<void> {
    const { x, y } = await this.find(path)
    await this.page.mouse.move(x, y)
    await this.page.mouse.down()
  }

  /** Drags a node by these page pixels, to the right and down. */
  async drag(path: string, { x, y }: Spot): Promise<void> {
    const from = await this.find(path)
    await this.press(path)
    for (let step = 1; step <= 5; step++) {
      await this.page.mouse.move(from.x + (x * step) / 5, from.y + (y * step) / 5)
      await this.wait(0.05)
    }
    await this.page.mouse.up()
  }

  async write(text: string): Promise<void> {
    await this.page.keyboard.type(text)
    await this.wait(0.05)
  }

  /** All texts on the screen. */
  async read(): Promise<string[]> {
    return this.page.evaluate(() => {
      const texts = engine.stage.scene!.getComponentsInChildren(engine.TextRenderer)
      return texts.filter(text => text.node.activeInHierarchy).map(text => text.text)
    })
  }

  /** Fails when the screen isn't what it was; see `comparePicture`. */
  async look(name: string): Promise<void> {
    await comparePicture(name, await this.page.screenshot())
    if (this.errors.length > 0) throw new Error(`The page reported:\n${this.errors.splice(0).join('\n')}`)
  }
}
