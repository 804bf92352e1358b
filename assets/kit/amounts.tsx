import { EditBox, Label, Node, on, ProgressBar, ref, Sprite } from '@/engine'
import { AmountSlider, CountPicker, KeyButton, Tally } from '@/ui/controls'
import { type AnyRef, Box, type Holding, type Sized } from './Box'
import { type Handler, SignButton } from './buttons'
import { Line } from './lines'
import { Picture } from './pictures'
import { Title, Value } from './texts'

type Filling = 'green' | 'blue' | 'yellow' | 'red' | 'violet'

const HEIGHTS = { l: 30, m: 24, s: 16 }
/** Pixels from the groove's edge to the filling. */
const INSET = 3

interface Share extends Holding {
  /** 0 to 1. */
  value?: number
  color?: Filling
  size?: keyof typeof HEIGHTS
  /** Lies on paper, not on something dark. */
  onPaper?: boolean
  /** Stands on the bar. */
  text?: string | number
  textRef?: AnyRef
}

/** How far something has come. `ref(ProgressBar)` refers to the engine's bar. */
export function Progress({
  value = 0,
  color = 'green',
  size = 'l',
  onPaper,
  text,
  textRef,
  ...rest
}: Share): Node {
  const { width = 254, children, ...place } = rest
  const filling = ref(Sprite)
  const height = HEIGHTS[size]
  return (
    <Picture name="progress" {...place} of={`kit/bar_${onPaper ? 'paper_' : ''}${size}`} width={width}>
      <ProgressBar bar={filling} progress={value} totalLength={width - 2 * INSET} />
      <Picture
        ref={filling}
        of={`kit/fill_${color}_${size}`}
        anchorX={0}
        x={INSET - width / 2}
        width={width - 2 * INSET}
      />
      {(text !== undefined || textRef) && (
        <Title text={text} ref={textRef} size={height * 0.75} width={width - 20} y={1} />
      )}
      {children}
    </Picture>
  )
}

interface Sliding extends Sized {
  value?: number
  /** Gets the slider, then the handler's own text. */
  onSlide?: Handler
  /** Refers to the number on the handle. */
  textRef?: AnyRef
}

/** An amount that the player chooses with a finger. `ref(Slider)` refers to the engine's slider. */
export function SlideBar({ value = 0, onSlide, textRef, width = 320, ...place }: Sliding): Node {
  const [handle, filling] = [ref(Node), ref(Node)]
  return (
    <Box name="slider" {...place} width={width} height={72}>
      <AmountSlider
        handle={handle}
        filling={filling}
        progress={value}
        slideEvents={onSlide ? [onSlide] : []}
      />
      <Picture of="kit/bar_paper_m" width={width + 20} />
      <Picture of="kit/fill_yellow_m" ref={filling} anchorX={0} x={-width / 2} />
      <Picture of={textRef ? 'kit/knob_plain' : 'kit/knob'} ref={handle} name="handle">
        {textRef && <Value ref={textRef} size={21} width={36} y={3} />}
      </Picture>
    </Box>
  )
}

interface Stepping extends Sized {
  onMinus?: Handler
  onPlus?: Handler
  /** Refers to the number's label. */
  ref?: AnyRef
}

/** A number with a way to less and to more. */
export function Stepper({ onMinus, onPlus, width = 240, ref: refs, ...place }: Stepping): Node {
  const number = ref(Label)
  return (
    <Box name="stepper" {...place} width={width} height={72}>
      <SignButton sign="minus" left={0} onClick={onMinus} />
      <Picture name="number" of="kit/number" width={width - 124} ref={refs}>
        <Value ref={number} size={27} width={width - 140} />
      </Picture>
      <SignButton sign="plus" right={0} onClick={onPlus} />
    </Box>
  )
}

interface Picking extends Sized {
  /** Gets the picker after each choice of the player. */
  onChange?: Handler
}

/** How many to use or buy: minus, a slider, plus, and the number to write into. `ref(CountPicker)` refers to it. */
export function CountBar({ onChange, width = 520, ...place }: Picking): Node {
  const [slider, editBox, number] = [ref(AmountSlider), ref(EditBox), ref(Label)]
  const [minus, plus] = [ref(KeyButton), ref(KeyButton)]
  return (
    <Box name="count" {...place} width={width} height={72}>
      <CountPicker
        slider={slider}
        editBox={editBox}
        minus={minus}
        plus={plus}
        changeEvents={onChange ? [onChange] : []}
      />
      <SlideBar ref={slider} x={-58} width={width - 290} onSlide={on(CountPicker, 'SliderChange')} />
      <SignButton ref={minus} sign="minus" left={0} onClick={on(CountPicker, 'PreNum')} />
      <SignButton ref={plus} sign="plus" right={116} onClick={on(CountPicker, 'NextNum')} />
      <Picture name="number" of="kit/number" width={104} right={0}>
        <EditBox
          ref={editBox}
          label={number}
          numeric={true}
          maxLength={9}
          endEvents={[on(CountPicker, 'EditBoxEnd')]}
        />
        <Value ref={number} size={27} width={88} />
      </Picture>
    </Box>
  )
}

interface Counted extends Sized {
  /** How many there are, and how many are lit. */
  total?: number
  lit?: number
}

/** How many stars of all were won. `ref(Tally)` sets both numbers. */
export const Stars = ({ total = 5, lit = 0, width = 26, ...place }: Counted): Node => (
  <Line name="stars" gap={0} {...place}>
    <Tally total={total} lit={lit} />
    <Box width={width} height={width}>
      <Picture of="kit/star_small_off" size={width * 1.25} />
      <Picture of="kit/star_small" size={width * 1.25} name="on" />
    </Box>
  </Line>
)
