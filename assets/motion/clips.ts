import { AnimationClip, backOut, powerOut, sineIn } from '@/engine'

/** The motions that all parts of the interface share. Each makes a clip under the name that the game plays it by. */

const LOOP = { loop: true }

/** Comes into being. */
export const pop = (name: string) =>
  new AnimationClip(name, { '': { scale: { 0: 0.5, 0.25: [1, backOut] }, opacity: { 0: 0, 0.1: 255 } } })

/** Asks for attention, without end. */
export const pulse = (name: string) =>
  new AnimationClip(name, { '': { scale: { 0: 1, 0.4: 1.08, 0.8: 1 } } }, LOOP)

/** Rings like a bell, then rests, without end. */
export const ring = (name: string) =>
  new AnimationClip(
    name,
    { '': { angle: { 0: 0, 0.08: 12, 0.2: -10, 0.32: 7, 0.44: -4, 0.55: 0, 2: 0 } } },
    LOOP,
  )

/** A finger that taps, without end; the node's anchor lies at its tip. */
export const tap = (name: string) =>
  new AnimationClip(name, { '': { scale: { 0: 1, 0.3: 0.85, 0.5: [1, backOut], 0.9: 1 } } }, LOOP)

export const turn = (name: string, seconds = 8) =>
  new AnimationClip(name, { '': { angle: { 0: 0, [seconds]: -360 } } }, LOOP)

/** A light that comes and goes once. */
export const flash = (name: string) =>
  new AnimationClip(name, { '': { opacity: { 0: 0, 0.12: 255, 0.5: [0, sineIn] } } })

/** A ring that widens and fades. */
export const widen = (name: string) =>
  new AnimationClip(name, {
    '': { scale: { 0: 0.4, 0.5: [1.3, powerOut(2)] }, opacity: { 0: 255, 0.5: [0, sineIn] } },
  })

/** Hops on the spot, without end; `late` (0 to 1) puts it out of step with its neighbours. */
export const hop = (name: string, late = 0) =>
  new AnimationClip(name, { '': { y: { 0: 0, [0.15 + 0.2 * late]: 3, 0.5: 0 } } }, LOOP)
