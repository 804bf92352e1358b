// Loaded into the game's page by `npm run look`.
import { screenTexts } from '#/tests/play/program/screen'
import { DATA } from '@/data'
import * as engine from '@/engine'
import { gpu } from '@/engine/view/gpu'
import { service } from '@/framework/service'
import { NET } from '@/net'
import { UI } from '@/ui'
import { eyes, middleOf } from './eyes'

/** Without a graphics card drawing is most of the page's work, so the screen is drawn only for a screenshot. */
let drawLatest: (() => void) | undefined

function holdDrawing(renderer: NonNullable<typeof gpu.renderer>) {
  const render = renderer.render.bind(renderer)
  drawLatest = () => {}
  renderer.render = (options: any) => {
    if (options.target) render(options)
    else drawLatest = () => render(options)
  }
}

const looking = {
  isReady(): boolean {
    if (gpu.renderer && !drawLatest) holdDrawing(gpu.renderer)
    return (
      'ready' in document.documentElement.dataset || performance.getEntriesByName('scene Home').length > 0
    )
  },

  draw: () => drawLatest?.(),

  spot(target: string) {
    const cell = /^cell:(\d+)$/.exec(target)
    return cell ? eyes.place(Number(cell[1]), false) : eyes.thing(target)
  },

  texts: screenTexts,

  /** The buttons from the back to the front, with their places on the page. */
  buttons: () =>
    engine.stage
      .scene!.getComponentsInChildren(engine.Button)
      .filter(({ node }) => node.activeInHierarchy)
      .map(({ node }) => ({ node, ...middleOf(node) }))
      .filter(({ x, y }) => x >= 0 && y >= 0 && x <= innerWidth && y <= innerHeight)
      .map(({ node, x, y }) => `${node.name}@${Math.round(x)},${Math.round(y)}`),
}

Object.assign(globalThis, { looking, DATA, NET, UI, service, engine })
