// effect/NAME: what flashes, flies, bursts and fades. Effect prefabs move, turn and fade these; numbered pictures are
// the frames of one motion.
import { cylinder, type Drawing, toy, withCamera } from '../core'
import { between, clipped, disc, edge, oval, place, polygon, radial, rect, shape, stroke } from '../core/svg'
import { icon } from '../icons/icons'
import { ENAMEL, INK, vertical } from '../ui/enamel'
import { goldenRays, star } from '../ui/marks'
import { centred, type Family, groupsOf, type Recipe } from './family'

// ---------------------------------------------------------------- light
const glow = (r: number, colour: string) =>
  disc(
    0,
    0,
    r,
    radial(
      [
        [0, colour],
        [0.35, colour, 0.55],
        [1, colour, 0],
      ],
      0.5,
      0.5,
      0.5,
    ),
  )
/**
 * Eight points, alternately at r and at r × waist, make a star of four tips. The tips lie on the
 * axes because the first point is at angle 0. With r 30 and the usual waist the notches are 4.8
 * from the middle.
 */
const spark = (r: number, waist = 0.16) => {
  const points = Array.from({ length: 8 }, (_, i) => {
    const a = (i / 8) * 2 * Math.PI
    const radius = i % 2 ? r * waist : r
    return [Math.cos(a) * radius, Math.sin(a) * radius]
  })
  return shape(polygon(points), '#fffbe0')
}

// ---------------------------------------------------------------- a burst: jagged stars, the inner ones brighter
const jagged = (r: number, teeth: number, depth: number, turn = 0) =>
  polygon(
    Array.from({ length: teeth * 2 }, (_, i) => {
      const a = (i / teeth) * Math.PI + turn
      // Odd points are notches at r × depth. Even points are tips, whose length runs through r ×
      // 1, 0.72 and 0.86: uneven, but the same on every run. Depth must stay below 0.72, or the
      // shortest tips sink to the level of the notches.
      const radius = r * (i % 2 ? depth : 1 - 0.14 * ((i * 7) % 3))
      return [Math.cos(a) * radius, Math.sin(a) * radius]
    }),
  )
/**
 * Frames count from 1 to 4. The burst grows quickly and then hardly at all, while a hole opens
 * from its middle: frame 3 has a radius of 74 and a hole of 22, frame 4 a radius of 78 and a hole
 * of 53.
 */
function boom(frame: number) {
  const k = [0.34, 0.7, 1, 1.06][frame - 1]
  const hollow = [0, 0, 0.3, 0.72][frame - 1]
  const layers =
    shape(jagged(74 * k, 11, 0.62), INK, edge(INK, 8)) +
    shape(jagged(74 * k, 11, 0.62), '#f0502f') +
    shape(jagged(56 * k, 11, 0.62, 0.2), '#ffb71f') +
    shape(jagged(38 * k, 9, 0.6, 0.1), '#fff6c0')
  if (!hollow) return layers
  // The square is larger than the burst with its ink line. The even-odd rule turns the jagged star
  // inside it into a hole, so the clip keeps everything but the middle.
  const ring = `M-90 -90H90V90H-90Z${jagged(74 * hollow, 9, 0.7, 0.3)}`
  return clipped(`<path d="${ring}" clip-rule="evenodd"/>`, layers)
}

// ---------------------------------------------------------------- cotton smoke, dust and water
const PUFFS = [
  [0, 0, 20],
  [-17, 6, 14],
  [17, 5, 15],
  [-5, -13, 14],
  [10, -11, 12],
]
/**
 * The light tone holds to just over half way and only then darkens. The centre lies up and to the
 * left, which leaves the shade at the lower right.
 */
const cotton = (light: string, dark: string) =>
  radial(
    [
      [0, light],
      [0.55, light],
      [1, dark],
    ],
    0.36,
    0.28,
    0.86,
  )
/**
 * The opacity belongs to the group, not to its discs. Otherwise the overlaps of the five discs
 * would show through as denser patches.
 */
const puff = (k: number, opacity: number, light: string, dark: string) =>
  `<g opacity="${opacity}" transform="scale(${k})">${PUFFS.map(([x, y, r]) => disc(x, y, r, cotton(light, dark))).join('')}</g>`
const drop = (k: number) =>
  shape(
    'M0 -20q13 17 13 26a13 13 0 0 1 -26 0q0 -9 13 -26z',
    vertical(['#e6fbff', '#6fd8f0', '#2a9ad6']),
    `transform="scale(${k})"`,
  )
