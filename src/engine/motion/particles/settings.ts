import { Color } from '../../geometry/Color'

/** A number, or its middle and how far chance may lead away from it on both sides. */
export type Spread = number | readonly [middle: number, variance: number]

/** What moves the particles that have left the node. */
export enum ParticleSpace {
  /** They stay where they are in the world. */
  World = 0,
  /** They move with the node's parent. */
  Parent = 1,
  /** They move with the node. */
  Node = 2,
}

export interface ParticleSettings {
  /** Seconds in which new ones appear; −1 is without end. */
  duration: number
  /** The most that are there at a time. */
  total: number
  /** New ones a second; 0 is as many as keep `total` of them there. */
  rate: number
  life: Spread
  space: ParticleSpace
  /** Where they appear. */
  x: Spread
  y: Spread
  /** The direction in which they leave, in degrees counter-clockwise from the right. */
  angle: Spread
  /** Pixels a second, as all that follows; accelerations are pixels a second each second. */
  speed: Spread
  gravityX: number
  gravityY: number
  /** Acceleration away from the node. */
  radialAcceleration: Spread
  /** Acceleration around the node, counter-clockwise. */
  tangentialAcceleration: Spread
  /** Instead of flying they circle the node, from one distance to another. */
  orbit: { startRadius: Spread; endRadius: Spread; degreesPerSecond: Spread } | null
  startSize: Spread
  endSize: Spread
  rotation: Spread
  /** Degrees a second. */
  spin: Spread
  startColor: Color
  startColorVariance: Color
  endColor: Color
  endColorVariance: Color
  /** Adds its light to what lies below instead of covering it. */
  additive: boolean
}

export const DEFAULTS: Readonly<ParticleSettings> = {
  duration: -1,
  total: 50,
  rate: 0,
  life: 1,
  space: ParticleSpace.World,
  x: 0,
  y: 0,
  angle: 90,
  speed: 100,
  gravityX: 0,
  gravityY: 0,
  radialAcceleration: 0,
  tangentialAcceleration: 0,
  orbit: null,
  startSize: 20,
  endSize: 0,
  rotation: 0,
  spin: 0,
  startColor: Color.WHITE,
  startColorVariance: Color.TRANSPARENT,
  endColor: new Color(255, 255, 255, 0),
  endColorVariance: Color.TRANSPARENT,
  additive: false,
}
