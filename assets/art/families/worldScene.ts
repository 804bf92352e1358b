// texture/meadow and world/…: the grass under the world map, and the signs on what stands there.

import { disc, edge, linear, oval, polygon, radial, rect, shape, stroke } from '../core/svg'
import { type IconName, icon } from '../icons/icons'
import { down, INK } from '../ui/enamel'
import { pill } from '../ui/marks'
import { centred, type Family } from './family'

/** One tile and the corners of its four neighbours; the map repeats it. */
export const meadow: Family = {
  name: 'meadow',
  apart: true,
  pictures: () => ({
    'texture/meadow/grass': centred(160, 116, () => {
      // biome-ignore format: a diamond
      const diamond = polygon([[0, -58], [80, 0], [0, 58], [-80, 0]])
      return rect(-82, -60, 164, 120, 0, '#a3d84c') + shape(diamond, '#9ad146')
    }),
  }),
}

/** A glass dome over a city at peace, around its ground. */
const dome = () =>
  shape(
    'M-78 0a78 92 0 0 1 156 0a78 54 0 0 1 -156 0z',
    radial([
      [0, '#ffffff', 0.05],
      [0.75, '#9df5ff', 0.28],
      [1, '#5fd0ff', 0.6],
    ]),
    'stroke="#e4fbff" stroke-width="3"',
  ) + stroke('M-56 -38a62 72 0 0 1 34 -38', '#ffffff', 6, 'opacity=".8"')

/** A pin in a relation's paint, over a mine where somebody gathers. */
const pin = (sign: IconName, top: string, foot: string) =>
  centred(52, 64, () => {
    const tip = shape('M-8 14h16l-8 13z', foot, edge(INK, 5))
    return tip + disc(0, -4, 23, INK) + disc(0, -4, 20, down(top, foot)) + icon(sign, 0, -4, 30)
  })

const flame = () =>
  shape('M0 -26q20 22 17 36a17 17 0 0 1 -34 0q-3 -14 17 -36z', down('#ff8f32', '#f4432f')) +
  oval(0, 13, 9, 11, '#ffe14d')

/** Across the border of an alliance's land: a ribbon, and above it a glow towards the inside. The map tints it. */
const border = () => {
  const glow = linear([
    [0, '#ffffff', 0],
    [1, '#ffffff', 0.55],
  ])
  return (
    rect(-10, -15, 20, 21, 0, glow) + rect(-10, 5, 20, 10, 0, '#8f8fb0') + rect(-10, 5, 20, 7, 0, '#ffffff')
  )
}

/** A round piece of an alliance's land, for panels that show what stands on it. */
const lawn = () =>
  oval(0, 8, 138, 86, '#4f8a3a', edge(INK, 6)) +
  oval(0, -6, 138, 86, '#d6f384') +
  oval(0, -7, 132, 81, down('#b4e35c', '#99d044')) +
  oval(
    0,
    -7,
    118,
    70,
    'none',
    'stroke="#2f7fe6" stroke-width="6" stroke-dasharray="16 10" stroke-linecap="round"',
  )

export const worldSigns: Family = {
  name: 'world-signs',
  ground: '#a3d84c',
  pictures: () => ({
    'world/peace_dome': centred(170, 196, dome),
    'world/level_plate': pill(18, '#ffd75a', '#e0912a'),
    'world/player_plate': pill(14, '#7fd0ff', '#2468cf'),
    'world/name_plate': pill(20, '#5b74c4', '#34478f'),
    'world/gatherer_own': pin('hammer', '#7fb6ff', '#2f7fe6'),
    'world/gatherer_friend': pin('hammer', '#7fe0a0', '#34b36a'),
    'world/gatherer_enemy': pin('hammer', '#ff9274', '#e8412f'),
    'world/border': centred(16, 30, border),
    'world/lawn': centred(290, 200, lawn),
    'world/flame': centred(44, 60, flame),
  }),
}
