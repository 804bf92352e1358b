import { DATA } from '@/data'
import { sameId } from '@/data/store'
import type { Node } from '@/engine'

/** Two players without an alliance are no allies. */
export const isAllied = (aid: number | undefined): boolean =>
  Number(aid) > 0 && sameId(aid, DATA.UserData.Alliance.Aid)

/** Places a node by a table's "x,y,scale"; without all three, it stands in the middle. */
export function applyOffset(node: Node, offset = ''): void {
  const parts = offset.split(',').map(Number)
  const [x = 0, y = 0, scale = 1] = parts.length >= 3 ? parts : []
  node.setPosition(x, y)
  node.scale = scale
}
