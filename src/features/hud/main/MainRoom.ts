import {
  BlockInput,
  Button,
  boxAround,
  ownRect,
  type Point,
  point,
  type Rect,
  rect,
  worldMatrix,
} from '@/engine'
import type { MainUI } from './MainUI'
import { nearestRoom } from './nearestRoom'

/** Between a thing on the map and the buttons beside it. */
const GAP = 8

/** Where the main screen leaves room for what lies under it. */
export class MainRoom {
  /** How far something on the map has to move to lie clear of the main screen's buttons; `box` is its place on the screen. */
  wayClear(this: MainUI, box: Rect): Point {
    const { node, Top } = this
    const boxOf = (one: typeof node) => boxAround(worldMatrix(one), ownRect(one))
    const buttons = [...node.getComponentsInChildren(Button), ...node.getComponentsInChildren(BlockInput)]
      .filter(button => button.enabled && button.node.activeInHierarchy)
      .map(button => boxOf(button.node))
    const { x, y, width, height } = boxOf(node)
    const top = Top.active ? boxOf(Top).y : y + height
    const wide = rect(box.x - GAP, box.y - GAP, box.width + 2 * GAP, box.height + 2 * GAP)
    return nearestRoom(wide, rect(x, y, width, top - y), buttons) ?? point()
  }
}
