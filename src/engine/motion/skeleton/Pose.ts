import type { SpriteFrame } from '../../assets/SpriteFrame'
import { identity, type Matrix } from '../../geometry/Matrix'
import { valueAt } from '../keys'
import type { Bone, BoneMotion, SkeletonAnimation, SkeletonData } from './SkeletonData'

/** A bone as it stands now. */
export interface BonePose {
  readonly bone: Bone
  readonly picture: SpriteFrame | null
  /** From the bone's space to the node's; changes in place. */
  readonly matrix: Matrix
  /** 0 to 1, with that of the bones that carry it. */
  opacity: number
}

const PROPERTIES = ['x', 'y', 'angle', 'scaleX', 'scaleY', 'opacity'] as const
const REST = [0, 0, 0, 1, 1, 1]

/** Works out where the bones of one figure stand. */
export class Pose {
  /** In the order of drawing. */
  readonly drawn: readonly BonePose[]
  private readonly poses: (BonePose & { parent: BonePose | null })[] = []
  private readonly places = new Map<string, number>()
  /** What the animations add to each bone at rest, property by property. */
  private readonly moved: Float64Array

  constructor(data: SkeletonData) {
    for (const [name, bone] of Object.entries(data.bones)) {
      const parent = bone.parent === undefined ? null : this.poses[this.places.get(bone.parent) ?? -1]
      if (parent === undefined) throw new Error(`The bone "${name}" needs "${bone.parent}" before it`)
      this.places.set(name, this.poses.length)
      this.poses.push({ bone, picture: bone.picture ?? null, matrix: identity(), opacity: 1, parent })
    }
    this.moved = new Float64Array(this.poses.length * PROPERTIES.length)
    this.drawn = [...this.poses].sort((a, b) => (a.bone.z ?? 0) - (b.bone.z ?? 0))
    this.rest()
    this.place()
  }

  rest(): void {
    for (let i = 0; i < this.moved.length; i++) this.moved[i] = REST[i % REST.length]!
  }

  /** Takes the place of what an earlier animation does with the same property of the same bone. */
  apply(animation: SkeletonAnimation, time: number): void {
    for (const name in animation) {
      const place = this.places.get(name)
      if (place !== undefined) this.move(place * PROPERTIES.length, animation[name]!, time)
    }
  }

  private move(start: number, motion: BoneMotion, time: number) {
    for (let i = 0; i < PROPERTIES.length; i++) {
      const keys = motion[PROPERTIES[i]!]
      if (keys) this.moved[start + i] = valueAt(keys, time)
    }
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
