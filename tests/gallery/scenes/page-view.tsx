/*
 * Shows three pages that a swipe or two keys can turn. As it loads, the component builds a plate
 * for each entry of the list and adds it to the view. The view's page events then bring the label
 * up to date, while the keys send their step the other way, into the view. Refs tie the component
 * to parts made further down the same tree.
 */
import { Component, Label, Mask, Node, on, PageView, prefab, ref } from '@/engine'
import { Board, Row } from '../look/Board'
import { PLAIN } from '../look/colors'
import { coin, dip, key, paper, star } from '../look/pictures'
import { Key, Line, Picture, Plate } from '../look/pieces'

const PAGES = [
  { title: 'Merge', frame: star() },
  { title: 'Wind up', frame: key() },
  { title: 'Trade', frame: coin() },
]

class Album extends Component {
  view!: PageView
  board!: Label

  override onLoad() {
    for (const { title, frame } of PAGES)
      this.view.addPage(
        <Plate frame={paper()} width={500} height={330}>
          <Picture frame={frame} y={40} scale={2} />
          <Line text={title} y={-110} size={40} width={300} />
        </Plate>,
      )
  }

  turned(view: PageView) {
    this.board.text = `Page ${view.pageIndex + 1}`
  }

  turn(_event: unknown, step: string) {
    // The step comes as text, so Number is needed for adding: from index 1, "1" gives 2, while
    // joined text would give "11". Back on the first page asks for -1; the bounds are left to
    // turnTo.
    this.view.turnTo(this.view.pageIndex + Number(step))
  }
}

export default prefab(() => {
  const view = ref(PageView)
  const content = ref(Node)
  const board = ref(Label)
  return (
    <Board title="Page view">
      <Row caption="Swipe" height={370}>
        <Album view={view} board={board} />
        <Plate name="album" frame={dip()} width={550} height={370}>
          <PageView ref={view} content={content} pageEvents={[on(Album, 'turned')]} />
          <Node width={530} height={360}>
            <Mask />
            <Node ref={content} height={360} />
          </Node>
        </Plate>
      </Row>
      <Row caption="Only a swipe counts, not these keys" height={90}>
        <Key text="Back" x={-190} paint="blue" clickEvents={[on(Album, 'turn', '-1')]} />
        <Node color={PLAIN}>
          <Label ref={board} text="Page 1" fontSize={32} />
        </Node>
        <Key text="Next" x={190} paint="blue" clickEvents={[on(Album, 'turn', '1')]} />
      </Row>
    </Board>
  )
})
