import { Color } from '../../geometry/Color'
import { type Rect, rect } from '../../geometry/Point'
import type { Node } from '../../node/Node'
import { PictureView } from '../drawing/PictureView'
import type { Painter } from '../painters/Painter'

const NO_BOX = rect()

/** Stands for a node in the renderer's tree. */
export class NodeView extends PictureView {
  /** The painters at work on it. */
  painters: readonly Painter[] = []
  /** The node's rectangle relative to its anchor, and its colour, as last painted. */
  box: Rect = NO_BOX
  color = Color.WHITE
  /** Scaled or turned, unlike most nodes. */
  turned = false
  /** Something in the page stands in for it. */
  covered = false
  /** Changes that wait until the node is shown again. */
  waiting = 0

  constructor(readonly node: Node) {
    super()
  }
}
