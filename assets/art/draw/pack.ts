// Lays rectangles on shared textures.

export interface Box {
  w: number
  h: number
}
export interface Placed {
  sheet: number
  x: number
  y: number
}
/** The upper edge of what is laid so far, as steps from left to right. */
interface Step {
  x: number
  y: number
  w: number
}

/** Fills a sheet from the top, each box where it reaches least deep. */
class Sheet {
  private steps: Step[]
  depth = 0
  constructor(private readonly size: number) {
    this.steps = [{ x: 0, y: 0, w: size }]
  }
  place({ w, h }: Box): { x: number; y: number } | undefined {
    let best: { x: number; y: number } | undefined
    for (const { x } of this.steps) {
      const y = this.reach(x, w)
      if (y !== undefined && y + h <= this.size && (!best || y < best.y)) best = { x, y }
    }
    if (best) this.cover(best.x, best.y + h, w)
    return best
  }
  /** How deep a box of width w at x must lie to clear everything under it. */
  private reach(x: number, w: number): number | undefined {
    if (x + w > this.size) return undefined
    const under = this.steps.filter(s => s.x < x + w && s.x + s.w > x)
    return Math.max(...under.map(s => s.y))
  }
  private cover(x: number, y: number, w: number) {
    const rest = this.steps.flatMap(s => {
      const left = { ...s, w: Math.min(s.w, x - s.x) }
      const from = Math.max(s.x, x + w)
      const right = { ...s, x: from, w: s.x + s.w - from }
      return [left, right].filter(part => part.w > 0)
    })
    this.steps = [...rest, { x, y, w }].sort((a, b) => a.x - b.x)
    this.depth = Math.max(this.depth, y)
  }
}

export interface Packed {
  places: Placed[]
  /** The size of each sheet. */
  sheets: Box[]
}
/** Lays boxes on as few square sheets as it manages, in sizes from 256 up to the largest. */
export function pack(boxes: Box[], largest: number): Packed {
  const longest = Math.max(...boxes.map(box => Math.max(box.w, box.h)))
  for (let size = 256; size < largest; size *= 2) {
    const packed = size < longest ? undefined : packOn(boxes, size, 1)
    if (packed) return packed
  }
  return packOn(boxes, largest, Number.POSITIVE_INFINITY)!
}
function packOn(boxes: Box[], size: number, most: number): Packed | undefined {
  const order = [...boxes.keys()].sort((a, b) => boxes[b].h - boxes[a].h || boxes[b].w - boxes[a].w)
  const sheets: Sheet[] = []
  const places: Placed[] = new Array(boxes.length)
  for (const i of order)
    for (let sheet = 0; !places[i]; sheet++) {
      if (sheet === most) return undefined
      sheets[sheet] ??= new Sheet(size)
      const place = sheets[sheet].place(boxes[i])
      if (place) places[i] = { sheet, ...place }
      else if (!sheets[sheet].depth) throw new Error(`${boxes[i].w} × ${boxes[i].h} is larger than a sheet`)
    }
  return { places, sheets: sheets.map(({ depth }) => ({ w: size, h: depth })) }
}
