import type { Component } from '../node/Component'
import type { Node } from '../node/Node'

const TYPES = ['touch-start', 'touch-move', 'touch-end', 'touch-cancel']
const ALL_TYPES = [...TYPES, ...TYPES.map(type => `${type}:capture`)]

/**
 * Marks the way from the root to a node that may take touches, so that the search for a touch's owner passes by
 * whole subtrees that hold none. The search takes marks back that have become wrong.
 */
export function expectTouches(node: Node): void {
  for (let at: Node | null = node; at && !at.expectsTouches; at = at.parent) at.expectsTouches = true
}

/** Whether the node takes touches now: it has a touch listener, or a control or input blocker at work. */
export const takesTouches = (node: Node): boolean => hasListener(node) || node.components.some(isListening)

/** Whether the node could take touches without another call of `expectTouches`. */
export const mayTakeTouches = (node: Node): boolean =>
  hasListener(node) || node.components.some(component => component.onTouch !== undefined)

export const isListening = (component: Component): boolean =>
  component.onTouch !== undefined && component.running

/** The uppermost node around this one that claims all touches below it for itself, such as a list that glides. */
export function claimantOf(owner: Node): Node | null {
  let claimant: Node | null = null
  for (let node: Node | null = owner; node; node = node.parent)
    if (node.components.some(component => component.running && component.claimsTouches?.())) claimant = node
  return claimant
}

const hasListener = (node: Node) => ALL_TYPES.some(type => node.hasListener(type))
