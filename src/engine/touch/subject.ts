import type { Component } from '../node/Component'
import type { Node } from '../node/Node'

const subjects = new WeakMap<Node, unknown>()

/**
 * Tells what the buttons of a view act on, such as the selected entry. When it is used up and the next one takes its
 * place, they get no second tap.
 */
export function actsOn(view: Component, subject: unknown): void {
  subjects.set(view.node, subject)
}

/** What a tap on this node acts on, as the nearest view tells that knows. */
export function subjectOf(node: Node | null): unknown {
  while (node && !subjects.has(node)) node = node.parent
  return node ? subjects.get(node) : undefined
}
