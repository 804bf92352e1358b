// image/childrenDay/img0 to img8: one picture in nine pieces, each 150 px wide without its knobs.
import { clipped, place, rect, shape } from '../core/svg'
import { island } from '../scenes/loading'
import { vertical } from '../ui/enamel'
import { centred, type Family, groupsOf, type Recipe } from './family'
import { SIZE } from './items'

const PIECE = 150
const KNOB = 30
/** Which sides of piece i carry a knob: right, foot, left, top. Their neighbours have the holes. */
const KNOBS = ['rf', 'f', 'l', 'f', 'rl', 'ft', 'r', 't', 'l']
function pieceOutline(i: number) {
  const [column, row] = [i % 3, Math.floor(i / 3)]
  const neighbour = { r: [1, 0, 'l'], f: [0, 1, 't'], l: [-1, 0, 'r'], t: [0, -1, 'f'] } as const
  const side = (name: keyof typeof neighbour) => {
    const [dx, dy, back] = neighbour[name]
    const [x, y] = [column + dx, row + dy]
    if (x < 0 || x > 2 || y < 0 || y > 2) return 0
    return KNOBS[i].includes(name) ? 1 : KNOBS[y * 3 + x].includes(back) ? -1 : 0
  }
  // along one side in the direction (dx, dy); a knob bulges to the left of the way
  const edgeOf = (bulge: number, dx: number, dy: number) => {
    if (!bulge) return `l${dx * PIECE} ${dy * PIECE}`
    const [ox, oy] = [dy * bulge * KNOB, -dx * bulge * KNOB]
    const step = (k: number) => `${dx * k} ${dy * k}`
    const c = `c${-dx * 12 + ox * 1.25} ${-dy * 12 + oy * 1.25} ${dx * 52 + ox * 1.25} ${dy * 52 + oy * 1.25} ${dx * 40} ${dy * 40}`
    return `l${step(55)}${c}l${step(55)}`
  }
  return `M0 0${edgeOf(side('t'), 1, 0)}${edgeOf(side('r'), 0, 1)}${edgeOf(side('f'), -1, 0)}${edgeOf(side('l'), 0, -1)}Z`
}
const scenePicture = () =>
  rect(0, 0, 450, 450, 0, vertical(['#2f8fe6', '#8fe0f8', '#3fd0e0'], 0.4)) + island(225, 240, 0.6)
function piece(i: number): Recipe {
  const [x, y] = [(i % 3) * PIECE, Math.floor(i / 3) * PIECE]
  const has = (side: string) => (KNOBS[i].includes(side) ? KNOB : 0)
  const draw = () =>
    clipped(shape(pieceOutline(i), ''), place(-x, -y, scenePicture())) +
    shape(pieceOutline(i), 'none', 'stroke="#fff" stroke-width="3" stroke-opacity=".6"')
  return {
    left: -has('l'),
    top: -has('t'),
    width: PIECE + has('l') + has('r'),
    height: PIECE + has('t') + has('f'),
    scale: 1.25,
    draw,
  }
}
/** The same piece for the bag. */
const smallPiece = (i: number): Recipe =>
  centred(SIZE, SIZE, () => {
    const { left, top, width, height, draw } = piece(i)
    return place(0, 0, place(-left - width / 2, -top - height / 2, draw()), {
      k: 82 / Math.max(width, height),
    })
  })

function pictures(): Record<string, Recipe> {
  const all: Record<string, Recipe> = {}
  for (let i = 0; i < 9; i++) {
    all[`image/childrenDay/img${i}`] = piece(i)
    all[`image/item/puzzle_${i + 1}`] = smallPiece(i)
  }
  return all
}
const group = groupsOf('image/', { puzzle: ['childrenDay/img\\d+'] })

export const puzzle: Family = { name: 'puzzle', group, pictures }
