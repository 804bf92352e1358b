/*
 * Moves 500 of 10,000 tiles a frame, once as simulation sprites in a batch layer and once by
 * writing vertex numbers directly. Both sides hang in one scene, and `inTurns` shows one node at a
 * time, switching after each step. All tiles are placed before `inTurns` draws its first picture.
 * The sides share `time`, so a tile may jump several ticks between two frames of the same side.
 */
import { ManualBatchFactory } from '@/display/batch'
import {
  DeviceBuffer,
  director,
  InputAssembler,
  Node,
  type Point,
  quadIndices,
  SpriteAtlas,
  SpriteFrame,
  Texture,
  type VertexAssembler,
  VertexMaterial,
  VertexRenderer,
} from '@/engine'
import type { Sides } from './Bench'
import { inTurns } from './inTurns'

const COUNT = 10_000
/**
 * Steps touch every twentieth tile, the last being 9980, so this times 20 must not exceed `COUNT`.
 */
const MOVING = 500

/** A tile of 32 in a texture of 64, whose vertices are written the plainest way. */
class HandWritten extends VertexRenderer {
  private readonly data = new Float32Array(COUNT * 20)
  /**
   * Shares its memory with `data`, which must therefore be initialized first; colours go in as
   * integers.
   */
  private readonly colors = new Uint32Array(this.data.buffer)
  private readonly vertices = new DeviceBuffer(this.data, true)
  readonly assembler: VertexAssembler<HandWritten>

  constructor(texture: Texture) {
    super()
    const ia = new InputAssembler(this.vertices, new DeviceBuffer(quadIndices(COUNT), false))
    const drawing = { material: new VertexMaterial(texture), ia }
    // The hook stays empty because `send` does the upload itself.
    this.assembler = { useModel: true, updateRenderData() {}, renderIA: (_, draw) => draw(drawing) }
  }

  /**
   * Takes the centre of the tile and changes only memory until `send` runs. For a centre of 100.5,
   * 684 the last corner lies at 116.5, 700 with texture coordinates 0.5, 0: the tile covers half
   * the texture each way, and v falls as y rises.
   */
  write(i: number, { x, y }: Point) {
    const { data, colors } = this
    for (let corner = 0; corner < 4; corner++) {
      const at = i * 20 + corner * 5
      const right = corner & 1
      const top = corner >> 1
      data[at] = x - 16 + 32 * right
      data[at + 1] = y - 16 + 32 * top
      data[at + 2] = 0.5 * right
      data[at + 3] = 0.5 - 0.5 * top
      colors[at + 4] = 0xffffffff
    }
  }

  /**
   * Called once after all writes of a frame, as it updates the whole buffer.
   */
  send() {
    this.vertices.update()
    this.redraw()
  }
}

/** Ten thousand tiles twice: as simulated sprites, and as numbers. */
export async function movingSprites(): Promise<Sides> {
  const texture = new Texture('', 64, 64, 1, new OffscreenCanvas(64, 64))
  const frame = new SpriteFrame('tile', texture, { x: 0, y: 0, width: 32, height: 32 })
  const [ours, bare] = [new Node(), new Node()]
  const layer = ManualBatchFactory.creatorBatchLayer(new SpriteAtlas('tiles', texture), ours, COUNT)
  const sprites = Array.from({ length: COUNT }, (_, i) => {
    const sprite = ManualBatchFactory.creatorSimulationSprite()
    sprite.setSpriteFrame(frame)
    sprite.setPositon(placeOf(i, 0))
    layer.add(sprite)
    return sprite
  })
  const numbers = bare.addComponent(new HandWritten(texture))
  for (let i = 0; i < COUNT; i++) numbers.write(i, placeOf(i, 0))
  numbers.send()

  let time = 0
  return {
    ours() {
      time++
      for (let i = 0; i < MOVING; i++) sprites[i * 20]!.setPositon(placeOf(i * 20, time))
      director.frame(1 / 60)
    },
    bare() {
      time++
      for (let i = 0; i < MOVING; i++) numbers.write(i * 20, placeOf(i * 20, time))
      numbers.send()
      director.frame(1 / 60)
    },
    rest: await inTurns(ours, bare),
  }
}

/**
 * After 16 ticks a tile is back at its first height but 16 further along, wrapped at 640.
 */
const placeOf = (i: number, time: number): Point => ({
  x: ((i * 37 + time) % 640) + 0.5,
  y: ((i * 91) % 1136) + (time % 16),
})
