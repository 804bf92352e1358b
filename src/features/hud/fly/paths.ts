import { type Action, host, moveBy, moveTo, type Point, point, powerIn, powerOut } from '@/engine'

/** Seconds. */
const BURST = 0.36
const FLIGHT = 0.6
/** How far an icon springs, across and up or down. */
const [NEAR, FAR] = [10, 100]

const spring = () =>
  (NEAR + Math.floor(host().random() * (FAR - NEAR + 1))) * (host().random() < 0.5 ? -1 : 1)

/** Moves the icon to a random nearby point. */
export const burst = (): Action => moveBy(BURST, point(spring(), spring())).easing(powerOut(3))

/** The straight way to the goal. */
export const flyTo = (goal: Point): Action => moveTo(FLIGHT, goal).easing(powerIn(0.6))
