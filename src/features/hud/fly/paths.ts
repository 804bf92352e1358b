import {
  type Action,
  bezierTo,
  type Easing,
  host,
  moveBy,
  type Point,
  point,
  powerIn,
  powerOut,
} from '@/engine'

/** Seconds. */
const BURST = 0.36
const FLIGHT = 0.5
/** How far an icon springs, across and up or down. */
const [NEAR, FAR] = [10, 100]
/** How far the way bends, as a share of its length. */
const BEND = 0.28

const gathering: Easing = powerIn(1.5)

const spring = () =>
  (NEAR + Math.floor(host().random() * (FAR - NEAR + 1))) * (host().random() < 0.5 ? -1 : 1)

/** Moves the icon to a random nearby point. */
export const burst = (): Action => moveBy(BURST, point(spring(), spring())).easing(powerOut(3))

/** An accelerating curved flight. Icons from the left swing out to the left, the others to the right. */
export function bow(from: Point, to: Point): Action {
  const [x, y] = [to.x - from.x, to.y - from.y]
  const side = (x < 0 ? -1 : 1) * BEND
  const bent = (share: number) => point(from.x + x * share + y * side, from.y + y * share - x * side)
  return bezierTo(FLIGHT, bent(0.1), bent(0.6), to).easing(gathering)
}
