import type { Node } from '@/engine'
import { type AnyRef, Box, Dialog, LongList, Quiet } from '..'

interface Records {
  name: string
  title: string
  /** The panel's component. */
  panel: unknown
  listRef: AnyRef
  /** Text ids over the columns, with the middle of each. */
  headings: [text: string, x: number][]
  /** The template of a row. */
  children: Node
}

/** A dialog with a table of past events. */
export const RecordsDialog = ({ name, title, panel, listRef, headings, children }: Records): Node => (
  <Dialog name={name} title={title} icon="scroll" width={590} height={860}>
    {panel}
    <Box top={14} height={32}>
      {headings.map(([text, x]) => (
        <Quiet text={text} x={x} width={150} />
      ))}
    </Box>
    <LongList ref={listRef} width={530} top={48} bottom={10} gap={6}>
      {children}
    </LongList>
  </Dialog>
)
