import { director } from '../time/Director'

/** In seconds. Sums of frame times miss whole steps by a hair; without this allowance they end a frame late. */
export const HAIR = 1e-5

/**
 * The frame that builds a panel takes long, and so does the one that draws it first. Neither may swallow the
 * motion that shows it: the first two frames of a motion count as ordinary ones.
 */
export function paced(dt: number, framesBefore: number): number {
  return framesBefore < 2 ? Math.min(dt, director.timeScale / director.frameRate) : dt
}
