/*
 * Draws a node's own vertex buffers in their place among the batched pictures. While the renderer
 * collects its instructions, the view is added as one of them; when that instruction runs, the
 * content is looked up in `vertexContents` and each of its drawings becomes a draw call. One
 * shader and one set of uniforms serve all views, so they are filled in anew at every run. Buffers
 * are copied to the graphics card only when their version has changed.
 */
import {
  BindGroup,
  Buffer,
  BufferUsage,
  colorBitGl,
  compileHighShaderGlProgram,
  ExtensionType,
  Geometry,
  Texture as GpuTexture,
  type InstructionSet,
  localUniformBitGl,
  Matrix,
  roundPixelsBitGl,
  Shader,
  State,
  textureBitGl,
  UniformGroup,
  type WebGLRenderer,
} from 'pixi.js'
import { worldMatrix } from '../../node/space'
import type { DeviceBuffer } from '../../render/vertices/DeviceBuffer'
import type { VertexDrawing } from '../../render/vertices/VertexRenderer'
import { VERTEX_BYTES, VERTEX_FORMAT } from '../../render/vertices/vertexFormat'
import type { NodeView } from '../mirror/NodeView'
import { gpuTexture } from '../textures'

/** What a node draws from buffers of its own. */
export interface VertexContent {
  drawings: readonly VertexDrawing[]
  inWorld: boolean
}

export const vertexContents = new WeakMap<NodeView, VertexContent>()

/**
 * From the names in VERTEX_FORMAT to those that the shader declares.
 */
const ATTRIBUTES = { position: 'aPosition', uv: 'aUV', color: 'aColor' } as const

/** Ends the running batch and draws buffers as they are, straight from the component. */
export class VertexPipe {
  static readonly extension = { type: [ExtensionType.WebGLPipes], name: 'vertices' }

  private readonly place = new UniformGroup({
    uTransformMatrix: { value: new Matrix(), type: 'mat3x3<f32>' },
    uColor: { value: new Float32Array(4), type: 'vec4<f32>' },
    uRound: { value: 0, type: 'f32' },
  })
  private readonly placeGroup = new BindGroup({ 0: this.place })
  private readonly shader = new Shader({
    glProgram: compileHighShaderGlProgram({
      name: 'vertices',
      bits: [localUniformBitGl, textureBitGl, colorBitGl, roundPixelsBitGl],
    }),
    resources: {
      uTexture: GpuTexture.WHITE.source,
      textureUniforms: { uTextureMatrix: { type: 'mat3x3<f32>', value: new Matrix() } },
    },
  })
  private readonly blending = State.for2d()
  /**
   * Without blending, new pixels replace what lies behind them.
   */
  private readonly opaque = Object.assign(State.for2d(), { blend: false })
  private readonly geometries = new WeakMap<object, Geometry>()

  constructor(private readonly renderer: WebGLRenderer) {}

  addRenderable(view: NodeView, instructions: InstructionSet): void {
    // What was batched so far has to be drawn first, or the order of nodes would be lost.
    this.renderer.renderPipes.batch.break(instructions)
    instructions.add(view as never)
  }

  updateRenderable(): void {}

  /**
   * Nothing to rebuild after a change: `execute` reads matrix, opacity and drawings afresh each
   * time.
   */
  validateRenderable(): boolean {
    return false
  }

  execute(view: NodeView): void {
    const content = vertexContents.get(view)
    if (!content || !view.isRenderable) return
    const { renderer, shader, place } = this
    const { uniforms } = place
    uniforms.uTransformMatrix.copyFrom(view.groupTransform)
    if (content.inWorld) {
      const { a, b, c, d, tx, ty } = worldMatrix(view.node)
      // These vertices are in world space already, so the node's own matrix is taken out first.
      // With a node shifted to x = 100, a vertex at 120 becomes 20, which `groupTransform` then
      // places.
      uniforms.uTransformMatrix.append(new Matrix(a, b, c, d, tx, ty).invert())
    }
    // Colours are premultiplied, so opacity scales all four channels: 0.5 gives (.5, .5, .5, .5).
    uniforms.uColor.fill(view.groupAlpha)
    place.update()
    shader.groups[100] = renderer.globalUniforms.bindGroup
    shader.groups[101] = this.placeGroup
    for (const { material, ia } of content.drawings) {
      const texture = material.texture ? gpuTexture(material.texture, view) : GpuTexture.WHITE
      if (!texture) continue
      shader.resources.uTexture = texture.source
      // Goes with the source; else the last drawing's filtering would stay in the shared shader.
      shader.resources.uSampler = texture.source.style
      renderer.encoder.draw({
        geometry: this.geometryOf(ia.vertices, ia.indices),
        shader,
        state: material.blend ? this.blending : this.opaque,
        topology: 'triangle-list',
        size: ia.indexCount,
        start: ia.firstIndex,
      })
    }
  }

  destroy(): void {}

  /**
   * Both copies are refreshed before the lookup, so a geometry that is found again also draws the
   * current data. It is kept by its vertex buffer and replaced when the index buffer is another
   * one.
   */
  private geometryOf(vertices: DeviceBuffer<Float32Array>, indices: DeviceBuffer<Uint16Array>): Geometry {
    const buffer = copyOf(vertices, BufferUsage.VERTEX)
    const indexBuffer = copyOf(indices, BufferUsage.INDEX)
    const known = this.geometries.get(buffer)
    if (known?.indexBuffer === indexBuffer) return known
    const attributes = Object.fromEntries(
      VERTEX_FORMAT.map(({ name, type, count, offset }) => [
        ATTRIBUTES[name],
        { buffer, format: `${type}x${count}` as 'float32x2', stride: VERTEX_BYTES, offset },
      ]),
    )
    const geometry = new Geometry({ attributes, indexBuffer })
    this.geometries.set(buffer, geometry)
    return geometry
  }
}

class Copy extends Buffer {
  version = 0
}

/** The graphics card's copy, brought up to date. */
function copyOf(source: DeviceBuffer<any>, use: number): Copy {
  let copy = source.mirror as Copy | undefined
  if (!copy) {
    const usage = use | BufferUsage.COPY_DST | (source.dynamic ? 0 : BufferUsage.STATIC)
    copy = new Copy({ data: source.data, usage, shrinkToFit: false })
    source.mirror = copy
  } else if (copy.version !== source.version) {
    // New numbers in the same array go unnoticed without `update`; assigning another array
    // announces itself.
    if (copy.data === source.data) copy.update()
    else copy.data = source.data
  }
  // Also for a new copy, or the next draw would upload the same data again.
  copy.version = source.version
  return copy
}
