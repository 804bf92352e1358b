import { setTimer } from '../host/timers'
import type { Component } from './Component'
import type { Node } from './Node'

/**
 * What was destroyed leaves its parent at once, but its destroy hooks run, and its validity ends, only when the
 * running frame or callback is over, so that nobody up the call stack works with a corpse.
 */
let doomed: (Node | Component)[] = []
let timerSet = false

export function doom(target: Node | Component): void {
  doomed.push(target)
  if (timerSet) return
  timerSet = true
  setTimer(() => {
    timerSet = false
    bury()
  })
}

/** Ends all that was destroyed; the director calls this at the end of each frame. */
export function bury(): void {
  while (doomed.length > 0) {
    const due = doomed
    doomed = []
    for (const target of due) {
      if ('components' in target) buryNode(target)
      else target.end()
    }
  }
}

function buryNode(node: Node) {
  if (!node.isValid) return
  for (const component of [...node.components]) component.end()
  for (const child of [...node.children]) buryNode(child)
  node.end()
}
