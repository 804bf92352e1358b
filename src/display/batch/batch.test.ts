/*
 * Checks batched sprites by the words that reach the vertex buffer. Before each test a scene with
 * one node is run, a layer of 100 slots is put on that node, and reports are routed to a list. The
 * helpers make a sprite, add it to the current `layer` and decode its slot, so a test that
 * replaces `layer` takes them along.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import {
  Color,
  changedNodes,
  Node,
  Scene,
  SpriteAtlas,
  SpriteFrame,
  stage,
  Texture,
  type VertexDrawing,
} from '@/engine'
import { X } from '@/framework/errors'
import { type BatchLayer, ManualBatchFactory, ManualBatchUtils, type SimulationSprite } from '.'
import { BatchSprite } from './BatchSprite'

const texture = new Texture('', 100, 200)
const tile = new SpriteFrame('tile', texture, { x: 10, y: 20, width: 40, height: 60 })
/**
 * Trimmed: 30 by 20 is left of a 60 by 40 picture, its middle 10 to the right of the whole one's
 * and 5 below it.
 */
const cut = Object.assign(new SpriteFrame('cut', texture, { x: 50, y: 0, width: 30, height: 20 }), {
  offset: { x: 10, y: -5 },
  originalSize: { width: 60, height: 40 },
})
const atlas = new SpriteAtlas('world', texture)
for (const frame of [tile, cut]) atlas.addSpriteFrame(frame.name, frame)

let reports: string[]
let layer: BatchLayer

/** What the renderer gets: the buffer's words from a sprite's first corner on. */
function drawn(sprite: SimulationSprite) {
  const batch = layer.getComponent(BatchSprite)!
  const drawings: VertexDrawing[] = []
  batch.assembler.renderIA(batch, drawing => drawings.push(drawing))
  const { ia } = drawings[0]!
  // A slot is 20 words: four corners of x, y, u, v and colour.
  const start = sprite.slot! * 20
  // 32-bit floats and the shortened half turn leave small errors that an exact comparison would
  // reject.
  const words = [...ia.vertices.data.subarray(start, start + 20)].map(value => Math.round(value * 1e4) / 1e4)
  const of = (first: number) => [0, 5, 10, 15].map(corner => words.slice(corner + first, corner + first + 2))
  // The colour is the fifth word of a corner, hence byte 16; only the first corner's is read.
  const colors = new Uint8Array(ia.vertices.data.buffer, start * 4 + 16, 4)
  return { corners: of(0), uv: of(2), color: [...colors] }
}

function spriteOf(frame: SpriteFrame | string, diamond = false) {
  const sprite = ManualBatchFactory.creatorSimulationSprite(diamond)
  if (typeof frame === 'string') sprite.setSpriteFrameFileName(frame)
  else sprite.setSpriteFrame(frame)
  return sprite
}

function added(frame: SpriteFrame | string, diamond = false) {
  const sprite = spriteOf(frame, diamond)
  layer.add(sprite)
  return sprite
}

beforeEach(() => {
  reports = []
  // Looks up `reports` when called, so it writes to the running test's list. A log message would
  // keep its prefix.
  const report = (text: string) => reports.push(text.replace('ManualBatchError:', ''))
  ManualBatchUtils.setup(report, report)
  const node = new Node('ground')
  const scene = new Scene()
  scene.addChild(node)
  stage.run(scene)
  layer = ManualBatchFactory.creatorBatchLayer(atlas, node, 100)
})

test('a sprite is drawn where, how large and how turned it was set', () => {
  const sprite = added('tile')
  sprite.setPositon({ x: 10, y: 20 })
  sprite.setContentSize({ width: 100, height: 50 })
  sprite.setAnchor({ x: 0, y: 0.5 })
  sprite.setColor(new Color(1, 2, 3, 4))
  expect(drawn(sprite)).toMatchObject({
    corners: [
      [10, -5],
      [110, -5],
      [10, 45],
      [110, 45],
    ],
    uv: [
      [0.1, 0.4],
      [0.5, 0.4],
      [0.1, 0.1],
      [0.5, 0.1],
    ],
    color: [1, 2, 3, 4],
  })
  // The first corner lies at (0, -25) from the place; a quarter turn takes it to (25, 0), and the
  // place (10, 20) makes that (35, 20).
  sprite.setRotation(90)
  expect(drawn(sprite).corners).toEqual([
    [35, 20],
    [35, 120],
    [-15, 20],
    [-15, 120],
  ])
})

test('a trimmed picture lies where it lies in the whole one', () => {
  // Without a size, x starts at 10 - 30 / 2 = -5 and y at -5 - 20 / 2 = -15.
  const sprite = added(cut)
  expect([drawn(sprite).corners[0], drawn(sprite).corners[3], drawn(sprite).color]).toEqual([
    [-5, -15],
    [25, 5],
    [255, 255, 255, 255],
  ])
  // Twice the whole size doubles the rest to 60 by 40 and its offset to (20, -10), so the corner
  // is at (20 - 30, -10 - 20).
  sprite.setContentSize({ width: 120, height: 80 })
  expect([drawn(sprite).corners[0], drawn(sprite).corners[3]]).toEqual([
    [-10, -30],
    [50, 10],
  ])
  // Another picture fills the same corners until the sprite is moved.
  sprite.setSpriteFrame(tile)
  expect(drawn(sprite)).toMatchObject({ corners: { 0: [-10, -30] }, uv: { 0: [0.1, 0.4] } })
  // Moving computes the corners anew: the untrimmed tile fills 120 by 80, so x is 1 - 60 and y is
  // -40.
  sprite.setPositon({ x: 1, y: 0 })
  expect(drawn(sprite).corners[0]).toEqual([-59, -40])
})