/**
 * Frames 1 to 3 enlarge the ring and throw the drops farther out. Angles are measured from
 * straight up, and every second drop flies 14 less far. In frame 3 the middle drop is at y 18 - 50
 * = -32.
 */
const splash = (frame: number) => {
  const k = frame / 3
  const drops = [-52, -28, 0, 28, 52].map((a, i) => {
    const t = (a * Math.PI) / 180
    // The tilt equals the angle of flight, so each drop leans along its own path.
    return place(Math.sin(t) * 46 * k, 18 - Math.cos(t) * (50 - (i % 2) * 14) * k, drop(0.62), { tilt: a })
  })
  return (
    oval(0, 22, 44 * k + 8, 16 * k + 4, 'none', 'stroke="#fff" stroke-width="5" opacity=".8"') +
    drops.join('')
  )
}

// ---------------------------------------------------------------- things that fly
/** A coin that turns: its width tells how far. */
const coinFrame = (i: number) => {
  // Six steps cover half a turn, which is enough for a loop since the absolute cosine repeats
  // after it. The widths are 1, 0.87, 0.5, 0, 0.5 and 0.87; the floor of 0.16 below keeps the coin
  // visible when it stands edge-on.
  const k = Math.abs(Math.cos((i / 6) * Math.PI))
  return `<g transform="scale(${Math.max(0.16, k).toFixed(2)} 1)">${icon('coin', 0, 0, 56)}</g>`
}
const shell = (colour: keyof typeof ENAMEL) =>
  disc(0, 0, 12, INK) + disc(0, 0, 9, vertical(ENAMEL[colour])) + disc(-3, -3, 3, '#fff')
/**
 * The head is at the zero point and the tail fades out towards x -190. The recipes shift it by 96
 * to bring it to the middle of a picture 200 wide.
 */
const trail = (colour: string) =>
  shape(
    'M-190 0Q0 -15 0 0Q0 15 -190 0Z',
    between(
      [
        [0, colour, 0],
        [1, colour, 0.9],
      ],
      [-190, 0],
      [0, 0],
    ),
  )

// ---------------------------------------------------------------- under troops: enamel discs, more for more troops
const troopDisc = (n: number, tones: string[]): Drawing =>
  toy(() => {
    // One tone for each disc, from the bottom up, so n must not exceed the number of tones.
    for (let i = 0; i < n; i++) cylinder(0, 0, i * 0.1, 0.56, 0.09, tones[i], { b: 0.03, aoB: 0.02 })
  })
const DISCS = { blue: ['#2a6fd6', '#4fa0f4', '#6fb9ff'], red: ['#dd3f30', '#ff7a5c', '#ff9478'] }

const HAND =
  'M-6 -40q0 -9 8 -9t8 9v26q2 -6 9 -5q7 1 7 8q3 -5 9 -3q6 2 6 9q4 -2 7 1q4 3 3 10q-1 20 -8 30q-6 9 -24 9q-16 0 -25 -12l-20 -26q-5 -8 1 -12q6 -3 12 4l7 8z'
/**
 * The pressed hand is 6 lower and a little smaller. Both states have the same picture size, so one
 * can take the place of the other. The inked shape lies beneath the filled one, which leaves only
 * the outer part of the line to be seen.
 */
const hand = (pressed: boolean) =>
  place(
    -4,
    pressed ? 6 : 0,
    shape(HAND, INK, edge(INK, 9)) + shape(HAND, vertical(['#fffaf0', '#fff0d2', '#f4c99a'])),
    { tilt: -18, k: pressed ? 0.92 : 1 },
  )

