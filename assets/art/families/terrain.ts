// texture/…: the ground of both maps, by the names of their atlases.
import { stroke } from '../core/svg'
import { TILES } from '../terrain/tiles'
import { openSea, SEA_TILE } from '../terrain/waves'
import { FRAME_CORNERS, ground, LANDS } from '../world/ground'
import { centred, type Family, fromCorner, numbered, type Recipe } from './family'

const HOME = 'texture/test/tile_new'
/** Tiles of the island; land is 12 px higher and lies 5 px above the node. */
const land = (key: 'hm_land1' | 'hm_land2'): Recipe => ({ ...centred(136, 110, () => TILES[key]), top: -60 })
export const homeTerrain: Family = {
  name: 'home-terrain',
  group: 'home-ground',
  joins: true,
  ground: '#2aa8d8',
  pictures: () => ({
    [`${HOME}/hm_sea`]: centred(136, 98, () => TILES.hm_sea),
    [`${HOME}/hm_sand`]: centred(136, 98, () => TILES.hm_sand),
    [`${HOME}/hm_land1`]: land('hm_land1'),
    [`${HOME}/hm_land2`]: land('hm_land2'),
  }),
}

const SEA_PICTURES = 10
/**
 * The water around the island, which moves: home/sea/1 and so on. The first picture comes with the ground, so that the
 * island shows sooner; the others follow in small textures, without a stall.
 */
export const homeSea: Family = {
  name: 'home-sea',
  group: path => {
    const number = Number(path.split('/').at(-1))
    return number === 1 ? 'home-ground' : `home-sea-${Math.ceil((number - 1) / 3)}`
  },
  scale: 1,
  joins: true,
  pictures: () =>
    numbered(SEA_PICTURES, 'home/sea/', i =>
      centred(SEA_TILE.width, SEA_TILE.height, () => openSea((i - 1) / SEA_PICTURES)),
    ),
}

/** The world's tiles are 160 × 116, drawn from those of 136 × 98. */
const worldTile = (name: string, corners: number): Recipe =>
  centred(160, 116, () => `<g transform="scale(${160 / 136} ${116 / 98})">${ground(name, corners)}</g>`)
export const worldTerrain: Family = {
  name: 'world-terrain',
  group: 'world-terrain',
  joins: true,
  scale: 1.5,
  ground: '#718c43',
  pictures: () => {
    const all: Record<string, Recipe> = {}
    for (const name of Object.keys(LANDS))
      for (const [i, corners] of FRAME_CORNERS.entries())
        all[`texture/world_1/wm_tile_${name}_${String(i + 1).padStart(2, '0')}`] = worldTile(name, corners)
    return all
  },
}

/** One arrow of a march's way; the game repeats it along the line and tints it. */
export const marchLine: Family = {
  name: 'march-line',
  apart: true,
  pictures: () => ({
    'texture/marchLine/marchLine': fromCorner(32, 32, () => {
      const arrow = 'M9 6l12 10l-12 10'
      return stroke(arrow, '#5a5a6e', 10) + stroke(arrow, '#ffffff', 6)
    }),
  }),
}
