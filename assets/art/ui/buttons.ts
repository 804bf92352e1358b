// Everything that a finger presses. Labels sit 7 px above the middle of a button, 3 px above it when pressed.

import { place, stroke } from '../core/svg'
import type { Recipe } from '../families/family'
import { type Enamel, INK, keyBody } from './enamel'
import { fixed, type Reach, wide } from './part'

const COLOURS: Enamel[] = ['green', 'blue', 'yellow', 'red', 'grey']
/** Of the lit key; its picture is 14 higher. */
const HEIGHTS = {
  l: { h: 78, r: 25, lip: 9, ink: 4 },
  m: { h: 62, r: 20, lip: 8, ink: 3.5 },
  s: { h: 48, r: 16, lip: 6, ink: 3 },
}
const around = (ink: number): Reach => [4, 4, 4, ink + 6]

/** A pressed key drops until little of its lip is left; grey keys are switched off and don't shine. */
function key(
  w: number,
  h: number,
  colour: Enamel,
  lip: number,
  look: { r: number; ink: number },
  pressed: boolean,
) {
  const drop = pressed ? lip - 2 : 0
  const gloss = pressed || colour === 'grey' ? 0 : 0.34
  return keyBody(0, drop, w, h - drop, colour, { ...look, lip: lip - drop, gloss })
}

const buttons: Record<string, Recipe> = {}
for (const colour of COLOURS)
  for (const [size, { h, r, lip, ink }] of Object.entries(HEIGHTS))
    for (const pressed of [false, true])
      buttons[`button_${colour}_${size}${pressed ? '_pressed' : ''}`] = wide(h, r + 3, around(ink), w =>
        key(w, h, colour, lip, { r, ink }, pressed),
      )

// ---------------------------------------------------------------- square keys
const GLYPHS = {
  close: 'M-12 -12l24 24m0 -24l-24 24',
  plus: 'M-11 0h22m-11 -11v22',
  minus: 'M-11 0h22',
  back: 'M6 -13l-13 13l13 13',
  next: 'M-6 -13l13 13l-13 13',
  check: 'M-13 1l9 10l17 -20',
  up: 'M-13 6l13 -13l13 13',
  down: 'M-13 -6l13 13l13 -13',
}
export type Glyph = keyof typeof GLYPHS
export function glyph(name: Glyph, x: number, y: number, k = 1, colour = '#fff', outline = true) {
  const below = outline ? stroke(GLYPHS[name], INK, 15, 'transform="translate(0 1.5)"') : ''
  return place(x, y, below + stroke(GLYPHS[name], colour, 8.5), { k })
}

const squareKey = (size: number, colour: Enamel, pressed: boolean) =>
  key(size, size + 2, colour, Math.round(size * 0.13), { r: size * 0.34, ink: size > 50 ? 4 : 3 }, pressed)
/** Draws what lies on a key, around its middle. */
type Sign = (x: number, y: number, size: number) => string
const withSign = (size: number, colour: Enamel, sign: Sign, pressed: boolean): Recipe => {
  const drop = pressed ? Math.round(size * 0.13) - 2 : 0
  return fixed(
    size,
    size + 2,
    around(4),
    () => squareKey(size, colour, pressed) + sign(size / 2, size * 0.46 + drop, size),
  )
}
const line =
  (name: Glyph, colour: Enamel): Sign =>
  (x, y, size) =>
    colour === 'cream' ? glyph(name, x, y, size / 62, '#8a4a20', false) : glyph(name, x, y, size / 62)

const KEYS: [name: string, size: number, colour: Enamel, sign: Sign][] = [
  ['close', 62, 'yellow', line('close', 'yellow')],
  ['back', 62, 'blue', line('back', 'blue')],
  ['next', 62, 'blue', line('next', 'blue')],
  ['add', 62, 'green', line('plus', 'green')],
  ['plus', 50, 'cream', line('plus', 'cream')],
  ['minus', 50, 'cream', line('minus', 'cream')],
  ['fold', 50, 'blue', line('up', 'blue')],
  ['unfold', 50, 'blue', line('down', 'blue')],
  ...(['green', 'blue', 'red', 'cream', 'grey'] as const).flatMap(
    (colour): [string, number, Enamel, Sign][] => [
      [`key_${colour}`, 56, colour, () => ''],
      [`key_${colour}_l`, 72, colour, () => ''],
    ],
  ),
]

const keys: Record<string, Recipe> = {}
for (const [name, size, colour, sign] of KEYS) {
  keys[name] = withSign(size, colour, sign, false)
  keys[`${name}_pressed`] = withSign(size, colour, sign, true)
}
/** Points the way in which a cream key folds something. */
const chevron = fixed(32, 32, around(0), () => glyph('down', 16, 16, 0.8, '#8a4a20', false))
/** `button_COLOUR_SIZE` with size l, m or s, and square keys; each also as `…_pressed`. */
export const BUTTONS = { ...buttons, ...keys, chevron }
