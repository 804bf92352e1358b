/*
 * Shows children arranged by a row, a column, a grid and by widgets that pin them to edges. The
 * first two rows stay as built. In the last one, three keys call a component that adds, removes or
 * hides children of the grid's node; it never sets a position, since placing them is the work of
 * the Layout on that node.
 */
import { Component, Layout, LayoutType, Node, on, prefab, ref, Widget } from '@/engine'
import { Board, Row } from '../look/Board'
import { coin, dip, key, star } from '../look/pictures'
import { Key, Picture, Plate } from '../look/pieces'

/** Takes things away and brings them back. */
class Shelf extends Component {
  list!: Node

  more() {
    // Picture is called as a plain function here, which yields a node to add. It goes to the end
    // of the list, so it is also the first that fewer takes away.
    this.list.addChild(Picture({ frame: coin() }))
  }

  fewer() {
    // On an empty list at(-1) gives undefined, and the press does nothing.
    this.list.children.at(-1)?.destroy()
  }

  hide() {
    // The second child stays in the list while inactive, so the next press finds it again and
    // shows it. With fewer than two children nothing happens.
    const second = this.list.children[1]
    if (second) second.active = !second.active
  }
}

export default prefab(() => {
  // The grid hangs from its top edge at y 160, half the height of its row of 320, and so grows
  // downwards from the top of that row.
  const list = ref(Node)
  return (
    <Board title="Layouts">
      <Row caption="In a row, as wide as its contents" height={110}>
        <Plate frame={dip()} width={10} height={110}>
          <Layout fitWidth={true} spacingX={14} paddingLeft={18} paddingRight={18} />
          <Picture frame={key()} />
          <Picture frame={star()} />
          <Plate frame={dip()} width={150} height={50} />
          <Picture frame={coin()} />
        </Plate>
      </Row>
      <Row caption="In a column, and pinned to the edges" height={200}>
        <Plate frame={dip()} x={-170} width={180} height={200}>
          <Layout type={LayoutType.Vertical} spacingY={8} paddingTop={12} />
          <Picture frame={coin()} />
          <Picture frame={star()} />
        </Plate>
        <Plate frame={dip()} x={110} width={320} height={200}>
          <Picture frame={star()}>
            <Widget left={12} top={12} />
          </Picture>
          <Plate frame={dip()} width={10} height={50}>
            <Widget left={14} right={14} bottom={14} />
          </Plate>
          <Plate frame={dip()} width={60} height={60}>
            <Widget right={14} top={14} />
          </Plate>
        </Plate>
      </Row>
      <Row caption="In a grid, which closes its gaps" height={320}>
        <Shelf list={list} />
        <Node ref={list} y={160} width={520} anchorY={1}>
          <Layout type={LayoutType.Grid} spacingX={6} spacingY={6} fitHeight={true} />
          {Array.from({ length: 9 }, (_, place) => (
            <Picture frame={place % 3 === 0 ? key() : coin()} />
          ))}
        </Node>
        <Key text="More" x={-180} y={-120} clickEvents={[on(Shelf, 'more')]} />
        <Key text="Fewer" x={0} y={-120} paint="blue" clickEvents={[on(Shelf, 'fewer')]} />
        <Key text="Hide" x={180} y={-120} paint="yellow" clickEvents={[on(Shelf, 'hide')]} />
      </Row>
    </Board>
  )
})
