// The production build in the two other families of browsers. Every browser on an iPhone is WebKit.
import { readFileSync } from 'node:fs'
import type { ServerResponse } from 'node:http'
import { expect, test } from 'vitest'
import { CLIENT, scriptsOf } from './built'
import { openAlone } from './openAlone'
import { PATIENCE, sparePainting } from './Phone'
import { serveBuilt } from './serveBuilt'
import { firstSeen, type Sight } from './sight'

/** Milliseconds without any script, and without a single one: longer than the browsers themselves try again. */
const [OUTAGE, HICCUP] = [4000, 500]

/** The line breaks in the middle of the file. WebKit takes the first half for the whole. */
function sendHalf(response: ServerResponse) {
  response.end = (file: any) => {
    response.write(file.subarray(0, file.length / 2), () => response.destroy())
    return response
  }
}

/** Runs in the page: plays by itself, and tells the server each step. With a `next` address it goes there at the goal. */
async function play(see: typeof firstSeen, goal: 'scene' | 'home', next: string) {
  const tell = (step: string) => fetch(`/step/${step}`)
  const pause = (seconds: number) => new Promise(over => setTimeout(over, seconds * 1000))
  // No real finger is there to be captured.
  Element.prototype.setPointerCapture = () => {}
  const tap = async ({ at: { x, y } }: Sight) => {
    for (const type of ['pointerdown', 'pointerup']) {
      const finger = new PointerEvent(type, { clientX: x, clientY: y, pointerId: 1 })
      document.querySelector('canvas')!.dispatchEvent(finger)
      await pause(0.1)
    }
  }
  /** A tap may meet a cloud or a panel that still moves, so it is repeated until it has had its effect. */
  const tapUntil = async (target: string, isDone: () => boolean) => {
    while (!isDone()) {
      const sight = see([target])
      if (sight) await tap(sight)
      await pause(1)
    }
  }
  const shows = (target: string) => () => see([target]) !== null
  while (goal === 'scene' ? !('probe' in globalThis) : !shows('bagNode')()) await pause(0.5)
  await tell(goal)
  if (next) return location.assign(next)
  await tell('lost')
  await tapUntil('bagNode', shows('close'))
  await pause(2)
  await tell('back')
  await tapUntil('close', () => !shows('close')())
  await tapUntil('bagNode', shows('BagPanel'))
  await tell('bag')
}

const html = readFileSync(`${CLIENT}/index.html`, 'utf8')
const isScript = (url: string) => url.endsWith('.js')

interface Visit {
  isLost: (url: string) => boolean
  /** Milliseconds. */
  outage: number
  goal: 'scene' | 'home'
}

/** The scripts that the page names, each lost alone. The first scene shows that those came which start the game. */
const hiccups = [...html.matchAll(/"([^"]+\.js)"/g)].map(
  ([, file]): Visit => ({
    isLost: url => url === file,
    outage: HICCUP,
    goal: scriptsOf('src/main.ts').includes(file!) ? 'scene' : 'home',
  }),
)
const blackout: Visit = { isLost: isScript, outage: OUTAGE, goal: 'home' }

/** A host of its own for one visit: the browser has none of its files yet. `next` is where the page goes at the goal. */
function serveVisit({ isLost, outage, goal }: Visit, note: (step: string) => void, next = '') {
  const script = `(${sparePainting})();(${play})(${firstSeen}, '${goal}', '${next}')`
  const page = html.replace('</body>', `<script>${script}</script>$&`)
  let last = ''
  /** No such script comes before, however often the page asks. */
  let comesAt = 0
  return serveBuilt('finished', ({ url = '', socket }, response) => {
    const step = url.split('/step/')[1]
    if (isLost(url)) comesAt ||= Date.now() + outage
    if (step) note((last = step))
    else if (last === 'lost' && isScript(url)) sendHalf(response)
    else if (last === 'lost' || (isLost(url) && Date.now() < comesAt)) {
      socket.destroy()
      return true
    }
    const isPage = url.startsWith('/?')
    if (isPage) response.setHeader('content-type', 'text/html; charset=utf-8')
    if (step || isPage) response.end(isPage ? page : '')
    return Boolean(step || isPage)
  })
}

test.concurrent.each(['firefox', 'webkit'] as const)(
  '%s starts the game although a script or all of them are lost at first, and opens a panel whose code was asked for over a lost line',
  async name => {
    const steps: string[] = []
    let finish = () => {}
    const finished = new Promise<void>(resolve => (finish = resolve))
    const note = (step: string) => {
      steps.push(step)
      if (step === 'bag') finish()
    }
    const sites = [await serveVisit(blackout, note)]
    for (const visit of hiccups) sites.unshift(await serveVisit(visit, note, `${sites[0]!.address}?quiet`))
    const end = await openAlone(name, `${sites[0]!.address}?quiet`)
    await Promise.race([finished, new Promise(over => setTimeout(over, 2 * PATIENCE))])
    await end()
    for (const site of sites) site.end()
    const goals = hiccups.map(({ goal }) => goal).reverse()
    expect(steps).toEqual([...goals, 'home', 'lost', 'back', 'bag'])
  },
)
