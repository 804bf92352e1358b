import { stage } from '../scene/stage'
import { installTextMeasurer } from '../text/TextMeasurer'
import { director } from '../time/Director'
import { pictureMemory } from './FileSource'
import { handOver, holdStill } from './heldStill'
import { listenToKeys } from './input/keyPresses'
import { listenToPointers } from './input/pointers'
import { WritingField } from './input/WritingField'
import { PictureFrame } from './PictureFrame'
import { probe } from './probe'
import { Statistics } from './Statistics'
import { loadFonts } from './text/fonts'
import { PageMeasurer } from './text/PageMeasurer'
import { View } from './View'

/** Shows the running scenes in an element of the page, and brings them what the player does there. */
export async function startView(parent: HTMLElement): Promise<View> {
  holdStill()
  const frame = new PictureFrame(parent)
  const view = new View()
  await Promise.all([view.start(frame.canvas), loadFonts()])
  installTextMeasurer(new PageMeasurer())
  listenToPointers(frame.canvas)
  listenToKeys()
  new WritingField(frame.element)

  view.scene = stage.scene
  stage.on('scene-changed', scene => (view.scene = scene))
  director.on('draw', () => view.draw())
  new Statistics(frame.element, view.renderer)
  // Exposed for benchmarks, in the production build too.
  Object.assign(window, { probe, pictureMemory: () => pictureMemory(view.renderer) })
  new ResizeObserver(() => {
    frame.fit()
    view.fit()
    // Resizing clears the canvas, so redraw at once.
    view.draw()
  }).observe(parent)
  director.run()
  await handOver(view)
  return view
}
