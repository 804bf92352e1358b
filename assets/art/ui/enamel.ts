// The few pieces that every control is made of: key, badge, groove, rivet, brass frame.
import { blend } from '../core'
import { disc, linear, oval, rect } from '../core/svg'

export const INK = '#3b2a5e' // every outline

/** Light, colour and dark of each enamel. */
export const ENAMEL = {
  green: ['#b4f06a', '#5fcb3c', '#2f8f35'],
  yellow: ['#ffe680', '#ffb71f', '#c9700f'],
  blue: ['#7fd0ff', '#2f8bf0', '#1d55b5'],
  red: ['#ff9d83', '#f0502f', '#a92430'],
  violet: ['#cda6ff', '#8f5cf0', '#5a2fb0'],
  cream: ['#fffaf0', '#ffe9c2', '#c79a66'],
  grey: ['#e6eefb', '#a9b9d4', '#66769c'],
  navy: ['#5b74c4', '#34478f', '#202a5e'],
}
/** The same for large fields, which are calmer. */
export const FIELD = {
  blue: ['#5aa6ff', '#2f73dc', '#2456b4'],
  red: ['#ff9d7a', '#f0502f', '#b92f2c'],
  green: ['#a5e45f', '#4fb83a', '#2f8f35'],
  violet: ['#c39bff', '#8453e6', '#5a2fb0'],
  navy: ['#5b74c4', '#34478f', '#232e68'],
  grey: ['#c9d5e8', '#8fa0c0', '#66769c'],
  yellow: ['#ffe27a', '#ffb21f', '#d9781a'],
}
export type Enamel = keyof typeof ENAMEL
export type Field = keyof typeof FIELD
/** The five qualities of things and heroes: light, rim and dark of the frame, then the inner field from bright to full. */
export const QUALITY = [
  ['#d3dbe8', '#9fadc4', '#66769c', '#f4f7fc', '#c3cee0'],
  ['#b4f06a', '#57c43c', '#2f8f35', '#eaffc9', '#9fe07a'],
  ['#8ad4ff', '#2f8ff0', '#1d55b5', '#dcf3ff', '#86c6fb'],
  ['#d3adff', '#9a5cf0', '#5a2fb0', '#f3e6ff', '#c8a0fb'],
  ['#ffe680', '#ff9f1f', '#c45a12', '#fff6cf', '#ffcf66'],
]
export const down = (top: string, bottom: string) =>
  linear([
    [0, top],
    [1, bottom],
  ])
export const vertical = ([light, colour, dark]: string[], middle = 0.5) =>
  linear([
    [0, light],
    [middle, colour],
    [1, dark],
  ])
export const BRASS = linear([
  [0, '#fff0a8'],
  [0.25, '#ffc93f'],
  [0.7, '#e8952a'],
  [1, '#b9651a'],
])
export const PAPER = down('#fff6e0', '#ffe9c4')

/** The key that a finger presses: shadow, ink rim, dark lip, lit face, white inner line, gloss. */
export function keyBody(
  x: number,
  y: number,
  w: number,
  h: number,
  colour: Enamel = 'green',
  { r = 18, lip = 7, ink = 3, rim = 2.5, gloss = 0.34 } = {},
) {
  const [light, mid, dark] = ENAMEL[colour]
  const face = h - lip
  const inner = rim / 2 + 0.5
  return [
    rect(x - ink, y - ink + 6, w + ink * 2, h + ink * 2, r + ink, INK, 'opacity=".28"'),
    rect(x - ink, y - ink, w + ink * 2, h + ink * 2, r + ink, INK),
    rect(x, y, w, h, r, dark),
    rect(x, y, w, face, r, vertical([light, mid, blend(mid, dark, 0.18)])),
    rect(
      x + inner,
      y + inner,
      w - 2 * inner,
      face - 2 * inner,
      r - rim / 2,
      'none',
      `stroke="#fff" stroke-opacity=".45" stroke-width="${rim}"`,
    ),
    gloss && rect(x + r * 0.4, y + 5, w - r * 0.8, face * 0.38, r * 0.62, '#fff', `opacity="${gloss}"`),
  ].join('')
}
/** A brass rivet. */
export const rivet = (x: number, y: number, r = 5) =>
  disc(x, y + 1.2, r + 1, '#7a3d1c', 'opacity=".6"') +
  disc(x, y, r, vertical(['#fff3b0', '#ffc02a', '#b9711a'])) +
  disc(x - r * 0.3, y - r * 0.35, r * 0.3, '#fff')

interface FrameLook {
  r?: number
  colour?: Field
  /** How wide the brass is. */
  rim?: number
  fill?: string
}
/** A brass frame around an enamel field. */
export function frame(x: number, y: number, w: number, h: number, look: FrameLook = {}) {
  const { r = 24, colour = 'blue', rim = 6, fill = vertical(FIELD[colour], 0.4) } = look
  const inside = (inset: number, paint: string) =>
    rect(x + inset, y + inset, w - 2 * inset, h - 2 * inset, r - inset, paint)
  return inside(-3, INK) + inside(0, BRASS) + inside(rim - 1.5, '#8a4a20') + inside(rim, fill)
}
/** A pill of red enamel, for warnings and numbers. */
export const redPill = (x: number, y: number, w: number, r: number) => {
  const pill = (inset: number, fill: string, dy = 0) =>
    rect(x - w / 2 + inset, y - r + inset + dy, w - 2 * inset, 2 * (r - inset), r - inset, fill)
  return (
    pill(-3, INK) +
    pill(0, '#a92430') +
    pill(1, vertical(['#ff8a6a', '#f4432f', '#d92f2f']), -1) +
    oval(x - r * 0.15, y - r * 0.5, r * 0.55 + w / 2 - r, r * 0.26, '#fff', 'opacity=".5"')
  )
}
