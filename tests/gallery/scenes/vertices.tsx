/*
 * Draws a waving flag from vertex buffers that a component fills itself. Each update advances the
 * time and asks for a redraw; the assembler then has the vertices computed anew and hands the
 * material and buffers to the draw call.
 */
import {
  DeviceBuffer,
  InputAssembler,
  Node,
  prefab,
  quadIndices,
  Texture,
  type VertexAssembler,
  VertexMaterial,
  VertexRenderer,
} from '@/engine'
import { Board, Row } from '../look/Board'
import { coin, groove, star, starryGround } from '../look/pictures'
import { Picture, Plate } from '../look/pieces'

const COLUMNS = 16

/** A flag of strips that rise and fall. */
class Flag extends VertexRenderer {
  private time = 0
  /**
   * Room for 16 strips of 4 corners with 5 values each, 320 in all: x, y, two texture coordinates
   * and a colour.
   */
  readonly vertices = new DeviceBuffer(new Float32Array(COLUMNS * 4 * 5), true)
  readonly indices = new DeviceBuffer(quadIndices(COLUMNS), false)
  readonly drawing = {
    material: new VertexMaterial(repeating()),
    ia: new InputAssembler(this.vertices, this.indices),
  }
  /**
   * The constant stands below the class, which works because fields are set only when a Flag is
   * made, after the module has run.
   */
  readonly assembler: VertexAssembler<Flag> = wave

  override update(dt: number) {
    this.time += dt
    this.redraw()
  }

  wave() {
    const { data } = this.vertices
    // A second view of the same bytes, since the fifth value of a corner is a packed integer, not
    // a float.
    const colors = new Uint32Array(data.buffer)
    for (let column = 0; column < COLUMNS; column++)
      for (let corner = 0; corner < 4; corner++) {
        // Neighbouring strips meet without a gap: column 3 at its right and column 4 at its left
        // both give 0.25.
        const x = (column + (corner % 2)) / COLUMNS
        const rise = Math.sin(x * 6 - this.time * 4)
        const at = (column * 4 + corner) * 5
        data[at] = (x - 0.5) * 480
        // The swing grows with x, so the left edge stays still.
        data[at + 1] = rise * 16 * x + (corner < 2 ? -70 : 70)
        data[at + 2] = x * 4
        data[at + 3] = corner < 2 ? 1.2 : 0
        // Stays between 175 and 255, so it fits into one byte of the colour.
        const light = 215 + 40 * Math.cos(x * 6 - this.time * 4)
        colors[at + 4] = (0xff000000 | (light << 16) | (light << 8) | light) >>> 0
      }
    this.vertices.update()
  }
}

const wave: VertexAssembler<Flag> = {
  useModel: true,
  updateRenderData: flag => flag.wave(),
  renderIA: (flag, draw) => draw(flag.drawing),
}

function repeating(): Texture {
  const { source, width, height } = starryGround().texture!
  const texture = new Texture('', width, height, 2, source)
  // The flag's coordinates run up to 4, past the picture's edge, so it must repeat.
  texture.repeat = true
  return texture
}

export default prefab(() => (
  <Board title="Vertices">
    <Row caption="A component that draws buffers of its own" height={220}>
      <Plate frame={groove()} width={550} height={220}>
        <Node>
          <Flag />
        </Node>
      </Plate>
    </Row>
    <Row caption="In its place between other pictures" height={220}>
      <Picture frame={star()} x={-150} scale={2.4} />
      <Node opacity={200}>
        <Flag />
      </Node>
      <Picture frame={coin()} x={150} scale={2.4} />
    </Row>
  </Board>
))
