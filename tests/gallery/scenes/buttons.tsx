/*
 * Shows buttons in several looks and states, with one counter that makes their clicks visible. A
 * click handler names the component, its method and an amount written as text; the method adds the
 * amount to a running count and writes the total on the label in the last row. The amounts differ
 * by powers of ten, so the digits of the total tell which key has fired.
 */
import { Button, Color, Component, Label, Node, on, prefab, ref, type TouchEvent } from '@/engine'
import { Board, Row } from '../look/Board'
import { PLAIN } from '../look/colors'
import { button, coin } from '../look/pictures'
import { Key, Line, Plate } from '../look/pieces'

class Bell extends Component {
  board!: Label
  private count = 0

  ring(_event: TouchEvent, by: string) {
    // The amount arrives as a string. Without Number the plus sign would join text, and 0 and '10'
    // would become '010'.
    this.count += Number(by)
    this.board.text = `Rung ${this.count} times`
  }
}

export default prefab(() => {
  // Ties the label at the bottom to the Bell in the first row, although the label comes later in
  // the tree.
  const board = ref(Label)
  return (
    <Board title="Buttons">
      <Row caption="Press and let go" height={90}>
        <Bell board={board} />
        <Key text="Upgrade" x={-185} clickEvents={[on(Bell, 'ring', '1')]} />
        <Key text="Details" x={0} paint="blue" clickEvents={[on(Bell, 'ring', '10')]} />
        <Key text="Delete" x={185} paint="red" clickEvents={[on(Bell, 'ring', '100')]} />
      </Row>
      <Row caption="Not now" height={90}>
        <Key text="Upgrade" x={-185} interactable={false} clickEvents={[on(Bell, 'ring', '1000')]} />
        <Key text="Skip" x={0} paint="yellow" interactable={false} />
      </Row>
      <Row caption="Another picture while pressed" height={90}>
        <Plate frame={button('green')} x={-185} width={160} height={72}>
          <Button
            frames={{ normal: button('green'), pressed: button('yellow') }}
            pressedScale={1}
            clickEvents={[on(Bell, 'ring', '1')]}
          />
          <Line text="Claim" y={4} size={29} color={Color.WHITE} />
        </Plate>
        <Plate frame={coin()} x={0} width={80} height={80}>
          <Button clickEvents={[on(Bell, 'ring', '1')]} />
        </Plate>
      </Row>
      <Row caption="The bell" height={60}>
        <Node color={PLAIN}>
          <Label ref={board} text="Rung 0 times" fontSize={32} />
        </Node>
      </Row>
    </Board>
  )
})
