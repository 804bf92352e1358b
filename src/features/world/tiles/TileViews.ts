import { send } from '@/core/const/messages/WorldMapMsgs'
import { WorldMapEntityType } from '@/core/world'
import type { Node, Rect } from '@/engine'
import type { FMessage } from '@/framework/messages'
import { standOn } from '@/ui/worldMap/showStanding'
import type { TileEntity } from '@/ui/worldMap/TileEntity'
import { extensions, type MapLayer, type TileView } from '../extensions'
import { PREFAB } from '../pools/config'
import type { WorldMapComponent } from '../scene/WorldMapComponent'
import { cityView } from './cityView'
import { enemyViews } from './enemyViews'
import { LevelLabel } from './LevelLabel'
import { resourceView } from './resourceView'

/** A pass builds the views of no more tiles than this; the others wait for the next frame. */
const TILES_A_PASS = 3
/** Pixels by which large things count as in view before their centre is. */
const LARGE_REACH = 160

/** Gives the tiles in view their nodes, by the `TileView` of their kind. */
export class TileViews implements MapLayer {
  private readonly views: Partial<Record<number, TileView>> = Object.assign(
    { [WorldMapEntityType.City]: cityView, [WorldMapEntityType.Resource]: resourceView, ...enemyViews },
    ...extensions.map(extension => extension.tiles),
  )
  /** The tiles that have been built, also those with nothing to draw or whose prefab is still on its way. */
  private readonly shown = new Set<TileEntity>()

  constructor(private readonly scene: WorldMapComponent) {}

  /** False when the pass has built all that it may, so that tiles in view may still wait. */
  updateByList(list: Iterable<TileEntity>, view: Rect): boolean {
    let built = 0
    for (const tile of list) {
      const isShown = this.shown.has(tile)
      if (!isInView(tile, view)) {
        if (isShown) send('WorldMapRemoveTileNode', tile)
      } else if ((isShown || built < TILES_A_PASS) && this.updateTileNode(tile)) built++
    }
    return built < TILES_A_PASS
  }

  /** Shields and fires end, and gatherers come and go, while the camera rests. */
  refreshShown(): void {
    for (const tile of this.shown) this.updateTileNode(tile)
  }

  /** Monsters grow with the player, also those in view. */
  renewLevels(): void {
    for (const tile of this.shown) {
      const caption = tile.bmLabelNode && this.views[tile.type]?.level?.(tile)
      if (caption) tile.bmLabelNode!.getComponent(LevelLabel)?.show(caption)
    }
  }

  /** True when the tile is new to the view. A failure in one tile is reported and leaves the others alone. */
  private updateTileNode(tile: TileEntity): boolean {
    const isNew = !this.shown.has(tile)
    const view = this.views[tile.type]
    this.shown.add(tile)
    if (view) this.scene.functionCall('updateTileNode', () => this.draw(tile, view))
    return isNew
  }

  private draw(tile: TileEntity, view: TileView) {
    const { scene } = this
    const node = tile.node ?? this.build(tile, view)
    if (node) view.refresh?.(node, tile, scene)
  }

  private build(tile: TileEntity, view: TileView): Node | undefined {
    const { scene } = this
    const { pools, worldNode } = scene
    const path = view.prefab(tile)
    const node = path && (pools.hasPool(path) ? pools.getNode(path) : scene.prefabs.create(path))
    if (!node) return undefined
    tile.node = standOn(tile, node, worldNode.unitsNode)
    view.setUp?.(node, tile, scene)
    const caption = view.level?.(tile)
    const label = caption && pools.getNode(PREFAB.levelLabel)
    if (label) {
      tile.bmLabelNode = standOn(tile, label, worldNode.bmLabelNode)
      label.getComponent(LevelLabel)?.show(caption)
    }
    return node
  }

  onFMessage_WorldMapUpdateTile({ data }: FMessage<'WorldMapUpdateTile'>): boolean {
    const tile = data && this.scene.model.getTileInfoByCoord(data.x, data.y, data.serverId)
    if (tile && isInView(tile, this.scene.getViewportRect())) this.updateTileNode(tile)
    return true
  }

  /** The controller gives the nodes back. */
  onFMessage_WorldMapRemoveTileNode({ data }: FMessage<'WorldMapRemoveTileNode'>): boolean {
    this.shown.delete(data)
    return true
  }

  leave(): void {
    this.putListNodes([...this.shown])
  }

  putListNodes(list: TileEntity[]): void {
    for (const tile of list) if (tile.node) send('WorldMapRemoveTileNode', tile)
  }
}

function isInView({ screenX, screenY, tileArea }: TileEntity, { x, y, width, height }: Rect): boolean {
  const reach = tileArea > 1 ? LARGE_REACH : 0
  return (
    screenX >= x - reach &&
    screenX <= x + width + reach &&
    screenY >= y - reach &&
    screenY <= y + height + reach
  )
}
