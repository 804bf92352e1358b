// battle/NAME: the display over a running battle, and the banner of a hero's skill.
import { disc, edge, linear, place, polygon, rect, shape } from '../core/svg'
import { down, INK, vertical } from '../ui/enamel'
import { painted } from '../ui/words'
import { centred, type Family, fromCorner, type Recipe } from './family'

/**
 * Draws the flat signs shown during a battle: the skill banner's sun and strip, the versus disc,
 * the duel plate, two words and a side shade. The helpers stack shapes from the back forward,
 * mostly ink first and then the colours, and `pictures` sets each in a frame of fitting size.
 */
const BRASS = ['#fff0a8', '#ffc93f', '#c9741a']

/**
 * Goes round in 28 steps of π / 14, with even points at `r` and odd ones at 0.82 `r`, which gives
 * 14 rays. For 118 the notches lie at about 97.
 */
const sun = (r: number) =>
  polygon(
    Array.from({ length: 28 }, (_, i) => {
      const [angle, radius] = [(i * Math.PI) / 14, i % 2 ? r * 0.82 : r]
      return [Math.cos(angle) * radius, Math.sin(angle) * radius]
    }),
  )
/**
 * The order matters: the ink lies under the white, and the smaller orange sun of 106 leaves a
 * white band showing.
 */
const skillSun = () =>
  shape(sun(118), INK, edge(INK, 14)) +
  shape(sun(118), '#fff', edge('#fff', 5)) +
  shape(sun(106), down('#ffe45c', '#ff9a1f'))

/**
 * The last bar is a gloss at quarter strength, so it has to come after the enamel.
 */
const skillStrip = () =>
  rect(-320, -50, 640, 100, 30, INK) +
  rect(-314, -44, 628, 88, 24, vertical(['#ff9d5c', '#f4572f', '#b92f3c'])) +
  rect(-300, -38, 600, 16, 8, '#fff', 'opacity=".25"')

const versus = () => disc(0, 0, 35, INK) + disc(0, 0, 31, vertical(BRASS, 0.3)) + disc(0, 0, 24, '#34478f')

/** Blue for the attacker on the left, red for the defender. */
const duel = () =>
  rect(-128, -42, 256, 84, 30, INK) +
  rect(-125, -39, 250, 78, 27, vertical(BRASS, 0.3)) +
  shape('M9 -34H-98q-22 0 -22 22v24q0 22 22 22H-9Z', down('#bdf0ff', '#6fb9ff')) +
  shape('M9 -34H98q22 0 22 22v24q0 22 -22 22H-9Z', down('#ffe0c4', '#ff9478'))

const shade = () =>
  rect(
    0,
    0,
    16,
    128,
    0,
    linear([
      [0, '#1f2a78', 0.65],
      [1, '#1f2a78', 0],
    ]),
  )

/** At the size of the other languages' letters. */
const word = (letters: string, colour: string): Recipe =>
  centred(74, 44, () => place(0, 0, painted(letters, colour), { k: 0.32 }))

const pictures = (): Record<string, Recipe> => ({
  'battle/skill_sun': { ...centred(256, 256, skillSun), scale: 1.5 },
  'battle/skill_strip': { ...centred(644, 104, skillStrip), scale: 1 },
  'battle/versus': centred(74, 74, versus),
  'battle/duel': centred(260, 88, duel),
  'battle/portrait_ground': centred(84, 84, () => rect(-40, -40, 80, 80, 18, down('#bdf0ff', '#4fb4f0'))),
  'battle/word_crit': word('暴击', '#ffc01f'),
  'battle/word_dodge': word('闪避', '#bdf0ff'),
  'battle/shade': { ...fromCorner(16, 128, shade), scale: 1 },
})

export const replay: Family = { name: 'replay', ground: '#a3d84c', pictures }
