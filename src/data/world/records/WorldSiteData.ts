import type { SiteRecord } from '#/protocol/worldSites'
import type { GameDefine } from '@/core/const'
import { LOCAL } from '@/core/local'
import { type RowOf, TABLE } from '@/core/table'
import { WorldOwnerData } from './WorldOwnerData'

/** A stronghold that alliances fight for. */
export class WorldSiteData {
  PointId?: number
  DistrictId?: number
  /** The district's row. */
  DistrictData?: RowOf<'district'>
  readonly Owner = new WorldOwnerData()
  X?: number
  Y?: number
  State?: GameDefine.WorldSiteState
  /** When the state ends, in server seconds. */
  Time?: number
  /** The name that the site's holders gave it. */
  SiteName = ''
  /** The alliance it counts for, which need not be the owner's while it is fought over. */
  TureOwnerAid = 0

  /** Never empty, where the district has a name. */
  get SiteUserName(): string {
    return this.SiteName || LOCAL.getText(this.DistrictData?.name_default ?? '')
  }

  UpdateData(data: SiteRecord): void {
    this.DistrictId = data.bornArea
    this.DistrictData = TABLE.getTableDataById('district', String(data.bornArea))
    this.PointId = data.pointId
    this.Owner.UpdateData(data.owner)
    this.X = data.x
    this.Y = data.y
    this.State = data.state
    this.Time = data.time
    this.SiteName = data.wonderName ?? ''
    this.TureOwnerAid = Number(data.activityAid ?? 0)
  }
}
