import { Component, type Node } from '@/engine'

/** Pixels between the middles of two neighbouring foot buttons. */
export const FOOT_STEP = 106.4
const PLACES = 6
/** The bar's rounded ends reach beyond its first and last place. */
export const FOOT_OVERHANG = 14

export const footPlaceX = (place: number): number => (place - (PLACES - 1) / 2) * FOOT_STEP

/** The bar along the foot. It ends after its last button, so a new player sees no empty places. */
export class FootBar extends Component {
  ground!: Node

  fit(): void {
    const shown = this.node.children.filter(child => child !== this.ground && child.active)
    const places = Math.max(0, ...shown.map(({ zIndex }) => zIndex + 1))
    this.ground.active = places > 0
    this.ground.width = places * FOOT_STEP + 2 * FOOT_OVERHANG
  }
}
