// Reads fields that the renderer keeps for itself, as `drawing/PictureView.ts` does: see there.
import { Color } from '../../geometry/Color'
import { type Rect, rect } from '../../geometry/Point'
import { Node } from '../../node/Node'
import { PictureView, SHOWS } from '../drawing/PictureView'
import type { Painter } from '../painters/Painter'

const NO_BOX = rect()
const NOWHERE = new Node()

/** Stands for a node in the renderer's tree. */
export class NodeView extends PictureView {
  /** The painters at work on it. */
  painters: readonly Painter[] = []
  /** The node's rectangle relative to its anchor, and its colour, as last painted. */
  box: Rect = NO_BOX
  color = Color.WHITE
  /** Where a camera shows it, and how large. */
  lens: { x: number; y: number; zoom: number } | null = null
  /** Has no views below it. */
  isLeaf = true
  /** The matrix does more than shift. */
  private turned = false
  /** The node has moved since the matrix was made. */
  private moved = true
  /** True while a page element is shown in place of the node. */
  covered = false
  /** Changes that wait until the node is shown again. */
  waiting = 0

  constructor(public node: Node) {
    super()
  }

  /** For good. The renderer's own lists may keep the view for long, and with its node they would keep a whole scene. */
  letGo(): void {
    this.node.mirror = undefined
    this.node.changes = 0
    this.node = NOWHERE
  }

  /** Moves the view where its node is now. */
  follow(): void {
    this.moved = true
    if (!this.moveInBatch()) this._onUpdate()
  }

  /**
   * Fast path: a view with a single picture moves it directly in the batch, skipping the renderer's tree walk. If more
   * changes in the same frame, the tree walk happens as well.
   */
  private moveInBatch(): boolean {
    const {
      node,
      parent,
      onlyPicture: picture,
      parentRenderGroup: group,
      relativeGroupTransform: place,
    } = this
    if (
      !picture ||
      !this.isLeaf ||
      this.didChange ||
      this.didViewUpdate ||
      this.globalDisplayStatus !== SHOWS
    )
      return false
    if (!parent || parent.renderGroup || !group || group.structureDidChange || !this.isSimple) return false
    if (this.turned || node.angle !== 0 || node.scaleX !== 1 || node.scaleY !== 1) return false
    const { x, y } = node
    const above = parent.relativeGroupTransform
    place.tx = above.a * x + above.c * y + above.tx
    place.ty = above.b * x + above.d * y + above.ty
    picture._batcher.updateElement(picture)
    return true
  }

  /**
   * Asked for by the renderer. The matrix is made straight from the node: the renderer's own points and angles would
   * only be further copies.
   */
  override updateLocalTransform(): void {
    if (!this.moved) return
    this.moved = false
    const { node, lens, localTransform: matrix } = this
    const zoom = lens?.zoom ?? 1
    const turn = (node.angle * Math.PI) / 180
    const cos = Math.cos(turn) * zoom
    const sin = Math.sin(turn) * zoom
    matrix.a = cos * node.scaleX
    matrix.b = sin * node.scaleX
    matrix.c = -sin * node.scaleY
    matrix.d = cos * node.scaleY
    matrix.tx = lens?.x ?? node.x
    matrix.ty = lens?.y ?? node.y
    this.turned = matrix.a !== 1 || matrix.b !== 0 || matrix.d !== 1
  }
}
