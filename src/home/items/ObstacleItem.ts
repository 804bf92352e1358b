/*
 * Shows an obstacle from its table row and covers it while its cell is locked. The record comes in
 * through UpdateUserItem; the lock is worked out anew from it whenever the figure is shown or the
 * areas change.
 */
import { GameDefine } from '@/core/const'
import { TABLE } from '@/core/table'
import { GameTools } from '@/core/tools'
import type { PointData } from '@/data/home'
import { BaseItem } from './BaseItem'

const { Obstacle } = GameDefine.MapPointType

/** What has to be cleared away before anything can be built there. */
export class ObstacleItem extends BaseItem {
  override ItemMPType = Obstacle
  PointData: PointData | null = null

  UpdateUserItem(record: PointData): void {
    // Stored before the figure is requested, because isLocked reads the cell from it.
    this.PointData = record
    const row = TABLE.getTableDataById('init_obstacle', record.getPTData(Obstacle)?.Id ?? '')
    // Without a row the new record is kept, but size and figure stay as they were.
    if (!row) return
    this.ItemId = row.id
    this.Width = row.width
    this.Height = row.height
    this.WorkerOffset = row.worker_offset
    this.UpdateItemNodePos(this.ItemNode)
    this.showFigure(`ko_prefab/building/${row.resource}`)
  }

  override figureShown(): void {
    this.coverFigure(this.isLocked)
  }

  override AreaUpdate(): void {
    super.AreaUpdate()
    this.coverFigure(this.isLocked)
  }

  private get isLocked() {
    // Without a record, -1 is asked for as the cell.
    return !GameTools.CheckFreenPoints(this.PointData?.PosId ?? -1)
  }
}
