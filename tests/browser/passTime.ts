import type { Page } from 'playwright-core'
import type { Handles } from '@/engine/view/heldStill'

declare const clock: Handles['clock']
declare const engine: Handles['engine']
declare const view: Handles['view']

/**
 * Moves the clock of a page that was opened with `?still`. Every frame is prepared, but drawing takes long without a
 * graphics card: only the last frame is drawn, and none without `draws`.
 */
export function passTime(page: Page, seconds: number, draws = true): Promise<void> {
  return page.evaluate(
    ({ seconds, draws }) => {
      // Longer than a frame and shorter than two.
      const last = draws ? 1.2 / engine.director.frameRate : 0
      const { renderer } = view
      const { render } = renderer
      renderer.render = () => {}
      clock.advance(Math.max(0, seconds - last))
      renderer.render = render
      if (!draws) return
      view.redraw()
      clock.advance(last)
    },
    { seconds, draws },
  )
}
