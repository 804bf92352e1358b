/*
 * Checks scenes that are heavy to draw or move under the finger, and what happens when the page
 * loses its graphics context. The first three tests share one page and open their scenes in it one
 * after the other. The tests of the lost card each take a page of their own, because they break
 * its drawing.
 */
import { afterAll, beforeAll, expect, test } from 'vitest'
import { Player, type Spot } from './Player'

let player: Player

beforeAll(async () => {
  player = await Player.come()
})
afterAll(() => player.leave())

const open = (scene: string) => player.open(`/?gallery=${scene}&still`)

/** Two fingers land at the first of their spots, go to the second, and rest there: a quick pinch would be a flick. */
async function pinch(...fingers: [Spot, Spot][]) {
  // Playwright's touchscreen only taps with one finger, so the touches go through Chromium's own
  // protocol.
  const screen = await player.page.context().newCDPSession(player.page)
  const spots = fingers.map(([from]) => from)
  const report = (type: 'touchStart' | 'touchMove' | 'touchEnd', touchPoints: Spot[]) =>
    screen.send('Input.dispatchTouchEvent', {
      type,
      touchPoints: touchPoints.map((spot, id) => ({ ...spot, id })),
    })
  await report('touchStart', spots)
  // One at a time: of fingers that move at once, the browser reports now this, now that one first.
  for (const [id, [, to]] of [...fingers.entries()].reverse()) {
    // Each report names both fingers, the resting one too. In the map test the second finger moves
    // first, and their distance shrinks from about 283 to 144 pixels.
    spots[id] = to
    await report('touchMove', spots)
  }
  await player.wait(0.5)
  // An empty list lifts both fingers.
  await report('touchEnd', [])
}

test('long lists', async () => {
  await open('lists')
  await player.wait(0.5)
  await player.drag('ranking', { x: 0, y: -100 })
  await player.wait(2)
  // Whole texts are compared, so "Captain 10" may be there.
  expect(await player.read()).not.toContain('Captain 1')
  await player.tap('last')
  await player.wait(0.5)
  expect(await player.read()).toContain('10000')
  await player.look('lists')
})

test('a map to pan, pinch and flick', async () => {
  await open('map')
  await player.wait(1)
  await player.drag('map', { x: -60, y: 40 })
  await player.wait(1)
  await pinch(
    [
      { x: 60, y: 200 },
      { x: 120, y: 240 },
    ],
    [
      { x: 260, y: 400 },
      { x: 200, y: 360 },
    ],
  )
  await player.wait(0.5)
  await player.look('map')
})

test('ten thousand sprites', async () => {
  await open('batched-sprites')
  // The same time as in the test of the restored card, since both compare with one reference.
  await player.wait(3.6)
  await player.look('batched-sprites')
})

/** A player whose page has lost the graphics card. */
async function comeWithoutCard() {
  const player = await Player.come()
  await player.open('/?gallery=lists&still')
  const card = await player.page.evaluateHandle(
    () => document.querySelector('canvas')!.getContext('webgl2')!.getExtension('WEBGL_lose_context')!,
  )
  await card.evaluate(async card => {
    // The listener must be there before the loss. Capturing lets the window hear an event that is
    // sent to the canvas.
    const lost = new Promise(done => addEventListener('webglcontextlost', done, { capture: true }))
    card.loseContext()
    await lost
  })
  return { player, card }
}

test('what first shows while the graphics card is lost, shows once it is back', async () => {
  const { player, card } = await comeWithoutCard()
  // This page is already open, so the scene changes without a reload and the context stays lost.
  await player.open('/?gallery=batched-sprites&still')
  await card.evaluate(async card => {
    const back = new Promise(done => addEventListener('webglcontextrestored', done, { capture: true }))
    card.restoreContext()
    await back
  })
  await player.wait(3.6)
  await player.look('batched-sprites')
  await player.leave()
})

test('the game starts anew when the graphics card doesn’t come back', async () => {
  const { player } = await comeWithoutCard()
  await player.wait(5)
  // The waiting for the new document begins before the clock moves on, or the event could be
  // missed.
  await Promise.all([player.page.waitForEvent('domcontentloaded'), player.wait(3)])
  await player.leave()
})
