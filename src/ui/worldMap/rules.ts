import { DATA } from '@/data'
import { sameId } from '@/data/store'
import type { Node } from '@/engine'

/** Two players without an alliance are no allies. */
export const isAllied = (aid: number | undefined): boolean =>
  Number(aid) > 0 && sameId(aid, DATA.UserData.Alliance.Aid)

/** Places a node by a table's "x,y,scale"; without all three, it stays as it is. */
export function applyOffset(node: Node, offset = '', above = 0): void {
  const [x = 0, y = 0, scale] = offset.split(',').map(Number)
  if (scale === undefined) return
  node.setPosition(x, y + above)
  node.scale = scale
}
