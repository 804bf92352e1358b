/*
 * Holds the state of live particles in one flat array and moves it on in time. Each particle is a
 * record of `Value.Count` numbers, and the first `count` records are the live ones. `add` settles
 * a particle's random choices once and turns start and end values into growth per second, which
 * `step` then applies. `ParticleSystem` calls `shift` before `step` and `add` after it, so a new
 * particle first moves a frame later.
 */
import type { Color } from '../../geometry/Color'
import type { Matrix } from '../../geometry/Matrix'
import { host } from '../../host/Host'
import type { ParticleSettings, Spread } from './settings'

/** Places of a particle's values in `Particles.values`; the first eight are what is drawn. */
export enum Value {
  X = 0,
  Y = 1,
  Size = 2,
  /** In degrees, counter-clockwise. */
  Rotation = 3,
  /** The colour's channels, 0 to 255. */
  Red = 4,
  Green = 5,
  Blue = 6,
  Alpha = 7,

  LifeLeft = 8,
  SpeedX = 9,
  SpeedY = 10,
  Radial = 11,
  Tangential = 12,
  Radius = 13,
  RadiusGrowth = 14,
  Turn = 15,
  TurnSpeed = 16,
  /** From here on, what the first values grow by in a second. */
  Growth = 17,
  /** How many there are. */
  Count = 23,
}

const { X, Y, Size, Rotation, Red, LifeLeft, SpeedX, SpeedY, Radial, Tangential, Growth } = Value
const { Radius, RadiusGrowth, Turn, TurnSpeed } = Value
const DEGREE = Math.PI / 180

/** The living particles, in the space of their node, one after another in a single array. */
export class Particles {
  count = 0
  readonly values: Float32Array

  constructor(readonly capacity: number) {
    this.values = new Float32Array(capacity * Value.Count)
  }

  add(settings: ParticleSettings): void {
    if (this.count === this.capacity) return
    const v = this.values
    const at = this.count++ * Value.Count
    // A spread may reach zero or below, and the growth rates are divided by this.
    const life = Math.max(0.01, some(settings.life))
    const angle = some(settings.angle) * DEGREE
    const speed = some(settings.speed)
    v[at + X] = some(settings.x)
    v[at + Y] = some(settings.y)
    v[at + LifeLeft] = life
    v[at + SpeedX] = Math.cos(angle) * speed
    v[at + SpeedY] = Math.sin(angle) * speed
    v[at + Radial] = some(settings.radialAcceleration)
    v[at + Tangential] = some(settings.tangentialAcceleration)
    v[at + Rotation] = some(settings.rotation)
    // Growth slots run parallel to the drawn values from `Size` on: 17 + 3 − 2 = 18 holds the
    // spin.
    v[at + Growth + Rotation - Size] = some(settings.spin)
    const size = (v[at + Size] = Math.max(0, some(settings.startSize)))
    // From 20 to 0 in a life of 2 seconds is −10 a second.
    v[at + Growth] = (Math.max(0, some(settings.endSize)) - size) / life
    this.colour(at, settings, life)
    const { orbit } = settings
    if (!orbit) return
    v[at + Radius] = some(orbit.startRadius)
    v[at + RadiusGrowth] = (some(orbit.endRadius) - v[at + Radius]!) / life
    v[at + Turn] = angle
    v[at + TurnSpeed] = some(orbit.degreesPerSecond) * DEGREE
    // Replaces the x and y set above with the point on the circle; otherwise the particle would
    // stand there until its first step.
    this.circle(at, 0)
  }

  private colour(at: number, settings: ParticleSettings, life: number) {
    const v = this.values
    const { startColor, startColorVariance, endColor, endColorVariance } = settings
    for (let i = 0; i < 4; i++) {
      const start = channel(startColor, startColorVariance, i)
      v[at + Red + i] = start
      v[at + Growth + Red - Size + i] = (channel(endColor, endColorVariance, i) - start) / life
    }
  }

  step(dt: number, settings: ParticleSettings): void {
    const v = this.values
    for (let i = 0; i < this.count; i++) {
      const at = i * Value.Count
      if ((v[at + LifeLeft]! -= dt) <= 0) {
        // The last particle now sits in this slot, so the index steps back to give it its own turn
        // in this frame.
        this.remove(i--)
        continue
      }
      if (settings.orbit) this.circle(at, dt)
      else this.fly(at, dt, settings)
      for (let growth = 0; growth < Value.Count - Growth; growth++)
        v[at + Size + growth]! += v[at + Growth + growth]! * dt
    }
  }

  private fly(at: number, dt: number, { gravityX, gravityY }: ParticleSettings) {
    const v = this.values
    const x = v[at + X]!
    const y = v[at + Y]!
    // At the node's own point no direction leads outwards; 1 avoids dividing by zero, and both
    // pulls come out as 0.
    const far = Math.hypot(x, y) || 1
    const out = v[at + Radial]! / far
    const around = v[at + Tangential]! / far
    // (x, y) / far points outwards, (−y, x) / far a quarter turn counter-clockwise from it. Speed
    // changes before position, so falling from rest at 100 covers 50.8 in 60 frames of 1/60
    // second, not 50.
    v[at + SpeedX]! += (x * out - y * around + gravityX) * dt
    v[at + SpeedY]! += (y * out + x * around + gravityY) * dt
    v[at + X]! += v[at + SpeedX]! * dt
    v[at + Y]! += v[at + SpeedY]! * dt
  }

  private circle(at: number, dt: number) {
    const v = this.values
    const radius = (v[at + Radius]! += v[at + RadiusGrowth]! * dt)
    const turn = (v[at + Turn]! += v[at + TurnSpeed]! * dt)
    v[at + X] = Math.cos(turn) * radius
    v[at + Y] = Math.sin(turn) * radius
  }

  /** Keeps all particles where they are in the world while their node moves away from under them. */
  shift({ a, b, c, d, tx, ty }: Matrix): void {
    const v = this.values
    for (let at = 0; at < this.count * Value.Count; at += Value.Count) {
      const x = v[at + X]!
      const y = v[at + Y]!
      const speedX = v[at + SpeedX]!
      const speedY = v[at + SpeedY]!
      v[at + X] = a * x + c * y + tx
      v[at + Y] = b * x + d * y + ty
      // A speed has no place, so it turns and scales but takes no `tx` or `ty`.
      v[at + SpeedX] = a * speedX + c * speedY
      v[at + SpeedY] = b * speedX + d * speedY
    }
  }

  /** Removes a particle by moving the last one into its slot. */
  private remove(i: number) {
    // Order by age is not kept. The last particle is copied onto itself; the smaller count is what
    // removes it.
    const last = --this.count * Value.Count
    this.values.copyWithin(i * Value.Count, last, last + Value.Count)
  }
}

/**
 * [1, 0.3] gives values from 0.7 to 1.3.
 */
const some = (spread: Spread): number =>
  typeof spread === 'number' ? spread : spread[0] + spread[1] * (2 * host().random() - 1)

function channel(color: Color, variance: Color, i: number): number {
  const middle = i === 0 ? color.r : i === 1 ? color.g : i === 2 ? color.b : color.a
  const away = i === 0 ? variance.r : i === 1 ? variance.g : i === 2 ? variance.b : variance.a
  // Clamped, since 250 with a variance of 20 could otherwise reach 270.
  return Math.min(255, Math.max(0, away === 0 ? middle : middle + away * (2 * host().random() - 1)))
}
