/*
 * Builds a scrolling area and, beside it, one inactive row with a ribbon and four item cells.
 * `Shelves` receives the row as its `itemPrefabNode` and the list's content node to put rows in.
 * The list has `laidOut` off, so it does not arrange that content.
 */
import { Label, Node, ref, ScrollView } from '@/engine'
import { ShelfRow, Shelves } from '@/features/heroes/widgets/Shelves'
import { PropItem } from '@/ui/items'
import { Box, FILL, type Holding, List, Ribbon } from '..'
import { Thing } from '../things'

const WIDTH = 520
/**
 * From one cell's middle to the next: the four stand at -192, -64, 64 and 192, and four steps take
 * 512 of `WIDTH`.
 */
const STEP = 128

/** Named things in two titled sections. `ref(Shelves)` refers to it. */
export function ShelfList(place: Holding): Node {
  const [scroll, content, row] = [ref(ScrollView), ref(Node), ref(Node)]
  const [titleNode, title, holder] = [ref(Node), ref(Label), ref(Node)]
  const cells = [0, 1, 2, 3].map(() => ref(PropItem))
  return (
    <Box name="shelves" {...place} width={WIDTH}>
      <Shelves scrollview={scroll} content={content} itemPrefabNode={row} />
      <List ref={scroll} contentRef={content} {...FILL} width={WIDTH} laidOut={false} />
      <Box ref={row} name="shelf" width={WIDTH} height={150} active={false}>
        <ShelfRow titleNode={titleNode} title={title} holder={holder} cells={cells} />
        <Ribbon ref={titleNode} textRef={title} color="blue" width={300} scale={0.82} />
        <Box ref={holder}>
          {cells.map((cell, i) => (
            <Thing ref={cell} x={(i - 1.5) * STEP} y={20} />
          ))}
        </Box>
      </Box>
    </Box>
  )
}
