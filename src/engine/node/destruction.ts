import { setTimer } from '../host/timers'
import type { Component } from './Component'
import type { Node } from './Node'

/**
 * Objects awaiting destruction. They leave their parent at once, but their destroy hooks run and their validity ends
 * only after the current frame or callback, so that callers up the stack never hold a dead object.
 */
const doomed: (Node | Component)[] = []

export function doom(target: Node | Component): void {
  doomed.push(target)
  if (doomed.length === 1) setTimer(bury)
}

/** Ends all that was destroyed; the director calls this before and at the end of each frame. */
export function bury(): void {
  // One by one, so that a hook that fails leaves the others to the next call.
  for (let target = doomed.shift(); target; target = doomed.shift()) {
    if ('components' in target) {
      // The node may have been re-added to a parent since it was destroyed.
      target.removeFromParent()
      buryNode(target)
    } else target.end()
  }
}

function buryNode(node: Node) {
  if (!node.isValid) return
  try {
    for (const component of [...node.components]) component.end()
    for (const child of [...node.children]) buryNode(child)
  } finally {
    node.end()
  }
}
