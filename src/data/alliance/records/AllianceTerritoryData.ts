import type { ReplyOf } from '#/protocol'
import type { BuildingEntry } from '#/protocol/territory'
import { EventId } from '@/core/const'
import { TABLE } from '@/core/table'
import { EVENT } from '@/framework/events'
import { service } from '@/framework/service'
import { RequestId } from '@/net/ids'
import { eachEntry } from '../../store'
import type { AllianceTerritoryBuildType } from '../AllianceCommon'
import { AllianceTerritoryItemData } from './AllianceTerritoryItemData'

/** What the alliance has built on the world map, or could: one record for each row of the table. */
export class AllianceTerritoryData {
  /** In ascending order of their ids. */
  readonly all = Object.values(TABLE.getTableGroup('alliance_building') ?? {}).map(
    row => new AllianceTerritoryItemData(row),
  )

  getTerritoryItemDataById(id: number | string): AllianceTerritoryItemData | undefined {
    return this.all.find(building => building.Id === Number(id))
  }

  /** For 0 it is the first building that doesn't stand on the map. */
  getTerritoryItemDataByUid(uid: number | string): AllianceTerritoryItemData | undefined {
    return this.all.find(({ Uid }) => Uid === Number(uid))
  }

  getTerritoryItemIdArrByType(type: AllianceTerritoryBuildType): number[] {
    return this.all.filter(({ Type, IsVisible }) => Type === type && IsVisible).map(({ Id }) => Id)
  }

  /** `done` runs however the request ends, and hears whether the records are up to date. */
  sendCmdGetTerritoryInfo(done?: (isFetched: boolean) => void): void {
    const asked = new Map(this.all.map(building => [building, building.lastEntry]))
    // A reply to a request resent after a reconnect may be older than a push.
    const isUnchanged = ({ id }: BuildingEntry) => {
      const building = this.getTerritoryItemDataById(id)
      return building && building.lastEntry === asked.get(building)
    }
    service('net').send(RequestId.ALLIANCE_GET_TERRITORY, {}, ({ data }) => {
      if (data) this.handleServerData({ infos: data.infos?.filter(isUnchanged) })
      done?.(data !== undefined)
    })
  }

  handleServerData({ infos }: ReplyOf<'ALLIANCE_GET_TERRITORY'>): void {
    if (!infos) return
    eachEntry(infos, 'infos', entry => this.handleSingleServerData(entry))
    EVENT.emit(EventId.AllianceTerritoryDataUpdate)
  }

  handleSingleServerData(entry: BuildingEntry): void {
    this.getTerritoryItemDataById(entry.id)?.setServerInfo(entry)
  }
}
