/*
 * Draws 5,000 sprites once through engine nodes and once through the bare renderer, from the same
 * picture and the same places. Each frame advances a `time` that both sides share, moves the
 * chosen sprites and draws. `inFives` bundles the frames into steps, and `rest` waits for both
 * contexts with `finish`; other benches borrow these two helpers.
 */
import { Sprite as BareSprite, Texture as BareTexture, Container, WebGLRenderer } from 'pixi.js'
import { director, Node, Scene, Sprite, SpriteFrame, stage, Texture } from '@/engine'
import { startView } from '@/engine/view/startView'
import type { Sides } from './Bench'

const COUNT = 5000

/** The same crowd of sprites twice: as nodes, and written straight for the renderer. `moving` of them walk. */
export async function manySprites(moving: number): Promise<Sides> {
  const frame = document.createElement('div')
  frame.style.cssText = 'width:64px;height:114px'
  document.body.append(frame)
  const picture = dot()

  const scene = new Scene()
  const spriteFrame = new SpriteFrame('dot', new Texture('', 8, 8, 1, picture))
  const nodes = range(COUNT).map(i => {
    const node = new Node()
    node.addComponent(Sprite).spriteFrame = spriteFrame
    node.setPosition(...placeOf(i, 0))
    scene.addChild(node)
    return node
  })
  stage.run(scene)
  director.paused = true
  const view = await startView(frame)

  const bareRenderer = new WebGLRenderer()
  await bareRenderer.init({ width: 64, height: 114, skipExtensionImports: true, antialias: true })
  const container = new Container()
  // Shrinks the field of 640 by 1136, over which `placeOf` spreads the sprites, to the canvas of
  // 64 by 114.
  container.scale.set(0.1)
  const bareTexture = BareTexture.from(picture)
  const sprites = range(COUNT).map(i => {
    const sprite = new BareSprite({ texture: bareTexture, anchor: 0.5 })
    sprite.position.set(...placeOf(i, 0))
    container.addChild(sprite)
    return sprite
  })

  // With nothing moving, one frame first takes in the new scene. After it any call of `render`
  // throws, so the bench also proves that an unchanged scene isn't drawn again.
  if (moving === 0) {
    director.frame(0)
    view.renderer.render = () => {
      throw new Error('A frame was drawn although nothing had changed')
    }
  }

  let time = 0
  return inFives({
    ours() {
      time++
      // Every tenth sprite walks: 500 of them reach index 4990. More than 500 would run past the
      // end of the array.
      for (let i = 0; i < moving; i++) nodes[i * 10]!.setPosition(...placeOf(i * 10, time))
      director.frame(1 / 60)
    },
    bare() {
      time++
      for (let i = 0; i < moving; i++) sprites[i * 10]!.position.set(...placeOf(i * 10, time))
      bareRenderer.render({ container })
    },
    rest() {
      finish(view.renderer.gl)
      finish(bareRenderer.gl)
    },
  })
}

/** Five frames a step: after each rest the first runs on cold caches, which says little. */
export function inFives({ ours, bare, rest }: Sides): Sides {
  const five = (frame: () => void) => () => {
    for (let i = 0; i < 5; i++) frame()
  }
  // `rest` is passed on as it is and thus isn't repeated five times.
  return { ours: five(ours), bare: five(bare), rest }
}

/** Waits for the graphics card; only reading back really does. */
export function finish(gl: WebGL2RenderingContext) {
  gl.readPixels(0, 0, 1, 1, gl.RGBA, gl.UNSIGNED_BYTE, new Uint8Array(4))
}

const range = (count: number) => Array.from({ length: count }, (_, i) => i)

/**
 * Sprite 20 starts at x 100.5, y 684. With each tick x grows by one and wraps at 640, while y
 * climbs 15 and then drops back.
 */
const placeOf = (i: number, time: number): [number, number] => [
  ((i * 37 + time) % 640) + 0.5,
  ((i * 91) % 1136) + (time % 16),
]

function dot() {
  const canvas = document.createElement('canvas')
  canvas.width = canvas.height = 8
  const paint = canvas.getContext('2d')!
  paint.fillStyle = '#ff8f32'
  // An end angle of 7 is more than a full turn of about 6.28, so the arc becomes a whole disc.
  paint.arc(4, 4, 4, 0, 7)
  paint.fill()
  return canvas
}
