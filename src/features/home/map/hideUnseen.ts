import { GameDefine } from '@/core/const'
import { type Node, type Rect, rect } from '@/engine'
import { hasReached } from '../items/tutorialStep'
import type { HomeMap } from './HomeMap'
import type { MapCamera } from './MapCamera'

/** Pixels around the screen in which things are drawn already. */
const AROUND = 100
/**
 * Culling works in blocks of this many map pixels. Rebuilding the draw list costs more than drawing off-screen items,
 * so most camera steps should change nothing.
 */
export const BLOCK = 1024
/** The opacity with which the tutorial hides items. */
const KEPT_HIDDEN = 1

/** The blocks that can be seen from here. */
export function blocksInView(map: MapCamera): Rect {
  const { x, y, width, height } = map.getViewportRect(AROUND, AROUND)
  const [left, bottom] = [Math.floor(x / BLOCK) * BLOCK, Math.floor(y / BLOCK) * BLOCK]
  const [right, top] = [Math.ceil((x + width) / BLOCK) * BLOCK, Math.ceil((y + height) / BLOCK) * BLOCK]
  return rect(left, bottom, right - left, top - bottom)
}

/** Makes nodes far outside the view transparent, which skips drawing but keeps their logic running. */
export function hideUnseen(map: HomeMap, blocks: Rect): void {
  const update = (node: Node) => show(node, isIn(node, blocks))
  for (const node of map.AreaList.values()) if (node?.isValid) update(node)
  for (const { node } of map.BuildingItems) update(node)
  if (hasReached(GameDefine.GuideState.ProductArmy)) for (const { node } of map.ArmyItems) update(node)
  for (const { node } of map.ObstacleItems) if (node.opacity !== KEPT_HIDDEN) update(node)
}

function show(node: Node, isShown: boolean) {
  if (!isShown) node.opacity = 0
  else if (node.opacity === 0) node.opacity = 255
}

function isIn(node: Node, { x, y, width, height }: Rect): boolean {
  const left = node.x - node.anchorX * node.width
  const bottom = node.y - node.anchorY * node.height
  return left < x + width && left + node.width > x && bottom < y + height && bottom + node.height > y
}
