/*
 * Checks which taps are refused because something else has just come under the finger, with
 * simulated fingers and a clock that moves only when told. Listeners on the buttons write to a
 * shared log; the tap helper moves the clock on, empties the log and returns what one tap added,
 * so a refused tap gives an empty result. Waits within a test add up, because a refused tap
 * doesn't renew what was remembered.
 */
import { beforeEach, expect, test } from 'vitest'
import {
  FakeHost,
  Finger,
  installHost,
  instantiate,
  Label,
  Node,
  PriceTag,
  QuickTaps,
  Scene,
  stage,
  touches,
} from '@/engine'

const SPOT = { x: 200, y: 200 }
let host: FakeHost
let scene: Scene
let log: string[]

function button(name: string, x = SPOT.x, y = SPOT.y, parent: Node = scene): Node {
  const node = new Node(name)
  node.setSize(100, 100)
  node.setPosition(x, y)
  parent.addChild(node)
  for (const kind of ['move', 'end']) node.on(`touch-${kind}`, () => log.push(`${kind}:${name}`))
  return node
}

const label = (text: string, parent: Node) => {
  const node = new Node('words')
  parent.addChild(node)
  return Object.assign(node.addComponent(Label), { text })
}

/** Taps the same spot after so many milliseconds, and tells what heard it. */
function tapAfter(ms: number, x = SPOT.x, y = SPOT.y): string {
  host.advance(ms / 1000)
  log = []
  new Finger({ x, y }).lift()
  return log.join()
}

beforeEach(() => {
  installHost((host = new FakeHost()))
  touches.cancelAll()
  // The glance belongs to one scene, so in a new one the first tap counts at once, though its
  // buttons have only just appeared.
  stage.run((scene = new Scene()))
  host.advance(10)
})

test.each<[string, (first: Node) => void]>([
  ['comes over it', () => button('late')],
  ['was beneath it', first => (first.active = false)],
  ['moves there', ({ parent }) => parent!.find('beside')!.setPosition(SPOT.x, SPOT.y)],
])('a button that %s gets no second tap, but a drag, and taps half a second later', (_, answer) => {
  button('beneath')
  const first = button('first')
  button('beside', 300)
  expect(tapAfter(0)).toBe('end:first')
  answer(first)
  expect([tapAfter(150), tapAfter(150)]).toEqual(['', ''])
  log = []
  // The refused landing is kept until the finger has moved 10 pixels; these 30 turn it into a
  // touch, which logs a move and an end.
  new Finger(SPOT).move(30, 0).lift()
  expect(log).toHaveLength(2)
  // The drag renewed the glance, so the wait runs from its end: 500 is past 450.
  expect(tapAfter(500)).toMatch(/^end:(late|beneath|beside)$/)
})

test('a slow answer counts from when it shows; what comes elsewhere needs less time', () => {
  button('first')
  tapAfter(0)
  host.advance(3)
  button('late')
  expect(tapAfter(100)).toBe('')
  button('elsewhere', 400)
  // 200 pixels away the limit is 300 ms from showing: 200 is too early, 200 + 100 is enough.
  expect([tapAfter(200, 400), tapAfter(100, 400)]).toEqual(['', 'end:elsewhere'])
})

test('quick taps reach what was there before: the same button, its neighbour, the same row of a list drawn anew', () => {
  const list = new Node('list')
  scene.addChild(list)
  const template = button('row', 0, 0, new Node())
  const names = ['Ann, Lv.1', 'Ben, Lv.1']
  const draw = () => {
    list.destroyChildren()
    for (const [i, name] of names.entries()) {
      const row = instantiate(template)
      row.setPosition(SPOT.x, SPOT.y - 100 * i)
      row.on('touch-end', () => log.push(name))
      label(name, row)
      list.addChild(row)
    }
  }
  draw()
  // The last tap lands on the second row, 60 pixels off and so beyond the reach of 48; the redraws
  // below are compared with what it saw there.
  expect([tapAfter(0), tapAfter(90), tapAfter(90, SPOT.x, 140)]).toEqual([names[0], names[0], names[1]])
  names[1] = 'Ben, Lv.2'
  draw()
  // Counts are cut before rows are compared, so both versions read "Ben, Lv.".
  expect(tapAfter(90, SPOT.x, 140)).toBe('Ben, Lv.2')
  names[1] = 'Cleo, Lv.2'
  draw()
  expect(tapAfter(90, SPOT.x, 140)).toBe('')
  tapAfter(600)
  names.shift()
  draw()
  expect(tapAfter(90)).toBe('')
})

test.each<[string, (draw: Node) => Label]>([
  ['on it', draw => label('free', draw)],
  ['beside it', () => label('free', scene)],
  [
    'on a small button, which takes its touches on a larger child',
    draw => {
      button('finger', 0, 0, draw)
      return label('free', draw)
    },
  ],
])('a price that changes %s takes no second tap', (_, write) => {
  const draw = button('draw')
  const price = write(draw)
  const tag = price.node.addComponent(PriceTag)
  // A tag looks for its button among the nodes above it, where a sibling is never found.
  if (price.node.parent === scene) tag.of = draw
  expect(tapAfter(0)).toMatch('end:draw')
  price.text = '100'
  // The taps come 100 and 500 ms after the first one lifted, on either side of 450.
  expect([tapAfter(100), tapAfter(400)]).toEqual(['', expect.stringContaining('end:draw')])
})

test('where a tap too many does no harm a finger from elsewhere is heard at once, but no double tap', () => {
  button('first')
  tapAfter(0)
  for (const x of [SPOT.x, 400]) button(`close ${x}`, x).addComponent(QuickTaps)
  expect([tapAfter(100), tapAfter(50, 400)]).toEqual(['', 'end:close 400'])
})
