import { TABLE } from '@/core/table'
import { AllianceTerritoryItemData } from './AllianceTerritoryItemData'

/** What the alliance has built on the world map, or could: one record for each row of the table. */
export class AllianceTerritoryData {
  private readonly buildings = new Map(
    Object.keys(TABLE.getTableGroup('alliance_building') ?? {}).map(id => [
      Number(id),
      new AllianceTerritoryItemData(Number(id)),
    ]),
  )

  get all(): AllianceTerritoryItemData[] {
    return [...this.buildings.values()]
  }

  getTerritoryItemDataById(id: number): AllianceTerritoryItemData | undefined {
    return this.buildings.get(id)
  }

  getTerritoryItemDataByUid(uid: number | string): AllianceTerritoryItemData | undefined {
    return this.all.find(building => building.Uid === Number(uid))
  }

  handleSingleServerData(data: Record<string, any>): void {
    this.buildings.get(Number(data.id))?.setServerInfo(data)
  }
}
