/*
 * Builds two notes that hang from the same point: one with four rows of icon and value, one with
 * two fixed lines of text. MarchBattleTipsComponent gets both notes, the value labels and the
 * nodes of three rows, so what shows is up to it.
 */
import { type AnyRef, Body, Box, Name, Picture, type PictureName, Value } from '#/assets/kit'
import { Label, Layout, LayoutType, Node, prefab, ref } from '@/engine'
import { MarchBattleTipsComponent } from '@/features/battle/panel/MarchBattleTipsComponent'

const WIDTH = 240
/** The two lines on the city's defence. */
const WORDS = 285

interface Noted {
  name: string
  node: AnyRef
  width: number
  children?: unknown
}

/**
 * The anchor is the upper right corner, so a note grows to the left and downwards. The layout fits
 * the height to the children, which replaces the 80: four rows of 32 with the paddings make 10 +
 * 128 + 14 = 152.
 */
const Note = ({ name, node, width, children }: Noted) => (
  <Picture name={name} ref={node} of="kit/bubble" width={width} height={80} anchorX={1} anchorY={1}>
    <Layout type={LayoutType.Vertical} paddingTop={10} paddingBottom={14} fitHeight={true} />
    {children}
  </Picture>
)

/**
 * Stretches across the note. The icon ends at 44 (16 + 28) and the value starts at 52. Pass node
 * for a row that the component has to reach as a whole.
 */
const Row = ({ icon, label, node }: { icon: PictureName; label: AnyRef; node?: AnyRef }) => (
  <Box ref={node} left={0} right={0} height={32}>
    <Picture of={icon} size={28} left={16} />
    <Value ref={label} size={21} left={52} right={14} align="left" />
  </Box>
)

export default prefab(() => {
  // Both start active. As a note's origin is its right edge, the texts in protect use x -WORDS / 2
  // to sit in its middle.
  const [rows, protect] = [ref(Node), ref(Node)]
  // The power row has no ref, so the component gets its label but not the row.
  const [timeRow, loadRow, gatherRow] = [ref(Node), ref(Node), ref(Node)]
  const [power, time, load, gather] = [ref(Label), ref(Label), ref(Label), ref(Label)]
  return (
    <Node name="prefabMarchBattleTips">
      <MarchBattleTipsComponent
        bgNode={rows}
        protect={protect}
        timeNode={timeRow}
        loadNode={loadRow}
        collectTimeNode={gatherRow}
        powerLabel={power}
        timeLabel={time}
        loadLabel={load}
        collectTimeLabel={gather}
      />
      <Note name="2nd_bg_3" node={rows} width={WIDTH}>
        <Row icon="power" label={power} />
        <Row icon="flag" label={time} node={timeRow} />
        <Row icon="bag" label={load} node={loadRow} />
        <Row icon="pickaxe" label={gather} node={gatherRow} />
      </Note>
      <Note name="protect" node={protect} width={WORDS}>
        <Name text="defend_hero006" x={-WORDS / 2} width={WORDS - 36} />
        <Body text="defend_hero007" x={-WORDS / 2} width={WORDS - 36} size={20} />
      </Note>
    </Node>
  )
})
