/*
 * Unpacks a server point record into named fields, deriving the position id from x and y, and
 * finds its entries by type.
 */
import type { Id } from '#/protocol/core'
import type { PointRecord } from '#/protocol/home'
import { GameTools } from '@/core/tools'

export interface PTData {
  Id: Id
  Type: number
}

/** What lies on one cell besides the player's own buildings and units. */
export class PointData {
  X = 0
  Y = 0
  PosId = 0
  IM = false
  DataList: PTData[] = []

  /**
   * Absent fields reset to zero, false or an empty list, so nothing from an earlier record
   * remains.
   */
  UpdateData({ x = 0, y = 0, im = false, li = [] }: PointRecord): void {
    this.X = x
    this.Y = y
    this.PosId = GameTools.getPosIdByMapPos(x, y)
    this.IM = im
    this.DataList = li.map(({ i, t }) => ({ Id: i, Type: t }))
  }

  getPTData(type: number): PTData | undefined {
    return this.DataList.find(entry => entry.Type === type)
  }
}
