/*
 * Builds a table of cards in three columns, with beams across its lines, glowing halos and a
 * pointing hand, and also a plain row of open faces. One function turns a position into a place,
 * and cards, beams and hand all rely on it. `CardTable` creates the shared references and passes
 * them to `CardBoard` and `CardHints`, while a tap on a card goes to `ActivityReverseCard`.
 */
import { sparks } from '#/assets/motion/particles'
import { CARD_LINES, CARD_POSITIONS } from '@/core/const/cards'
import {
  Animation,
  AnimationClip,
  Button,
  backOut,
  Node,
  on,
  ParticleSystem,
  type Ref,
  ref,
  Sprite,
} from '@/engine'
import { ActivityReverseCard } from '@/features/eventGames/cards/ActivityReverseCard'
import { CardBoard } from '@/features/eventGames/cards/CardBoard'
import { CardHints } from '@/features/eventGames/cards/CardHints'
import { FlipCard } from '@/features/eventGames/cards/FlipCard'
import { Box, type Holding, Line, Picture } from '..'
import { WIDTH } from '../activities'
import { Hand } from '../tutorial/hands'

/**
 * Distance between card centres. Cards are 150 × 120, which leaves gaps of 18 and 4.
 */
const STEP = { x: 168, y: 124 }
/**
 * The beam's length at scale 1, by which the wanted length is divided.
 */
const BEAM = 434

/**
 * Positions count from 1, left to right and then down: 1 is at (-168, 126), 5 at (0, 2) and 9 at
 * (168, -122).
 */
const placeOf = (position: number) => ({
  x: (((position - 1) % 3) - 1) * STEP.x,
  y: (1 - Math.floor((position - 1) / 3)) * STEP.y + 2,
})

/**
 * Ends at opacity 0, the value the halo starts with, so it is invisible again after each run.
 */
const gleam = new AnimationClip('gleam', {
  '': { opacity: { 0: 0, 0.15: 255, 0.45: 255, 0.7: 0 }, scale: { 0: 1.25, 0.25: [1, backOut] } },
})
/**
 * The beam shoots out to full length in 0.25, then dims to 90 and not to 0, so a struck line stays
 * faintly visible.
 */
const strike = new AnimationClip('strike', {
  '': { scaleX: { 0: 0, 0.25: [1, backOut] }, opacity: { 0: 255, 0.5: 255, 0.8: 90 } },
})

/** Invisible until its animation plays. */
const Halo = ({ motion }: { motion: Ref<Animation> }): Node => (
  <Picture name="halo" of="events/card_halo" opacity={0}>
    <Animation ref={motion} defaultClip={gleam} />
  </Picture>
)

function Card({ position, card }: { position: number; card: Ref<FlipCard> }): Node {
  // Whatever is done to `body` carries the back, the front and the halo along. The burst of sparks
  // sits in a box beside it and is not turned or scaled with it.
  const [body, back, front] = [ref(Node), ref(Node), ref(Node)]
  const [icon, circle, burst] = [ref(Sprite), ref(Animation), ref(ParticleSystem)]
  // The click handler gets the position as text, "5" and not 5.
  return (
    <Box name={`card${position}`} ref={card} {...placeOf(position)} width={150} height={120}>
      <FlipCard body={body} back={back} front={front} icon={icon} circle={circle} sparks={burst} />
      <Button clickEvents={[on(ActivityReverseCard, 'onCardClick', String(position))]} pressedScale={0.94} />
      <Box name="body" ref={body}>
        <Picture name="back" ref={back} of="events/card_back" />
        <Picture name="front" ref={front} of="events/card_front" active={false}>
          <Picture name="icon" ref={icon} width={128} height={100} />
        </Picture>
        <Halo motion={circle} />
      </Box>
      <Box>
        <ParticleSystem ref={burst} settings={sparks} playOnLoad={false} />
      </Box>
    </Box>
  )
}

/**
 * `line` holds three positions: the outer two give direction and length, the middle one the
 * centre. A shorter list would break the arithmetic, as the `!` marks silence the type check.
 */
function Beam({ line, motion }: { line: number[]; motion: Ref<Animation> }): Node {
  const [from, to] = [placeOf(line[0]!), placeOf(line[2]!)]
  // For positions 1, 5 and 9 this is (336, -248): an angle of about -36 degrees and a length of
  // about 418. With 100 added for the overhang, the scale is 518 / 434, about 1.19.
  const [dx, dy] = [to.x - from.x, to.y - from.y]
  // The length is set on the outer box because `strike` animates `scaleX` of the picture inside;
  // on one node the clip would overwrite it.
  return (
    <Box
      {...placeOf(line[1]!)}
      angle={(Math.atan2(dy, dx) * 180) / Math.PI}
      scaleX={(Math.hypot(dx, dy) + 100) / BEAM}
    >
      <Picture name="line" of="events/card_beam" active={false}>
        <Animation ref={motion} defaultClip={strike} />
      </Picture>
    </Box>
  )
}

/** The nine cards on their table. `ref(CardBoard)` and `ref(CardHints)` refer to it. */
export function CardTable(place: Holding): Node {
  // Paired by index with `CARD_POSITIONS`, as the beams are with `CARD_LINES`, so the lists must
  // be walked in the same order below.
  const cards = CARD_POSITIONS.map(() => ref(FlipCard))
  const beams = CARD_LINES.map(() => ref(Animation))
  const [board, hint, hand] = [ref(CardBoard), ref(Animation), ref(Node)]
  // Beams follow the cards so that they are drawn over them, and the hand comes last, on top,
  // starting at the middle card.
  return (
    <Picture name="board" {...place} of="events/card_table" width={WIDTH} height={410}>
      <CardBoard ref={board} cards={cards} effect_line={beams} />
      <CardHints board={board} effect_nomal={hint} Hand={hand} />
      {CARD_POSITIONS.map((position, i) => (
        <Card position={position} card={cards[i]!} />
      ))}
      {CARD_LINES.map((line, i) => (
        <Beam line={line} motion={beams[i]!} />
      ))}
      <Halo motion={hint} />
      <Hand ref={hand} {...placeOf(5)} />
    </Picture>
  )
}

/**
 * Each call makes new references, so two rows of `Faces` do not share them. `Faces` scales the 128
 * × 100 icon by size / 148: a size of 74 gives 64 × 50.
 */
export const threeFaces = (): Ref<Sprite>[] => [ref(Sprite), ref(Sprite), ref(Sprite)]

/** Open cards side by side, each `size` wide. The code sets their faces. */
export const Faces = ({ faces, size, ...place }: Holding & { faces: Ref<Sprite>[]; size: number }): Node => (
  <Line name="faces" gap={2} {...place}>
    {faces.map(face => (
      <Picture of="events/card_front" size={size}>
        <Picture ref={face} width={(128 * size) / 148} height={(100 * size) / 148} />
      </Picture>
    ))}
  </Line>
)
