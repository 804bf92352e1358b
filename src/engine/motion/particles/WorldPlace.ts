import { identity, type Matrix } from '../../geometry/Matrix'
import type { Node } from '../../node/Node'

/** Follows a node through its world without making new objects. */
export class WorldPlace {
  /** From the node's space to the world. */
  readonly matrix: Matrix = identity()
  /** From the node's space at the last `follow` to its space now. */
  readonly shift: Matrix = identity()

  /** Up to, but not including, `top`. */
  follow(node: Node, top: Node | null = null): void {
    const { a, b, c, d, tx, ty } = this.matrix
    read(node, top, this.matrix)
    const now = this.matrix
    const area = now.a * now.d - now.b * now.c || 1
    const { shift } = this
    const x = tx - now.tx
    const y = ty - now.ty
    shift.a = (now.d * a - now.c * b) / area
    shift.b = (now.a * b - now.b * a) / area
    shift.c = (now.d * c - now.c * d) / area
    shift.d = (now.a * d - now.b * c) / area
    shift.tx = (now.d * x - now.c * y) / area
    shift.ty = (now.a * y - now.b * x) / area
  }
}

function read(node: Node, top: Node | null, into: Matrix) {
  into.a = into.d = 1
  into.b = into.c = into.tx = into.ty = 0
  for (let above: Node | null = node; above && above !== top; above = above.parent) {
    const turn = (above.angle * Math.PI) / 180
    const cos = above.angle === 0 ? 1 : Math.cos(turn)
    const sin = above.angle === 0 ? 0 : Math.sin(turn)
    const { scaleX, scaleY } = above
    const { a, b, c, d, tx, ty } = into
    into.a = cos * scaleX * a - sin * scaleY * b
    into.b = sin * scaleX * a + cos * scaleY * b
    into.c = cos * scaleX * c - sin * scaleY * d
    into.d = sin * scaleX * c + cos * scaleY * d
    into.tx = cos * scaleX * tx - sin * scaleY * ty + above.x
    into.ty = sin * scaleX * tx + cos * scaleY * ty + above.y
  }
}
