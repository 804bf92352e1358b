import { Node, on, type Ref, ref } from '@/engine'
import { KeyButton } from '@/ui/controls'
import { PropItem } from '@/ui/items'
import { SwapPanel } from '@/ui/items/SwapPanel'
import { Box, FILL, Inset, Name, Picture, Quiet, Selected, TextButton } from '.'
import { Thing } from './things'

interface Place {
  name: string
  text: string
  x: number
  cell: Ref<PropItem>
  mark: Ref<Node>
}

function Slot({ name, text, x, cell, mark }: Place): Node {
  const thing: Node = (
    <Thing ref={cell} y={-18}>
      <Selected ref={mark} name="sel" />
    </Thing>
  )
  // The cell shows its child of this name while it is empty.
  thing.find('face/PropItem')!.addChild(<Picture name="addicon" of="plus" size={44} />)
  return (
    <Box name={name} x={x} top={14} width={200} height={150}>
      <Name text={text} width={200} top={0} />
      {thing}
    </Box>
  )
}

const swapParts = (cells: number) => ({
  items: Array.from({ length: cells }, () => ref(PropItem)),
  fromItem: ref(PropItem),
  toItem: ref(PropItem),
  fromMark: ref(Node),
  toMark: ref(Node),
  confirmBtn: ref(KeyButton),
})

interface Form {
  name: string
  /** The subclass of `SwapPanel`: `panel={parts => <OrePanel {...parts} />}`. */
  panel(parts: ReturnType<typeof swapParts>): unknown
  /** How many items it can offer, and the name of their cells before the number. */
  cells: number
  cellName: string
  /** A text id above them. */
  heading: string
}

/** The inside of a dialog in which the player picks what he gives and what he wants. */
export function SwapForm({ name, panel, cells, cellName, heading }: Form): Node {
  const parts = swapParts(cells)
  const columns = Math.min(cells, 5)
  const step = Math.min(118, 500 / columns)
  return (
    <Box name={name} {...FILL}>
      {panel(parts)}
      <Slot name="give" text="mining_give" x={-120} cell={parts.fromItem} mark={parts.fromMark} />
      <Picture of="refresh" size={56} top={78} />
      <Slot name="want" text="mining_want" x={120} cell={parts.toItem} mark={parts.toMark} />
      <Inset left={16} right={16} top={180} height={46 + step * Math.ceil(cells / columns)}>
        <Quiet text={heading} size={22} top={10} />
        {parts.items.map((cell, i) => (
          <Thing
            name={`${cellName}${i + 1}`}
            ref={cell}
            width={Math.min(99, step - 10)}
            x={((i % columns) - (columns - 1) / 2) * step}
            top={46 + Math.floor(i / columns) * step}
          />
        ))}
      </Inset>
      <TextButton
        name="confirm"
        ref={parts.confirmBtn}
        text="101036"
        size="l"
        width={280}
        bottom={16}
        onClick={on(SwapPanel, 'sureexchange')}
      />
    </Box>
  )
}
