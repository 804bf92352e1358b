import { BinDataFlags, TERRAIN_FILES, Terrain, THRONE_FILE } from '@/core/world'
import { areaFile } from './area'
import { throneFile } from './throne'

const SEED = 20190305

const area = areaFile(SEED)
const throne = throneFile()

/** The two files that clients download, by name. */
export const terrainFiles: ReadonlyMap<string, Uint8Array> = new Map([
  [TERRAIN_FILES[BinDataFlags.Area], area],
  [TERRAIN_FILES[BinDataFlags.Throne], throne],
])

/** The same ground for the server: `terrain.isOpenGround(x, y)`. */
export const terrain = new Terrain()
terrain.areaBytes = area
terrain.parseCenterData(throne, THRONE_FILE.rows, THRONE_FILE.columns)
