import { type Point, point } from '../geometry/Point'
import type { Node } from '../node/Node'
import { ownRect, toWorld } from '../node/space'
import { worldToScreen } from '../render/Camera'
import { screen } from '../scene/screen'
import { stage } from '../scene/stage'
import { TextRenderer } from '../text/TextRenderer'

/** Tells a script where things are on the page, so that it can play the production build with the mouse. */
export const probe = {
  scene: () => stage.scene,

  textOf: (node: Node) => node.getComponent(TextRenderer)?.text,

  /** From pixels of the game to pixels of the page. In a wide window the canvas stands in the middle. */
  onPage({ x, y }: Point): Point {
    const { left, top } = document.querySelector('canvas')!.getBoundingClientRect()
    return point(left + x / screen.scale, top + (screen.visible.height - y) / screen.scale)
  },

  middleOf(node: Node): Point {
    const { x, y, width, height } = ownRect(node)
    return probe.placeOn(node, point(x + width / 2, y + height / 2))
  },

  /** Where the page shows a point of the node's own space. */
  placeOn: (node: Node, at: Point): Point => probe.onPage(worldToScreen(node, toWorld(node, at))),
}

export type Probe = typeof probe
