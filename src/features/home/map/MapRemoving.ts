import { LOCAL } from '@/core/local'
import { DATA } from '@/data'
import { RequestId, SingleRequest } from '@/net'
import { CONFIRM, tip } from '@/ui'
import type { BuildingItem } from '../buildings/BuildingItem'
import type { BaseItem } from '../items/BaseItem'
import type { ArmyItem } from '../units/ArmyItem'
import type { HomeMap } from './HomeMap'

/** Buildings of this group cannot be removed. */
const SPECIAL = 1000

/** Removes a building or dismisses a unit after the player has confirmed it. */
export class MapRemoving {
  private readonly removing = new SingleRequest()

  DeleteBuilding(this: HomeMap, item: BuildingItem): void {
    if (item.ItemData?.group === SPECIAL) return tip('100213')
    this.confirmRemoval(item, '100214', '101020', id =>
      this.removing.send(RequestId.DELETE_BUILDING, { id }, ({ data }) => {
        if (data?.building) DATA.UserData.dropBuilding(data.building.id)
      }),
    )
  }

  /** The unit is removed when the server's push arrives. */
  DeleteArmy(this: HomeMap, item: ArmyItem): void {
    this.confirmRemoval(item, '100215', '101021', id => this.removing.send(RequestId.DELETE_ARMY, { id }))
  }

  private confirmRemoval(item: BaseItem, question: string, title: string, remove: (id: string) => void) {
    const sure = () => item.isLive() && item.ID && remove(item.ID)
    CONFIRM.ShowView(LOCAL.getText(question), LOCAL.getText(title), this, sure)
  }
}
