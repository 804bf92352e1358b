import {
  Animation,
  AnimationClip,
  Color,
  Node,
  type ParticleSettings,
  ParticleSpace,
  ParticleSystem,
  type Prefab,
  picture,
  powerOut,
  prefab,
  sineIn,
  type Track,
} from '@/engine'
import { BattleEffect } from '@/features/battle/display/BattleEffect'
import { Bullet } from '@/features/battle/display/markers'
import { Picture, type PictureName } from '../pictures'

/** The parts of which the battle's effects in `effect/prefab/` are made. Times are seconds. */

const FAST = powerOut(2.5)

/** A node of an effect, and how it moves. */
export interface Piece {
  node: Node
  track?: Track
}

interface Manner {
  /** Stays upright whichever side it is shown for. */
  upright?: boolean
  /** Stays until it is removed: 'loop' repeats its motion, 'hold' keeps its last pose. */
  stays?: 'loop' | 'hold'
}

/** An effect that lasts as long as its pieces move. They are drawn in their order. */
export function effectOf(pieces: Piece[], { upright, stays }: Manner = {}, ...components: unknown[]): Node {
  const tracks: Record<string, Track> = {}
  for (const [i, { node, track }] of pieces.entries()) {
    if (node.name === 'Node') node.name = `piece${i}`
    if (track) tracks[node.name] = track
  }
  return (
    <Node name="effect">
      <Animation defaultClip={new AnimationClip('play', tracks, { loop: stays === 'loop' })} />
      <BattleEffect upright={upright ?? false} endsWithClip={!stays} />
      {components}
      {pieces.map(({ node }) => node)}
    </Node>
  )
}

export const effect = (pieces: () => Piece[], manner?: Manner): Prefab =>
  prefab(() => effectOf(pieces(), manner))

interface Swell {
  x?: number
  y?: number
  /** Its scale at the start and at the end. */
  from?: number
  to: number
  at?: number
  time: number
  /** How far it drifts. */
  by?: [x: number, y: number]
}

/** A picture that grows quickly and fades: light, a shock wave, a puff of smoke. */
export function swell(
  of: PictureName,
  { x = 0, y = 0, from = 0.2, to, at = 0, time, by = [0, 0] }: Swell,
): Piece {
  const end = at + time
  return {
    node: <Picture of={of} />,
    track: {
      x: { [at]: x, [end]: [x + by[0], FAST] },
      y: { [at]: y, [end]: [y + by[1], powerOut(1.4)] },
      scale: { [at]: from, [end]: [to, FAST] },
      opacity: { 0: 0, [at]: at ? 0 : 255, [at + 0.01]: 255, [at + time * 0.45]: 255, [end]: [0, sineIn] },
    },
  }
}

/** The frames `NAME_1` … of a motion, once. */
export function frames(name: string, count: number, { y = 0, scale = 1, time = 0.3 }): Piece {
  const all = Array.from({ length: count }, (_, i) => picture(`effect/${name}_${i + 1}`))
  return {
    node: <Picture of={`effect/${name}_1`} y={y} scale={scale} />,
    track: { frames: all, frameRate: count / time, opacity: { [time * 0.85]: 255, [time * 1.2]: 0 } },
  }
}

/** Small things that are thrown up and fall. */
export function debris(of: string, total: number, more: Partial<ParticleSettings> = {}): Piece {
  const settings: Partial<ParticleSettings> = {
    space: ParticleSpace.Node,
    duration: 0.05,
    total,
    rate: total * 25,
    life: [0.5, 0.1],
    angle: [90, 75],
    speed: [380, 130],
    gravityY: -1100,
    startSize: [22, 6],
    endSize: 10,
    rotation: [0, 180],
    spin: [0, 400],
    endColor: Color.WHITE,
    ...more,
  }
  return {
    node: (
      <Node y={30}>
        <ParticleSystem spriteFrame={picture(`effect/${of}`)} settings={settings} playOnLoad={false} />
      </Node>
    ),
    // Keeps the effect alive until the last one has landed.
    track: { x: { 0.65: 0 } },
  }
}

/** Puffs that billow out of a burst and rise. */
export const smokeCloud = (of: PictureName, size: number, at = 0.1): Piece[] =>
  [-1, 1, 0].map((side, i) =>
    swell(of, {
      x: side * 22 * size,
      y: 24,
      to: size * (side ? 0.65 : 0.85),
      at: at + 0.04 * i,
      time: 0.7,
      by: [side * 34 * size, (side ? 30 : 70) * size],
    }),
  )

/** At a defender's barrel, which points to the lower left. */
export const muzzle = (size: number, glow: PictureName = 'effect/glow'): Prefab =>
  effect(() => [
    swell('effect/smoke', { to: 0.55 * size, at: 0.05, time: 0.5, by: [-34 * size, -24 * size] }),
    swell(glow, { from: 0.5 * size, to: size, time: 0.2 }),
    swell('effect/flash', { x: -10, y: -7, from: 0.4 * size, to: 0.8 * size, time: 0.18, by: [-12, -9] }),
  ])

const PROJECTILES = {
  bullet: { scale: 1.1, trail: 'effect/trail', length: 0.7, width: 0.6 },
  shell: { scale: 1.2, trail: 'effect/trail', length: 1.1, width: 1.3 },
  rocket: { scale: 1.35, trail: 'effect/trail_fire', length: 1.3, width: 1.8 },
  star: { scale: 1.6, trail: 'effect/trail_fire', length: 1.6, width: 2.8 },
} as const

/** Points down. One that leaves dwindles into the sky, and one that comes in appears from there. */
export const projectile = (kind: keyof typeof PROJECTILES, isLeaving: boolean): Prefab =>
  prefab(() => {
    const { scale, trail, length, width } = PROJECTILES[kind]
    const opacity: Track['opacity'] = isLeaving ? { 0.1: 255, 0.2: 0 } : { 0: 0, 0.1: 255 }
    const tail: Node = <Picture of={trail} anchorX={0.98} angle={-90} />
    tail.scaleY = width
    const pieces: Piece[] = [
      { node: tail, track: { scaleX: { 0: 0, 0.09: length }, opacity } },
      { node: <Picture of={`effect/${kind}`} angle={-90} scale={scale} />, track: { opacity } },
    ]
    return effectOf(pieces, { stays: 'hold' }, <Bullet />)
  })

/** Behind a defender's tracks or stern, without end; the foot point of an attacker is turned round. */
export const wake = (of: string, size: number): Prefab =>
  prefab(() => (
    <Node name="wake">
      <ParticleSystem
        spriteFrame={picture(`effect/${of}`)}
        settings={{
          space: ParticleSpace.Node,
          total: 4,
          life: [0.9, 0.15],
          x: [0, 16],
          y: [0, 12],
          angle: [36, 10],
          speed: [55, 12],
          startSize: size * 0.5,
          endSize: size,
          startColor: new Color(255, 255, 255, 210),
        }}
      />
    </Node>
  ))
