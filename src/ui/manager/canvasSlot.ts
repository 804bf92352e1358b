import type { Component, Node } from '@/engine'

const kinds: (new () => Component)[] = []

/**
 * Called in a `feature.ts`: puts a component on the canvas that outlives all scenes, for what a feature has to hear or
 * show wherever the player is. The class loads at start, so it should be small.
 */
export const addToCanvas = (kind: new () => Component): void => void kinds.push(kind)

export function fillCanvasSlot(canvas: Node): void {
  for (const kind of kinds) canvas.addComponent(kind)
}
