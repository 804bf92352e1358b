/*
 * Turns the pictures of many nodes into points that share buffers and a shader. A quad writes four
 * points, triangles one for each pair of positions, with the node's transform already applied, so
 * nodes in different places can be drawn together. A point takes six words: four floats and,
 * through the integer view of the same memory, a colour and a word that joins texture slot and
 * flag. The shader reads the flag to round or to grey.
 */
import {
  Batcher,
  type BatcherOptions,
  BatchGeometry,
  colorBitGl,
  compileHighShaderGlProgram,
  ExtensionType,
  generateTextureBatchBitGl,
  getBatchSamplersUniformGroup,
  roundPixelsBitGl,
  Shader,
} from 'pixi.js'
import { GRAY, type Quad, type Triangles } from './Picture'

let shader: Shader | undefined

/** Writes pictures into the buffers of a batch. */
export class PictureBatcher extends Batcher {
  static readonly extension = { type: [ExtensionType.Batcher], name: 'pictures' }

  name = 'pictures'
  geometry = new BatchGeometry()
  shader: Shader
  /** The size of a point in words of four bytes: x, y, u, v, colour, texture and flag. */
  protected vertexSize = 6

  constructor(options: BatcherOptions) {
    super(options)
    // Compiled by the first batcher and shared by later ones.
    shader ??= makeShader(options.maxTextures)
    this.shader = shader
  }

  packQuadAttributes(
    quad: unknown,
    floats: Float32Array,
    words: Uint32Array,
    index: number,
    textureId: number,
  ): void {
    const { transform, left, bottom, right, top, uv, color } = quad as Quad
    const { a, b, c, d, tx, ty } = transform
    // Slot in the upper sixteen bits, flag in the lower: slot 3 with GRAY gives 0x00030002, and
    // the shader sees the 2 as `aTextureIdAndRound.x`.
    const flags = (textureId << 16) | (quad as Quad).flags

    floats[index] = a * left + c * bottom + tx
    floats[index + 1] = b * left + d * bottom + ty
    floats[index + 2] = uv[0]!
    floats[index + 3] = uv[1]!
    words[index + 4] = color
    words[index + 5] = flags

    floats[index + 6] = a * right + c * bottom + tx
    floats[index + 7] = b * right + d * bottom + ty
    floats[index + 8] = uv[2]!
    floats[index + 9] = uv[3]!
    words[index + 10] = color
    words[index + 11] = flags

    floats[index + 12] = a * right + c * top + tx
    floats[index + 13] = b * right + d * top + ty
    // The points go round the rectangle, but `uv` lists top-left before top-right, so the third
    // point takes entries 6 and 7 and the fourth 4 and 5.
    floats[index + 14] = uv[6]!
    floats[index + 15] = uv[7]!
    words[index + 16] = color
    words[index + 17] = flags

    floats[index + 18] = a * left + c * top + tx
    floats[index + 19] = b * left + d * top + ty
    floats[index + 20] = uv[4]!
    floats[index + 21] = uv[5]!
    words[index + 22] = color
    words[index + 23] = flags
  }

  packAttributes(
    triangles: unknown,
    floats: Float32Array,
    words: Uint32Array,
    index: number,
    textureId: number,
  ): void {
    const { transform, positions, uvs, colors, color, view } = triangles as Triangles
    const { a, b, c, d, tx, ty } = transform
    const flags = (textureId << 16) | (triangles as Triangles).flags
    const alpha = view.groupAlpha
    let at = index
    for (let i = 0; i < positions.length; i += 2) {
      const x = positions[i]!
      const y = positions[i + 1]!
      floats[at] = a * x + c * y + tx
      floats[at + 1] = b * x + d * y + ty
      floats[at + 2] = uvs[i]!
      floats[at + 3] = uvs[i + 1]!
      // Coordinates come in pairs, colours singly: i = 6 is point 3.
      words[at + 4] = colors ? faded(colors[i >> 1]!, alpha) : color
      words[at + 5] = flags
      at += 6
    }
  }
}

/**
 * Scales the top byte alone: 0x80ffffff at alpha 0.5 becomes 0x40ffffff. The shift may give a
 * negative number, which the Uint32Array stores as the same 32 bits.
 */
function faded(color: number, alpha: number): number {
  return alpha === 1 ? color : (((color >>> 24) * alpha) << 24) | (color & 0xffffff)
}

function makeShader(maxTextures: number): Shader {
  const glProgram = compileHighShaderGlProgram({
    name: 'pictures',
    bits: [colorBitGl, generateTextureBatchBitGl(maxTextures), roundPixelsBitGl, grayBit],
  })
  return new Shader({ glProgram, resources: { batchSamplers: getBatchSamplersUniformGroup(maxTextures) } })
}

/** A shader bit that greys with a metallic tint rather than a neutral grey. */
const grayBit = {
  name: 'gray',
  vertex: {
    header: 'out float vGray;',
    main: `vGray = aTextureIdAndRound.x == ${GRAY}. ? 1. : 0.;`,
  },
  fragment: {
    header: 'in float vGray;',
    main: `if (vGray > .5) outColor.rgb = dot(outColor.rgb, vec3(.3, .59, .11)) * vec3(.94, .98, 1.04);`,
  },
}
