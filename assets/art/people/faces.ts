// What is drawn on a head: eyes, mouth, beard, fringe. 100 units are the height of the head, y runs down
import type { Part } from '../core'
import { halfWidth, iso } from '../core/space'
import { linear, oval, place, shape, stroke } from '../core/svg'

/** Puts a flat drawing onto a part; its zero is the middle of the head. */
export function sketch(part: Part, svg: string) {
  const [x, y] = iso(0, 0, 0)
  part.svg.push(place(x, y, svg, { k: Math.round(halfWidth * Math.SQRT2 * 10) / 1000 }))
}

// ---------------------------------------------------------------- eyes and mouth
const MOUTH = '#8a2a3a'
/** h: how far it is open; mood lowers the lid: 0 friendly, 3 stern. */
function eye(x: number, iris: string, { h = 16, mood = 0 }) {
  const w = 13
  const y = 1
  const look = x + 1.5
  const lid = -h * 1.42 + mood * 2
  const lash = `M${-w * 0.95} ${-h * 0.58 + mood * 2}Q${mood ? -w * 0.1 : w * 0.1} ${lid} ${w * 1.02} ${-h * 0.34}l5 -2`
  return (
    oval(x, y + 1, w + 1.5, h + 1, '#a55a4a', 'opacity=".35"') +
    oval(x, y, w, h, '#fff') +
    oval(look, y + 1.5, w * 0.74, h * 0.8, iris) +
    oval(look, y + 2, w * 0.45, h * 0.52, '#2b1840') +
    oval(look, y + h * 0.55, w * 0.42, h * 0.18, '#fff', 'opacity=".35"') +
    oval(look - 4, y - 5, 4, 4, '#fff') +
    `<g transform="translate(${x} ${y}) scale(${x < 0 ? -1 : 1} 1)">${stroke(lash, '#4a2440', 4.6)}</g>`
  )
}
/** side: −1 when its outer end lies on the left. */
const brow = (x: number, side: number, tilt: number, colour: string, width: number) =>
  stroke(`M${x - 15 * side} ${-20 + tilt}Q${x} -28 ${x + 15 * side} -20`, colour, width)
const MOUTHS = {
  grin:
    shape('M-11 25q13 4.5 26 -1.5q-2 14.5 -13 14.5q-11 0 -13 -13z', MOUTH) +
    shape('M-9 26.6q11 3 22 -1.2q0 4 -2 6q-9 2.5 -18 0q-2 -2 -2 -4.8z', '#fff'),
  smile: stroke('M-11 26q13 9 26 -1', MOUTH, 4.5),
  smirk: stroke('M-8 29q12 4 23 -5', MOUTH, 4.5),
  underWhiskers: shape('M-9 35q11 5 21 0q-2 9 -10.5 9q-8.5 0 -10.5 -9z', MOUTH),
}
const freckle = (x: number, i: number) => oval(x, 15 + (i % 2) * 5, 1.9, 1.7, '#c9713f', 'opacity=".8"')
const FRECKLES = [-34, -27, -21, 23, 29, 36].map(freckle).join('')
const HAT_SHADE = shape('M-43 -32H45V-11Q2 3 -42 -11Z', '#9a3f3a', 'opacity=".26"')

const COLOURS = { iris: '#7a4a1e', hair: '#4a2a6a', blush: '#ff8f78', nose: '#d9805c' }
export interface Face {
  iris?: string
  /** Paints the brows. */
  hair?: string
  blush?: string
  nose?: string | null
  /** How thick the brows are. */
  brows?: number
  tilt?: number
  mouth?: keyof typeof MOUTHS
  /** A hat darkens the forehead. */
  shade?: boolean
  freckles?: boolean
  angry?: boolean
  /** How far the eyes are open, and how low their lids hang. */
  h?: number
  mood?: number
  /** What lies over it all, such as glasses. */
  over?: string
}
export function face(look: Face = {}) {
  const { brows = 6, tilt = 2, mouth = 'grin', shade = true, freckles, angry, h, mood, over = '' } = look
  const { iris, hair, blush, nose } = { ...COLOURS, ...look }
  const side = angry ? -1 : 1
  const cheek = (x: number) => oval(x, 17, 9, 6, blush, 'opacity=".6"')
  return (
    (shade ? HAT_SHADE : '') +
    cheek(-27) +
    cheek(29) +
    (freckles ? FRECKLES : '') +
    eye(-17, iris, { h, mood }) +
    eye(19, iris, { h, mood }) +
    brow(-19, side, tilt, hair, brows) +
    brow(21, -side, tilt, hair, brows) +
    (nose ? stroke('M-2 14q4 4 7 0', nose, 4) : '') +
    MOUTHS[mouth] +
    over
  )
}
export const glasses = (colour: string) =>
  [-17, 19].map(x => oval(x, 2, 18.5, 18.5, 'none', `stroke="${colour}" stroke-width="4.5"`)).join('') +
  stroke('M1.5 0h0', colour, 6) +
  stroke('M-35.5 -1l-9 -3M37.5 -1l9 -3', colour, 4.5)

