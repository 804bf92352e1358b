const STEPS_A_SECOND = 30
/** A stalled frame counts as no longer than this many seconds, so that the view doesn't jump. */
const LONGEST_FRAME = 0.1

/** How many steps of the camera's own motions fall into a frame of `dt` seconds, whatever the frame rate. */
export const stepsIn = (dt: number): number => Math.min(dt, LONGEST_FRAME) * STEPS_A_SECOND
