import { Tile_Count_X, tileCentre } from '@/core/world'
import { FWSAssertCaches } from '@/display/assets'
import { type Node, Sprite } from '@/engine'
import { ATLAS, WORLDMAP_TILE } from '../pools/config'
import { WorldMapDisplayPools } from '../pools/WorldMapDisplayPools'
import { WorldMapTerrain } from '../WorldMapTerrain'
import { TerrainTileMap } from './frames'

/** Neighbouring tiles overlap a little, so that no seam shows. */
const OVERLAP = 1.025

/** The two levels of ground around the throne, as pooled nodes over the floor. */
export class ThroneGround {
  /** The nodes of each level, by tile index. */
  private readonly drawThroneTerrain1 = new Map<number, Node>()
  private readonly drawThroneTerrain2 = new Map<number, Node>()
  private readonly pools = WorldMapDisplayPools.getInstance()

  constructor(private readonly container: Node) {}

  tryDrawThroneTerrainLevel1(x: number, y: number): void {
    this.drawTerrainTile(1, this.drawThroneTerrain1, x, y)
  }

  tryDrawThroneTerrainLevel2(x: number, y: number): void {
    this.drawTerrainTile(2, this.drawThroneTerrain2, x, y)
  }

  /** Gives the nodes of all other tiles back to the pool. */
  keepOnly(isSeen: (x: number, y: number) => boolean): void {
    for (const drawn of [this.drawThroneTerrain1, this.drawThroneTerrain2])
      for (const [index, node] of drawn) {
        if (isSeen(index % Tile_Count_X, Math.floor(index / Tile_Count_X))) continue
        this.pools.putNodeByKey(node, WORLDMAP_TILE)
        drawn.delete(index)
      }
  }

  private drawTerrainTile(level: 1 | 2, drawn: Map<number, Node>, x: number, y: number) {
    const name = TerrainTileMap[WorldMapTerrain.getThroneData(level, x, y)]
    const index = y * Tile_Count_X + x
    if (!name || drawn.has(index)) return
    const frame = FWSAssertCaches.getSpriteFrame(name, ATLAS.floors)
    const node = frame && this.pools.getNode(WORLDMAP_TILE)
    if (!node) return
    node.getComponent(Sprite)!.spriteFrame = frame
    node.position = tileCentre({ x, y })
    node.scale = OVERLAP
    node.zIndex = level === 1 ? 2 : 1
    this.container.addChild(node)
    drawn.set(index, node)
  }
}
