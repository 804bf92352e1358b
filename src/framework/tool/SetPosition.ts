import { type Node, type Point, point, toLocal, toWorld } from '@/engine'

type Maybe = Node | null | undefined

/** Places `icon` over `target`, whatever their parents; does nothing when a node or a parent is missing. */
export function SetPosition(target: Maybe, icon: Maybe, offset = point()): void {
  if (target?.parent) SetPositionByWorldPos(GetWorldPosPosition(target), icon, offset)
}

export function SetPositionByWorldPos(world: Point, icon: Maybe, offset = point()): void {
  if (!icon?.parent) return
  const { x, y } = toLocal(icon.parent, world)
  icon.setPosition(x + offset.x, y + offset.y)
}

/** Where `target` stands, seen from `icon`'s parent; the zero point when a node or a parent is missing. */
export const GetPosition = (target: Maybe, icon: Maybe): Point =>
  target?.parent && icon?.parent ? toLocal(icon.parent, GetWorldPosPosition(target)) : point()

export const GetWorldPosPosition = (target: Maybe): Point =>
  target?.parent ? toWorld(target.parent, target.position) : point()
