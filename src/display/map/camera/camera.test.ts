import { beforeEach, expect, test, vi } from 'vitest'
import {
  Button,
  Camera,
  director,
  FakeHost,
  Finger,
  installHost,
  Node,
  press,
  Scene,
  screen,
  stage,
  tap,
  touches,
} from '@/engine'
import { purgeServices, replaceService } from '@/framework/service'
import { FWSMultiTouchComponent } from '.'

const host = new FakeHost()
const middle = { x: 320, y: 568 }
let log: string[]

class Island extends FWSMultiTouchComponent {
  override onViewportMove() {
    log.push('move')
  }
  override onViewportMoveOver() {
    log.push('over')
  }
  override onViewportScale() {
    log.push('scale')
  }
  get place() {
    const { x, y } = this.camera?.node ?? this.containerNode
    return [x, y]
  }
}

/** A map of 4000 × 3000 that fills the screen with its middle. */
function mapWith(camera: Camera | null) {
  const scene = new Scene()
  const [ground, container, eye] = ['ground', 'container', 'eye'].map(name => new Node(name)) as [
    Node,
    Node,
    Node,
  ]
  ground.setSize(640, 1136)
  ground.setPosition(middle.x, middle.y)
  container.setSize(4000, 3000)
  for (const node of [container, eye]) ground.addChild(node)
  if (camera) eye.addComponent(Object.assign(camera, { subject: container }))
  const map = Object.assign(new Island(), { containerNode: container, camera })
  ground.addComponent(map)
  scene.addChild(ground)
  stage.run(scene)
  return map
}

/** Lifts a finger that went `x`, `y` in its last step so many milliseconds after it landed. */
function flick(x: number, y: number, ms: number) {
  const finger = new Finger(middle)
  host.advance(ms / 1000)
  finger.move(x, y)
  finger.lift()
}

const glideOut = () => {
  for (let i = 0; i < 50; i++) director.frame(1 / 60)
}

beforeEach(() => {
  installHost(host)
  purgeServices()
  touches.cancelAll()
  log = []
})

test('the map follows one finger at any zoom, up to its edges', () => {
  const map = mapWith(new Camera())
  map.camera!.zoomRatio = 2
  const finger = new Finger(middle).move(10, 6)
  expect([map.place, log]).toEqual([[-5, -3], ['move']])
  finger.move(9000, -9000)
  expect(map.place).toEqual([-2000 + 160, 1500 - 284])
})

test('two fingers zoom by their spread and pull by their middle', () => {
  const map = mapWith(new Camera())
  const left = new Finger({ x: 300, y: 500 })
  const right = new Finger({ x: 400, y: 500 })
  right.move(100, 0)
  expect([map.camera!.zoomRatio, map.place, log]).toEqual([2, [-50, 0], ['move', 'scale']])
  right.move(900, 0)
  expect(map.camera!.zoomRatio).toBe(5)
  right.move(-1100, 0)
  right.move(50, 0)
  expect(map.camera!.zoomRatio).toBe(5)
  right.move(-45, 0)
  expect(map.camera!.zoomRatio).toBe(0.5)
  left.lift()
  right.move(10, 0)
  expect(log.at(-1)).toBe('move')
})

test('without a camera the map itself moves and grows', () => {
  const map = mapWith(null)
  new Finger({ x: 300, y: 500 }).move(40, 0)
  new Finger({ x: 440, y: 500 }).move(100, 0)
  expect([map.place, map.containerNode.scale]).toEqual([[90, 0], 2])
  const place = { x: 100, y: 200 }
  expect(map.convertContainerToWorldPos(map.convertToContainerPosition(place))).toEqual(place)
})

