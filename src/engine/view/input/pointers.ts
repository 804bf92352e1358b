import type { Point } from '../../geometry/Point'
import { host } from '../../host/Host'
import { screen } from '../../scene/screen'
import { touches } from '../../touch/Touches'
import { turnWheel } from '../../touch/wheel'
import { isHeldStill } from '../heldStill'

/** Window pixels to a unit of the wheel, by its `deltaMode`: pixels, lines, pages. */
const WHEEL_UNITS = [1, 33, 600]
/**
 * Browsers report a pinch on a touchpad as a wheel that turns with Ctrl held: by so much for a zoom by e. A real wheel
 * turns much further in a step, so no event counts for more than the last number.
 */
const PINCH = { measure: 100, most: 20 }

/** Reports the fingers and the mouse on the picture to the engine. */
export function listenToPointers(canvas: HTMLCanvasElement): void {
  const pointOf = ({ clientX, clientY }: MouseEvent): Point => {
    const { left, top } = canvas.getBoundingClientRect()
    return { x: (clientX - left) * screen.scale, y: screen.visible.height - (clientY - top) * screen.scale }
  }
  // After a slow frame several events come at once, long after the screen has felt them.
  const timeOf = ({ timeStamp }: Event) =>
    host().now() - (isHeldStill ? 0 : Math.max(0, performance.now() - timeStamp))
  canvas.addEventListener('pointerdown', event => {
    if (event.button !== 0) return
    // Captures the pointer, so that a drag continues outside the canvas.
    canvas.setPointerCapture(event.pointerId)
    touches.down(event.pointerId, pointOf(event), timeOf(event))
  })
  canvas.addEventListener('pointermove', event =>
    touches.move(event.pointerId, pointOf(event), timeOf(event)),
  )
  canvas.addEventListener('pointerup', event => touches.up(event.pointerId, pointOf(event), timeOf(event)))
  canvas.addEventListener('pointercancel', event => touches.cancel(event.pointerId))
  const onWheel = (event: WheelEvent) => {
    // A long text scrolls under the wheel while it is being written.
    if (event.target instanceof HTMLTextAreaElement && !event.ctrlKey) return
    // Else a pinch on a touchpad would zoom the page.
    event.preventDefault()
    const unit = WHEEL_UNITS[event.deltaMode] ?? 1
    const [x, y] = [event.deltaX * unit, event.deltaY * unit]
    if (event.ctrlKey) {
      const pinch = Math.min(Math.max(-y, -PINCH.most), PINCH.most)
      turnWheel(pointOf(event), { x: 0, y: 0 }, Math.exp(pinch / PINCH.measure))
    } else turnWheel(pointOf(event), { x: x * screen.scale, y: y * screen.scale })
  }
  // Also beside the picture, which a wide window doesn't fill.
  window.addEventListener('wheel', onWheel, { passive: false })
  // Else a click would take the focus from a text that is being written, or select the page.
  canvas.addEventListener('mousedown', event => event.preventDefault())
  canvas.addEventListener('contextmenu', event => event.preventDefault())
  window.addEventListener('blur', () => touches.cancelAll())
}
