import { Color } from '../../geometry/Color'
import type { Node } from '../../node/Node'
import { type Action, instant, tween } from './Action'

export const fadeTo = (duration: number, opacity: number): Action =>
  tween(duration, node => {
    const from = node.opacity
    return t => (node.opacity = from + (opacity - from) * t)
  })

export const fadeIn = (duration: number): Action => fadeTo(duration, 255)
export const fadeOut = (duration: number): Action => fadeTo(duration, 0)

export const tintTo = (duration: number, color: Color): Action =>
  tween(duration, node => {
    const from = node.color
    const channel = (a: number, b: number, t: number) =>
      Math.min(255, Math.max(0, Math.round(a + (b - a) * t)))
    return t =>
      (node.color = new Color(
        channel(from.r, color.r, t),
        channel(from.g, color.g, t),
        channel(from.b, color.b, t),
        from.a,
      ))
  })

/** Activates another node; one that is inactive itself runs no actions. */
export const show = (other: Node): Action => instant(() => (other.active = true))

/**
 * Deactivates the node, or another one. A node that hides itself pauses: what is due in the same moment still
 * happens, a later step waits until it is shown again.
 */
export const hide = (other?: Node): Action => instant(node => ((other ?? node).active = false))

/** Destroys the node. */
export const remove = (): Action => instant(node => node.destroy())
