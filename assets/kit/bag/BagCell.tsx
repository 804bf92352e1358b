/*
 * Builds one bag cell and wires it up: three empty refs go to `BagItem`, and the item, the
 * selection mark and the new tag placed after it fill them.
 */
import { Node, ref } from '@/engine'
import { BagItem } from '@/features/bag/panel/BagItem'
import { PropItem } from '@/ui/items'
import { Box, type Holding, ItemCell, NewTag, Selected } from '..'
import { Thing } from '../things'

export function BagCell(place: Holding): Node {
  const [widget, selected, isNew] = [ref(PropItem), ref(Node), ref(Node)]
  return (
    <Box name="BagItem" {...place} width={99} height={99}>
      <BagItem widget={widget} bg_icon_select={selected} img_xin={isNew} />
      <ItemCell name="empty" />
      <Thing ref={widget} />
      <Selected ref={selected} />
      <NewTag ref={isNew} x={22} y={38} angle={-12} scale={0.8} />
    </Box>
  )
}
