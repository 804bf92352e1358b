import { screen } from '../scene/screen'
import { stage } from '../scene/stage'
import { installTextMeasurer } from '../text/TextMeasurer'
import { director } from '../time/Director'
import { handOver, holdStill } from './heldStill'
import { listenToKeys } from './input/keyPresses'
import { listenToPointers } from './input/pointers'
import { WritingField } from './input/WritingField'
import { loadFonts } from './text/fonts'
import { PageMeasurer } from './text/PageMeasurer'
import { View } from './View'

/** The widest picture, as width to height: on anything wider it stands in the middle. */
const WIDEST = 3 / 4

/** Shows the running scenes in an element of the page, and brings them what the player does there. */
export async function startView(parent: HTMLElement): Promise<View> {
  holdStill()
  const frame = document.createElement('div')
  frame.style.cssText = 'position:relative;margin:auto;overflow:hidden'
  const canvas = document.createElement('canvas')
  canvas.style.cssText = 'display:block;touch-action:none;user-select:none'
  frame.append(canvas)
  parent.append(frame)
  const measure = () => {
    const { clientWidth, clientHeight } = parent
    const width = Math.min(clientWidth, Math.round(clientHeight * WIDEST))
    frame.style.width = `${width}px`
    frame.style.height = `${clientHeight}px`
    screen.resize({ width, height: clientHeight })
  }
  measure()
  const view = new View()
  await Promise.all([view.start(canvas), loadFonts()])
  installTextMeasurer(new PageMeasurer())
  listenToPointers(canvas)
  listenToKeys()
  new WritingField(frame)

  view.scene = stage.scene
  stage.on('scene-changed', scene => (view.scene = scene))
  director.on('draw', () => view.draw())
  new ResizeObserver(() => {
    measure()
    view.fit()
    // A canvas loses its picture with its size.
    view.draw()
  }).observe(parent)
  director.run()
  await handOver(view)
  return view
}
