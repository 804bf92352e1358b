/*
 * Drives lists, nested lists and pages with simulated fingers, wheel turns and calls from code,
 * then compares offsets and the events that came out. One fake host serves the whole file, and
 * glides and timed scrolling go on when a test advances its clock. `lay` builds the node tree and
 * feeds `log`; the setup before each test replaces the scene and empties that log.
 */
import { beforeEach, expect, test } from 'vitest'
import {
  Button,
  director,
  drag,
  FakeHost,
  installHost,
  Node,
  PageView,
  press,
  Scene,
  ScrollView,
  stage,
  tap,
  touches,
} from '@/engine'
import { turnWheel } from '../touch/wheel'

const clock = new FakeHost()
installHost(clock)
director.run()

let scene: Scene
let log: string[]

const EVENTS = [
  'scroll-began',
  'scroll-ended',
  'scroll-to-top',
  'scroll-to-bottom',
  'scroll-to-left',
  'scroll-to-right',
]

/** Puts a list of 400 × 600 around a content and notes all its events but 'scrolling'. */
function lay<L extends ScrollView>(list: L, width: number, height: number, parent: Node = scene): L {
  const node = new Node('list')
  const view = new Node('view')
  const content = new Node('content')
  node.setPosition(320, 500)
  for (const box of [node, view]) box.setSize(400, 600)
  content.setSize(width, height)
  node.addChild(view)
  view.addChild(content)
  list.content = content
  node.addComponent(list)
  for (const event of EVENTS) node.on(event, () => log.push(event.replace('scroll-', '')))
  parent.addChild(node)
  return list
}

/** A long list whose contents are one button. */
function layRow() {
  const list = lay(new ScrollView(), 400, 5000)
  const row = new Node('row')
  row.setSize(400, 5000)
  row.on('click', () => log.push('click'))
  list.content.addChild(row)
  row.addComponent(Button)
  return { list, row }
}

const bothWays = () => Object.assign(new ScrollView(), { horizontal: true })

/** A quick swipe by a real finger: it takes time. */
function swipe(node: Node, x: number, y: number) {
  const finger = press(node)
  // Five moves of 16 ms each: a swipe of 100 covers 20 pixels a step, about 1250 a second. Without
  // the clock moving there would be no time to measure a speed over.
  for (let step = 0; step < 5; step++) {
    clock.advance(0.016)
    finger.move(x / 5, y / 5)
  }
  finger.lift()
}

beforeEach(() => {
  touches.cancelAll()
  scene = new Scene()
  stage.run(scene)
  log = []
})

test.each([0, 0.5, 1])('with the anchors at %d offsets count from the start edges', anchor => {
  const list = lay(bothWays(), 1000, 1000)
  const { content } = list
  content.setAnchor(anchor)
  content.parent!.setAnchor(1 - anchor)
  // The view is 400 × 600, so the range is 1000 - 400 = 600 across and 1000 - 600 = 400 down; 9999
  // is clamped to 400.
  list.scrollTo({ x: 100, y: 9999 })
  expect([list.offset, list.maxOffset]).toEqual([
    { x: 100, y: 400 },
    { x: 600, y: 400 },
  ])
  list.scrollToFraction({ x: 0.5 })
  list.scrollToTop()
  expect(list.offset).toEqual({ x: 300, y: 0 })
  content.setSize(1200, 2000)
  expect(list.offset).toEqual({ x: 300, y: 0 })
  list.scrollToBottom()
  // From 2000 - 600 = 1400 the offset is cut to the new end, 700 - 600 = 100. A content shorter
  // than the view has its end at 0.
  content.height = 700
  expect(list.offset.y).toBe(100)
  content.height = 10
  expect(list.offset.y).toBe(0)
  expect(log).toEqual([])
})

test('a list opens at its beginning, or where code put it before', () => {
  const group = new Node()
  const [first, second] = [lay(new ScrollView(), 400, 1000, group), lay(new ScrollView(), 400, 1000, group)]
  // The group is not in the scene yet, so this runs before `onLoad`, which keeps the offset of a
  // list that code has placed instead of starting at 0.
  second.scrollToBottom()
  scene.addChild(group)
  expect([first.offset.y, second.offset.y]).toEqual([0, 400])
})

