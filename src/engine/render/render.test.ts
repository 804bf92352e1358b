/*
 * Checks camera projection, nested masks and sprite sizing with real nodes in a running scene.
 * Every test starts from a fresh scene on the shared `stage`, hangs nodes in it through `add`, and
 * compares exact coordinates or sizes.
 */
import { beforeEach, expect, test } from 'vitest'
import {
  Camera,
  cameraOf,
  insideMasks,
  Mask,
  MaskType,
  Node,
  Scene,
  SizeMode,
  Sprite,
  SpriteFrame,
  screen,
  screenToWorld,
  stage,
  Texture,
  toWorld,
  worldToScreen,
} from '@/engine'

let scene: Scene

beforeEach(() => {
  // Comes before `new Scene()`, whose constructor reads `screen.visible`. At 640 wide the scale is
  // 1, and the centre lies at 320, 500.
  screen.resize({ width: 640, height: 1000 })
  scene = new Scene()
  stage.run(scene)
})

const add = (parent: Node, x = 0, y = 0, width = 0, height = width) => {
  const node = new Node()
  node.setPosition(x, y)
  node.setSize(width, height)
  parent.addChild(node)
  return node
}

test('a camera shows its subject moved and zoomed, and nothing else', () => {
  const [map, hud] = [add(scene, 100, 50), add(scene)]
  const city = add(add(map, 1000, 0), 40, 30)
  const camera = add(scene, 1000, 0).addComponent(Camera)
  Object.assign(camera, { subject: map, zoomRatio: 2 })

  const inWorld = toWorld(city, { x: 0, y: 0 })
  expect(inWorld).toEqual({ x: 1140, y: 80 })
  // The camera's 1000, 0 counts from the map's origin, so world 1100, 50 is the centre; the city's
  // 40, 30 beyond it doubles.
  expect(worldToScreen(city, inWorld)).toEqual({ x: 320 + 80, y: 500 + 60 })
  expect(screenToWorld(city, { x: 400, y: 560 })).toEqual(inWorld)
  expect(screenToWorld(hud, { x: 400, y: 560 })).toEqual({ x: 400, y: 560 })

  camera.enabled = false
  expect(cameraOf(city)).toBeNull()
})

test('masks above a node cut it, each in its own shape and present size', () => {
  const view = add(scene, 100, 100, 100)
  const head = add(view, 0, 0, 80)
  const icon = add(head, 0, 0, 500)
  const [outer, inner] = [view.addComponent(Mask), head.addComponent(Mask)]
  inner.type = MaskType.Ellipse
  const inside = (x: number, y: number) => insideMasks(icon, { x: 100 + x, y: 100 + y })

  // In the circle of 80, 39 / 80 squared is 0.24, within 0.25; 30, 30 gives 0.28 and falls
  // outside, though the box holds it.
  expect([inside(0, 39), inside(30, 30), inside(60, 0)]).toEqual([true, false, false])
  head.setSize(200, 200)
  expect([inside(49, 49), inside(51, 0)]).toEqual([true, false])
  outer.enabled = false
  expect(inside(51, 0)).toBe(true)
})

test('a sprite gives its size to a node that has none', () => {
  const frame = new SpriteFrame('coin', new Texture('', 64, 32))
  const spriteOn = (node: Node) => Object.assign(node.addComponent(Sprite), { spriteFrame: frame })
  expect(spriteOn(new Node()).node.size).toEqual({ width: 64, height: 32 })
  // A node that already has a size turns the sprite to `Custom`, so the later frame leaves 99
  // alone.
  const cell = spriteOn(add(scene, 0, 0, 99))
  expect(cell.node.size).toEqual({ width: 99, height: 99 })
  cell.sizeMode = SizeMode.Raw
  expect(cell.node.size).toEqual({ width: 64, height: 32 })
})
