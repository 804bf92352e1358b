import { EventId } from '@/core/const'
import { FMessageConnectionDelegate } from '@/framework/messages'
import { service } from '@/framework/service'
import { TabRedPoint } from './EventSign'

/** On a tab of equipment: it also follows the message by which the pages are redrawn. */
abstract class EquipmentRedPoint extends TabRedPoint {
  private readonly messages = new FMessageConnectionDelegate(this)

  override cpnEnable(): void {
    super.cpnEnable()
    this.messages.connect()
  }

  override cpnDisable(): void {
    super.cpnDisable()
    this.messages.disconnect()
  }

  onFMessage_MVC_ARMY_EQUIP_INSTALL_VIEW_REFRESH(): boolean {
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
