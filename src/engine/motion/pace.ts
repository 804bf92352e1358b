import { director } from '../time/Director'

/** A tolerance in seconds. Summed frame times have rounding errors; without it, motions would end a frame late. */
export const HAIR = 1e-5

/**
 * The frame that builds a panel takes long, and so does the one that draws it first. Neither may swallow the
 * motion that shows it: the first two frames of a motion count as ordinary ones.
 */
export function paced(dt: number, framesBefore: number): number {
  return framesBefore < 2 ? Math.min(dt, director.timeScale / director.frameRate) : dt
}
