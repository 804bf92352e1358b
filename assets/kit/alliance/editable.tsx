import { LONGEST_TEXT } from '@/data/alliance/nameRules'
import { EditBox, Label, Node, on, ref } from '@/engine'
import { EditableText } from '@/features/alliance/info/EditableText'
import { Body, Box, FILL, type Handler, type Holding, IconButton, Input } from '..'

interface Editable extends Holding {
  width: number
  height: number
  /** Text ids: what stands for an empty text, and the box's hint. */
  empty?: string
  hint: string
  onSave: Handler
}

/** Kept free at the foot, for the buttons. */
const FOOT = 68

/** A text with a pencil that turns it into an edit box. `ref(EditableText)` refers to it. */
export function EditablePage({ width, height, empty = '', hint, onSave, ...place }: Editable): Node {
  const [label, box, pencil, editing] = [ref(Label), ref(EditBox), ref(Node), ref(Node)]
  const page = { width, height: height - FOOT, top: 0 }
  return (
    <Box name="page" {...place} width={width} height={height}>
      <EditableText label={label} box={box} editButton={pencil} editNode={editing} emptyText={empty} />
      <Body name="text" ref={label} {...page} width={width - 16} size={24} smallest={15} />
      <IconButton
        name="edit"
        ref={pencil}
        icon="pencil"
        right={0}
        bottom={0}
        onClick={on(EditableText, 'onEditClick')}
      />
      <Box name="editing" ref={editing} {...FILL} active={false}>
        <Input ref={box} {...page} hint={hint} most={LONGEST_TEXT} lines={true} />
        <IconButton
          name="cancel"
          icon="cross"
          color="cream"
          right={80}
          bottom={0}
          onClick={on(EditableText, 'onEditCancelClick')}
        />
        <IconButton name="save" icon="check" color="cream" right={0} bottom={0} onClick={onSave} />
      </Box>
    </Box>
  )
}
