import type { Point } from '../../geometry/Point'
import { screen } from '../../scene/screen'
import { touches } from '../../touch/Touches'
import { turnWheel } from '../../touch/wheel'

/** Window pixels to a unit of the wheel, by its `deltaMode`: pixels, lines, pages. */
const WHEEL_UNITS = [1, 33, 600]

/** Reports the fingers and the mouse on the picture to the engine. */
export function listenToPointers(canvas: HTMLCanvasElement): void {
  const pointOf = ({ clientX, clientY }: MouseEvent): Point => {
    const { left, top } = canvas.getBoundingClientRect()
    return { x: (clientX - left) * screen.scale, y: screen.visible.height - (clientY - top) * screen.scale }
  }
  canvas.addEventListener('pointerdown', event => {
    if (event.button !== 0) return
    // Captures the pointer, so that a drag continues outside the canvas.
    canvas.setPointerCapture(event.pointerId)
    touches.down(event.pointerId, pointOf(event))
  })
  canvas.addEventListener('pointermove', event => touches.move(event.pointerId, pointOf(event)))
  canvas.addEventListener('pointerup', event => touches.up(event.pointerId, pointOf(event)))
  canvas.addEventListener('pointercancel', event => touches.cancel(event.pointerId))
  const onWheel = (event: WheelEvent) => {
    // Else a pinch on a touchpad would zoom the page.
    event.preventDefault()
    const unit = (WHEEL_UNITS[event.deltaMode] ?? 1) * screen.scale
    turnWheel(pointOf(event), { x: event.deltaX * unit, y: event.deltaY * unit })
  }
  canvas.addEventListener('wheel', onWheel, { passive: false })
  // Else a click would take the focus from a text that is being written, or select the page.
  canvas.addEventListener('mousedown', event => event.preventDefault())
  canvas.addEventListener('contextmenu', event => event.preventDefault())
  window.addEventListener('blur', () => touches.cancelAll())
}
