import { setTimeout as sleep } from 'node:timers/promises'

const SIZES = {
  phone: { width: 390, height: 844 },
  tablet: { width: 768, height: 1024 },
  desktop: { width: 1280, height: 720 },
}
const PLAYERS = ['new', 'finished', 'rich', 'day10', 'day30', 'day60', 'day85']
/** The client's complaint about a slow panel says nothing on a development server. */
const SLOW_LOAD = /优化建议/
const START_MS = 180_000
const FIND_MS = 12_000

/** One page of the game. Its methods are the steps of `npm run look`; `looking` is tests/browser/looking.ts. */
export class Tab {
  /** Milliseconds until an answer. */
  delay = 0
  isOnline = true
  #sockets = new Set()

  static async make(browser, wishes, folder, problems) {
    const words = wishes.split(' ').filter(Boolean)
    const take = isIt => words.splice(words.findIndex(isIt) >>> 0, 1)[0]
    const viewport = SIZES[take(word => word in SIZES) ?? 'phone']
    const path =
      take(word => word[0] === '/') ?? `/?quiet&player=${take(word => PLAYERS.includes(word)) ?? 'finished'}`
    const page = await browser.newPage({ viewport, locale: words[0] ?? 'en', deviceScaleFactor: 1.5 })
    page.on('pageerror', error => problems.push(String(error.stack)))
    page.on('console', message => {
      if (message.type() === 'error' && !SLOW_LOAD.test(message.text())) problems.push(message.text())
    })
    const tab = new Tab()
    // The development server's own socket would reload the page in the middle of a game: an edit is only noted.
    await page.routeWebSocket(/\?token=/, socket => {
      socket.connectToServer().onMessage(message => {
        if (/"type":"(full-reload|update)"/.test(message)) tab.isStale = true
      })
    })
    await page.routeWebSocket(
      url => !url.searchParams.has('token'),
      socket => tab.#carry(socket),
    )
    await page.addInitScript(slowFrames)
    const loading = new Set()
    page.on('request', request => loading.add(request))
    for (const end of ['requestfinished', 'requestfailed']) page.on(end, request => loading.delete(request))
    return Object.assign(tab, { page, path, folder, loading })
  }

  async visit(address) {
    this.isStale = false
    await this.page.goto(new URL(this.path, address).href, { timeout: START_MS })
    await this.#arrive()
  }

  async reload() {
    this.isStale = false
    await this.page.reload({ timeout: START_MS })
    await this.#arrive()
  }

  close() {
    return this.page.context().close()
  }

  /** Between calls the page gets few frames. */
  rest(rests) {
    return this.page.evaluate(ms => void (window.frameMs = ms), rests ? 500 : 33).catch(() => {})
  }

  async size(name) {
    await this.page.setViewportSize(SIZES[name])
    await sleep(500)
  }

  /** The game's line from now on: "off", "on", or the seconds until an answer. */
  line(state) {
    this.isOnline = state !== 'off'
    this.delay = Number(state) * 1000 || 0
    if (!this.isOnline) for (const close of this.#sockets) close()
  }

  /** Half of the delay each way. */
  #carry(socket) {
    if (!this.isOnline) return socket.close()
    const server = socket.connectToServer()
    const close = () => {
      this.#sockets.delete(close)
      for (const end of [socket, server]) end.close()
    }
    this.#sockets.add(close)
    const later = to => message =>
      void setTimeout(() => this.#sockets.has(close) && to.send(message), this.delay / 2)
    socket.onMessage(later(server))
    server.onMessage(later(socket))
    socket.onClose(close)
    server.onClose(close)
  }

  wait(seconds) {
    return sleep(seconds * 1000)
  }

  async until(target) {
    await this.#find(target, START_MS / 2)
  }

  async tap(target) {
    const { x, y } = await this.#find(target)
    await this.page.mouse.click(x, y)
    await sleep(600)
  }

  /** A hasty finger's double tap. */
  async twice(target, pause = 150) {
    const { x, y } = await this.#find(target)
    await this.page.mouse.click(x, y)
    await sleep(Number(pause))
    await this.page.mouse.click(x, y)
    await sleep(600)
  }

  async hold(target) {
    const { x, y } = await this.#find(target)
    await this.page.mouse.click(x, y, { delay: 1200 })
  }

  async drag(source, target) {
    const [from, to] = [await this.#find(source), await this.#find(target)]
    const { mouse } = this.page
    await mouse.move(from.x, from.y)
    await mouse.down()
    for (let share = 0.1; share < 1.05; share += 0.1) {
      await mouse.move(from.x + (to.x - from.x) * share, from.y + (to.y - from.y) * share)
      await sleep(40)
    }
    await mouse.up()
    await sleep(600)
  }

  async type(target, text) {
    await this.tap(target)
    await this.page.keyboard.press('Control+A')
    await this.page.keyboard.type(text)
    await this.page.keyboard.press('Enter')
  }

  async wheel(target, pixels) {
    const { x, y } = await this.#find(target)
    await this.page.mouse.move(x, y)
    await this.page.mouse.wheel(0, Number(pixels))
    await sleep(600)
  }

  /** Closes the topmost panel. Only Android has a key for it, and the page plays another phone. */
  async back() {
    await this.page.evaluate(() => UI.topPanel?.close())
    await sleep(600)
  }

  async shot(name) {
    const path = `${this.folder}/${name || 'screen'}.png`
    // A drawing asks for the pictures and fonts that the next one shows.
    await this.#loaded()
    await this.page.evaluate(() => looking.draw())
    await this.#loaded()
    await this.page.evaluate(() => looking.draw())
    await this.page.screenshot({ path, timeout: START_MS })
    return path
  }

  texts() {
    return this.page.evaluate(() => looking.texts().join(' | '))
  }

  buttons() {
    return this.page.evaluate(() => looking.buttons().join('  '))
  }

  eval(script) {
    return this.page.evaluate(script)
  }

  async #loaded() {
    for (let calm = 0, end = Date.now() + START_MS / 4; calm < 4 && Date.now() < end; await sleep(100))
      calm = this.loading.size > 0 ? 0 : calm + 1
  }

  async #arrive() {
    await this.page.addScriptTag({ type: 'module', url: '/tests/browser/looking.ts' })
    await this.page.waitForFunction(() => window.looking?.isReady(), null, {
      timeout: START_MS,
      polling: 200,
    })
    await sleep(1500)
  }

  /** Where the target is, once it stands still or has had a second to do so: the game takes no tap on what has just come. */
  async #find(target, patience = FIND_MS) {
    const [, x, y] = /^(\d+),(\d+)$/.exec(target) ?? []
    if (x) return { x: Number(x), y: Number(y) }
    let last
    for (let sightings = 0, end = Date.now() + patience; Date.now() < end; await sleep(320)) {
      const now = await this.page.evaluate(target => looking.spot(target), target)
      if (now && last && (Math.hypot(now.x - last.x, now.y - last.y) < 1 || ++sightings > 3)) return now
      last = now
    }
    throw new Error(`It isn't on the screen, which says: ${await this.texts()}`)
  }
}

/** Runs in the page: frames come by a timer whose pace `rest` sets. */
function slowFrames() {
  window.frameMs = 33
  window.requestAnimationFrame = callback => setTimeout(() => callback(performance.now()), window.frameMs)
}
