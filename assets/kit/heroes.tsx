import type { Node } from '@/engine'
import { KeyButton } from '@/ui/controls'
import { Stars } from './amounts'
import { type AnyRef, Box, type Holding } from './Box'
import type { Handler } from './buttons'
import { PlayerLevel, type Quality } from './cells'
import { Picture, type PictureName } from './pictures'
import { Title } from './texts'

interface Card extends Holding {
  quality?: Quality
  /** The hero's head. */
  of?: PictureName
  /** A text id. */
  title?: string
  /** Paper below the title, for one in the colour of the card. */
  isPaper?: boolean
  level?: string | number
  /** How many of the five stars are lit. Missing for a hero whom the player doesn't have. */
  stars?: number
  /** For code that sets them. `ref(Tally)` refers to the stars. */
  groundRef?: AnyRef
  pictureRef?: AnyRef
  frameRef?: AnyRef
  titleRef?: AnyRef
  levelRef?: AnyRef
  starsRef?: AnyRef
  onClick?: Handler
}

/** How large a card is drawn; others are scaled. */
const WIDTH = 128
const HEIGHT = 174
/** On a card narrower than this the name would be too small to read. */
const NAMED_FROM = 90

/** A hero on the field of his quality; what else there is to say of him stands on it as children. */
export function HeroCard({
  quality = 3,
  of,
  title,
  isPaper,
  level,
  stars = 0,
  onClick,
  ...rest
}: Card): Node {
  const {
    groundRef,
    pictureRef,
    frameRef,
    titleRef,
    levelRef,
    starsRef,
    width = WIDTH,
    children,
    ...place
  } = rest
  const scale = width / WIDTH
  return (
    <Box name="hero" {...place} width={width} height={HEIGHT * scale}>
      {onClick && <KeyButton clickEvents={[onClick]} />}
      <Box name="face" width={WIDTH} height={HEIGHT} scale={scale}>
        <Picture of={`image/hero/hero_bg_${quality}`} ref={groundRef} name="ground" />
        <Picture of={of} ref={pictureRef} width={112} height={112} y={8} name="picture" />
        <Picture of={`kit/hero_card_${quality}`} ref={frameRef} name="frame" />
        {isPaper && width >= NAMED_FROM && (
          <Picture of="kit/paper_inset" name="paper" width={118} height={29} y={-65} />
        )}
        <Title
          text={title}
          ref={titleRef}
          size={21}
          width={isPaper ? 106 : 116}
          y={isPaper ? -65 : -62}
          name="title"
          active={width >= NAMED_FROM}
        />
        <Stars ref={starsRef} lit={stars} width={19} y={-42} active={stars > 0} />
        {(level !== undefined || levelRef) && (
          <PlayerLevel value={level} ref={levelRef} width={68} x={-30} y={69} />
        )}
        {children}
      </Box>
    </Box>
  )
}
