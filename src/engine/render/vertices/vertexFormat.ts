export interface VertexAttribute {
  readonly name: 'position' | 'uv' | 'color'
  readonly type: 'float32' | 'unorm8'
  readonly count: number
  /** In bytes from the vertex's start. */
  readonly offset: number
}

/** How a vertex lies in its buffer: x, y, u, v, then red, green, blue and alpha as bytes in the fifth word. */
export const VERTEX_FORMAT: readonly VertexAttribute[] = [
  { name: 'position', type: 'float32', count: 2, offset: 0 },
  { name: 'uv', type: 'float32', count: 2, offset: 8 },
  { name: 'color', type: 'unorm8', count: 4, offset: 16 },
]
export const VERTEX_BYTES = 20

/** As many as 16-bit indices can serve in one buffer of 65,535. */
export const MAX_QUADS = 10922

/** Two triangles a quad, whose corners are bottom left, bottom right, top left, top right. */
export function quadIndices(count: number): Uint16Array {
  const indices = new Uint16Array(count * 6)
  for (let quad = 0; quad < count; quad++) {
    const corner = quad * 4
    indices.set([corner, corner + 1, corner + 2, corner + 1, corner + 3, corner + 2], quad * 6)
  }
  return indices
}