test('a diamond shows the rhombus of its picture', () => {
  const sprite = added(tile, true)
  sprite.setContentSize({ width: 136, height: 98 })
  // Leaves no trace in the expected uv, which are the middles of the edges of the tile's own part.
  sprite.setUVCoord({ x: 0, y: 0 }, { width: 3, height: 1 })
  expect(drawn(sprite)).toMatchObject({
    corners: [
      [0, -49],
      [68, 0],
      [-68, 0],
      [0, 49],
    ],
    uv: [
      [0.3, 0.4],
      [0.5, 0.25],
      [0.1, 0.25],
      [0.3, 0.1],
    ],
  })
})

test('a pattern repeats and flows', () => {
  const sprite = added(tile)
  sprite.setUVCoord({ x: 0.5, y: 0 }, { width: 3, height: 1 })
  expect(drawn(sprite).uv).toEqual([
    [0.5, 1],
    [3.5, 1],
    [0.5, 0],
    [3.5, 0],
  ])
  expect(sprite.getUVStart()).toEqual({ x: 0.5, y: 0 })
})

test('a picture without changes is not drawn again', () => {
  const sprite = added(tile)
  /** Whether the renderer has to draw the layer since the last call. */
  const isStale = () => {
    const stale = changedNodes.includes(layer.node)
    changedNodes.length = layer.node.changes = 0
    return stale
  }
  layer.node.mirror = 'view'
  // A new sprite already has this place and colour, so the setters return before they touch the
  // batch.
  sprite.setPositon({ x: 0, y: 0 })
  sprite.setColorUint32(0xffffffff)
  expect(isStale()).toBe(false)
  sprite.setPositon({ x: 1, y: 0 })
  expect(isStale()).toBe(true)
  layer.remove(sprite)
  expect(isStale()).toBe(true)
  // A removed sprite has no batch: the place is stored, but nothing is written or marked as
  // changed.
  sprite.setPositon({ x: 5, y: 5 })
  expect(isStale()).toBe(false)
})

test('slots are handed out from the top, reused, and grow', () => {
  const sprites = Array.from({ length: 100 }, () => added(tile))
  expect([sprites[0]!.slot, sprites[99]!.slot, layer.getSpriteCount()]).toEqual([99, 0, 100])
  layer.remove(sprites[5]!)
  // Sprite 5 had slot 94, freed last and so reused first. Then none is free, the buffer grows from
  // 100 to 150, and the highest new slot goes out.
  expect([added(tile).slot, added(tile).slot]).toEqual([94, 149])
  // Slot 0 was written before the growth, so this corner, half of 40 by 60, shows that the old
  // words were copied.
  expect(drawn(sprites[99]!).corners[3]).toEqual([20, 30])
  layer.removeAll()
  sprites[7]!.setPositon({ x: 9, y: 9 })
  expect([layer.getSpriteCount(), reports]).toEqual([0, []])
})

test('a layer refuses the sprite for which it grows to its limit, and all beyond that', () => {
  vi.spyOn(X, 'error').mockImplementation(() => {})
  layer = ManualBatchFactory.creatorBatchLayer(atlas, new Node(), 10900)
  // The first 10900 sprites use up the slots down to 0. The next asks for 10950, gets -1, yet
  // leaves the buffer at 10922 slots; the 22 after it take 10921 down to 10900, and the last finds
  // no room.
  const slots = Array.from({ length: 10924 }, () => added(tile).slot)
  expect(slots.slice(10899, 10902)).toEqual([0, -1, 10921])
  expect([slots[10922], slots[10923], layer.getSpriteCount()]).toEqual([10900, -1, 10922])
  expect(reports).toEqual(Array(2).fill('严重错误 getHandle=-1:tile'))
})

test('wrong use is reported and changes nothing', () => {
  const sprite = spriteOf(tile)
  layer.remove(sprite)
  layer.add(sprite)
  layer.add(sprite)
  layer.remove(sprite)
  layer.remove(sprite)
  layer.add(sprite)
  layer.add(ManualBatchFactory.creatorSimulationSprite())
  const missing = added('castle')
  expect(drawn(missing).uv[3]).toEqual([0, 0])
  // A set, so neither the order nor the number of equal reports matters.
  expect(new Set(reports)).toEqual(
    new Set([
      'tile spriteData 没有add',
      'tile 已经添加',
      'tile 已经被删除或没add',
      'SimulationSprite SpriteFrameSpriteFrameFileNam 都没设置',
      '图集world 没有图片castle',
      '不支持 SpriteFrame的异步模式 castle',
    ]),
  )
})
