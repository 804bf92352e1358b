/*
 * Two red points for the equipment tabs, one about upgrades and one about installing, both
 * answered by the `equipmentHints` service. Each lists its own events, and their common base class
 * adds the redraw message.
 */
import { EventId } from '@/core/const'
import { service } from '@/framework/service'
import { TabRedPoint } from './EventSign'

/** On a tab of equipment: it also follows the message by which the pages are redrawn. */
abstract class EquipmentRedPoint extends TabRedPoint {
  onFMessage_MVC_ARMY_EQUIP_INSTALL_VIEW_REFRESH(): boolean {
    // Only marks the sign and asks the service nothing, so the handler stays cheap however often
    // the message comes.
    this.markStale()
    return true
  }
}

export class SciencePanelArmyRedPoint extends EquipmentRedPoint {
  protected readonly changes = [
    EventId.HospitalUpdateOrderQueue,
    EventId.HospitalOrderQueueAdd,
    EventId.Resource_Update,
  ]

  protected GetRedPoint(): boolean {
    return service('equipmentHints').upgradePage()
  }
}

export class SciencePanelPowerRedPoint extends EquipmentRedPoint {
  protected readonly changes = [EventId.PlayerLevelUp, EventId.UpdateEnhance]

  protected GetRedPoint(): boolean {
    return service('equipmentHints').installPage()
  }
}
