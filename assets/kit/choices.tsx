/*
 * Builds the controls that a player turns on or off: a tick box, a switch and a list of options.
 * Each rests on a `Toggle` whose check mark is a picture laid over the off state, so showing or
 * hiding that one picture is the whole change of look. Options also need the `ToggleGroup` of the
 * `Options` around them.
 */
import { Node, ref, Toggle, ToggleGroup } from '@/engine'
import { Box, type Holding } from './Box'
import type { Handler } from './buttons'
import { Line } from './lines'
import { Picture } from './pictures'
import { Body, Snug } from './texts'

interface Switched extends Holding {
  /** Whether it is on at first. */
  on?: boolean
  /** Gets the toggle, then the handler's own text. */
  onChange?: Handler
}

/**
 * A missing handler gives an empty list, not a list holding undefined.
 */
const checkEvents = (onChange?: Handler) => (onChange ? [onChange] : [])

interface Labelled extends Switched {
  /** Stands behind the box. */
  text?: string
}

/** A box that the player ticks. */
export function Checkbox({ on = false, onChange, text, width = 300, children, ...place }: Labelled): Node {
  const mark = ref(Node)
  // Built ahead because both branches below place it; only one branch runs, so the node is used
  // once.
  const box = (
    <Picture of="kit/check_box" name="box">
      <Picture of="kit/check_mark" ref={mark} />
    </Picture>
  )
  // With text, a width of 300 leaves 300 - 48 = 252 for the words. Without it `width` is ignored
  // and the area is 72 square. The toggle sits on the outer box, so a tap on the words counts too.
  return (
    <Box name="checkbox" {...place} width={text ? width : 72} height={72}>
      <Toggle checkMark={mark} isChecked={on} checkEvents={checkEvents(onChange)} />
      {text ? (
        <Line gap={12}>
          {box}
          <Snug text={text} color="plain" size={22} width={width - 48} />
        </Line>
      ) : (
        box
      )}
      {children}
    </Box>
  )
}

/** Switches something on or off at once. */
export function Switch({ on = false, onChange, children, ...place }: Switched): Node {
  // Refers to the whole lit picture that covers the off picture, not to a part that slides.
  const knob = ref(Node)
  return (
    <Box name="switch" {...place} width={92} height={72}>
      <Toggle checkMark={knob} isChecked={on} checkEvents={checkEvents(onChange)} />
      <Picture of="kit/toggle_off" />
      <Picture of="kit/toggle_on" ref={knob} name="on" />
      {children}
    </Box>
  )
}

/** `Option`s one below the other, of which one is chosen. */
export const Options = ({ onChange, children, ...place }: Omit<Switched, 'on'>): Node => (
  <Box name="options" {...place}>
    <ToggleGroup checkEvents={checkEvents(onChange)} />
    {children}
  </Box>
)

/**
 * Its `onChange` belongs to this option alone, apart from the one given to `Options`. Nothing here
 * turns the other options off; that is left to the group.
 */
export function Option({ on = false, onChange, text, width = 330, children, ...place }: Labelled): Node {
  const chosen = ref(Node)
  // At a width of 330 the words get 246 and run from 66 to 312, leaving 18 on the right, as much
  // as the radio mark has on the left.
  const words = <Body text={text} size={24} width={width - 84} height={44} left={66} align="left" />
  // The words come after the lit plate because later children are drawn on top; placed earlier,
  // they would be covered when the option is chosen.
  return (
    <Picture name="option" {...place} of="kit/choice" width={width}>
      <Toggle checkMark={chosen} isChecked={on} checkEvents={checkEvents(onChange)} />
      <Picture of="kit/radio" left={18} />
      <Picture ref={chosen} name="on" of="kit/choice_on" width={width}>
        <Picture of="kit/radio_on" left={18} />
      </Picture>
      {words}
      {children}
    </Picture>
  )
}
