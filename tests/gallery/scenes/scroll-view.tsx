/*
 * Shows a vertical list with buttons in its rows, and a sideways shelf. Each view moves a content
 * node that lies within a smaller masked node, and a layout sizes that content to its children.
 * Scroll events and taps meet in one component, which writes the latest of them on a shared label;
 * a key goes the other way and scrolls the list to its end.
 */
import {
  Component,
  Label,
  Layout,
  LayoutType,
  Mask,
  Node,
  on,
  prefab,
  ref,
  type ScrollEvent,
  ScrollView,
} from '@/engine'
import { Board, Row } from '../look/Board'
import { PLAIN } from '../look/colors'
import { coin, dip, paper, star } from '../look/pictures'
import { Key, Line, Picture, Plate } from '../look/pieces'

/** Counts the ends that the player reached, and the rows he tapped. */
class Ledger extends Component {
  board!: Label
  list!: ScrollView
  private ends = 0

  hear(_list: ScrollView, event: ScrollEvent) {
    // Other scroll events pass without a trace. The count goes up before it is written, so the
    // first end reads 1; a tap overwrites the text but not the count.
    if (event === 'scroll-to-bottom') this.board.text = `Reached the end ${++this.ends} times`
  }

  tap(_event: unknown, row: string) {
    this.board.text = `Row ${row}`
  }

  toEnd() {
    this.list.scrollToBottom(0.3)
  }
}

/**
 * Counts from 1, so range(3) gives 1, 2, 3, and the numbers can serve as row names and captions as
 * they are.
 */
const range = (count: number) => Array.from({ length: count }, (_, place) => place + 1)

/**
 * The list is anchored at its top and the shelf at its left, so they grow down and to the right as
 * their layouts fit them. Twelve rows of 92 with eleven gaps of 8 make 1192, seen through a window
 * of 388.
 */
export default prefab(() => {
  const board = ref(Label)
  const list = ref(ScrollView)
  const rows = ref(Node)
  const shelf = ref(Node)
  return (
    <Board title="Scroll views">
      <Row caption="A list; its rows are buttons" height={400}>
        <Ledger board={board} list={list} />
        <Plate name="list" frame={dip()} width={550} height={400}>
          <ScrollView ref={list} content={rows} scrollEvents={[on(Ledger, 'hear')]} />
          <Node width={534} height={388}>
            <Mask />
            <Node ref={rows} width={534} anchorY={1}>
              <Layout type={LayoutType.Vertical} spacingY={8} fitHeight={true} />
              {range(12).map(row => (
                <Plate name={`row ${row}`} frame={paper()} width={520} height={92}>
                  <Picture frame={row % 2 ? coin() : star()} x={-205} scale={0.8} />
                  <Line text={`Reward ${row}`} x={-60} width={190} size={28} />
                  <Key text="Claim" x={165} width={140} clickEvents={[on(Ledger, 'tap', String(row))]} />
                </Plate>
              ))}
            </Node>
          </Node>
        </Plate>
      </Row>
      <Row caption="Sideways" height={110}>
        <Plate name="shelf" frame={dip()} width={550} height={110}>
          <ScrollView content={shelf} horizontal={true} vertical={false} />
          <Node width={534} height={100}>
            <Mask />
            <Node ref={shelf} height={100} anchorX={0}>
              <Layout spacingX={20} fitWidth={true} />
              {range(12).map(place => (
                <Picture frame={place % 3 ? coin() : star()} />
              ))}
            </Node>
          </Node>
        </Plate>
      </Row>
      <Row caption="What happened" height={76}>
        <Node x={-130} color={PLAIN}>
          <Label ref={board} text="Nothing" fontSize={26} />
        </Node>
        <Key text="To the end" x={170} width={200} paint="blue" clickEvents={[on(Ledger, 'toEnd')]} />
      </Row>
    </Board>
  )
})
