/*
 * Finds the painter for a component. Painters are collected from the folder when the module loads,
 * and painterOf remembers its answer for each class, so the chain of base classes is searched
 * once.
 */
import type { Component } from '../../node/Component'
import type { Painter } from './Painter'

const painters = Object.values(
  import.meta.glob<Painter>(['./*Painter.ts', '!./Painter.ts'], { eager: true, import: 'default' }),
).filter(found => found !== undefined)

const byClass = new Map<unknown, Painter | null>()

/** The painter of the component's class or of the nearest class that it extends. */
export function painterOf(component: Component): Painter | null {
  let found = byClass.get(component.constructor)
  // Undefined means not asked yet; null is a remembered answer too.
  if (found === undefined) {
    found = search(component)
    byClass.set(component.constructor, found)
  }
  return found
}

function search(component: Component): Painter | null {
  for (let type = component.constructor; type; type = Object.getPrototypeOf(type)) {
    const found = painters.find(candidate => candidate.component === type)
    if (found) return found
  }
  return null
}
