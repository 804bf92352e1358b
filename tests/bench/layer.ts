import { ManualBatchFactory } from '@/display/batch'
import { DeviceBuffer, director, Node, Scene, SpriteAtlas, SpriteFrame, stage, Texture } from '@/engine'
import type { Bench } from './parts/Bench'

const COUNT = 10_000
const CHANGED = 500

export default {
  name: 'batch.layer',
  place: 'browser',
  limit: 1.5,
  ours: '10,000 simulated sprites, 500 moving',
  bare: 'their vertices written by hand',
  prepare() {
    const texture = new Texture('', 256, 256)
    const frame = new SpriteFrame('tile', texture, { x: 10, y: 10, width: 32, height: 32 })
    const atlas = new SpriteAtlas('tiles', texture)
    const scene = new Scene()
    const node = new Node()
    scene.addChild(node)
    stage.run(scene)
    const layer = ManualBatchFactory.creatorBatchLayer(atlas, node, COUNT)
    const sprites = Array.from({ length: COUNT }, (_, i) => {
      const sprite = ManualBatchFactory.creatorSimulationSprite()
      sprite.setSpriteFrame(frame)
      sprite.setPositon(placeOf(i, 0))
      layer.add(sprite)
      return sprite
    })
    director.frame(0)

    const data = new Float32Array(COUNT * 20)
    const colors = new Uint32Array(data.buffer)
    const buffer = new DeviceBuffer(data, true)
    let time = 0
    return {
      ours() {
        time++
        for (let i = 0; i < CHANGED; i++) sprites[i * 20]!.setPositon(placeOf(i * 20, time))
        layer.cpnUpdate()
      },
      bare() {
        time++
        const [left, right, top, bottom] = [10 / 256, 42 / 256, 10 / 256, 42 / 256]
        for (let i = 0; i < CHANGED; i++) {
          const { x, y } = placeOf(i * 20, time)
          const at = i * 20 * 20
          data[at] = x - 16
          data[at + 1] = y - 16
          data[at + 2] = left
          data[at + 3] = bottom
          colors[at + 4] = 0xffffffff
          data[at + 5] = x + 16
          data[at + 6] = y - 16
          data[at + 7] = right
          data[at + 8] = bottom
          colors[at + 9] = 0xffffffff
          data[at + 10] = x - 16
          data[at + 11] = y + 16
          data[at + 12] = left
          data[at + 13] = top
          colors[at + 14] = 0xffffffff
          data[at + 15] = x + 16
          data[at + 16] = y + 16
          data[at + 17] = right
          data[at + 18] = top
          colors[at + 19] = 0xffffffff
        }
        buffer.update()
      },
    }
  },
} satisfies Bench

const placeOf = (i: number, time: number) => ({
  x: ((i * 37 + time) % 640) + 0.5,
  y: ((i * 91) % 1136) + (time % 16),
})
