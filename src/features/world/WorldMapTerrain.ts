import { BinDataFlags, TERRAIN_FILES, Terrain, THRONE_FILE } from '@/core/world'
import { GLOBAL } from '@/data'
import { LoaderTask } from '@/display/assets'
import { LoadManager } from '@/ui'

/** Its files load with the first visit to the map, and stay for the whole run. */
export const WorldMapTerrain = new Terrain()

/** Downloads one of the two terrain files. */
export class WorldMapBinLoader extends LoaderTask {
  readonly key: string

  constructor(private readonly flag = BinDataFlags.Area) {
    super('WorldMapBinLoader')
    this.key = TERRAIN_FILES[flag]
  }

  protected load(fail: () => void): void {
    LoadManager.load(`${GLOBAL.ResourceUrl}/DynRes/${this.key}`, (error, bytes) => {
      if (error || !bytes) return fail()
      if (this.flag === BinDataFlags.Area) WorldMapTerrain.areaBytes = bytes
      else WorldMapTerrain.parseCenterData(bytes, THRONE_FILE.rows, THRONE_FILE.columns)
      this.callListener('onCompleted')
    })
  }
}
