import type { Point } from '../../geometry/Point'
import { type Action, instant, tween } from './Action'

export const moveTo = (duration: number, to: Point): Action =>
  tween(duration, node => {
    const { x, y } = node.position
    return t => node.setPosition(between(x, to.x, t), between(y, to.y, t))
  })

/** Adds to where the node stands: moves at the same time, and whatever else shifts the node, add up. */
export const moveBy = (duration: number, by: Point): Action =>
  tween(duration, node => {
    const start = node.position
    let last = node.position
    return t => {
      start.x += node.x - last.x
      start.y += node.y - last.y
      last = { x: start.x + by.x * t, y: start.y + by.y * t }
      node.position = last
    }
  })

export const place = (at: Point): Action => instant(node => (node.position = at))

/** A cubic Bézier curve from where the node stands; all points are places in the parent's space. */
export const bezierTo = (duration: number, control1: Point, control2: Point, to: Point): Action =>
  tween(duration, node => {
    const { x, y } = node.position
    return t =>
      node.setPosition(bezier(x, control1.x, control2.x, to.x, t), bezier(y, control1.y, control2.y, to.y, t))
  })

export const scaleTo = (duration: number, x: number, y = x): Action =>
  tween(duration, node => {
    const { scaleX, scaleY } = node
    return t => node.setScale(between(scaleX, x, t), between(scaleY, y, t))
  })

/** Turns straight to the angle, also by more than a full turn. */
export const rotateTo = (duration: number, angle: number): Action =>
  tween(duration, node => {
    const from = node.angle
    return t => (node.angle = between(from, angle, t))
  })

export const rotateBy = (duration: number, angle: number): Action =>
  tween(duration, node => {
    const from = node.angle
    return t => (node.angle = from + angle * t)
  })

/** Exactly `b` at the end. */
const between = (a: number, b: number, t: number) => a * (1 - t) + b * t

function bezier(a: number, b: number, c: number, d: number, t: number): number {
  const s = 1 - t
  return s * s * s * a + 3 * s * s * t * b + 3 * s * t * t * c + t * t * t * d
}
