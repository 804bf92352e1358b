import { GameDefine } from '@/core/const'
import type { Node, Rect } from '@/engine'
import { tutorial } from '../neighbours'
import type { HomeMap } from './HomeMap'

/** Pixels around the screen in which things are drawn already. */
const AROUND = 100
/** The tutorial's mark for what is there and must not be seen yet. */
const KEPT_HIDDEN = 1

/** What is out of sight becomes transparent: it costs no drawing, and all else goes on. */
export function hideUnseen(map: HomeMap): void {
  const view = map.getViewportRect(AROUND, AROUND)
  const update = (node: Node) => show(node, isSeen(node, view))
  for (const node of map.AreaList.values()) if (node?.isValid) update(node)
  for (const { node } of map.BuildingItems) update(node)
  if (tutorial().GuideStep >= GameDefine.GuideState.ProductArmy)
    for (const { node } of map.ArmyItems) update(node)
  for (const { node } of map.ObstacleItems) if (node.opacity !== KEPT_HIDDEN) update(node)
}

function show(node: Node, isShown: boolean) {
  if (!isShown) node.opacity = 0
  else if (node.opacity === 0) node.opacity = 255
}

function isSeen(node: Node, { x, y, width, height }: Rect): boolean {
  const left = node.x - node.anchorX * node.width
  const bottom = node.y - node.anchorY * node.height
  return left < x + width && left + node.width > x && bottom < y + height && bottom + node.height > y
}