function pictures(): Record<string, Recipe> {
  // Keys are bare names here and in the loops below; the folder is put before all of them at the
  // end.
  const effects: Record<string, Recipe> = {
    glow: centred(180, 180, () => glow(88, '#fff3b0')),
    glow_white: centred(180, 180, () => glow(88, '#ffffff')),
    glow_red: centred(180, 180, () => glow(88, '#ff5a3c')),
    glow_green: centred(180, 180, () => glow(88, '#8ff06a')),
    rays: { ...centred(360, 360, () => goldenRays(178, 12)), scale: 1 },
    spark: centred(64, 64, () => spark(30)),
    twinkle: centred(32, 32, () => spark(15, 0.22)),
    star: centred(44, 44, () => star(0, 1, 14)),
    ring: centred(160, 160, () => disc(0, 0, 70, 'none', 'stroke="#fff" stroke-width="10" opacity=".9"')),
    shock: centred(200, 130, () =>
      oval(0, 0, 90, 56, 'none', 'stroke="#fff" stroke-width="9" opacity=".85"'),
    ),
    flash: centred(
      110,
      110,
      () => shape(jagged(48, 8, 0.42), '#ff9f1f', edge(INK, 5)) + shape(jagged(32, 8, 0.42, 0.1), '#fff6c0'),
    ),
    smoke: centred(100, 90, () => puff(1.3, 1, '#ffffff', '#b3aed6')),
    smoke_dark: centred(100, 90, () => puff(1.3, 1, '#9a93bd', '#57527c')),
    dust: centred(80, 70, () => puff(1, 0.85, '#fff3d8', '#d9b98c')),
    foam: centred(
      90,
      40,
      () => oval(0, 0, 40, 15, '#ffffff', 'opacity=".75"') + oval(0, 0, 26, 9, '#9df5e8', 'opacity=".7"'),
    ),
    crater: centred(
      90,
      60,
      () =>
        oval(0, 0, 38, 24, '#fff0c4', 'opacity=".7"') +
        oval(0, 0, 30, 18, '#8a6a4c') +
        oval(2, 4, 24, 12, '#a98a62'),
    ),
    drop: centred(34, 48, () => drop(1)),
    heal: centred(60, 60, () => icon('plus', 0, 0, 50)),
    shell: centred(30, 30, () => shell('yellow')),
    bullet: centred(36, 14, () => rect(-15, -4.5, 30, 9, 4.5, INK) + rect(-12, -2, 24, 4, 2, '#ffe14d')),
    rocket: centred(64, 64, () => icon('missile', 0, 0, 44, { tilt: 45 })),
    bomb: centred(
      60,
      76,
      () =>
        stroke('M4 -14q2 -14 14 -12', '#d99a58', 5) +
        disc(0, 6, 21, INK) +
        disc(0, 6, 18, vertical(['#7f86b8', '#4a5080', '#2a2f58'])) +
        oval(-6, -2, 5, 4, '#fff', 'opacity=".8"') +
        place(19, -27, spark(9, 0.4)),
    ),
    trail: centred(200, 34, () => place(96, 0, trail('#ffffff'))),
    trail_fire: centred(200, 34, () => place(96, 0, trail('#ffb71f'))),
    shadow: centred(120, 80, () => oval(0, 0, 44, 28, '#16235e', 'opacity=".34" filter="url(#blur4)"')),
    hand: centred(110, 130, () => hand(false)),
    hand_pressed: centred(110, 130, () => hand(true)),
    target: centred(
      150,
      110,
      () =>
        oval(0, 0, 66, 46, 'none', 'stroke="#3b2a5e" stroke-width="10"') +
        oval(0, 0, 66, 46, 'none', 'stroke="#fff" stroke-width="5" stroke-dasharray="26 14"'),
    ),
  }
  for (const frame of [1, 2, 3, 4]) effects[`boom_${frame}`] = centred(190, 190, () => boom(frame))
  for (const frame of [1, 2, 3]) effects[`splash_${frame}`] = centred(120, 110, () => splash(frame))
  // File names count from 1, but the turn starts at 0, so that `coin_1` shows the full face.
  for (const frame of [1, 2, 3, 4, 5, 6])
    effects[`coin_${frame}`] = centred(64, 64, () => coinFrame(frame - 1))
  for (const [colour, tones] of Object.entries(DISCS))
    for (const n of [1, 2, 3]) {
      // The discs are built within the camera's callback, and only when the recipe is drawn. The
      // shadow comes before the body so that it lies underneath.
      const draw = () => withCamera({}, () => troopDisc(n, tones))
      effects[`disc_${colour}_${n}`] = centred(140, 140, () => draw().shadow + draw().body)
    }
  return Object.fromEntries(Object.entries(effects).map(([name, recipe]) => [`effect/${name}`, recipe]))
}
/**
 * Patterns must match the whole name once a suffix such as `_pressed` is off. So `hand_pressed`
 * joins `hand`, while `glow_white` matches nothing and becomes a file of its own. The frames of a
 * burst or splash share a texture and are loaded together.
 */
const group = groupsOf('effect/', {
  'home-effects': ['glow|glow_red|dust|coin_\\d|hand|ring|target'],
  // Under gulls, and beside what calls for the player.
  'home-kit': ['shadow|spark'],
  boom: ['boom_\\d'],
  splash: ['splash_\\d'],
})

/**
 * Without a scale of its own the family gets 2 texture pixels for each design pixel. The rays, 360
 * wide, lower that to 1 in their recipe.
 */
export const effects: Family = { name: 'effects', group, ground: '#7a8fd0', pictures }
