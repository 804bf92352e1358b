/*
 * Measures how long a framed dialog takes from the call that opens it until it is drawn over the
 * full island. One comparison sets the first opening against the second, the other sets later
 * openings against the same frame and content put straight into the scene. Both use one stage,
 * which times a way of showing the panel and removes it again before the next.
 */
import { Body, Box, FILL, List, Row, TextButton } from '#/assets/kit'
import frame from '#/assets/ko_prefab/ui/comm/UIFrameDialog'
import { DialogContentComponent } from '@/display/component'
import { director, imageFiles, installAssets, instantiate, prefab, stage } from '@/engine'
import { packaged } from '@/engine/assets/packaged'
import { FWSEnv } from '@/framework/errors'
import { UI } from '@/ui'
import { type Described, describePanels, UIDataFrameType } from '@/ui/panels'
import { FRAME, median, type Result } from './Bench'
import { fullIsland } from './fullIsland'
import { finish } from './manySprites'

const ROWS = 20
const RUNS = 15

const panels = describePanels({
  Shelf: { prefab: 'bench/Shelf', frameOptions: { frame: UIDataFrameType.Dialog, title: '102090' } },
})

declare module '@/ui/panels' {
  interface Panels extends Described<typeof panels> {}
}

const shelf = prefab(() => (
  <Box {...FILL}>
    <DialogContentComponent />
    <List width={520} height={560}>
      {Array.from({ length: ROWS }, () => (
        <Row width={520} picture="chest" title="102090" text="102251">
          <TextButton size="s" text="102156" right={18} />
        </Row>
      ))}
    </List>
    <Body text="102253" bottom={10} />
  </Box>
))

/** The panel's first opening against its second. */
export async function firstOpening(): Promise<Result> {
  const { open } = await overHome()
  // The order counts: the first await is the cold opening, the second finds what that one has
  // loaded.
  const [ours, bare] = [await open(), await open()]
  return { ratio: ours / bare, ours, bare }
}

/** Later openings against the same nodes without the panel manager. */
export async function openingAgain(): Promise<Result> {
  const { open, addPlainly } = await overHome()
  // This opening stays out of the figures, so that the cost of the first time doesn't reach the
  // median.
  await open()
  const [opened, added]: number[][] = [[], []]
  for (let run = 0; run < RUNS; run++) {
    opened!.push(await open())
    added!.push(await addPlainly())
  }
  const [ours, bare] = [median(opened!), median(added!)]
  return { ratio: ours / bare, ours, bare }
}

/** Both ways to show the panel over the island. Each returns its milliseconds, and leaves the screen as it was. */
async function overHome() {
  FWSEnv.DEBUG = false
  // The panel is described as 'bench/Shelf', but its prefab is stored with 'ko_prefab/' in front.
  // The packaged prefabs are passed along, as the island and the frame come from the same
  // installation.
  installAssets({ prefabs: { ...packaged.prefabs, 'ko_prefab/bench/Shelf': shelf } })
  const { view } = await fullIsland()
  const step = async () => {
    // A message, unlike a timer, adds no wait of its own.
    await new Promise(resolve => {
      const { port1, port2 } = new MessageChannel()
      port1.onmessage = resolve
      port2.postMessage(null)
    })
    director.frame(FRAME)
  }
  const timed = async (show: () => Promise<() => void>) => {
    const start = performance.now()
    const remove = await show()
    // The pictures that the panel has asked for must be there before the frame that ends the
    // measurement. Removing the panel comes after the clock is read and doesn't count.
    await Promise.all(imageFiles.underWay)
    await step()
    const spent = performance.now() - start
    remove()
    await step()
    finish(view.renderer.gl)
    return spent
  }
  const open = async () => {
    UI.OpenUI('Shelf')
    // The content may come after OpenUI has returned, so frames run until it is there, and they
    // count as part of the opening.
    while (!UI.getUIByUIData('Shelf')?.getComponentInChildren(DialogContentComponent)) await step()
    return () => UI.CloseUI('Shelf', false)
  }
  const addPlainly = async () => {
    const nodes = [instantiate(frame), instantiate(shelf)]
    for (const node of nodes) stage.scene!.addChild(node)
    return () => {
      for (const node of nodes) node.destroy()
    }
  }
  return { open: () => timed(open), addPlainly: () => timed(addPlainly) }
}
