// Small signs on other things: stars, levels, red points, and rays behind what matters.
import { flat } from '../core'
import { around, disc, edge, place, polygon, rect, shape, stroke } from '../core/svg'
import { centred, type Recipe } from '../families/family'
import { down, INK, redPill, vertical } from './enamel'
import { fixed, ink, wide } from './part'

export function star(x: number, y: number, r: number, on = true) {
  const outline = polygon(flat.star(r, 0, 0, 0.56).map(([u, v]) => [x + u, y - v]))
  const back = shape(outline, INK, edge(INK, r * 0.72))
  if (!on) return back + shape(outline, '#7f6ea6', edge('#7f6ea6', r * 0.2))
  const face = shape(outline, vertical(['#fff6a8', '#ffd02e', '#ffa51f']), edge('#ffd94a', r * 0.18))
  return back + shape(outline, '#c9741a', edge('#c9741a', r * 0.32)) + place(0, -r * 0.08, face)
}
const SHIELD = 'M-12 -11h24v11q0 9 -12 14q-12 -5 -12 -14z'
const shield = () =>
  shape(SHIELD, INK, edge(INK, 6)) + shape(SHIELD, vertical(['#fff0a8', '#ffc93f', '#f0962a'], 0.3))
/** White rays from a middle, for the fields behind heroes and offers. */
export function sunburst(x: number, y: number, r: number, n: number, opacity = 0.35, paint = '#fff') {
  const at = (a: number, k: number) => [x + Math.cos(a) * k, y + Math.sin(a) * k]
  const rays = Array.from({ length: n }, (_, i) => [0, 0.5].map(half => 0.1 + ((i + half) / n) * 2 * Math.PI))
  const corners = rays.flatMap(([from, to]) => [[x, y], at(from, r), at(to, r)])
  return shape(polygon(corners), paint, `opacity="${opacity}"`)
}
/** Golden rays that fade towards their ends: for the dark behind a celebration, where white ones look grey. */
export const goldenRays = (r: number, n: number) =>
  sunburst(
    0,
    0,
    r,
    n,
    1,
    around(
      [
        [0, '#fff6c0', 0.95],
        [0.3, '#ffd24a', 0.7],
        [0.62, '#ff9f3c', 0.26],
        [0.96, '#ff7a5c', 0],
      ],
      [0, 0],
      r,
    ),
  )
export const pill = (h: number, top: string, bottom: string) =>
  wide(
    h,
    h / 2 + 2,
    ink(3),
    w => rect(-3, -3, w + 6, h + 6, h / 2 + 3, INK) + rect(0, 0, w, h, h / 2, down(top, bottom)),
  )

/** The sign of a gender: a ring around the point, and the strokes that lead away from it. */
function gender(x: number, y: number, strokes: string, colour: string) {
  const path = `M${x - 6} ${y}a6 6 0 1 0 12 0a6 6 0 1 0 -12 0${strokes}`
  return centred(32, 32, () => stroke(path, INK, 7) + stroke(path, colour, 3.5))
}

export const MARKS: Record<string, Recipe> = {
  star: centred(64, 64, () => star(0, 1, 22)),
  star_off: centred(64, 64, () => star(0, 1, 22, false)),
  star_small: centred(32, 32, () => star(0, 0.5, 11)),
  star_small_off: centred(32, 32, () => star(0, 0.5, 11, false)),
  /** The level of a building, a thing or a hero; its number stands 1 px above the middle. */
  level_shield: centred(32, 36, () => place(0, -1, shield())),
  level_shield_large: centred(60, 66, () => place(0, -2, shield(), { k: 1.9 })),
  /** The level of a player. */
  level_pill: pill(22, '#7fd0ff', '#2468cf'),
  gender_male: gender(-3, 3, 'M2 -2L10 -10M3 -10H10V-3', '#7fd0ff'),
  gender_female: gender(0, -6, 'M0 0V12M-5 7H5', '#ff9db8'),
  red_point: centred(30, 30, () => redPill(0, 0, 24, 12)),
  /** With a number. */
  red_number: wide(28, 14, ink(3), w => place(w / 2, 14, redPill(0, 0, w, 14))),
  new_tag: wide(
    24,
    12,
    ink(3),
    w => rect(-3, -3, w + 6, 30, 11, INK) + rect(0, 0, w, 24, 8, vertical(['#ff9274', '#f4432f', '#cf2a35'])),
  ),
  /** An old price, struck out by the label itself; any small note on an edge. */
  chip: wide(
    25,
    12,
    ink(2.5),
    w => rect(-2.5, -2.5, w + 5, 30, 12, INK) + rect(0, 0, w, 25, 10, down('#34478f', '#202a5e')),
  ),
  /** Strikes out an old price. */
  strike: fixed(60, 12, ink(0), () => stroke('M2 10L58 2', '#ff5a45', 3)),
  // Both are soft: a finer texture would only weigh more.
  rays: { ...centred(480, 480, () => goldenRays(236, 14)), scale: 0.75 },
  glow: { ...centred(160, 160, () => disc(0, 0, 40, '#fff3b0', 'filter="url(#blur20)"')), scale: 0.75 },
  ring: fixed(120, 120, ink(0), () => disc(60, 60, 52, 'none', 'stroke="#fff" stroke-width="8"')),
}
