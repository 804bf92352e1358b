import type { Size } from '../geometry/Point'
import type { Component } from '../node/Component'
import type { Node } from '../node/Node'
import { EventHandler } from './EventHandler'
import { Prefab } from './Prefab'

/** From what stands in the original to its counterpart in the copy. */
type Copies = Map<unknown, unknown>

/**
 * Makes a node from a prefab, or a copy of a living one, be it hidden or detached. The copy takes over present
 * looks, bound fields and the controls' handlers; references inside the tree point into the copy. Listeners,
 * running actions and the components' private state stay behind.
 */
export function instantiate(source: Prefab | Node): Node {
  if (source instanceof Prefab) return source.instantiate()
  const copies: Copies = new Map()
  const nodes: [Node, Node, Size][] = []
  const components: [Component, Component][] = []
  const copy = copyTree(source, nodes)
  for (const [from, to] of nodes) {
    copies.set(from, to)
    for (const component of from.components) {
      const made = new (component.constructor as new () => Component)()
      made.boundFields = component.boundFields
      to.addComponent(made)
      copies.set(component, made)
      components.push([component, made])
    }
  }
  for (const [from, to] of components) copyFields(from, to, copies)
  // Some components fit their node's size to what they show, but the present size counts.
  for (const [, to, size] of nodes) to.size = size
  copy.template = source
  return copy
}

function copyTree(source: Node, nodes: [Node, Node, Size][]): Node {
  const copy = new (source.constructor as new (name: string) => Node)(source.name)
  const { active, position, angle, scaleX, scaleY, size, anchorX, anchorY } = source
  const { opacity, color, zIndex, swallowsTouches } = source
  Object.assign(copy, { active, position, angle, size, opacity, color, zIndex, swallowsTouches })
  copy.setScale(scaleX, scaleY)
  copy.setAnchor(anchorX, anchorY)
  nodes.push([source, copy, size])
  for (const child of source.children) copy.addChild(copyTree(child, nodes))
  return copy
}

function copyFields(from: Component, to: Component, copies: Copies) {
  const { copied } = from.constructor as typeof Component
  const [source, target] = [from, to] as unknown as Record<string, unknown>[]
  for (const field of new Set([...copied, ...(from.boundFields ?? []), 'enabled']))
    target![field] = copyOf(source![field], copies)
}

function copyOf(value: unknown, copies: Copies): unknown {
  if (typeof value !== 'object' || value === null) return value
  const counterpart = copies.get(value)
  if (counterpart) return counterpart
  if (Array.isArray(value)) return value.map(entry => copyOf(entry, copies))
  if (value instanceof EventHandler) {
    const target = copyOf(value.target, copies) as Node | null
    return new EventHandler(target, value.component, value.handler, value.customEventData)
  }
  if (Object.getPrototypeOf(value) !== Object.prototype) return value
  return Object.fromEntries(Object.entries(value).map(([key, entry]) => [key, copyOf(entry, copies)]))
}
