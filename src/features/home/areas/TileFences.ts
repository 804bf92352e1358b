import { GameConst } from '@/core/const'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import { Component, Node, type Point, picture, point, Sprite } from '@/engine'
import { type Area, EDGES, SIDE } from './places'

const LAND = 1
const [WIDE, HIGH] = [GameConst.BW / 2, GameConst.BH / 2]

/** Fences and floats along those edges of a locked area beyond which there is an unlocked one. */
export class TileFences extends Component {
  /** The fences already shown, keyed by the neighbouring area. */
  private readonly shown = new Map<number, Node>()

  /** Fences the edges that border the unlocked `areas`, and returns the middle of the part next to them. */
  show(area: Area, areas: readonly number[]): Point {
    for (const edge of EDGES) {
      const isOwn = areas.includes(area.id + edge.step)
      const known = this.shown.get(edge.step)
      if (isOwn === (known !== undefined)) continue
      if (known) {
        known.destroy()
        this.shown.delete(edge.step)
      } else this.shown.set(edge.step, this.build(area, edge))
    }
    const near = EDGES.filter(({ step }) => this.shown.has(step))
    const middle = (side: 'x' | 'y') => near.reduce((sum, edge) => sum + edge[side], 0) / (near.length || 1)
    // A sign stands there, which rises towards the upper edges: before them it would cover the levels of the buildings.
    return point(middle('x') * WIDE, Math.min(middle('y'), 0) * HIGH)
  }

  private build(area: Area, edge: (typeof EDGES)[number]): Node {
    const fence = new Node('fence')
    for (let i = 0; i < SIDE; i++) {
      const piece = new Node(edge.way)
      const kind = isLand(area, edge, i) ? 'fence' : 'floats'
      piece.addComponent(Sprite).spriteFrame = picture(`home/${kind}_${edge.way}`)
      piece.position = placeOn(edge, i)
      fence.addChild(piece)
    }
    this.node.addChild(fence)
    return fence
  }
}

/** Pieces are counted from the top. */
function placeOn({ x, y }: { x: number; y: number }, i: number): Point {
  const along = i + 0.5
  return y > 0
    ? point(x * along * WIDE, (SIDE - along) * HIGH)
    : point(x * (SIDE - along) * WIDE, -along * HIGH)
}

/** Whether fence piece `i` stands on land, judged by the area's own cell beside it. */
function isLand({ pos_x, pos_y }: Area, { x, y }: { x: number; y: number }, i: number): boolean {
  const [right, left] = y > 0 ? (x > 0 ? [i, 0] : [0, i]) : x > 0 ? [SIDE - 1, i] : [i, SIDE - 1]
  return (
    DATA.UserData.MapPoints.get(GameTools.getPosIdByMapPos(pos_x + right - left, pos_y + right + left)) ===
    LAND
  )
}
