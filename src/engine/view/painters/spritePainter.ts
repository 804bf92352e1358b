/*
 * Draws a sprite as a single quad where a rectangle is enough, and as a mesh of triangles where it
 * is sliced, tiled or partly filled in a circle. Each paint first finds the rectangle that the
 * visible picture takes up, then the shape within it. The view's last picture is reused if it is
 * of the needed kind, and is otherwise replaced.
 */
import type { SpriteFrame } from '../../assets/SpriteFrame'
import type { Rect } from '../../geometry/Point'
import { FillType, Sprite, SpriteType } from '../../render/Sprite'
import { Quad, Triangles } from '../drawing/Picture'
import { gpuTexture } from '../textures'
import { painter } from './Painter'
import {
  around,
  cropped,
  radialShape,
  type Shape,
  sharedUv,
  slicedShape,
  strip,
  tiledShape,
  withoutEdges,
} from './spriteShapes'

const WHOLE = [0, 1] as const

export default painter(Sprite, (sprite, view) => {
  const frame = sprite.spriteFrame
  const texture = frame?.texture && gpuTexture(frame.texture, view)
  const { box } = view
  if (!frame || !texture || box.width === 0 || box.height === 0) return view.showNothing()
  // A frame with a reach extends beyond the box, a trimmed sprite fills it exactly, and any other
  // leaves room for the transparent edges cut from its frame.
  const inner = frame.reach ? around(box, frame.reach) : sprite.trim ? box : withoutEdges(frame, box)
  const shape = shapeOf(sprite, frame, inner)
  const last = view.pictures[0]
  let picture: Quad | Triangles
  if (shape) {
    picture = last instanceof Triangles ? last : new Triangles(view, texture)
    Object.assign(picture, shape)
  } else {
    picture = last instanceof Quad ? last : new Quad(view, texture)
    placeQuad(picture, sprite, frame, inner)
  }
  picture.texture = texture
  picture.setTint(view.color)
  picture.gray = sprite.gray
  // The same picture is shown through the same list, which saves a new array at each paint.
  if (view.pictures.length === 1 && picture === last) view.show(view.pictures)
  else view.show([picture])
})

/** Null for what a single rectangle can show. */
function shapeOf(sprite: Sprite, frame: SpriteFrame, box: Rect): Shape | null {
  if (sprite.type === SpriteType.Sliced && frame.slice) return slicedShape(frame, box)
  if (sprite.type === SpriteType.Tiled) return tiledShape(frame, box)
  // A full turn or more hides nothing, so it needs no sector.
  if (
    sprite.type === SpriteType.Filled &&
    sprite.fillType === FillType.Radial &&
    Math.abs(sprite.fillRange) < 1
  )
    return radialShape(frame, box, sprite.fillCenter, sprite.fillStart, sprite.fillRange)
  return null
}

function placeQuad(quad: Quad, sprite: Sprite, frame: SpriteFrame, box: Rect) {
  // A horizontal bar from 0.25 with range 0.5 gives [0.25, 0.75]: in a box 80 wide at x 0 the quad
  // spans 20 to 60 and shows the same part of the texture.
  const bar = sprite.type === SpriteType.Filled ? strip(sprite.fillStart, sprite.fillRange) : WHOLE
  const across = sprite.fillType === FillType.Horizontal ? bar : WHOLE
  const up = sprite.fillType === FillType.Vertical ? bar : WHOLE
  quad.left = box.x + box.width * across[0]
  quad.right = box.x + box.width * across[1]
  quad.bottom = box.y + box.height * up[0]
  quad.top = box.y + box.height * up[1]
  // Compares the list itself, not its values: any filled sprite gets coordinates of its own, the
  // others share their frame's.
  quad.uv = bar === WHOLE ? sharedUv(frame) : cropped(frame, across, up)
}