test.each([
  { x: 30, y: 0, ms: 200, glides: -105 },
  { x: 30, y: 0, ms: 100, glides: -120 },
  { x: 30, y: 0, ms: 300, glides: -70 },
  { x: 30, y: 0, ms: 301, glides: 0 },
  { x: 19, y: 19, ms: 200, glides: 0 },
  { x: 19, y: 20, ms: 200, glides: -66.5 },
])('a last step of $x, $y after $ms ms glides $glides', ({ x, y, ms, glides }) => {
  const map = mapWith(new Camera())
  flick(x, y, ms)
  glideOut()
  expect(map.place[0]).toBeCloseTo(-x + glides, 6)
  expect(log.join(' ')).toBe(glides ? 'move move move move over' : 'move')
})

test('a touch ends the glide', () => {
  const map = mapWith(new Camera())
  flick(30, 0, 200)
  director.frame(0.1)
  director.frame(0.1)
  const finger = new Finger(middle)
  const { place } = map
  glideOut()
  expect([place[0]! < -30, map.place]).toEqual([true, place])
  finger.lift()
})

test('a map that must not move stays, and a locked gesture ends without a glide', () => {
  const map = mapWith(new Camera())
  const finger = new Finger(middle)
  map.allowMove = false
  finger.move(30, 0)
  map.allowMove = true
  finger.lift()
  glideOut()
  expect(map.place).toEqual([0, 0])
  replaceService('tutorial', { checkGuideProductArmy: () => true })
  flick(30, 0, 100)
  glideOut()
  expect(map.place).toEqual([0, 0])
})

test('handlers come first and can keep a touch from the camera', () => {
  const map = mapWith(new Camera())
  const seen: unknown[] = []
  map.setMultiTouchHandlers({
    onTouchBegin: (first, all) => seen.push([first!.point, first!.localPoint, all.length]),
    onTouchMove: first => first!.point.x > first!.startPoint.x,
    onTouchEnd() {
      throw new Error('a tap on nothing')
    },
  })
  const finger = new Finger({ x: 330, y: 568 })
  finger.move(10, 0)
  finger.move(-30, 0)
  new Finger(middle).lift()
  finger.lift()
  expect([seen, map.place, map.touchPoints]).toEqual([[[{ x: 10, y: 0 }, { x: 10, y: 0 }, 1]], [30, 0], []])
  map.notifyInterfaceOnlySingleTouch = false
  new Finger(middle)
  new Finger(middle)
  expect(seen).toHaveLength(3)
})

test('the map knows what is in sight', () => {
  const map = mapWith(new Camera())
  map.camera!.zoomRatio = 2
  map.camera!.node.setPosition(100, 0)
  const right = 100 + (screen.visible.width / 2 + 160) / 2
  expect(map.getViewportRect()).toEqual({ x: -140, y: -364, width: 480, height: 728 })
  expect([map.checkPosInViewport(right, 0), map.checkPosInViewport(right + 0.1, 0)]).toEqual([true, false])
  const edge = 100 + (screen.visible.width + 200) / 4
  expect([map.checkRectInViewport(edge, 0, 999, 1), map.checkRectInViewport(edge - 1, 0, 999, 1)]).toEqual([
    false,
    true,
  ])
  const node = new Node()
  node.setSize(100, 100)
  node.setPosition(right + 50, 0)
  expect(map.checkNodeInViewport(node)).toBe(true)
  node.x += 1
  expect(map.checkNodeInViewport(node)).toBe(false)
})

test('a button on the map is pressed, or a pull from there counts as one from the map beneath', () => {
  const map = mapWith(new Camera())
  const told = vi.fn()
  map.setMultiTouchHandlers({ onTouchBegin: told })
  const button = new Node()
  button.setSize(80, 80)
  button.addComponent(Button)
  button.on('click', () => log.push('click'))
  map.containerNode.addChild(button)
  tap(button)
  expect([log, told.mock.calls.length]).toEqual([['click'], 0])
  log.length = 0
  press(button).move(0, 6).move(30, 0).lift()
  expect(map.place[0]).toBeLessThan(0)
  const [landed] = told.mock.calls.map(([touch]) => touch.point)
  expect([log.includes('click'), landed]).toEqual([false, { x: 0, y: 0 }])
})
