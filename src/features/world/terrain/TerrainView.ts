import { isAreaBorder, isTile, Tile_Count_X, Tile_H, Tile_W, tileAt, tileCentre } from '@/core/world'
import { FWSAssertCaches } from '@/display/assets'
import { type BatchLayer, ManualBatchFactory, type SimulationSprite } from '@/display/batch'
import { Node, type Point, type Rect } from '@/engine'
import { ATLAS } from '../pools/config'
import type { WorldMapLayer } from '../scene/WorldMapLayer'
import { WorldMapTerrain } from '../WorldMapTerrain'
import { FloorMap, TerrainTileMap } from './frames'
import { ThroneGround } from './ThroneGround'

const TILE_SCALE = 1
const INITIAL_SPRITES = 100
/** From so many sprites on, a sweep drops up to `EVICTED_AT_ONCE` tiles that are out of view. */
const SPRITES_KEPT = 1500
const EVICTED_AT_ONCE = 500
/** Coordinates beyond the view from which scenery reaches into it. Mountains rise from below. */
const REACH = { side: 2, above: 2, below: 4 }
/** Tiles of meadow beyond the map's edges. */
const MEADOW_MARGIN = 2

/** What was drawn for one tile. */
interface TerrainRenderElement {
  x: number
  y: number
  sprites: SimulationSprite[]
}

/** Draws the ground around the camera, without a node for each tile: one batch of floors, one of scenery. */
export class TerrainView {
  private readonly world_1: BatchLayer
  private readonly world_2: BatchLayer
  private readonly throne: ThroneGround
  private readonly _curTerrainRenderElement = new Map<number, TerrainRenderElement>()

  constructor({ terrainNode, floorNode }: WorldMapLayer, farCorner: Point) {
    layMeadow(terrainNode, farCorner)
    this.world_1 = batchOn(terrainNode, ATLAS.floors)
    this.world_2 = batchOn(floorNode, ATLAS.scenery)
    this.throne = new ThroneGround(terrainNode)
  }

  get spriteCount(): number {
    return this.world_1.getSpriteCount() + this.world_2.getSpriteCount()
  }

  /** Draws the tiles in the view that aren't drawn yet. */
  updateTerrains(view: Rect): void {
    const first = tileAt({ x: view.x, y: view.y + view.height })
    const last = tileAt({ x: view.x + view.width, y: view.y })
    const [left, right] = [first.x - REACH.side, last.x + REACH.side]
    const [top, bottom] = [first.y - REACH.above, last.y + REACH.below]
    for (let y = top; y <= bottom; y++) for (let x = left; x <= right; x++) if (isTile(x, y)) this.draw(x, y)
    const isSeen = (x: number, y: number) => x >= left && x <= right && y >= top && y <= bottom
    this.throne.keepOnly(isSeen)
    if (this.spriteCount >= SPRITES_KEPT) this.evict(isSeen)
  }

  private draw(x: number, y: number) {
    this.throne.tryDrawThroneTerrainLevel2(x, y)
    this.throne.tryDrawThroneTerrainLevel1(x, y)
    const key = y * Tile_Count_X + x
    if (this._curTerrainRenderElement.has(key)) return
    const floor = TerrainTileMap[WorldMapTerrain.getLayerData(0, x, y)]
    const scenery = FloorMap[WorldMapTerrain.getLayerData(1, x, y)]
    const isBorder = isAreaBorder(x, y)
    if (!floor && !scenery && !isBorder) return
    const at = tileCentre({ x, y })
    const sprites = [
      floor && addSprite(this.world_1, ATLAS.floors, floor, at, TILE_SCALE),
      scenery && addSprite(this.world_2, ATLAS.scenery, scenery.name, at, scenery.scale),
      isBorder && addSprite(this.world_2, ATLAS.scenery, 'wm_floor_area_border', at, 1),
    ]
    this._curTerrainRenderElement.set(key, { x, y, sprites: sprites.flatMap(sprite => sprite || []) })
  }

  private evict(isSeen: (x: number, y: number) => boolean) {
    let left = EVICTED_AT_ONCE
    for (const [key, { x, y, sprites }] of this._curTerrainRenderElement) {
      if (isSeen(x, y)) continue
      for (const sprite of sprites) sprite.layer?.remove(sprite)
      this._curTerrainRenderElement.delete(key)
      if (--left === 0) return
    }
  }
}

function batchOn(parent: Node, atlas: string, repeats = false): BatchLayer {
  const node = new Node(atlas.replace('texture/', ''))
  parent.addChild(node)
  const loaded = FWSAssertCaches.SpriteAtlasCaches.get(atlas) ?? null
  return ManualBatchFactory.creatorBatchLayer(loaded, node, repeats ? 1 : INITIAL_SPRITES, repeats)
}

/** Nothing for a frame that the atlas lacks. */
function addSprite(layer: BatchLayer, atlas: string, name: string, at: Point, scale: number) {
  const frame = FWSAssertCaches.getSpriteFrame(name, atlas)
  if (!frame) return undefined
  const sprite = ManualBatchFactory.creatorSimulationSprite()
  sprite.setSpriteFrame(frame)
  sprite.setContentSize({
    width: frame.originalSize.width * scale,
    height: frame.originalSize.height * scale,
  })
  sprite.setPositon(at)
  layer.add(sprite)
  return sprite
}

/** The chequered grass under all lands: one sprite that repeats its picture over the whole map. */
function layMeadow(parent: Node, farCorner: Point) {
  const across = Math.ceil(farCorner.x / Tile_W) + 2 * MEADOW_MARGIN
  const down = Math.ceil(-farCorner.y / Tile_H) + 2 * MEADOW_MARGIN
  const centre = { x: farCorner.x / 2, y: farCorner.y / 2 }
  const meadow = addSprite(batchOn(parent, ATLAS.meadow, true), ATLAS.meadow, 'grass', centre, 1)
  meadow?.setContentSize({ width: across * Tile_W, height: down * Tile_H })
  meadow?.setUVCoord({ x: 0, y: 0 }, { width: across, height: down })
}
