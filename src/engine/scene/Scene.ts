import { Node } from '../node/Node'
import { screen } from './screen'

/** The root of all nodes on the screen; its origin is the screen's lower left corner. */
export class Scene extends Node {
  constructor(name = 'Scene') {
    super(name)
    this.isRoot = true
    this.setAnchor(0)
    this.setSize(screen.visible.width, screen.visible.height)
  }
}
