// events/NAME: the prize ring, the cards and the roses' hearts; and the festival's fragments for the bag.
import { clipped, disc, edge, place, radial, rect, shape } from '../core/svg'
import { type IconName, icon } from '../icons/icons'
import { BRASS, down, FIELD, type Field, frame, INK, PAPER, rivet, vertical } from '../ui/enamel'
import { star, sunburst } from '../ui/marks'
import { centred, type Family, fromCorner, numbered, type Recipe } from './family'
import { tag, tagged } from './items'

const CARD = { width: 140, height: 112 }
/** By face, the most precious first: what it shows, and the light and the dark of its field. */
const FACES: [IconName, string, string][] = [
  ['crown', '#fff6cf', '#ffc247'],
  ['gem', '#f3e6ff', '#c8a0fb'],
  ['tank', '#dcf3ff', '#86c6fb'],
  ['bolt', '#dcfff6', '#74dcc4'],
  ['cake', '#ffeef2', '#ffb3c6'],
  ['clock', '#eaffc9', '#9fe07a'],
]
/** What each fragment of the festival shows, and the colour and the dark of its shard. */
const FRAGMENTS: [IconName, string, string][] = [
  ['lantern', '#f55e43', '#aa3233'],
  ['umbrella', '#24baa9', '#1a6575'],
  ['cake', '#f5669a', '#b02f6a'],
  ['ship', '#ffc231', '#b16928'],
]

const line = (colour: string, width: number, opacity = 1) =>
  `${edge(colour, width)} stroke-opacity="${opacity}"`
const box = (width: number, height: number, r: number, fill: string, extra = '') =>
  rect(-width / 2, -height / 2, width, height, r, fill, extra)

/** A brass frame around an enamel field, which stretches. */
const table = (colour: Field) =>
  fromCorner(
    120,
    120,
    () => frame(3, 3, 114, 114, { r: 32, colour, rim: 8, fill: down(FIELD[colour][1], FIELD[colour][2]) }),
    [44, 44, 44, 44],
  )

/** A tin card with a dark lip; `face` is drawn around its middle. */
const card = (fill: string, face: () => string) =>
  centred(CARD.width + 8, CARD.height + 16, () => {
    const plate = (inset: number, paint: string, extra = '') =>
      box(CARD.width - 2 * inset, CARD.height - 2 * inset, 18 - inset, paint, extra)
    return [
      place(0, 4, plate(-3, INK) + plate(0, '#b9651a')),
      plate(-3, INK),
      place(0, 3, plate(0, '#b9651a')),
      plate(0, BRASS),
      plate(6, fill),
      clipped(plate(6, ''), face()),
      plate(9, 'none', line('#fff', 2, 0.5)),
    ].join('')
  })

const cardBack = () =>
  card(vertical(FIELD.red), () => {
    const corners = [-1, 1].flatMap(x => [-1, 1].map(y => rivet(50 * x, 36 * y, 4)))
    return (
      sunburst(0, 0, 110, 14, 0.18) +
      corners.join('') +
      disc(0, 0, 33, INK) +
      disc(0, 0, 30, BRASS) +
      disc(0, 0, 25, vertical(FIELD.navy)) +
      star(0, 0, 18)
    )
  })

/** A face lies on the card's front, and also stands alone in lists. */
const face = (n: number) => {
  const [name, light, dark] = FACES[n - 1]!
  const field = () =>
    box(
      128,
      100,
      12,
      radial(
        [
          [0, light],
          [1, dark],
        ],
        0.5,
        0.45,
        0.7,
      ),
    )
  return centred(
    128,
    100,
    () => field() + clipped(box(128, 100, 12, ''), sunburst(0, 0, 100, 12, 0.3)) + icon(name, 0, 0, 80),
  )
}

/** A frame of light around a slot or a card. */
const halo = (width: number, height: number, wash: number) =>
  centred(width + 44, height + 44, () =>
    [
      box(width, height, 18, 'none', `${line('#ffe27a', 16)} filter="url(#glow)"`),
      '<filter id="glow" x="-30%" y="-30%" width="160%" height="160%"><feGaussianBlur stdDeviation="6"/></filter>',
      box(width, height, 18, '#ffe95a', `fill-opacity="${wash}" ${line('#ffc02a', 9)}`),
      box(width, height, 18, 'none', line('#fffbe0', 4)),
    ].join(''),
  )

function dial() {
  const wedge = (i: number) =>
    place(
      0,
      0,
      shape('M0 0L47.6 -15.5A50 50 0 0 1 47.6 15.5Z', ['#f55e43', '#fff0d1'][i % 2]!) + rivet(54, 0, 2.5),
      { tilt: 36 * i },
    )
  return disc(0, 0, 62, INK) + disc(0, 0, 59, BRASS) + Array.from({ length: 10 }, (_, i) => wedge(i)).join('')
}

/** As long behind its axle as before it: packing trims a picture, and the axle must stay in the middle. */
const pointer = () =>
  shape(
    'M70 0L36 -19V-7H-46L-56 -13H-70L-62 0L-70 13H-56L-46 7H36V19Z',
    vertical(['#7fd0ff', '#2f8bf0', '#1d55b5']),
    edge(INK, 3.5),
  ) +
  disc(0, 0, 15, INK) +
  rivet(0, 0, 12)

const bulb = (isLit: boolean) =>
  centred(28, 28, () =>
    isLit
      ? disc(
          0,
          0,
          14,
          radial(
            [
              [0.3, '#fff3b0'],
              [1, '#ffd75e', 0],
            ],
            0.5,
            0.5,
            0.5,
          ),
        ) + disc(0, 0, 6, '#fffdf0')
      : disc(0, 0, 8, INK) + rivet(0, 0, 5.5),
  )

const beam = () =>
  box(430, 30, 15, '#ffd75e', 'opacity=".45"') +
  box(416, 16, 8, '#ffc02a', edge(INK, 2.5)) +
  box(408, 6, 3, '#fffbe0')

const pictures = (): Record<string, Recipe> => ({
  'events/ring_board': table('violet'),
  'events/ring_slot': centred(124, 124, () => box(120, 120, 20, INK) + box(114, 114, 17, PAPER)),
  'events/ring_light': { ...halo(114, 114, 0.35), scale: 0.75 },
  'events/ring_dial': { ...centred(128, 128, dial), scale: 1.25 },
  'events/ring_pointer': centred(148, 44, pointer),
  'events/bulb': bulb(false),
  'events/bulb_lit': bulb(true),
  'events/card_table': table('green'),
  'events/card_back': cardBack(),
  'events/card_front': card(PAPER, () => ''),
  'events/card_halo': halo(CARD.width, CARD.height, 0.15),
  'events/card_beam': centred(434, 34, beam),
  'events/bouquet': centred(
    230,
    230,
    () =>
      icon('heart', 0, 14, 190) +
      [-1, 1, 0]
        .map(side => icon('rose', 44 * side, 14 * Math.abs(side) - 14, 140, { tilt: 26 * side }))
        .join(''),
  ),
  'events/puzzle_tray': table('navy'),
  ...numbered(FACES.length, 'events/face_', face),
  ...numbered(FRAGMENTS.length, 'image/item/festival_', n => {
    const [shown, colour, dark] = FRAGMENTS[n - 1]!
    return tagged('shard', tag(shown), { '#4fa0f4': colour, '#1d55b5': dark })
  }),
})

export const eventGames: Family = {
  name: 'eventGames',
  scale: 1.5,
  // A face must be there in the moment in which its card turns.
  group: path => (/^events\/(face_|card_(back|front))/.test(path) ? 'cards' : undefined),
  pictures,
}
