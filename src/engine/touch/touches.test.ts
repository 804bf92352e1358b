/*
 * Plays fingers and keys against small scenes on a fake host and checks who hears what. Squares
 * get listeners that write to one shared log, and `heard` joins what a single act wrote into one
 * string, so the order of events is tested along with their presence; two tests keep lists of
 * their own instead. The touch state is shared by all tests, so it is reset before each one.
 */
import { beforeEach, expect, test } from 'vitest'
import {
  BACK_KEY,
  BlockInput,
  Camera,
  drag,
  FakeHost,
  installHost,
  keys,
  Mask,
  Node,
  press,
  Scene,
  screen,
  stage,
  type TouchEvent,
  tap,
  touches,
} from '@/engine'

let scene: Scene
let log: string[]
let host: FakeHost

/** A square of 100 around (x, y). */
function square(name: string, x: number, y: number, parent: Node = scene) {
  // The anchor is in the middle: a square at 200 reaches from 150 to 250, and the edge cases below
  // count on that.
  const node = new Node(name)
  node.setSize(100, 100)
  node.setPosition(x, y)
  parent.addChild(node)
  return node
}

/** Notes each touch as "start:name". */
function listening(node: Node, phase = '') {
  // `phase` goes into both the event name and the log, so ":capture" listeners can be told from
  // plain ones on the same node.
  for (const kind of ['start', 'move', 'end', 'cancel'])
    node.on(`touch-${kind}${phase}`, () => log.push(`${kind}:${node.name}${phase}`))
  return node
}

/** What a patient player's touches bring. */
const heard = (act: () => void) => {
  // Emptying the log first drops what came between two acts, such as the cancel that `hits` sends
  // after its probe.
  log = []
  host.advance(0.5)
  act()
  return log.join(' ')
}

/**
 * Tells whether any listening node hears a finger land here. The answer is taken before the
 * cancel, which frees finger 1 for the next probe.
 */
const hits = (x: number, y: number) => {
  const found = heard(() => touches.down(1, { x, y })) !== ''
  touches.cancel(1)
  return found
}

beforeEach(() => {
  installHost((host = new FakeHost()))
  // Some tests leave a finger down, so touches still held from the test before must end before a
  // new scene runs.
  touches.cancelAll()
  scene = new Scene()
  stage.run(scene)
})

test('the topmost interested node owns a touch and hears it after the capture phase, before its ancestors', () => {
  const below = listening(square('below', 200, 200))
  const panel = listening(square('panel', 200, 200))
  const button = listening(square('button', 0, 0, panel))
  listening(panel, ':capture')
  listening(button, ':capture')
  // Nobody listens on the picture, so although it lies on top the touch falls to the button.
  square('picture', 0, 0, button)
  const start = 'start:panel:capture start:button:capture start:button start:panel'
  expect(heard(() => press(button))).toBe(start)
  // This listener was added after the logging one, so the button still notes its start; only the
  // panel above it in the tree goes without.
  button.once('touch-start', (event: TouchEvent) => event.stopPropagation())
  expect(heard(() => press(button))).toBe('start:panel:capture start:button:capture start:button')
  // Now drawn over the panel, `below` swallows the tap aimed at the button's place.
  below.zIndex = 1
  expect(heard(() => tap(button))).toBe('start:below end:below')
})

test('only the area that the node shows takes touches', () => {
  const button = listening(square('button', 200, 200))
  expect([hits(249, 200), hits(251, 200)]).toEqual([true, false])
  // Mirrored and doubled, the button spans 100 to 300 across but still 150 to 250 down, so 299
  // hits and 251 below misses.
  button.setScale(-2, 1)
  expect([hits(299, 200), hits(200, 251)]).toEqual([true, false])
  // An invisible node still takes touches; one scaled to nothing has no inverse matrix and takes
  // none.
  button.opacity = 0
  expect(hits(200, 200)).toBe(true)
  button.scale = 0
  expect(hits(200, 200)).toBe(false)
})

test('masks cut the area, and the camera that shows a node moves it', () => {
  const map = square('map', 0, 0)
  const city = listening(square('city', 1000, 1000, map))
  const camera = square('camera', 1000, 1000).addComponent(Camera)
  Object.assign(camera, { subject: map, zoomRatio: 2 })
  const middle = { x: screen.visible.width / 2, y: screen.visible.height / 2 }
  // The camera stands on the city, so its centre is mid-screen; zoom 2 turns its half width of 50
  // into 100, between 90 and 110.
  expect([hits(middle.x + 90, middle.y), hits(middle.x + 110, middle.y)]).toEqual([true, false])
  expect(heard(() => tap(city))).toBe('start:city end:city')
  const window = square('window', 1000, 1030, map)
  window.addComponent(Mask)
  window.addChild(city)
  // The city keeps its world place at 1000, as 1030 - 30. The mask's upper edge is at 1030 - 50 =
  // 980, which the zoom shows 40 above mid-screen. So 30 above hits and 50 above misses, though
  // the city itself reaches 100.
  city.setPosition(0, -30)
  expect([hits(middle.x, middle.y - 30), hits(middle.x, middle.y - 50)]).toEqual([true, false])
})

test('an owner keeps its touch; lifting outside cancels, with the point', () => {
  const button = listening(square('button', 200, 200))
  listening(square('other', 400, 200))
  let end = 0
  button.on('touch-cancel', (event: TouchEvent) => (end = event.touch.point.x))
  // The steps add up: 200, 300, 400. The finger lifts in the middle of `other`, which hears
  // nothing because the button owns the touch.
  expect(heard(() => drag(button, { x: 100, y: 0 }, { x: 100, y: 0 }))).toBe(
    'start:button move:button move:button cancel:button',
  )
  expect(end).toBe(400)
  // Leaving the node is no cancel by itself: the finger goes out to 400 and back to 220, within
  // 150 to 250, so it ends normally.
  expect(heard(() => press(button).move(200, 0).move(-180, 0).lift())).toMatch(/end:button$/)
})

