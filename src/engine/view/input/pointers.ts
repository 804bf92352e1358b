import type { Point } from '../../geometry/Point'
import { screen } from '../../scene/screen'
import { touches } from '../../touch/Touches'

/** Reports the fingers and the mouse on the picture to the engine. */
export function listenToPointers(canvas: HTMLCanvasElement): void {
  const pointOf = ({ clientX, clientY }: PointerEvent): Point => {
    const { left, top } = canvas.getBoundingClientRect()
    return { x: (clientX - left) * screen.scale, y: screen.visible.height - (clientY - top) * screen.scale }
  }
  canvas.addEventListener('pointerdown', event => {
    if (event.button !== 0) return
    // What leaves the picture still belongs to it.
    canvas.setPointerCapture(event.pointerId)
    touches.down(event.pointerId, pointOf(event))
  })
  canvas.addEventListener('pointermove', event => touches.move(event.pointerId, pointOf(event)))
  canvas.addEventListener('pointerup', event => touches.up(event.pointerId, pointOf(event)))
  canvas.addEventListener('pointercancel', event => touches.cancel(event.pointerId))
  // Else a click would take the focus from a text that is being written, or select the page.
  canvas.addEventListener('mousedown', event => event.preventDefault())
  canvas.addEventListener('contextmenu', event => event.preventDefault())
  window.addEventListener('blur', () => touches.cancelAll())
}
