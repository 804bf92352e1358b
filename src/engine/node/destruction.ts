import { setTimer } from '../host/timers'
import type { Component } from './Component'
import type { Node } from './Node'

/**
 * What was destroyed leaves its parent at once, but its destroy hooks run, and its validity ends, only when the
 * running frame or callback is over, so that nobody up the call stack works with a corpse.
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
      // Somebody may have added it again.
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