test('across its own direction a list leaves the content where it is', () => {
  const { node, content } = lay(new ScrollView(), 300, 1000)
  content.x = 20
  swipe(node, 10, 500)
  // The content shrinks while the list is still moving, yet `axes` holds just 'y', so x = 20
  // survives both.
  content.setSize(200, 800)
  clock.advance(3)
  expect([content.x, log.at(-1)]).toEqual([20, 'ended'])
})

test('it follows the finger, and takes the touch of a row only after travel along its own axis', () => {
  const list = lay(new ScrollView(), 400, 1000)
  const row = new Node('row')
  row.setSize(400, 100)
  list.content.addChild(row)
  row.addComponent(Button)
  for (const type of ['click', 'touch-cancel']) row.on(type, () => log.push(type))
  press(row).move(5, 9).lift()
  expect(log).toEqual(['click'])
  const across = press(row).move(30, 12)
  list.vertical = false
  across.move(0, 200)
  expect([log.length, list.offset.y]).toEqual([1, 0])
  across.lift()
  list.vertical = true
  log = []
  // The first move, 60 up against 2 across, takes the touch from the row; after that the direction
  // no longer matters, and 60 + 40 give the offset 100 while x stays 0.
  drag(row, { x: 2, y: 60 }, { x: 50, y: 40 })
  expect(list.offset).toEqual({ x: 0, y: 100 })
  expect(log).toEqual(['touch-cancel', 'began', 'ended'])
})

test('a list that reloads itself at its bottom asks for one page a drag, and for none by itself', () => {
  let rows = 0
  let requests = 0
  const list = lay(new ScrollView(), 400, 0)
  const reload = () => {
    const { offset } = list
    list.stop()
    list.content.height = rows * 100
    // The detour over the top moves the list by code in the middle of a drag. It must neither tell
    // an edge nor make the list forget that it has told the bottom.
    list.scrollToTop()
    list.scrollTo(offset)
  }
  list.node.on('scroll-to-bottom', () => {
    requests++
    if (rows < 60) rows += 30
    reload()
  })
  const swipes = (y: number) => {
    swipe(list.node, 0, y)
    clock.advance(3)
    return [requests, rows]
  }
  // An empty content has both edges at 0. Pulled down it meets the top, and swinging back up to 0
  // must not count as the bottom.
  expect(swipes(-200)).toEqual([0, 0])
  expect(swipes(200)).toEqual([1, 30])
  list.scrollToBottom()
  reload()
  list.scrollToTop()
  list.scrollToBottom(0.5)
  clock.advance(1)
  expect(requests).toBe(1)
  expect(swipes(200)).toEqual([2, 60])
  expect(swipes(20)).toEqual([2, 60])
  list.scrollToBottom()
  // All 60 rows are there, so the height stays 6000 and the list swings back to its end; `told`
  // keeps the request at one.
  expect(swipes(300)).toEqual([3, 60])
  expect(swipes(-300)).toEqual([3, 60])
  expect(list.offset.y).toBeLessThan(5400)
})

test('a swiped list glides on, swings back from past its edge and tells each edge once', () => {
  const list = lay(new ScrollView(), 400, 1000)
  swipe(list.node, 0, 100)
  const { y } = list.offset
  clock.advance(0.1)
  expect(list.offset.y).toBeGreaterThan(y + 20)
  swipe(list.node, 0, 300)
  expect(list.offset.y).toBeGreaterThan(400)
  clock.advance(2)
  expect(list.offset.y).toBe(400)
  // The second press halts the first glide without telling 'ended', hence two 'began' in a row and
  // a single 'ended' once the list rests at 400.
  expect(log).toEqual(['began', 'began', 'to-bottom', 'ended'])
  press(list.node).move(0, -20).move(0, -20)
  list.node.active = false
  expect(list.offset.y).toBe(360)
})

test('the finger that stops a gliding list takes no row; on one that creeps or rests it does', () => {
  const { list, row } = layRow()
  swipe(list.node, 0, 100)
  log = []
  // Also at once, where the finger has just lifted.
  tap(list.node)
  const { y } = list.offset
  clock.advance(1)
  expect([list.offset.y, log]).toEqual([y, ['ended']])
  swipe(list.node, 0, 100)
  // By now the glide is slower than `CREEPING`, 100 pixels a second, but still moves, so the row
  // gets the tap.
  clock.advance(1.3)
  const before = list.offset.y
  clock.advance(0.1)
  expect(list.offset.y).toBeGreaterThan(before)
  log = []
  tap(row)
  expect(log).toContain('click')
  // Pulled past its end, it stands still before it turns back, and comes to rest there.
  list.scrollToBottom()
  const finger = press(list.node).move(0, 200)
  clock.advance(0.5)
  finger.move(0, 0).lift()
  log = []
  tap(row)
  expect(log).not.toContain('click')
  clock.advance(2)
  log = []
  tap(row)
  expect(log).toEqual(['click'])
})

