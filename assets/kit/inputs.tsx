import { LOCAL } from '@/core/local'
import { EditBox, HorizontalAlign, Label, Node, Overflow, ref, VerticalAlign } from '@/engine'
import { FocusRing } from '@/ui/controls'
import type { Holding } from './Box'
import type { Handler } from './buttons'
import { Picture, type PictureName } from './pictures'
import { COLORS } from './texts'

interface Written extends Holding {
  /** Seen while there is no text: a text id. */
  hint?: string
  icon?: PictureName
  /** Letters at most. */
  most?: number
  /** Phones offer their number pad. */
  numeric?: boolean
  /** Takes several lines of text; give it a height. */
  lines?: boolean
  /** Handlers get the edit box, then their own text. */
  onChange?: Handler
  onReturn?: Handler
  onEnd?: Handler
}

const HEIGHT = 56

/** A field to write into. `ref(EditBox)` refers to its text. */
export function Input({ hint = '', icon, most = 0, numeric = false, lines = false, ...rest }: Written): Node {
  const { onChange, onReturn, onEnd, width = 400, height = HEIGHT, children, ...place } = rest
  const [written, placeholder, ring] = [ref(Label), ref(Label), ref(Node)]
  const events = (handler?: Handler) => (handler ? [handler] : [])
  const left = icon ? 54 : 20
  return (
    <Picture name="input" {...place} of="kit/input" width={width} height={height}>
      <EditBox
        label={written}
        placeholderLabel={placeholder}
        placeholder={hint && LOCAL.getText(hint)}
        maxLength={most}
        numeric={numeric}
        multiline={lines}
        changeEvents={events(onChange)}
        returnEvents={events(onReturn)}
        endEvents={events(onEnd)}
      />
      <FocusRing ring={ring} />
      <Picture of="kit/input_focus" ref={ring} width={width} height={height} active={false} />
      {icon && <Picture of={icon} size={36} x={29 - width / 2} />}
      {[written, placeholder].map(label => (
        <Node
          anchorX={0}
          x={left - width / 2}
          width={width - left - 18}
          height={height - 16}
          color={label === written ? COLORS.plain : COLORS.hint}
        >
          <Label
            ref={label}
            fontFamily="body"
            fontSize={23}
            outline={0}
            overflow={lines ? Overflow.Clamp : Overflow.Fit}
            horizontalAlign={HorizontalAlign.Left}
            verticalAlign={lines ? VerticalAlign.Top : VerticalAlign.Center}
          />
        </Node>
      ))}
      {children}
    </Picture>
  )
}
