import type { SpriteFrame } from '../../assets/SpriteFrame'
import { endOf, type Key } from '../keys'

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

/** What an animation adds to a bone at rest: places and angles are added, scales and opacity (0 to 1) multiplied. */
export interface BoneMotion {
  x?: readonly Key[]
  y?: readonly Key[]
  angle?: readonly Key[]
  scaleX?: readonly Key[]
  scaleY?: readonly Key[]
  opacity?: readonly Key[]
}

/** The bones that an animation moves, by name. */
export type SkeletonAnimation = Readonly<Record<string, BoneMotion>>

/**
 * A jointed figure and its motions:
 *
 *     new SkeletonData(
 *       { body: { picture: picture('…/body') }, arm: { parent: 'body', x: 20, picture: picture('…/arm') } },
 *       { wave: { arm: { angle: [[0, 0], [0.3, 40, sineIn], [0.6, 0]] } } },
 *     )
 */
export class SkeletonData {
  constructor(
    readonly bones: Readonly<Record<string, Bone>>,
    readonly animations: Readonly<Record<string, SkeletonAnimation>>,
  ) {}
}

export const durationOf = (animation: SkeletonAnimation): number =>
  Math.max(
    0,
    ...Object.values(animation)
      .flatMap(motion => Object.values(motion) as (readonly Key[])[])
      .map(endOf),
  )