// ---------------------------------------------------------------- hair
const FRINGES = {
  mop: 'M-46 -12q2 -40 48 -42q46 2 46 42q-10 -18 -20 -22q-26 10 -52 0q-14 4 -22 22z',
  low: 'M-49 -2q-3 -28 6 -36h88q9 10 6 36q-5 -12 -11 -16q-26 9 -46 -3q-10 12 -28 6q-10 4 -15 13z',
  centre: 'M-49 -2q-3 -28 6 -36h88q9 10 6 36q-6 -16 -49 -30q-42 12 -51 30z',
  tight: 'M-49 -6q-2 -24 6 -34h88q8 10 6 34q-7 -16 -16 -20q-34 -6 -68 0q-10 4 -16 20z',
  swept: 'M-47 -8q-4 -34 22 -44q46 -10 72 10q6 14 1 36q-4 -16 -14 -24q-30 12 -58 -2q-16 6 -23 24z',
  parted: 'M-46 -6q-2 -30 20 -38q40 -8 70 8q6 12 2 30q-6 -14 -14 -20q-30 8 -56 -2q-14 8 -22 22z',
  bob: 'M-50 26q-8 -60 14 -72q40 -18 76 2q18 18 10 70q-8 2 -12 -2q2 -26 -6 -42q-34 6 -64 -2q-8 18 -6 46q-6 2 -12 0z',
  spiky:
    'M-47 -6q-6 -34 16 -46l8 8l10 -12l12 10l14 -10l8 12l14 -4q16 14 10 44' +
    'q-6 -12 -12 -20l-12 8l-8 -10l-12 8l-10 -8l-14 8l-8 -8q-10 6 -16 20z',
}
type Fringe = keyof typeof FRINGES
/** Hair over the forehead; light draws two shining strands. */
export const fringe = (cut: Fringe, colour: string, light?: string) =>
  shape(FRINGES[cut], colour) + (light ? stroke('M-36 -20q10 -17 24 -19M28 -32q10 6 13 14', light, 5) : '')
/** The same under a dome of hair: its upper edge melts into the dome. */
export const meltingFringe = (
  cut: Fringe,
  colour: string,
  light?: string,
  strands = 'M-34 -22q8 -10 20 -12M30 -30q10 6 13 14',
) =>
  shape(
    FRINGES[cut],
    linear([
      [0, colour, 0],
      [0.55, colour],
    ]),
  ) + (light ? stroke(strands, light, 4.5) : '')

const WHISKERS =
  'M2 19q-10 -6 -22 0q-14 6 -24 0q2 18 20 18q18 0 26 -10q8 10 26 10q18 0 20 -18q-10 6 -24 0q-12 -6 -22 0z'
export const moustache = shape(WHISKERS, '#c3cbe0', 'transform="translate(0 3)"') + shape(WHISKERS, '#ffffff')
export const beard = (colour: string) =>
  shape('M-47 -2q2 14 12 18q16 -6 37 -4q22 -2 37 4q10 -4 11 -18q8 62 -48 64q-58 -2 -49 -64z', colour)
const CLOTH =
  'M1 -64q58 2 58 66q0 58 -58 62q-58 -4 -58 -62q0 -64 58 -66z' + // and the opening for the face
  'M1 -40q-42 2 -41 44q2 38 41 42q40 -4 42 -42q0 -42 -42 -44z'
export const headscarf = (colour: string, light: string, dark: string) =>
  shape(CLOTH, colour, 'fill-rule="evenodd"') +
  stroke('M-46 -22q18 -32 54 -32M-52 10q2 34 36 48', light, 5) +
  stroke('M52 -14q8 40 -26 66', dark, 5)
