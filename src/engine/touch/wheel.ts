import { failed } from '../failures'
import type { Point } from '../geometry/Point'
import type { Component } from '../node/Component'
import type { Node } from '../node/Node'
import { stage } from '../scene/stage'
import { findOwners } from './search'

/** A turn of the mouse wheel, or a scroll on a touchpad. In design pixels. */
export interface Wheel {
  /** Where the pointer is on the screen. */
  point: Point
  /** To the right and down, as a list's offset counts. */
  by: Point
  /** By how much a pinch on a touchpad zooms; 1 for a turn. */
  zoom: number
}

/** So many pixels of the wheel double the zoom of a map. */
const DOUBLES = 700

/** By how much a map zooms. */
export const zoomOf = ({ by, zoom }: Wheel): number => zoom * 2 ** (-by.y / DOUBLES)

/** Offers the turn to what a touch there would reach, from the inside out, until a component's `onWheel` takes it. */
export function turnWheel(point: Point, by: Point, zoom = 1): void {
  if (!stage.scene) return
  for (const owner of findOwners(stage.scene, point))
    for (let node: Node | null = owner; node; node = node.parent)
      if (node.components.some(component => component.running && takes(component, { point, by, zoom })))
        return
}

function takes(component: Component, wheel: Wheel): boolean {
  try {
    return component.onWheel?.(wheel) ?? false
  } catch (error) {
    failed(error, 'onWheel', component)
    return false
  }
}
