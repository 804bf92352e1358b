/*
 * Draws a skeleton as one textured quad for each bone that has a picture. While the list of poses
 * stays the same, the quads are kept and only follow the matrices and opacities of their poses.
 * Another list of poses, or another order, builds all of them anew.
 */
import type { Texture as GpuTexture } from 'pixi.js'
import type { BonePose } from '../../motion/skeleton/Pose'
import { Skeleton } from '../../motion/skeleton/Skeleton'
import { Triangles } from '../drawing/Picture'
import type { NodeView } from '../mirror/NodeView'
import { gpuTexture } from '../textures'
import { painter } from './Painter'
import { quadIndices, withoutEdges } from './spriteShapes'

/** One bone's picture. */
class BonePicture extends Triangles {
  override readonly positions = new Float32Array(8)
  override readonly colors = new Uint32Array(4)
  override readonly indices = quadIndices(1)

  constructor(
    view: NodeView,
    texture: GpuTexture,
    readonly pose: BonePose,
  ) {
    super(view, texture)
    // Read once, when the quad is made; the upper corners are swapped to go around the rim, as
    // quadIndices expects.
    const [left, low, right, lowRight, leftTop, top, rightTop, topRight] = pose.picture!.uv as number[]
    this.uvs = [left!, low!, right!, lowRight!, rightTop!, topRight!, leftTop!, top!]
  }

  follow(rgb: number) {
    const { matrix, bone, picture, opacity } = this.pose
    const { width, height } = picture!.originalSize
    // The box is laid around the bone's origin by its anchor: 40 by 20 with the default anchor
    // starts at (-20, -10).
    const whole = { x: -(bone.anchorX ?? 0.5) * width, y: -(bone.anchorY ?? 0.5) * height, width, height }
    const box = withoutEdges(picture!, whole)
    const { a, b, c, d, tx, ty } = matrix
    for (let corner = 0; corner < 4; corner++) {
      // Corners run from the lower left through lower right and upper right to upper left.
      const x = box.x + (corner === 1 || corner === 2 ? box.width : 0)
      const y = box.y + (corner > 1 ? box.height : 0)
      this.positions[corner * 2] = a * x + c * y + tx
      this.positions[corner * 2 + 1] = b * x + d * y + ty
    }
    this.colors.fill((((opacity * 255) << 24) | rgb) >>> 0)
  }
}

export default painter(Skeleton, (skeleton, view) => {
  const poses = skeleton.bones.filter(pose => pose.picture?.texture)
  // If make returned nothing for want of a texture, the lengths differ, so the next paint tries
  // again.
  const same =
    view.pictures.length === poses.length &&
    view.pictures.every((picture, place) => picture instanceof BonePicture && picture.pose === poses[place])
  const pictures = same ? (view.pictures as BonePicture[]) : make(poses, view)
  const { r, g, b } = view.color
  for (const picture of pictures) picture.follow((b << 16) | (g << 8) | r)
  view.show(pictures)
})

/** The figure appears as a whole, when all its pictures have come. */
function make(poses: readonly BonePose[], view: NodeView): BonePicture[] {
  const textures = poses.map(pose => gpuTexture(pose.picture!.texture!, view))
  if (textures.includes(null)) return []
  return poses.map((pose, place) => new BonePicture(view, textures[place]!, pose))
}
