/*
 * One shared grid of filled and empty cells, from which a cell's tile picture gets its name. While
 * the switch is false no layer is ever made, so setTile does nothing.
 */
import { Tile_Count_X, Tile_Count_Y } from '@/core/world'
import { convertoDirectFlags, TerrainLayer, TileImageNames } from '@/display/terrain'

const WORLD_MAP_DYNAMIC_TERRAIN_ENABLED = false

/** An experiment that is switched off: land that taps lay on the map, with shores that fit by themselves. */
export class WorldMapDynamicTerrainModel {
  private static instance: WorldMapDynamicTerrainModel | undefined
  private layer: TerrainLayer | undefined

  static dynamicTerrainEnabled(): boolean {
    return WORLD_MAP_DYNAMIC_TERRAIN_ENABLED
  }

  static getInstance(): WorldMapDynamicTerrainModel {
    return (WorldMapDynamicTerrainModel.instance ??= new WorldMapDynamicTerrainModel())
  }

  private constructor() {
    this.clear()
  }

  clear(): void {
    // With the switch on, each call starts a new layer, and the cells laid so far are gone. The
    // layer is sized rows first, while its cells are addressed column first.
    if (WORLD_MAP_DYNAMIC_TERRAIN_ENABLED) this.layer = new TerrainLayer(Tile_Count_Y, Tile_Count_X)
  }

  setTile(col: number, row: number, empty = false): void {
    this.layer?.setCell(col, row, !empty)
  }

  getTileName(col: number, row: number, prefix = 'wm_tile_desert_'): string | undefined {
    const name = TileImageNames[convertoDirectFlags(this.layer?.getResult(col, row))]
    return name && prefix + name
  }
}
