import type { Id } from '#/protocol/core'
import type { PointRecord } from '#/protocol/home'
import { EventId, GameDefine } from '@/core/const'
import { TABLE } from '@/core/table'
import { EVENT } from '@/framework/events'
import { eachEntry, type LoginSteps } from '../store'
import { HomeCells, type HomeItemPoint } from './HomeCells'
import { PointData } from './PointData'

const { Obstacle } = GameDefine.MapPointType

/** What the server has put on the home map: mostly obstacles. */
export class Points {
  /** Keyed by position id. */
  readonly MapData = new Map<number, PointData>()
  private readonly obstacleCells = new HomeCells<number>()

  get HomeObstaclePoints(): ReadonlyMap<number, HomeItemPoint> {
    return this.obstacleCells.points
  }

  /** With `isInit` the list replaces all points. */
  UpdateMapDatas(list?: PointRecord[] | null, isInit = false): void {
    if (list && isInit) {
      this.MapData.clear()
      this.obstacleCells.clear()
    }
    eachEntry(list, 'updateMapDatas::data', data => this.UpdateMapData(data))
  }

  /** A point that comes without its obstacle keeps the cells blocked until `ClearObstacleMapData`. */
  UpdateMapData(data: PointRecord): void {
    const point = new PointData()
    point.UpdateData(data)
    this.MapData.set(point.PosId, point)
    const obstacle = point.getPTData(Obstacle)
    if (obstacle) this.AddObstaclePoints(point.PosId, obstacle.Id)
  }

  /** The player has cleared the obstacle. */
  ClearObstacleMapData(pos: number): void {
    this.MapData.delete(pos)
    this.obstacleCells.free(pos)
    EVENT.emit(EventId.MapPoint_Update)
  }

  private AddObstaclePoints(pos: number, obstacleId: Id) {
    const row = TABLE.getTableDataById('init_obstacle', obstacleId)
    if (row) this.obstacleCells.take(pos, pos, row.width, row.height, Obstacle)
  }

  static readonly login: LoginSteps = {
    points: (user, list) => {
      user.UpdateMapDatas(list, true)
      EVENT.emit(EventId.MapPoint_Update)
    },
  }
}
