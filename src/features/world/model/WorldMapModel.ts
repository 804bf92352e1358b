import type { ParamsOf } from '#/protocol'
import type { MapPoint } from '#/protocol/worldPoints'
import { send } from '@/core/const/messages/WorldMapMsgs'
import { type Coord, footprint, liftOf, sameCoord, tileCentre, WorldMapEntityType } from '@/core/world'
import { DATA } from '@/data'
import { host } from '@/engine'
import { service, singleton } from '@/framework/service'
import { isTileOf, type TileEntity } from '@/ui/worldMap/TileEntity'
import { MARCHES } from '../marches/Marches'
import { InitMapState } from '../WorldMapCommon'
import { WorldMapTerrain } from '../WorldMapTerrain'
import { contentOf, sameRecord } from './contentOf'
import { ViewBoxLoader } from './ViewBoxLoader'
import { cityInfo, enemyInfo, resourceInfo, throneInfo } from './viewRecords'
import { WorldGrid } from './WorldGrid'

/** Milliseconds for which a tile is fresh after the server has last reported it. */
const FRESH = 10_000
/** Milliseconds after which a tile that the server no longer reports is dropped. */
const STALE = 6000

/** What the client knows of the world map: the tiles around the camera. */
export class WorldMapModel extends WorldGrid {
  initMapState = InitMapState.Never
  /** Whether the overlay's small map is unfolded; it stays so from one visit to the next. */
  miniMapShow = true
  private readonly loader = new ViewBoxLoader(this)

  static getInstance(): WorldMapModel {
    return service('worldMapModel')
  }

  purge(): void {
    this.loader.forget()
  }

  // ── loading ──

  /** Loads the view box around a tile, unless the last one is recent and near. Width and height count tiles. */
  updateWorldMapData(centerCoord: Coord, serverId: number, width: number, height: number): void {
    this.loader.load({ centerCoord, serverId, width, height })
  }

  /** Asks for the part around the camera again, however recent the last request is. */
  reload(ended: () => void): void {
    this.loader.reload(ended)
  }

  /** Drops the tiles and the answers that are on their way. The next load is never skipped. */
  forgetView(): void {
    this.loader.forget()
    this.entities.clear()
  }

  /** A record that repeats a fresh tile leaves it and its views alone, unless it is forced. */
  updateTileInfo(pointInfo: MapPoint, forceUpdate = false): void {
    const { k, x, y, pointType: type } = pointInfo
    const serverId = Number(k ?? this.SelfServerId)
    const id = this.getTileIdByCoord(x, y, serverId)
    const previous = this.entities.get(id)
    if (type === WorldMapEntityType.Blank) return this.remove(previous)
    const content = contentOf(pointInfo)
    if (!content) return
    const now = host().now()
    const isKnown = previous?.type === type && sameRecord(previous.extData, content.extData)
    if (!forceUpdate && isKnown && now - previous.stampTime < FRESH) {
      previous.stampTime = now
      return
    }
    this.remove(previous)
    const centre = tileCentre(pointInfo)
    this.entities.set(id, {
      id,
      type,
      serverId,
      ...content,
      tileX: x,
      tileY: y,
      screenX: centre.x,
      screenY: centre.y + liftOf(content.tileArea),
      stampTime: now,
      pointId: pointInfo.id,
    })
  }

  /** Removes what the reply to a request of that time has left out of its area: it went without a push. */
  dropUnlisted({ x, y, width, height }: ParamsOf<'GET_TERRITORY_INFO'>, askedAt: number): void {
    for (const tile of this.entities.values()) {
      const isListed = Math.abs(tile.tileX - x) <= width && Math.abs(tile.tileY - y) <= height
      if (isListed && tile.stampTime < askedAt) this.remove(tile)
    }
  }

  /** Removes a tile that is stale, or a monster whose time is over. */
  clearExpiredTileInfo(tileId: number): void {
    const tile = this.entities.get(tileId)
    if (!tile) return
    const hasLeft =
      isTileOf(tile, WorldMapEntityType.Monster) &&
      Number(tile.extData.expireTime) < DATA.ServerTime &&
      enemyInfo(tile) !== undefined
    if (hasLeft || tile.stampTime + STALE < host().now()) this.remove(tile)
  }

  private remove(tile: TileEntity | undefined) {
    if (!tile) return
    send('WorldMapRemoveTileNode', tile)
    this.entities.delete(tile.id)
  }

  // ── what stands where ──

  getMapEntityTypeByRileId(tileId: number): WorldMapEntityType {
    return this.entities.get(tileId)?.type ?? WorldMapEntityType.Blank
  }

  getCityInfoByTileId(tileId: number) {
    return cityInfo(this.entities.get(tileId), this.SelfServerId)
  }

  getEnemyInfoByTileId(tileId: number) {
    return enemyInfo(this.entities.get(tileId))
  }

  getThroneInfoByTileId(tileId: number) {
    return throneInfo(this.entities.get(tileId))
  }

  getResourceInfoByTileId(tileId: number) {
    const tile = this.entities.get(tileId)
    return resourceInfo(tile, tile && MARCHES.gatheringAt({ x: tile.tileX, y: tile.tileY })?.gatherSpeed)
  }

  /** False when a 2 × 2 object covers one of the tiles. Nine tiles are counted from their top, four from their foot. */
  checkTileAvailable(x: number, y: number, _serverId?: number, tileArea = 1): boolean {
    const tiles = footprint({ x, y: tileArea === 9 ? y + 4 : y }, tileArea)
    return tiles.every(tile => !this.getHostTile(tile.x, tile.y))
  }

  /** Whether a city may stand on the tile. */
  checkIsPlainTile(x: number, y: number, includeSelfCity = false): boolean {
    const { WorldCoord } = DATA.UserData
    if (!WorldMapTerrain.isOpenGround(x, y)) return false
    if (this.getTileInfoByCoord(x, y) && !(includeSelfCity && sameCoord({ x, y }, WorldCoord))) return false
    const hosts = footprint({ x, y: y + 2 }, 4).filter(host => host.y > y && !sameCoord(host, WorldCoord))
    return !hosts.some(host => {
      const tile = this.getTileInfoByCoord(host.x, host.y)
      return tile?.type === WorldMapEntityType.City && tile.tileArea === 4
    })
  }

  /** The same for a city with a castle skin, which covers 2 × 2 tiles. */
  checkIsPlainTile4(x: number, y: number, includeSelfCity = false): boolean {
    return footprint({ x, y }, 4).every(tile => this.checkIsPlainTile(tile.x, tile.y, includeSelfCity))
  }
}

export const WMM = singleton('worldMapModel', () => new WorldMapModel())

// For the developer's console.
Object.assign(globalThis, { WMM })
