import { Body, Box, FILL, List, Row, TextButton } from '#/assets/kit'
import frame from '#/assets/ko_prefab/ui/comm/UIFrameDialog'
import { Canvas } from '#/tests/canvas'
import { DialogContentComponent } from '@/display/component'
import { director, instantiate, type Node, prefab, stage } from '@/engine'
import { FWSEnv } from '@/framework/errors'
import { type Described, describePanels, UIDataFrameType } from '@/ui/panels'
import type { Sides } from './Bench'

const ROWS = 20
const AT_MOST = 2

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

export async function framedPanel(): Promise<Sides> {
  FWSEnv.DEBUG = false
  const canvas = new Canvas({ 'ko_prefab/bench/Shelf': shelf, 'ko_prefab/ui/comm/UIFrameDialog': frame })
  const { ui } = canvas
  const panel = 'Shelf'
  ui.OpenUI(panel)
  await canvas.wait(1)
  ui.CloseUI(panel, false)
  let plain: Node[] = []
  return {
    ours() {
      ui.OpenUI(panel)
      for (let frames = 0; !isThere(); frames++) {
        if (frames === AT_MOST) throw new Error('The content takes more than two frames')
        canvas.step()
      }
    },
    bare() {
      plain = [instantiate(frame), instantiate(shelf)]
      for (const node of plain) stage.scene!.addChild(node)
      director.frame(1 / 60)
    },
    rest() {
      ui.CloseUI(panel, false)
      for (const node of plain) node.destroy()
      plain = []
      canvas.step()
    },
  }

  function isThere() {
    return ui.getUIByUIData(panel)!.getComponentInChildren(DialogContentComponent) !== null
  }
}
