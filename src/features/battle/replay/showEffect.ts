import { delay, type Node, type Point, remove, runAction, sequence } from '@/engine'
import { NBattleFactory } from '../display/NBattleFactory'

/** The drawing order of effects, projectiles and numbers within their layer. */
export const TOP_Z_INDEX = 9999

/** Plays an effect on top of a layer. Null without a name or a layer. */
export function showEffect(name: string | undefined, layer: Node | null, at?: Point, angle = 0): Node | null {
  const node = layer?.isValid ? NBattleFactory.getInstance().createEffect(name, null)?.node : null
  if (!node || !layer) return null
  if (at) node.position = at
  node.angle = angle
  node.zIndex = TOP_Z_INDEX
  layer.addChild(node)
  return node
}

/** `seconds` run on the engine's clock. */
export function removeAfter(node: Node | null, seconds: number): Node | null {
  if (node) runAction(node, sequence(delay(seconds), remove()))
  return node
}