test('a second finger presses no row of a list that is pulled, and goes on from where it is', () => {
  const { list } = layRow()
  const first = press(list.node).move(0, 50)
  const second = press(list.node).move(0, 70)
  expect(list.offset.y).toBe(50)
  first.move(0, 50).lift()
  // The drag starts anew from the finger's previous point, so 100 + 20 = 120; counted from where
  // it was pressed, its earlier 70 would make the list jump to 190.
  second.move(0, 20)
  expect(list.offset.y).toBe(120)
  second.lift()
  expect(log).not.toContain('click')
})

test('timed scrolling tells each frame where it is, but no edge', () => {
  const list = lay(new ScrollView(), 400, 1600)
  const seen: number[] = []
  list.node.on('scrolling', () => seen.push(list.offset.y))
  list.scrollToFraction({ y: 1 }, 0.5)
  clock.advance(0.25)
  // Fifteen calls in 0.25 seconds are 60 frames a second. At half the time `easeOut` has covered 1
  // - 0.5 ** 3 = 0.875 of the way.
  expect(seen).toHaveLength(15)
  expect(seen[7]).toBeGreaterThan(seen[6]!)
  clock.advance(0.5)
  expect([seen.at(-1), log]).toEqual([1000, ['ended']])
})

test('of nested lists the one along whose axis the finger goes scrolls', () => {
  const pages = lay(Object.assign(bothWays(), { vertical: false }), 1200, 600)
  const rows = lay(new ScrollView(), 400, 1200, pages.content)
  rows.node.setPosition(-400, 0)
  drag(rows.node, { x: 0, y: 100 }, { x: -100, y: 0 })
  expect([rows.offset.y, pages.offset.x]).toEqual([100, 0])
  drag(rows.node, { x: -100, y: 0 }, { x: 0, y: 100 })
  expect([rows.offset.y, pages.offset.x]).toEqual([100, 100])
})

test('a swipe turns one page and tells so; code turns pages silently', () => {
  const view = lay(new PageView(), 0, 600)
  const turned: number[] = []
  view.node.on('page-turned', () => turned.push(view.pageIndex))
  for (const name of 'abc') view.addPage(new Node(name))
  expect(view.pages.map(page => page.x)).toEqual([-400, 0, 400])
  swipe(view.node, -90, 0)
  clock.advance(1)
  expect([view.offset.x, turned]).toEqual([400, [1]])
  drag(view.node, { x: -150, y: 0 })
  clock.advance(1)
  expect([view.offset.x, turned]).toEqual([400, [1]])
  view.turnTo(view.pageIndex + 1)
  clock.advance(1)
  expect([view.offset.x, turned]).toEqual([800, [1]])
  view.destroyPages()
  expect([view.pageIndex, view.offset.x, view.pages.length]).toEqual([0, 0, 0])
})

test('the wheel scrolls a list up to its edge, also one that runs across, and turns one page', () => {
  const turn = (y: number) => turnWheel({ x: 320, y: 500 }, { x: 0, y })
  const list = lay(new ScrollView(), 400, 1000)
  turn(300)
  turn(300)
  // 300 + 300 is cut to 400, but the aim of 600 meets the bottom. A turn of the wheel begins and
  // ends at once, without a glide.
  expect([list.offset.y, log]).toEqual([400, ['began', 'ended', 'began', 'to-bottom', 'ended']])
  const strip = lay(Object.assign(new ScrollView(), { horizontal: true, vertical: false }), 1000, 600)
  turn(50)
  expect(strip.offset.x).toBe(50)
  const pages = lay(new PageView(), 0, 600)
  for (let i = 0; i < 3; i++) pages.addPage(new Node())
  // No time passes between the two turns, and together they turn one page.
  turn(50)
  turn(50)
  expect(pages.pageIndex).toBe(1)
})
