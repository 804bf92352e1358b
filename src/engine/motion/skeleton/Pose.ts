import type { SpriteFrame } from '../../assets/SpriteFrame'
import { identity, type Matrix } from '../../geometry/Matrix'
import { type Bone, MOTIONS, type SkeletonAnimation, type SkeletonData } from './SkeletonData'

/** A bone as it stands now. */
export interface BonePose {
  readonly bone: Bone
  readonly picture: SpriteFrame | null
  /** From the bone's space to the node's; changes in place. */
  readonly matrix: Matrix
  /** 0 to 1, with that of the bones that carry it. */
  opacity: number
}

const REST = [0, 0, 0, 1, 1, 1]

/** Works out where the bones of one figure stand. */
export class Pose {
  /** In the order of drawing. */
  readonly drawn: readonly BonePose[]
  private readonly poses: (BonePose & { parent: BonePose | null })[] = []
  /** What the animations add to each bone at rest, property by property. */
  private readonly moved: Float64Array

  constructor(data: SkeletonData) {
    const names = Object.keys(data.bones)
    for (const [name, bone] of Object.entries(data.bones)) {
      const parent = bone.parent === undefined ? null : this.poses[names.indexOf(bone.parent)]
      if (parent === undefined) throw new Error(`The bone "${name}" needs "${bone.parent}" before it`)
      this.poses.push({ bone, picture: bone.picture ?? null, matrix: identity(), opacity: 1, parent })
    }
    this.moved = new Float64Array(this.poses.length * MOTIONS.length)
    this.drawn = [...this.poses].sort((a, b) => (a.bone.z ?? 0) - (b.bone.z ?? 0))
    this.rest()
    this.place()
  }

  rest(): void {
    for (let i = 0; i < this.moved.length; i++) this.moved[i] = REST[i % REST.length]!
  }

  /** Takes the place of what an earlier animation does with the same bone in the same way. */
  apply({ moves }: SkeletonAnimation, time: number): void {
    for (const { place, curve } of moves) this.moved[place] = curve.at(time)
  }

  /** Brings `drawn` up to date. */
  place(): void {
    let at = 0
    for (const pose of this.poses) {
      const { bone, matrix, parent } = pose
      const x = (bone.x ?? 0) + this.moved[at++]!
      const y = (bone.y ?? 0) + this.moved[at++]!
      const turn = (((bone.angle ?? 0) + this.moved[at++]!) * Math.PI) / 180
      const scaleX = (bone.scaleX ?? 1) * this.moved[at++]!
      const scaleY = (bone.scaleY ?? 1) * this.moved[at++]!
      pose.opacity = ((bone.opacity ?? 255) / 255) * this.moved[at++]! * (parent?.opacity ?? 1)
      const cos = Math.cos(turn)
      const sin = Math.sin(turn)
      write(matrix, parent?.matrix, cos * scaleX, sin * scaleX, -sin * scaleY, cos * scaleY, x, y)
    }
  }
}

/** `into` becomes `outer` after the matrix of the six numbers, without a new object. */
function write(
  into: Matrix,
  outer: Matrix | undefined,
  a: number,
  b: number,
  c: number,
  d: number,
  tx: number,
  ty: number,
) {
  const o = outer ?? STILL
  into.a = o.a * a + o.c * b
  into.b = o.b * a + o.d * b
  into.c = o.a * c + o.c * d
  into.d = o.b * c + o.d * d
  into.tx = o.a * tx + o.c * ty + o.tx
  into.ty = o.b * tx + o.d * ty + o.ty
}

const STILL = identity()
