import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import { ManualBatchFactory } from '@/display/batch'
import { convertoDirectFlags, TileImageNames } from '@/display/terrain'
import { assets, type Node, SpriteAtlas } from '@/engine'
import { ErrorInfo, ErrorUtils } from '@/framework/errors'
import type { HomeMap } from './HomeMap'

const ATLAS = 'texture/test/tile_new'
const PREFIX = 'hm_'
const LAND = 'hm_land1'
const CAPACITY = 2000
/** Land is higher than sand, and covers some of it. */
const LAND_UP = 5

interface Tile {
  col: number
  row: number
  name: string | undefined
}

/** The ground: grass, a beach around it, and shallow water. It is the same on every island, and never changes. */
export class MapTerrain {
  W_COUNT = 57
  H_COUNT = 56
  TileNode: Node | null = null

  /** Lays all tiles. They are one picture, however many there are. */
  updateTerrains(this: HomeMap): void {
    assets.load(ATLAS, SpriteAtlas, (error, atlas) => {
      if (!atlas) return report(error)
      if (!this.isLive() || !this.TileNode) return
      const layer = ManualBatchFactory.creatorBatchLayer(atlas, this.TileNode, CAPACITY)
      for (const { col, row, name } of this.tiles()) {
        const sprite = ManualBatchFactory.creatorSimulationSprite()
        const { x, y } = GameTools.getNodePos({ x: col, y: row })
        const isLand = name === LAND
        sprite.setSpriteFrameFileName(isLand && col % 2 !== 0 ? 'hm_land2' : name!)
        sprite.setPositon({ x, y: isLand ? y + LAND_UP : y })
        layer.add(sprite)
      }
    })
  }

  /** The topmost first: land before the shore, and lower rows before upper ones. */
  private tiles(this: HomeMap): Tile[] {
    const tiles: Tile[] = []
    // Cells just outside the grid may have a coast.
    for (let row = this.H_COUNT; row >= -1; row--)
      for (let col = this.W_COUNT; col >= -1; col--)
        if ((col + row) % 2 === 0) tiles.push({ col, row, name: this.tileAt(col, row) })
    const isLand = ({ name }: Tile) => name === LAND
    return [...tiles.filter(isLand), ...tiles.filter(tile => tile.name && !isLand(tile))]
  }

  private tileAt(col: number, row: number): string | undefined {
    return this.getTileName(col, row) ?? (this.testSinkSea(col, row) ? 'hm_sea' : undefined)
  }

  /** Returns undefined when the cell and all its neighbours are water. */
  getTileName(col: number, row: number, prefix = PREFIX): string | undefined {
    const key = TileImageNames[convertoDirectFlags(DATA.UserData.HomeGround?.getResult(col, row))]
    return key && prefix + key
  }

  /** There is sand beyond one of the cell's edges. */
  testSinkSea(col: number, row: number): boolean {
    const steps = [-1, 1]
    return steps.some(right =>
      steps.some(down => this.getTileName(col + right, row + down) === `${PREFIX}sand`),
    )
  }
}

const report = (error: unknown) =>
  ErrorUtils.errorMessage(
    new ErrorInfo({
      errMsgInfo: error,
      funcName: 'updateTerrains',
      customInfo: 'Create Manual batch layer',
    }),
  )
