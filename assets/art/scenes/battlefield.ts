// The ground of battles, 1200 × 1600, which the game lays end to end: its head and foot must join, and at sea also its
// sides, mirrored.
import { type Drawing, type Placement, scene } from '../core'
import { oval, place, polygon, rect, shape, stroke } from '../core/svg'
import { cloud } from '../nature/clouds'
import { palm, pine, rocks, tree } from '../nature/obstacles'

const [WIDTH, HEIGHT] = [1200, 1600]
const CELL = [150, 100]

/** Every second diamond in a darker tone. */
function checks(colour: string, opacity: number) {
  const tiles: string[] = []
  for (let row = -1; row <= HEIGHT / CELL[1]; row++)
    for (let column = -1; column <= WIDTH / CELL[0]; column++) {
      const [x, y] = [column * CELL[0], row * CELL[1]]
      tiles.push(
        polygon([
          [x, y + CELL[1] / 2],
          [x + CELL[0] / 2, y],
          [x + CELL[0], y + CELL[1] / 2],
          [x + CELL[0] / 2, y + CELL[1]],
        ]),
      )
    }
  return shape(tiles.join(''), colour, `opacity="${opacity}"`)
}
/** The same places on every field, none so near its head or foot that it would be cut. */
const PLACES = Array.from({ length: 30 }, (_, i) => [
  50 + ((i * 0.618 + 0.13) % 1) * 1100,
  170 + ((i + 0.5) / 30) * 1260,
])
type Draw = (placement: Placement) => Drawing
const THINGS: Draw[] = [
  o => tree(2, o),
  o => pine(2, o),
  o => rocks(2, o),
  o => tree(1, o),
  o => palm(2, o),
  o => rocks(1, o),
]

const GRASS = { ground: '#a3d84c', check: '#99d044', rim: '#d8ef8a', tuft: '#86bd3c' }

function land() {
  // trees keep to the sides, where no unit stands
  const things = PLACES.filter(([x]) => x < 210 || x > 990).map(([px, py], i) => {
    const [a, b] = [px / 68, py / 49]
    const [x, y] = [(a + b) / 2, (b - a) / 2]
    return { ...THINGS[i % THINGS.length]({ x, y, scale: 1.3 }), depth: x + y }
  })
  const craters = PLACES.filter(([x]) => x > 260 && x < 940)
    .slice(0, 7)
    .map(([x, y], i) => {
      const r = 20 + (i % 3) * 6
      return (
        oval(x, y, r * 1.3, r * 0.85, GRASS.rim, 'opacity=".7"') +
        oval(x, y, r, r * 0.6, '#8a6a3c') +
        oval(x + 2, y + 4, r * 0.8, r * 0.42, '#a98a52')
      )
    })
  const tufts = PLACES.map(([x, y]) =>
    stroke(`M${x - 6} ${y + 30}l2 6M${x} ${y + 26}v10M${x + 7} ${y + 30}l-3 6`, GRASS.tuft, 4),
  )
  return (
    rect(0, 0, WIDTH, HEIGHT, 0, GRASS.ground) +
    checks(GRASS.check, 1) +
    craters.join('') +
    tufts.join('') +
    scene(things)
  )
}
function water() {
  const waves = PLACES.map(([x, y], i) => {
    const w = 26 + (i % 4) * 8
    return stroke(`M${x - w} ${y}q${w / 2} -12 ${w} 0t${w} 0`, '#ffffff', 5, 'opacity=".45"')
  })
  const light = PLACES.map(([x, y], i) =>
    oval(120 + 0.8 * x, y + 60, 90 + (i % 3) * 30, 30, '#6fe0ea', 'opacity=".3"'),
  )
  return rect(0, 0, WIDTH, HEIGHT, 0, '#35b9dc') + checks('#2fb0d6', 0.6) + light.join('') + waves.join('')
}
function sky() {
  const clouds = PLACES.slice(0, 14).map(([x, y], i) =>
    place(x, y, cloud(1 + (i % 3)).body, { k: 0.8 + (i % 2) * 0.4 }),
  )
  const fields = PLACES.map(([x, y], i) =>
    oval(
      x,
      y,
      120 + (i % 4) * 30,
      60 + (i % 3) * 14,
      ['#9fdc8a', '#b7e6a0', '#8fd0c0'][i % 3],
      'opacity=".28"',
    ),
  )
  return `${rect(0, 0, WIDTH, HEIGHT, 0, '#7fcdf5') + fields.join('')}<g opacity=".85">${clouds.join('')}</g>`
}
/** By the kinds of ground: 0 land, 1 water, 2 air. */
export const BATTLEFIELDS = [land, water, sky]
