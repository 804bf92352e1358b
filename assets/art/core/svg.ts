// Flat shapes and gradients, for everything that is not a solid: the interface, painted faces, grounds.
import { define, uid } from './definitions'
import type { Point } from './space'

const f = (v: number) => v.toFixed(1)

export const rect = (x: number, y: number, w: number, h: number, r: number, fill: string, extra = '') =>
  `<rect x="${f(x)}" y="${f(y)}" width="${f(w)}" height="${f(h)}" rx="${f(Math.min(r, w / 2, h / 2))}" fill="${fill}" ${extra}/>`
export const disc = (x: number, y: number, r: number, fill: string, extra = '') =>
  `<circle cx="${f(x)}" cy="${f(y)}" r="${f(r)}" fill="${fill}" ${extra}/>`
export const oval = (x: number, y: number, rx: number, ry: number, fill: string, extra = '') =>
  `<ellipse cx="${f(x)}" cy="${f(y)}" rx="${f(rx)}" ry="${f(ry)}" fill="${fill}" ${extra}/>`
/** A filled path; d is its SVG path data. */
export const shape = (d: string, fill: string, extra = '') => `<path d="${d}" fill="${fill}" ${extra}/>`
/** A line with round ends. */
export const stroke = (d: string, colour: string, width: number, extra = '') =>
  `<path d="${d}" fill="none" stroke="${colour}" stroke-width="${width}"` +
  ` stroke-linecap="round" stroke-linejoin="round" ${extra}/>`
/** Attributes of a round-cornered rim, for shape(). */
export const edge = (colour: string, width: number) =>
  `stroke="${colour}" stroke-width="${f(width)}" stroke-linejoin="round"`
/** Points → path data, open or closed. */
export const track = (points: Point[]) => `M${points.map(([x, y]) => `${f(x)} ${f(y)}`).join('L')}`
export const polygon = (points: Point[]) => `${track(points)}Z`

/** Moves a drawing to (x, y), tilted by degrees and scaled by k. */
export const place = (x: number, y: number, svg: string, { k = 1, tilt = 0 } = {}) =>
  `<g transform="translate(${f(x)} ${f(y)}) rotate(${tilt}) scale(${k})">${svg}</g>`
/** Shows only what lies inside a shape. */
export function clipped(outline: string, svg: string) {
  const id = uid()
  return `<clipPath id="${id}">${outline}</clipPath><g clip-path="url(#${id})">${svg}</g>`
}

// ---------------------------------------------------------------- gradients
/** [offset, colour, opacity], the opacity 1 when left out. */
export type Stop = [number, string, number?]
const stop = ([offset, colour, opacity = 1]: Stop) =>
  `<stop offset="${offset}" stop-color="${colour}"${opacity < 1 ? ` stop-opacity="${opacity}"` : ''}/>`
const gradient = (kind: 'linear' | 'radial', place: string, list: Stop[]) => {
  const stops = list.map(stop).join('')
  return `url(#${define(id => `<${kind}Gradient id="${id}" ${place}>${stops}</${kind}Gradient>`)})`
}

/** From top to bottom of each shape that it fills. */
export const linear = (list: Stop[]) => gradient('linear', 'x1="0" y1="0" x2="0" y2="1"', list)
/** From a bright point on the upper left outwards; all lengths are shares of the shape. */
export const radial = (list: Stop[], cx = 0.42, cy = 0.32, r = 0.8) =>
  gradient('radial', `cx="${cx}" cy="${cy}" r="${r}"`, list)

const ON_SCREEN = 'gradientUnits="userSpaceOnUse"'
/** Between two points of the screen. */
export const between = (list: Stop[], [x1, y1]: Point, [x2, y2]: Point) =>
  gradient('linear', `${ON_SCREEN} x1="${f(x1)}" y1="${f(y1)}" x2="${f(x2)}" y2="${f(y2)}"`, list)
/** Around a point of the screen. */
export const around = (list: Stop[], [x, y]: Point, r: number) =>
  gradient('radial', `${ON_SCREEN} cx="${f(x)}" cy="${f(y)}" r="${r}"`, list)
