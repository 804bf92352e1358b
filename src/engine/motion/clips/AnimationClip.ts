import type { SpriteFrame } from '../../assets/SpriteFrame'
import type { Node } from '../../node/Node'
import { Sprite } from '../../render/Sprite'
import { endOf, type Key, valueAt } from '../keys'

const PROPERTIES = ['x', 'y', 'angle', 'scale', 'scaleX', 'scaleY', 'width', 'height', 'opacity'] as const

/** What a clip does to one node. */
export type Track = { readonly [P in (typeof PROPERTIES)[number]]?: readonly Key[] } & {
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

const FRAME_RATE = 10

/**
 * A motion by name, for the nodes below the one that plays it. Tracks are named by the path to their node, and ''
 * is the node itself:
 *
 *     new AnimationClip('dialog', { '': { scale: [[0, 0.5], [0.15, 1.1], [0.2, 1]] }, 'bubble/text': { opacity: … } })
 */
export class AnimationClip {
  loop: boolean
  speed: number
  /** In seconds, at speed 1. */
  readonly duration: number

  constructor(
    public name: string,
    private readonly tracks: Readonly<Record<string, Track>>,
    { loop = false, speed = 1 }: ClipOptions = {},
  ) {
    this.loop = loop
    this.speed = speed
    this.duration = Math.max(0, ...Object.values(tracks).map(durationOf))
  }

  /** Pictures that replace each other. */
  static ofFrames(
    name: string,
    frames: readonly SpriteFrame[],
    frameRate = FRAME_RATE,
    options: ClipOptions = {},
  ): AnimationClip {
    return new AnimationClip(name, { '': { frames, frameRate } }, options)
  }

  /** Brings the nodes to where the clip has them at the time. */
  show(root: Node, time: number): void {
    for (const path in this.tracks) {
      const node = path === '' ? root : root.find(path)
      if (node) showTrack(this.tracks[path]!, node, time)
    }
  }
}

function showTrack(track: Track, node: Node, time: number) {
  for (const property of PROPERTIES) {
    const keys = track[property]
    if (keys) node[property] = valueAt(keys, time)
  }
  const { frames, frameRate = FRAME_RATE } = track
  const sprite = frames && node.getComponent(Sprite)
  if (!sprite) return
  // A picture's moment may have been rounded to a hair before it.
  const frame = frames[Math.min(frames.length - 1, Math.floor(time * frameRate + 1e-3))] ?? null
  if (frame !== sprite.spriteFrame) sprite.spriteFrame = frame
}

function durationOf({ frames, frameRate = FRAME_RATE, ...keys }: Track): number {
  const ends = PROPERTIES.map(property => (keys[property] ? endOf(keys[property]) : 0))
  return Math.max(...ends, frames ? frames.length / frameRate : 0)
}
