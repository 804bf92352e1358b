import { type Coord, Tile_Count_X, Tile_Count_Y } from './grid'

export enum BinDataFlags {
  Area = 0,
  Throne = 1,
}

/** On the resource host, under "/DynRes/". */
export const TERRAIN_FILES = {
  [BinDataFlags.Area]: 'WorldMap2x2_20190305.bin',
  [BinDataFlags.Throne]: 'NewWorldMapCenter.bin',
} as const

/** The area file holds three layers of this size, repeated over the map. A column is two x coordinates wide. */
export const AREA_FILE = { columns: 64, rows: 256, layers: 3 } as const
/** The throne file holds four pages of this size, laid once from this corner. */
export const THRONE_FILE = { columns: 64, rows: 128, pages: 4, left: 192, top: 448 } as const

const LAYER_BYTES = AREA_FILE.columns * AREA_FILE.rows
/** Coordinates along the map's edge where no city stands. */
const MARGIN = 3

/** The ground of the world map, read from its two files. Bytes that have not arrived read as 0: nothing there. */
export class Terrain {
  areaBytes: Uint8Array = new Uint8Array()
  /** The paving, which no city may stand on. */
  ThroneTerrain1: Uint8Array = new Uint8Array()
  /** Drawn under level 1. */
  ThroneTerrain2: Uint8Array = new Uint8Array()
  /** These two pages are part of the file, but nothing draws them. */
  ThroneFloor: Uint8Array = new Uint8Array()
  ThroneUnit: Uint8Array = new Uint8Array()

  parseCenterData(bytes: Uint8Array, rows: number, cols: number): void {
    const page = (index: number) => bytes.subarray(index * rows * cols, (index + 1) * rows * cols)
    this.ThroneTerrain1 = page(0)
    this.ThroneTerrain2 = page(1)
    this.ThroneFloor = page(2)
    this.ThroneUnit = page(3)
  }

  /** Layer 0 is the floor; layer 1 is what stands on it, and falls back to layer 2. */
  getLayerData(layer: 0 | 1, x: number, y: number): number {
    const index = areaIndex(x, y) + layer * LAYER_BYTES
    return this.areaBytes[index] || (layer === 1 && this.areaBytes[index + LAYER_BYTES]) || 0
  }

  /** No kind of floor makes a tile unusable. */
  checkTerrainTileIsPlain(_tileIndex: number): boolean {
    return true
  }

  /** Both bounds are inclusive, so the last row and column repeat the first. */
  verifyThroneDataPos({ x, y }: Coord): boolean {
    const { left, top, columns, rows } = THRONE_FILE
    return (x + y) % 2 === 0 && x >= left && x <= left + 2 * columns && y >= top && y <= top + rows
  }

  getThroneDataIndex(x: number, y: number): number {
    const { left, top, columns, rows } = THRONE_FILE
    return ((y - top) % rows) * columns + (Math.floor((x - left) / 2) % columns)
  }

  /** 0 outside the throne area. */
  getThroneData(level: 1 | 2, x: number, y: number): number {
    const page = level === 1 ? this.ThroneTerrain1 : this.ThroneTerrain2
    return (this.verifyThroneDataPos({ x, y }) && page[this.getThroneDataIndex(x, y)]) || 0
  }

  /** Whether the ground lets a city stand here: off the map's edge, without scenery or throne paving. */
  isOpenGround(x: number, y: number): boolean {
    const isInside = x >= MARGIN && y >= MARGIN && x < Tile_Count_X - MARGIN && y < Tile_Count_Y - MARGIN
    return (
      isInside &&
      this.checkTerrainTileIsPlain(y * Tile_Count_X + x) &&
      this.getLayerData(1, x, y) === 0 &&
      this.getThroneData(1, x, y) === 0
    )
  }
}

/** A tile's byte within one layer of the area file. */
export const areaIndex = (x: number, y: number): number =>
  (y % AREA_FILE.rows) * AREA_FILE.columns + (Math.floor(x / 2) % AREA_FILE.columns)
