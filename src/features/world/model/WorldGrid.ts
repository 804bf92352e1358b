import type { TileHit } from '@/core/const/messages/WorldMapMsgs'
import {
  type Coord,
  isAreaBorder,
  isOnGrid,
  liftOf,
  Tile_Count_X,
  Tile_Count_Y,
  Tile_H,
  Tile_W,
  tileAt,
  tileCentre,
  tileIdOf,
} from '@/core/world'
import { DATA } from '@/data'
import { type Point, point, type Rect, rect, rectsMeet } from '@/engine'
import { FWS2DUtils } from '@/framework/tool'
import type { TileEntity } from '@/ui/worldMap/TileEntity'
import { Server_Offset } from '../WorldMapCommon'

/** The part of the map that was last asked of the server. */
export interface ViewBox {
  centerCoord: Coord
  serverId: number
  /** In tiles. */
  width: number
  height: number
  /** Client milliseconds. */
  timestamp: number
}

/** A march's line, in map pixels. */
interface Line {
  screenStartX: number
  screenStartY: number
  screenEndX: number
  screenEndY: number
}

const MAP = { width: (Tile_W * Tile_Count_X) / 2, height: (Tile_H * Tile_Count_Y) / 2 }
const BLOCK = { width: MAP.width + Server_Offset, height: MAP.height + Server_Offset }
/** A view box this small, or this near the map's left edge or beyond its lower one, counts as showing everything. */
const SLACK = 100

type Offsets = readonly (readonly [x: number, y: number])[]
/** Where the host of an object that covers a tile may lie, in the order of preference. */
// biome-ignore format: a table
const HOSTS_OF_4: Offsets = [[-1, 1], [1, 1], [0, 0], [0, 2]]
// biome-ignore format: a table
const HOSTS_OF_9: Offsets = [[0, 0], [-1, 1], [1, 1], [-2, 2], [0, 2], [2, 2], [-1, 3], [1, 3], [0, 4]]

/** Where things lie on the map: tile ids, map pixels, and which loaded object covers a tile. */
export class WorldGrid {
  /** Servers are merged: every tile id and position is that of the own server. */
  readonly mergeServer = true
  readonly SelfServerId = DATA.UserData.ServerId
  /** The highest server id. */
  readonly Server_Count = 4090
  /** The blocks of the servers in the pixel plane. Only the own one exists. */
  ServerMatrix: Point[] = []
  WorldMapLeftTop = point()
  worldMapRightBottom = point()
  lastUpdateInfo: ViewBox = { centerCoord: { x: 0, y: 0 }, serverId: 0, width: 10, height: 20, timestamp: 0 }
  /** The loaded tiles that hold something, by tile id. */
  readonly entities = new Map<number, TileEntity>()

  constructor() {
    this.createServerMatrix()
  }

  createServerMatrix(): void {
    this.ServerMatrix = [point(0, 0)]
    this.WorldMapLeftTop = point(0, 0)
    this.worldMapRightBottom = point(MAP.width, -MAP.height)
  }

  getTileIdByCoord(x: number, y: number, serverId = this.SelfServerId): number {
    return tileIdOf(x, y, this.mergeServer ? this.SelfServerId : serverId)
  }

  /** Finds only the host tile of a large object; see `getHostTile`. */
  getTileInfoByCoord(x: number, y: number, serverId?: number): TileEntity | undefined {
    // A coordinate off the grid would get the id of another tile.
    return isOnGrid(x, y) ? this.entities.get(this.getTileIdByCoord(x, y, serverId)) : undefined
  }

  /** The tile's centre. With `showType` 1 it is the centre of what stands there, or of the own city if it moved there. */
  getWorldPosByCoord(coord: Coord, serverId?: number, showType = 0): Point {
    const position = tileCentre(coord)
    if (showType !== 1) return position
    const ownArea = DATA.UserData.UsingCastleFace > 0 ? 4 : 1
    position.y += liftOf(this.getTileInfoByCoord(coord.x, coord.y, serverId)?.tileArea ?? ownArea)
    return position
  }

  getWorldPosByCoord2(coord: Coord): Point {
    return tileCentre(coord)
  }

  /** -1 outside the own server's block. */
  getCoordServerId({ x, y }: Point): number {
    return x >= 0 && x < BLOCK.width && y <= 0 && y > -BLOCK.height ? this.SelfServerId : -1
  }

  getCoordByWorldPos(position: Point): TileHit {
    const serverId = this.getCoordServerId(position)
    const { x, y } = tileAt(position)
    return { serverId, x, y, flag: serverId < 0 ? -1 : isOnGrid(x, y) ? 0 : 1 }
  }

  /** The host of the 2 × 2 object that covers the tile. */
  getHostTile(x: number, y: number) {
    return this.findHost(x, y, HOSTS_OF_4, 4)
  }

  /** The host of the 3 × 3 object that covers the tile. */
  get9AreaTile(x: number, y: number) {
    return this.findHost(x, y, HOSTS_OF_9, 9)
  }

  /** The host of the large object that covers the tile. */
  hostOf({ x, y }: Coord) {
    return this.getHostTile(x, y) ?? this.get9AreaTile(x, y)
  }

  private findHost(x: number, y: number, offsets: Offsets, tileArea: number) {
    const found = offsets.find(([dx, dy]) => this.getTileInfoByCoord(x + dx, y + dy)?.tileArea === tileArea)
    return found && { x: x + found[0], y: y + found[1], serverId: this.SelfServerId }
  }

  CheckIsAreaBorder({ x, y }: Coord): boolean {
    return isAreaBorder(x, y)
  }

  /** Whether the tile lies in the view box, widened by `offset` pixels. */
  checkCoordIsInView(coord: Coord, offset = 300): boolean {
    const box = this.viewRect()
    const { x, y } = tileCentre(coord)
    return !box || rectsMeet(box, rect(x - offset, y - offset, 2 * offset, 2 * offset))
  }

  /** Whether the march's line touches the view box. */
  checkMarchIsInView({ screenStartX, screenStartY, screenEndX, screenEndY }: Line): boolean {
    const box = this.viewRect()
    const [start, end] = [point(screenStartX, screenStartY), point(screenEndX, screenEndY)]
    return (
      !box || rectsMeet(box, rect(start.x, start.y)) || FWS2DUtils.checkLineAndRectIntersect(start, end, box)
    )
  }

  /** Undefined while everything counts as in view. */
  private viewRect(): Rect | undefined {
    const { centerCoord, width, height } = this.lastUpdateInfo
    const { x, y } = tileCentre(centerCoord)
    const box = rect(x - (width * Tile_W) / 2, y - (height * Tile_H) / 2, width * Tile_W, height * Tile_H)
    return Math.min(box.width, box.height, box.x) < SLACK || box.y < -MAP.height - SLACK ? undefined : box
  }
}
