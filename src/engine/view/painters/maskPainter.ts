/*
 * Clips what a view shows to the area of its node's mask. The first paint hangs a hole below the
 * view and sets it as the mask; later paints only refill that hole from the view's current box.
 * Clearing undoes both steps.
 */
import { Texture as GpuTexture } from 'pixi.js'
import { Mask, MaskType } from '../../render/Mask'
import { Quad, Triangles } from '../drawing/Picture'
import { PictureView } from '../drawing/PictureView'
import type { NodeView } from '../mirror/NodeView'
import { painter } from './Painter'
import { ellipseShape } from './spriteShapes'

const holes = new WeakMap<NodeView, PictureView>()

/** The renderer cuts its subtree out along the shape of the hole. */
export default painter(
  Mask,
  (mask, view) => {
    let hole = holes.get(view)
    if (!hole) {
      hole = new PictureView()
      holes.set(view, hole)
      view.addChild(hole)
      view.mask = hole
    }
    hole.show([mask.type === MaskType.Ellipse ? ellipse(hole, view) : rectangle(hole, view)])
  },
  view => {
    const hole = holes.get(view)
    if (!hole) return
    // Forgetting the hole makes the next paint build and attach a new one.
    holes.delete(view)
    view.mask = null
    hole.removeFromParent()
  },
)

function rectangle(hole: PictureView, { box }: NodeView): Quad {
  const quad = new Quad(hole, GpuTexture.WHITE)
  quad.left = box.x
  quad.bottom = box.y
  quad.right = box.x + box.width
  quad.top = box.y + box.height
  return quad
}

function ellipse(hole: PictureView, { box }: NodeView): Triangles {
  return Object.assign(new Triangles(hole, GpuTexture.WHITE), ellipseShape(box))
}
