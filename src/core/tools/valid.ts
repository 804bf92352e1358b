import type { Component, Node } from '@/engine'

type Maybe<T> = T | null | undefined

/** Whether a callback that comes late may still touch the component: neither it nor its node was destroyed. */
export const verifyComponent = <C extends Component>(component: Maybe<C>): component is C =>
  Boolean(component?.isValid && component.node?.isValid)

export const verifyNode = (node: Maybe<Node>): node is Node => Boolean(node?.isValid)