test('start and move list every finger on the node, end only the lifted one', () => {
  const map = square('map', 200, 200)
  const seen: string[] = []
  for (const kind of ['start', 'move', 'end'])
    map.on(`touch-${kind}`, (event: TouchEvent) => {
      const all = event.touches.map(touch => `${touch.id}:${touch.prevPoint.x}>${touch.point.x}`)
      seen.push([kind, ...all].join(' '))
    })
  touches.down(1, { x: 180, y: 200 })
  touches.move(1, { x: 170, y: 200 })
  touches.down(2, { x: 220, y: 200 })
  touches.move(2, { x: 230, y: 200 })
  // Finger 2 is still down here, yet the end event lists finger 1 alone. In events caused by
  // finger 2, finger 1 shows equal points, 170>170, as it has not moved since its own last event.
  touches.up(1)
  expect(seen).toEqual([
    'start 1:180>180',
    'move 1:180>170',
    'start 1:170>170 2:220>220',
    'move 1:170>170 2:220>230',
    'end 1:170>170',
  ])
})

test('one touch closes the popup above the map and still drags and taps the map', () => {
  listening(square('under the map', 200, 200))
  listening(square('map', 200, 200))
  const popup = square('popup', 200, 200)
  const blocker = popup.addComponent(BlockInput)
  const around = square('around', 0, 0, popup)
  around.swallowsTouches = false
  around.on('touch-start:capture', () => popup.destroy())
  const body = square('body', 0, 45, popup)
  body.setSize(100, 10)
  body.addComponent(BlockInput)
  // Without its own blocker the popup stops touches just on the body's strip, from 240 to 250
  // down. Its middle belongs to `around`, which lets them through.
  blocker.destroy()

  expect(heard(() => tap(body))).toBe('')
  expect(popup.parent).toBe(scene)
  // The popup is destroyed while the start is being delivered, and the map still gets the whole
  // touch. The map swallows it, so the node beneath it stays silent.
  expect(heard(() => press(around).move(0, 20).lift())).toBe('start:map move:map end:map')
  expect(popup.parent).toBeNull()
})

test('a node disabled in mid-touch gets nothing more, its ancestors hear the touch to its end', () => {
  const panel = listening(square('panel', 200, 200))
  const row = listening(square('row', 0, 0, panel))
  const finger = press(row)
  row.active = false
  expect(heard(() => finger.move(5, 0))).toBe('move:panel')
  row.active = true
  // Being active again does not give the row its touch back, and the panel hears a cancel although
  // the finger lifts over both.
  expect(heard(() => finger.lift())).toBe('cancel:panel')
})

test('a control takes a touch over from the nodes below it, but not from another control', () => {
  const pages = listening(square('pages', 200, 200))
  const list = listening(square('list', 0, 0, pages))
  const row = listening(square('row', 0, 0, list))
  // The takeover happens inside the list's move, so `cancel:row` is logged before the same move
  // goes on to the pages. Their own attempt then returns false, since the list already holds the
  // touch.
  list.once('touch-move', (event: TouchEvent) => touches.takeOver(event.touch, list))
  pages.on('touch-move', (event: TouchEvent) => log.push(`${touches.takeOver(event.touch, pages)}`))
  const finger = press(row)
  expect(heard(() => finger.move(9, 0))).toBe('move:row move:list cancel:row move:pages false')
  expect(heard(() => finger.lift())).toBe('end:list end:pages')
})

test('a removed or disabled blocker lets touches through at once', () => {
  const map = listening(square('map', 200, 200))
  const blocker = square('blocker', 200, 200).addComponent(BlockInput)
  expect(heard(() => tap(map))).toBe('')
  blocker.enabled = false
  expect(heard(() => tap(map))).toBe('start:map end:map')
  // The tap before this may have marked the blocker's branch as expecting no touches, so enabling
  // must make the search look there again.
  blocker.enabled = true
  expect(heard(() => tap(map))).toBe('')
  blocker.destroy()
  expect(heard(() => tap(map))).toBe('start:map end:map')
})

test('nodes that move into a searched branch later are found', () => {
  const group = square('group', 200, 200)
  // A search that finds no interest in a branch can clear its `expectsTouches`, and later searches
  // skip it. Adding a listening child must set it again, and so must listening anew after
  // `offAll`.
  tap(group)
  const late = square('late', 0, 0)
  late.removeFromParent()
  listening(late)
  group.addChild(late)
  expect(heard(() => tap(late))).toBe('start:late end:late')
  late.offAll()
  tap(late)
  listening(late)
  expect(heard(() => tap(late))).toBe('start:late end:late')
})

test('one press of the back key reaches every listening panel', () => {
  const closed: string[] = []
  for (const name of ['a', 'b', 'c']) {
    const panel = square(name, 0, 0)
    const listen = ({ key }: { key: string }) => {
      if (key !== BACK_KEY) return
      // Each panel stops listening while the press is still being delivered; the ones after it
      // must not be skipped for that.
      keys.off('key-down', listen, panel)
      closed.push(panel.name)
    }
    keys.on('key-down', listen, panel)
  }
  keys.press('Enter')
  keys.press(BACK_KEY)
  expect(closed).toEqual(['a', 'b', 'c'])
})
