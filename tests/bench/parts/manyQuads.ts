/*
 * Draws the same quads through an engine component and through a plain mesh of the renderer, and
 * both sides send their whole vertex buffer again for each frame. `quads` fills a separate but
 * equal array for either side, and the index pattern is the same. Each side has its own WebGL
 * context, so `rest` has to wait for both.
 */
import {
  Texture as BareTexture,
  Buffer,
  BufferUsage,
  Container,
  Geometry,
  Mesh,
  WebGLRenderer,
} from 'pixi.js'
import {
  DeviceBuffer,
  director,
  InputAssembler,
  MAX_QUADS,
  Node,
  quadIndices,
  Scene,
  stage,
  type VertexAssembler,
  VertexMaterial,
  VertexRenderer,
} from '@/engine'
import { startView } from '@/engine/view/startView'
import type { Sides } from './Bench'
import { finish, inFives } from './manySprites'

/** Draws its quads as they lie in the buffer. */
class Quads extends VertexRenderer {
  /**
   * Must stand above `drawing`, whose initializer reads it, because fields are set in the order of
   * their declaration.
   */
  readonly vertices = new DeviceBuffer(quads(), true)
  private readonly drawing = {
    material: new VertexMaterial(),
    ia: new InputAssembler(this.vertices, new DeviceBuffer(quadIndices(MAX_QUADS), false)),
  }
  readonly assembler: VertexAssembler<Quads> = {
    useModel: false,
    updateRenderData: quads => quads.vertices.update(),
    renderIA: (quads, draw) => draw(quads.drawing),
  }

  /**
   * Asks for a redraw in each frame although no vertex changes, so that the upload stays part of
   * the measured work.
   */
  override update(): void {
    this.redraw()
  }
}

export async function manyQuads(): Promise<Sides> {
  const frame = document.createElement('div')
  frame.style.cssText = 'width:64px;height:114px'
  document.body.append(frame)
  const scene = new Scene()
  const node = new Node()
  node.addComponent(Quads)
  scene.addChild(node)
  stage.run(scene)
  director.paused = true
  const view = await startView(frame)

  const bareRenderer = new WebGLRenderer()
  await bareRenderer.init({ width: 64, height: 114, skipExtensionImports: true, antialias: true })
  const buffer = new Buffer({
    data: quads(),
    usage: BufferUsage.VERTEX | BufferUsage.COPY_DST,
    shrinkToFit: false,
  })
  // The stride is 20 bytes: position at 0, texture coordinates at 8, and at 16 a colour that this
  // mesh doesn't read.
  const mesh = new Mesh({
    geometry: new Geometry({
      attributes: {
        aPosition: { buffer, format: 'float32x2', stride: 20, offset: 0 },
        aUV: { buffer, format: 'float32x2', stride: 20, offset: 8 },
      },
      indexBuffer: quadIndices(MAX_QUADS),
    }),
    texture: BareTexture.WHITE,
  })
  const container = new Container({ children: [mesh], scale: 0.1 })

  return inFives({
    ours: () => director.frame(1 / 60),
    bare() {
      buffer.update()
      bareRenderer.render({ container })
    },
    rest() {
      finish(view.renderer.gl)
      finish(bareRenderer.gl)
    },
  })
}

/**
 * Twenty numbers a quad, five for each of its four corners. The texture coordinates stay zero.
 */
function quads(): Float32Array {
  const data = new Float32Array(MAX_QUADS * 20)
  // A second view of the same memory, since the colour is a packed integer among floats.
  const colors = new Uint32Array(data.buffer)
  for (let corner = 0; corner < MAX_QUADS * 4; corner++) {
    // Corner 6 belongs to quad 1 and lies at x 7, y 35; corner 7 lies 4 further right. Each quad
    // measures 4 by 4.
    const quad = corner >> 2
    data[corner * 5] = ((quad * 7) % 640) + 4 * (corner & 1)
    data[corner * 5 + 1] = ((quad * 31) % 1136) + 2 * (corner & 2)
    colors[corner * 5 + 4] = 0xff328fff
  }
  return data
}
