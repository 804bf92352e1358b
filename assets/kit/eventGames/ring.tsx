/*
 * Draws a board of ten prize places around a dial and connects it to `PrizeRing`. `Ring` makes a
 * set of references for each place and gives the same arrays to the component and to the pictures,
 * so index k means the same place in all of them. The bulbs on the edge need no component: an
 * unlit picture stands at each spot, and two looping layers of lit ones take turns above them.
 */
import { sparks } from '#/assets/motion/particles'
import { Animation, AnimationClip, Label, Node, ParticleSystem, ref } from '@/engine'
import { PrizeRing } from '@/features/eventGames/wheel/PrizeRing'
import { PropItem } from '@/ui/items'
import { Body, Box, type Holding, Picture } from '..'
import { Thing } from '../things'

const SIZE = { width: 554, height: 430 }
const STEP = 122
/** Clockwise from the upper left, in steps from the middle. */
// biome-ignore format: a drawing
const PLACES = [
  [-1.5, 1], [-0.5, 1], [0.5, 1], [1.5, 1], [1.5, 0], [1.5, -1], [0.5, -1], [-0.5, -1], [-1.5, -1], [-1.5, 0],
] as const

/**
 * Bulbs stand 21 inside the board's edge: 277 - 21 = 256 sideways and 215 - 21 = 194 up or down.
 */
const [EDGE_X, EDGE_Y] = [SIZE.width / 2 - 21, SIZE.height / 2 - 21]
/**
 * Goes clockwise from the lower right: bottom, left, top, right. `Bulbs` picks by odd and even
 * index, so this order makes neighbours alternate, and 2 * (10 + 8) = 36 is even, so they also
 * alternate where the end meets the start.
 */
const BULBS = [-1, 1].flatMap(side => [
  ...Array.from({ length: 10 }, (_, i) => ({ x: side * (i - 4.5) * 51, y: side * EDGE_Y })),
  ...Array.from({ length: 8 }, (_, i) => ({ x: side * EDGE_X, y: -side * (i - 3.5) * 48 })),
])

/** Every second bulb is lit, and the two halves take turns. */
function Bulbs({ half }: { half: number }): Node {
  const [first, second] = half ? [255, 0] : [0, 255]
  // The value at 1 equals the one at 0, so the loop repeats without a jump.
  const opacity = { 0: first, 0.4: first, 0.5: second, 0.9: second, 1: first }
  return (
    <Box name="bulbs">
      <Animation
        defaultClip={new AnimationClip('chase', { '': { opacity } }, { loop: true })}
        playOnLoad={true}
      />
      {BULBS.filter((_, i) => i % 2 === half).map(place => (
        <Picture of="events/bulb_lit" {...place} />
      ))}
    </Box>
  )
}

interface Look extends Holding {
  /** Each prize has its name below it. */
  named?: boolean
  slowsDown?: boolean
}

/** A fairground board of ten prizes. `ref(PrizeRing)` refers to it. */
export function Ring({ named = false, slowsDown = false, children, ...place }: Look): Node {
  const [slots, lights] = [PLACES.map(() => ref(Node)), PLACES.map(() => ref(Node))]
  const cells = PLACES.map(() => ref(PropItem))
  // Stays empty without names; the `Body` that would bind an entry is then not made either.
  const names = named ? PLACES.map(() => ref(Label)) : []
  const [pointer, burst] = [ref(Node), ref(ParticleSystem)]
  // Place 0 stands at x -183, y 122, and place 4 at x 183, y 0.
  const at = (k: number) => ({ x: PLACES[k]![0] * STEP, y: PLACES[k]![1] * STEP })
  return (
    <Picture name="ring" {...place} of="events/ring_board" {...SIZE}>
      <PrizeRing
        slots={slots}
        lights={lights}
        cells={cells}
        names={names}
        pointer={pointer}
        slowsDown={slowsDown}
        sparks={burst}
      />
      {BULBS.map(bulb => (
        <Picture of="events/bulb" {...bulb} />
      ))}
      <Bulbs half={0} />
      <Bulbs half={1} />
      {PLACES.map((_, k) => (
        <Picture name={`slot${k}`} ref={slots[k]} of="events/ring_slot" {...at(k)}>
          <Thing ref={cells[k]} width={named ? 76 : 99} y={named ? 16 : 0} />
          {named && (
            <Body ref={names[k]} color="name" size={17} smallest={11} width={108} height={32} y={-39} />
          )}
        </Picture>
      ))}
      {PLACES.map((_, k) => (
        <Picture name={`light${k}`} ref={lights[k]} of="events/ring_light" {...at(k)} opacity={0} />
      ))}
      {[-1, 1].map(side => (
        <Picture of="kit/star_small" size={44} x={side * 94} />
      ))}
      <Picture of="events/ring_dial" size={120} />
      <Picture name="pointer" ref={pointer} of="events/ring_pointer" size={130} angle={90} />
      <Box name="sparks">
        <ParticleSystem ref={burst} settings={sparks} playOnLoad={false} />
      </Box>
      {children}
    </Picture>
  )
}
