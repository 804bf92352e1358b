import type { SpriteFrame } from '../../assets/SpriteFrame'
import type { Node } from '../../node/Node'
import { Sprite } from '../../render/Sprite'
import { Curve, type Keys } from '../Curve'

const PROPERTIES = ['x', 'y', 'angle', 'scale', 'scaleX', 'scaleY', 'width', 'height', 'opacity'] as const

/** What a clip does to one node. */
export type Track = { readonly [P in (typeof PROPERTIES)[number]]?: Keys } & {
  /** Pictures for the node's sprite, one after another. */
  readonly frames?: readonly SpriteFrame[]
  /** Pictures a second. */
  readonly frameRate?: number
}

interface ClipOptions {
  loop?: boolean
  /** 2 plays twice as fast. */
  speed?: number
}

interface NodeMotion {
  path: string
  curves: (readonly [property: (typeof PROPERTIES)[number], curve: Curve])[]
  frames: readonly SpriteFrame[]
  frameRate: number
}

/**
 * A motion by name, for a node and those below it. Tracks are named by the path to their node; '' is the node:
 *
 *     new AnimationClip('dialog', { '': { scale: { 0: 0.5, 0.2: [1, backOut] } }, 'bubble/text': { … } })
 */
export class AnimationClip {
  loop: boolean
  speed: number
  /** In seconds, at speed 1. */
  readonly duration: number
  private readonly motions: readonly NodeMotion[]

  constructor(
    public name: string,
    tracks: Readonly<Record<string, Track>>,
    { loop = false, speed = 1 }: ClipOptions = {},
  ) {
    this.loop = loop
    this.speed = speed
    this.motions = Object.entries(tracks).map(([path, { frames = [], frameRate = 10, ...keys }]) => ({
      path,
      curves: PROPERTIES.flatMap(name => (keys[name] ? [[name, new Curve(keys[name])] as const] : [])),
      frames,
      frameRate,
    }))
    this.duration = Math.max(
      0,
      ...this.motions.flatMap(({ curves, frames, frameRate }) => [
        frames.length / frameRate,
        ...curves.map(([, curve]) => curve.end),
      ]),
    )
  }

  /** Pictures that replace each other. */
  static ofFrames(name: string, frames: readonly SpriteFrame[], frameRate = 10, options: ClipOptions = {}) {
    return new AnimationClip(name, { '': { frames, frameRate } }, options)
  }

  /** Brings the nodes to where the clip has them at the time. */
  show(root: Node, time: number): void {
    for (const motion of this.motions) {
      const node = motion.path === '' ? root : root.find(motion.path)
      if (!node) continue
      for (const [property, curve] of motion.curves) node[property] = curve.at(time)
      if (motion.frames.length > 0) showFrame(motion, node, time)
    }
  }
}

function showFrame({ frames, frameRate }: NodeMotion, node: Node, time: number) {
  const sprite = node.getComponent(Sprite)
  // A picture's moment may have been rounded to a hair before it.
  const frame = frames[Math.min(frames.length - 1, Math.floor(time * frameRate + 1e-3))]!
  if (sprite && sprite.spriteFrame !== frame) sprite.spriteFrame = frame
}
