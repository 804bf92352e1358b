/*
 * Turns JSX tags straight into live nodes and components, with no virtual tree between. Inner tags
 * are evaluated first, so a parent receives children that are already built and adds them to
 * itself.
 */
import { Component } from './node/Component'
import { Node } from './node/Node'
import type { Attributes } from './prefab/attributes'
import { bindField } from './prefab/binding'
import type { Ref } from './prefab/Ref'

type Made = Node | Component
type Children = Made | null | undefined | false | readonly Children[]

/** A tag: a kind of node, a component, or a function of the kit that returns nodes. */
export function jsx(type: any, props: Record<string, unknown>): unknown {
  const { children, ref, ...fields } = props
  // Has to come before the next check, which would try to call the symbol as a function.
  if (type === Fragment) return children
  // A plain function gets the props whole, with `children` and `ref`, and must deal with them
  // itself.
  if (!(type.prototype instanceof Component) && !(type === Node || type.prototype instanceof Node))
    return type(props)
  const made: Made = new type()
  if (made instanceof Component) {
    made.boundFields = Object.keys(fields)
    for (const [field, value] of Object.entries(fields)) bindField(made, field, value)
  } else {
    Object.assign(made, fields)
    place(made, children as Children)
  }
  if (ref) (ref as Ref<Made>).current = made
  return made
}

export const jsxs = jsx
export const Fragment = Symbol('Fragment')

/**
 * Flattens nested lists and fragments in their order; null, undefined and false, as conditions
 * leave them, add nothing.
 */
function place(node: Node, child: Children): void {
  if (!child) return
  if (child instanceof Node) node.addChild(child)
  else if (child instanceof Component) node.addComponent(child)
  else for (const one of child) place(node, one)
}

export namespace JSX {
  export type Element = any
  export type ElementType = any
  export interface ElementChildrenAttribute {
    children: unknown
  }
  export type LibraryManagedAttributes<C, P> = Attributes<C, P>
  export type IntrinsicElements = Record<never, never>
}
