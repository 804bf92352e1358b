import { type BoneMotion, backOut, picture, powerOut, quadIn, SkeletonData, type SpriteFrame } from '@/engine'

/** What a tin figure of one piece can do, standing on its feet. Those marked as rounds can loop. */
export const moves = {
  /** A round. */
  breathe: { scaleX: { 0: 1, 1.2: 0.99, 2.4: 1 }, scaleY: { 0: 1, 1.2: 1.025, 2.4: 1 } },
  /** A round. */
  talk: {
    scaleY: { 0: 1, 0.15: 1.03, 0.3: 0.99, 0.45: 1.02, 0.7: 1 },
    angle: { 0: 0, 0.2: 1.5, 0.5: -1.5, 0.7: 0 },
  },
  /** A round: two hops for joy, then a rest. */
  cheer: {
    y: { 0: 0, 0.15: [14, powerOut(2)], 0.3: [0, quadIn], 0.45: [14, powerOut(2)], 0.6: [0, quadIn], 1.4: 0 },
    scaleY: { 0: 1, 0.15: 1.04, 0.3: 0.95, 0.45: 1.04, 0.6: 0.95, 0.75: 1 },
  },
  /** A round: in the air. */
  hover: { y: { 0: 0, 0.9: 8, 1.8: 0 }, angle: { 0: 0, 0.6: 2, 1.4: -2, 1.8: 0 } },
  /** Comes up from below. */
  rise: { y: { 0: -160, 0.45: [0, backOut] }, opacity: { 0: 0, 0.2: 1 } },
} satisfies Record<string, BoneMotion>

/**
 * A character from one picture; its feet stand on the node. The game's names for what it does come from the caller:
 *
 *     export default figure(picture('…'), { idle: moves.breathe, duihua: moves.talk })
 */
export function figure(look: SpriteFrame, animations: Readonly<Record<string, BoneMotion>>): SkeletonData {
  const named = Object.entries(animations).map(([name, motion]) => [name, { body: motion }])
  return new SkeletonData({ body: { picture: look, anchorY: 0 } }, Object.fromEntries(named))
}

/** Who guides new players: stands by, and greets. */
export const adviser = (path: string): SkeletonData =>
  figure(picture(path), { idle: moves.breathe, jingli: moves.talk })
