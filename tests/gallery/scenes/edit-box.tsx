/*
 * Shows three text fields: a short name, a number and a letter of several lines. They share one
 * builder, which puts an edit box on a paper plate with two labels, one for the text and one for
 * the hint. Only the number field is tied to the desk component, which corrects it when editing
 * ends and reads it when the key is pressed.
 */
import {
  Component,
  EditBox,
  type EventHandler,
  HorizontalAlign,
  Label,
  Node,
  Overflow,
  on,
  prefab,
  type Ref,
  ref,
  VerticalAlign,
} from '@/engine'
import { Board, Row } from '../look/Board'
import { PLAIN, QUIET } from '../look/colors'
import { paper } from '../look/pictures'
import { Key, Plate } from '../look/pieces'

class Desk extends Component {
  board!: Label
  amount!: EditBox

  /** No more than there are. */
  correct() {
    // Number turns an empty text into 0, so an empty field stays empty; '750' becomes '500', and
    // '500' is left alone.
    if (Number(this.amount.text) > 500) this.amount.text = '500'
  }

  send() {
    // An empty string is falsy, so sending an empty field reads "Sent nothing".
    this.board.text = `Sent ${this.amount.text || 'nothing'}`
  }
}

interface FieldLook {
  name: string
  width: number
  height?: number
  x?: number
  ref?: Ref<EditBox>
  placeholder: string
  maxLength?: number
  digitsOnly?: boolean
  multiline?: boolean
  /**
   * Typed loosely here and cast to EventHandler[] in Field, so the compiler doesn't check what a
   * caller puts in the list.
   */
  endEvents?: readonly unknown[]
}

/**
 * The named properties shape the plate, and the rest go on to the EditBox. That includes ref, so a
 * ref on a Field yields the edit box and not the plate.
 */
const Field = ({ name, width, height = 72, x = 0, endEvents = [], ...box }: FieldLook) => {
  // Both labels get the same area, 40 narrower and 24 lower than the plate: 480 by 166 for the
  // letter of 520 by 190.
  const written = ref(Label)
  const hint = ref(Label)
  return (
    <Plate name={name} frame={paper()} x={x} width={width} height={height}>
      <EditBox {...box} label={written} placeholderLabel={hint} endEvents={endEvents as EventHandler[]} />
      {[written, hint].map(label => (
        <Node width={width - 40} height={height - 24} color={label === written ? PLAIN : QUIET}>
          <Label
            ref={label}
            fontSize={28}
            overflow={box.multiline ? Overflow.Clamp : Overflow.Fit}
            horizontalAlign={HorizontalAlign.Left}
            verticalAlign={box.multiline ? VerticalAlign.Top : VerticalAlign.Center}
          />
        </Node>
      ))}
    </Plate>
  )
}

export default prefab(() => {
  const board = ref(Label)
  const amount = ref(EditBox)
  return (
    <Board title="Edit boxes">
      <Row caption="A name of at most ten letters" height={90}>
        <Field name="name" placeholder="Your name" width={420} maxLength={10} />
      </Row>
      <Row caption="A number; above 500 it is corrected" height={90}>
        <Desk board={board} amount={amount} />
        <Field
          ref={amount}
          name="amount"
          placeholder="How many?"
          x={-130}
          width={240}
          digitsOnly={true}
          endEvents={[on(Desk, 'correct')]}
        />
        <Key text="Send" x={130} clickEvents={[on(Desk, 'send')]} />
      </Row>
      <Row caption="A letter" height={200}>
        <Field name="letter" placeholder="Dear Captain …" width={520} height={190} multiline={true} />
      </Row>
      <Row caption="The post office" height={60}>
        <Node color={PLAIN}>
          <Label ref={board} text="Nothing sent" fontSize={32} />
        </Node>
      </Row>
    </Board>
  )
})
