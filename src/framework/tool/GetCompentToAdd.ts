import type { Component, NewComponent, Node } from '@/engine'

/** The node's component of that class, added when it has none. */
export const GetCompentToAdd = <C extends Component>(node: Node | null | undefined, type: NewComponent<C>) =>
  node ? (node.getComponent(type) ?? node.addComponent(type)) : null
