/*
 * Builds the tree of a prefab and connects its parts in a second step. While the build function
 * runs, plain values go straight into their fields, and values with references or handlers are
 * queued; the queue is worked off once all tags have made their nodes. The queue is module state
 * that exists only during a build, which is how a binding outside a prefab is noticed.
 */
import type { Component } from '../node/Component'
import type { Node } from '../node/Node'
import { EventHandler } from './EventHandler'
import { HandlerSpec } from './on'
import { Ref } from './Ref'

/** Fields that wait for the whole tree: references and handlers may point at tags that come later. */
type Late = () => void

let late: Late[] | undefined

/** Builds a tree, then fills in its references and handlers. */
export function binding(build: () => Node): Node {
  // Builds may nest: an inner one gets its own queue, and the outer queue comes back even if the
  // inner build throws.
  const outer = late
  late = []
  try {
    const root = build()
    for (const bind of late) bind()
    return root
  } finally {
    late = outer
  }
}

/** Sets a bound field now, or at the end where it holds a reference or a handler. */
export function bindField(component: Component, field: string, value: unknown): void {
  const target = component as unknown as Record<string, unknown>
  // One reference inside an array is enough to make the whole array wait.
  if (!isLate(value)) target[field] = value
  else if (late) late.push(() => (target[field] = resolve(value, component)))
  else
    throw new Error(`${component.name}.${field}: references and handlers need a prefab(() => …) around them`)
}

const isLate = (value: unknown): boolean =>
  value instanceof Ref || value instanceof HandlerSpec || (Array.isArray(value) && value.some(isLate))

function resolve(value: unknown, owner: Component): unknown {
  // Makes a new array, so the one written in the prefab keeps its references.
  if (Array.isArray(value)) return value.map(entry => resolve(entry, owner))
  if (value instanceof Ref) {
    if (!value.current) throw new Error(`${owner.name}: no tag has the reference to a ${value.type.name}`)
    return value.current
  }
  return value instanceof HandlerSpec ? handlerOf(value, owner) : value
}

/**
 * Throws while the prefab is being built, because a handler without its component would later do
 * nothing when emitted, without a word.
 */
function handlerOf({ component, handler, customEventData }: HandlerSpec, owner: Component): EventHandler {
  const found = component instanceof Ref ? component.current : nearest(owner.node, component)
  if (!found) {
    const name = component instanceof Ref ? component.type.name : component.name
    throw new Error(
      `${owner.name} on "${owner.node.name}": no ${name} in this prefab for the handler ${handler}`,
    )
  }
  // Takes the name of the class actually found, which may be a subclass of the one asked for;
  // emitting looks the component up by this name.
  return new EventHandler(found.node, found.constructor.name, handler, customEventData)
}

/**
 * Goes up from the control first, so the closest match above wins. The last node visited is the
 * top of the tree, and the search down from there also finds components in other branches.
 */
function nearest(from: Node, type: abstract new (...args: any[]) => Component): Component | null {
  let root = from
  for (let node: Node | null = from; node; node = node.parent) {
    const found = node.getComponent(type)
    if (found) return found
    root = node
  }
  return root.getComponentInChildren(type)
}
