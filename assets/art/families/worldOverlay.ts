// world/…: what lies over the world map: the arrows of popups and of the way home, the radar, and both small maps.
import { disc, edge, polygon, rect, shape, stroke } from '../core/svg'
import { icon } from '../icons/icons'
import { down, INK, vertical } from '../ui/enamel'
import { centred, type Family, fromCorner } from './family'

const GRASS = '#a3d84c'
const BRASS = ['#fff0a8', '#ffc93f', '#c9741a']
/** The side of the drawing of the ground, and of one district in it. */
const [SIDE, DISTRICT] = [128, 16]

/** The world as a square: districts in checks, woods, and the paved middle where the throne stands. */
function ground(): string {
  let drawn = rect(0, 0, SIDE, SIDE, 0, GRASS)
  for (let x = 0; x < SIDE; x += DISTRICT)
    for (let y = 0; y < SIDE; y += DISTRICT) {
      if ((x + y) % (2 * DISTRICT) === 0) drawn += rect(x, y, DISTRICT, DISTRICT, 0, '#b5e35e')
      const [left, top] = [x + 3 + ((x * 7 + y * 3) % 9), y + 3 + ((x * 5 + y * 11) % 9)]
      drawn += stroke(`M${left} ${top}h0m2 0h0m-1 1.7h0`, '#76b33a', 2.4)
    }
  return drawn + disc(SIDE / 2, SIDE / 2, 10, '#8cc63f') + disc(SIDE / 2, SIDE / 2, 7, '#f8e3bb')
}

// biome-ignore format: a diamond
const diamond = (w: number, h: number, dy = 0) => polygon([[0, dy - h], [w, dy], [0, dy + h], [-w, dy]])

/** The minimap's board: the world as a diamond of 1376 × 936 in a brass rim. */
function board(): string {
  const [w, h] = [688 / SIDE, 468 / SIDE]
  return (
    shape(diamond(688, 468, 22), INK, edge(INK, 44)) +
    shape(diamond(688, 468, 16), INK, edge('#b16928', 34)) +
    shape(diamond(688, 468), INK, edge('#ffc93f', 34)) +
    shape(diamond(688, 468), INK, edge(INK, 8)) +
    `<g transform="matrix(${w} ${h} ${-w} ${h} 0 -468)">${ground()}</g>`
  )
}

/** The overlay's small map: the world in 170 × 170, inside a margin of 10. */
const smallMap = () =>
  rect(0, 0, 190, 190, 16, INK) +
  rect(3, 3, 184, 184, 13, vertical(BRASS)) +
  rect(8, 8, 174, 174, 4, INK) +
  `<g transform="translate(10 10) scale(${170 / SIDE})">${ground()}</g>`

/** Points right; the distance is written on its tail. */
const homePointer = () =>
  shape(
    'M-62 -22h78v-14l50 36l-50 36v-14h-78q-14 0 -14 -14v-16q0 -14 14 -14z',
    down('#7fb6ff', '#2f7fe6'),
    edge(INK, 5),
  ) + icon('home', 30, 0, 34)

const radar = () =>
  disc(0, 0, 150, INK) +
  disc(0, 0, 146, vertical(BRASS)) +
  disc(0, 0, 132, INK) +
  disc(0, 0, 128, down('#24baa9', '#1a6575')) +
  [42, 84].map(r => disc(0, 0, r, 'none', 'stroke="#9df5e8" stroke-width="3" opacity=".6"')).join('') +
  stroke('M-126 0h252M0 -126v252', '#9df5e8', 3, 'opacity=".6"') +
  disc(52, -58, 9, '#f55e43', edge(INK, 3)) +
  disc(-70, 34, 7, '#ffce52', edge(INK, 3))

const sweep = () =>
  disc(0, 0, 125, 'none', edge('#9df5e8', 3)) +
  shape('M0 0L126 0A126 126 0 0 0 63 -109z', '#d8fff6', 'opacity=".35"') +
  stroke('M0 0h124', '#ffffff', 5) +
  disc(0, 0, 10, '#ffc93f', edge(INK, 3))

const dot = (colour: string, r: number) =>
  centred(2 * r + 6, 2 * r + 6, () => disc(0, 0, r + 2, INK) + disc(0, 0, r, colour))

const sign = (colour: string, lines: string) =>
  centred(32, 32, () => disc(0, 0, 15, INK) + disc(0, 0, 13, colour) + stroke(lines, '#ffffff', 2.5))

export const worldOverlay: Family = {
  name: 'world-overlay',
  ground: GRASS,
  pictures: () => ({
    // Points down. Its base hides the outline of the card that it lies on.
    'world/popup_arrow': centred(
      52,
      56,
      () => shape('M-17 5L0 23L17 5z', INK, edge(INK, 6)) + shape('M-24 -4H24L0 22z', '#fff1d4'),
    ),
    'world/home_pointer': centred(160, 80, homePointer),
    'world/small_map': fromCorner(190, 190, smallMap),
    'world/view_box': fromCorner(12, 18, () => rect(1, 1, 10, 16, 2, '#ffffff55', edge('#e8412f', 2))),
    'world/dot_friend': dot('#34b36a', 8),
    'world/sign_boy': sign('#3984e4', 'M1 -1a4.5 4.5 0 1 0 0.1 0.1L7 -7h-5m5 0v5'),
    'world/sign_girl': sign('#ff7fb0', 'M0 1a4.5 4.5 0 1 0 -0.1 0V9M-3.5 5.5h7'),
    'world/small_plane': centred(
      40,
      28,
      () =>
        stroke('M12 0h6', '#ffffff', 4) +
        shape(
          'M-16 0q0 -3 4 -3h5l5 -9h4l-2 9h6l3 -3h2v12h-2l-3 -3h-6l2 9h-4l-5 -9h-5q-4 0 -4 -3z',
          '#f55e43',
          edge(INK, 2),
        ),
    ),
    'world/minimap_board': { ...centred(1440, 1030, board), scale: 0.75 },
    // White, to be tinted.
    'world/province': centred(172, 117, () =>
      shape(diamond(81, 55), '#ffffff', `fill-opacity=".16" ${edge('#ffffff', 3)}`),
    ),
    'world/radar': { ...centred(304, 304, radar), scale: 1.5 },
    'world/radar_sweep': { ...centred(256, 256, sweep), scale: 1 },
  }),
}
