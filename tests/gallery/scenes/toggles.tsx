/*
 * Shows toggles that stand alone and toggles in a group, with one component that hears them all.
 * Each toggle gets a node as its check mark and sends its own name along with its events, so a
 * single handler can tell them apart and write the last change on the label.
 */
import { Color, Component, Label, Node, on, prefab, ref, Toggle, ToggleGroup } from '@/engine'
import { Board, Row } from '../look/Board'
import { PLAIN } from '../look/colors'
import { button, dip, groove, star } from '../look/pictures'
import { Line, Picture, Plate } from '../look/pieces'

class Choice extends Component {
  board!: Label

  choose(toggle: Toggle, what: string) {
    this.board.text = `${what} ${toggle.isChecked ? 'on' : 'off'}`
  }
}

/**
 * The property "on" is renamed to isOn because the body calls the imported function on(); under
 * its own name the boolean would hide that function.
 */
const Check = ({ name, x, on: isOn = false }: { name: string; x: number; on?: boolean }) => {
  const mark = ref(Node)
  return (
    <Plate name={name} frame={dip()} x={x} width={72} height={72}>
      <Toggle checkMark={mark} isChecked={isOn} checkEvents={[on(Choice, 'choose', name)]} />
      <Picture ref={mark} frame={star()} scale={0.7} />
      <Line text={name} x={100} width={110} size={26} />
    </Plate>
  )
}

/**
 * Here the check mark is the whole yellow plate, not a small sign. The caption comes after it in
 * the tree, and so stays readable on top.
 */
const Tab = ({ name, x, on: isOn = false }: { name: string; x: number; on?: boolean }) => {
  const key = ref(Node)
  return (
    <Node name={name} x={x} width={168} height={58}>
      <Toggle checkMark={key} isChecked={isOn} checkEvents={[on(Choice, 'choose', name)]} />
      <Plate ref={key} frame={button('yellow')} width={168} height={58} />
      <Line text={name} y={3} width={140} size={26} color={Color.WHITE} />
    </Node>
  )
}

export default prefab(() => {
  const board = ref(Label)
  return (
    <Board title="Toggles">
      <Row caption="Each for itself" height={90}>
        <Choice board={board} />
        <Check name="Music" x={-220} on={true} />
        <Check name="Effects" x={30} />
      </Row>
      <Row caption="One of a group" height={90}>
        <Plate frame={groove()} width={550} height={72}>
          <ToggleGroup />
          <Tab name="Server" x={-182} />
          <Tab name="Alliance" x={0} on={true} />
          <Tab name="Friends" x={182} />
        </Plate>
      </Row>
      <Row caption="What the handlers heard last" height={60}>
        <Node color={PLAIN}>
          <Label ref={board} text="Nothing" fontSize={32} />
        </Node>
      </Row>
    </Board>
  )
})
