import type { SpriteFrame } from '../../assets/SpriteFrame'
import { Curve, type Keys } from '../Curve'

/** A bone at rest, seen from its parent; y up, angles counter-clockwise. */
export interface Bone {
  /** An earlier bone that carries this one; without it the bone hangs on the node's anchor. */
  parent?: string
  x?: number
  y?: number
  angle?: number
  scaleX?: number
  scaleY?: number
  /** 0 to 255, for this bone and those that it carries. */
  opacity?: number
  picture?: SpriteFrame
  /** The point of the picture that lies on the bone, in fractions; the middle unless told. */
  anchorX?: number
  anchorY?: number
  /** Higher ones are drawn over lower ones, else the bones in their order. */
  z?: number
}

/** In this order a pose holds what moves a bone. */
export const MOTIONS = ['x', 'y', 'angle', 'scaleX', 'scaleY', 'opacity'] as const

/** What an animation adds to a bone at rest: places and angles are added, scales and opacity (0 to 1) multiplied. */
export type BoneMotion = { readonly [P in (typeof MOTIONS)[number]]?: Keys }

/** One thing that an animation does: `place` is that of the bone and the motion in a pose. */
interface Move {
  place: number
  curve: Curve
}

export interface SkeletonAnimation {
  moves: readonly Move[]
  duration: number
}

/**
 * A jointed figure and its motions:
 *
 *     new SkeletonData(
 *       { body: { picture: picture('…/body') }, arm: { parent: 'body', x: 20, picture: picture('…/arm') } },
 *       { wave: { arm: { angle: { 0: 0, 0.3: [40, sineIn], 0.6: 0 } } } },
 *     )
 */
export class SkeletonData {
  private readonly animations = new Map<string, SkeletonAnimation>()

  constructor(
    readonly bones: Readonly<Record<string, Bone>>,
    animations: Readonly<Record<string, Readonly<Record<string, BoneMotion>>>>,
  ) {
    const names = Object.keys(bones)
    for (const [name, motions] of Object.entries(animations)) {
      const moves = Object.entries(motions).flatMap(([bone, motion]) => {
        const start = names.indexOf(bone) * MOTIONS.length
        if (start < 0) throw new Error(`"${name}" moves "${bone}", which is no bone`)
        return MOTIONS.flatMap((way, i) =>
          motion[way] ? [{ place: start + i, curve: new Curve(motion[way]) }] : [],
        )
      })
      this.animations.set(name, { moves, duration: Math.max(0, ...moves.map(({ curve }) => curve.end)) })
    }
  }

  getAnimation(name: string): SkeletonAnimation | null {
    return this.animations.get(name) ?? null
  }
}
