import { combine, director, invert, type Matrix, type Node, worldMatrix } from '@/engine'

// Weak, since the last frame of a map would keep the whole map in memory.
let known = new WeakMap<Node, Map<Node, Matrix>>()
let frame = -1

/** From one node's space to another's. */
export const wayBetween = (from: Node, to: Node): Matrix =>
  combine(invert(worldMatrix(to)), worldMatrix(from))

/** The same, worked out once a frame: hundreds of items stand on the same parent. */
export function wayInFrame(from: Node, to: Node): Matrix {
  if (frame !== director.totalFrames) {
    frame = director.totalFrames
    known = new WeakMap()
  }
  let ways = known.get(from)
  if (!ways) known.set(from, (ways = new Map()))
  let way = ways.get(to)
  if (!way) ways.set(to, (way = wayBetween(from, to)))
  return way
}
