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
  width = 0
  depth = 0
  constructor(private readonly size: Box) {
    this.steps = [{ x: 0, y: 0, w: size.w }]
  }
  place({ w, h }: Box): { x: number; y: number } | undefined {
    let best: { x: number; y: number } | undefined
    for (const { x } of this.steps) {
      const y = this.reach(x, w)
      if (y !== undefined && y + h <= this.size.h && (!best || y < best.y)) best = { x, y }
    }
    if (best) this.cover(best.x, best.y + h, w)
    return best
  }
  /** How deep a box of width w at x must lie to clear everything under it. */
  private reach(x: number, w: number): number | undefined {
    if (x + w > this.size.w) return undefined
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
    this.width = Math.max(this.width, x + w)
    this.depth = Math.max(this.depth, y)
  }
}

export interface Packed {
  places: Placed[]
  /** The size of each sheet. */
  sheets: Box[]
}
/** Lays boxes on the sheet with the least area that holds them all, or else on several of the largest size. */
export function pack(boxes: Box[], largest: number): Packed {
  const widest = Math.max(...boxes.map(box => box.w))
  const area = ({ sheets: [{ w, h }] }: Packed) => w * h
  let best: Packed | undefined
  for (let width = widest; width <= largest; width = Math.ceil(width * 1.1)) {
    const packed = packOn(boxes, { w: width, h: largest }, 1)
    if (packed && (!best || area(packed) < area(best))) best = packed
  }
  return best ?? packOn(boxes, { w: largest, h: largest }, Number.POSITIVE_INFINITY)!
}
function packOn(boxes: Box[], size: Box, most: number): Packed | undefined {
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
  return { places, sheets: sheets.map(({ width, depth }) => ({ w: width, h: depth })) }
}
