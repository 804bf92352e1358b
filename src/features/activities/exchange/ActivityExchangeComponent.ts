import { GameDefine, MvcMsgs } from '@/core/const'
import type { Label, Node } from '@/engine'
import { service } from '@/framework/service'
import type { EntryList } from '@/ui/lists'
import type { ActivityConfig } from '../model/records'
import { ActivityView } from '../views/ActivityView'
import { timeLeftText } from '../views/drawing'
import { ActivityExchangeCellComponent } from './ActivityExchangeCellComponent'

/** The `jumpTo` of exchanges whose tokens come from the air drop, and that activity. */
const TO_AIR_DROP = '2'
const AIR_DROP = 58

/** An exchange activity: its rows, the time left, and the way to more tokens. */
export class ActivityExchangeComponent extends ActivityView {
  list!: EntryList
  countdownLabel!: Label
  goButton!: Node

  override cpnUpdate1000MS(): void {
    this.updateTime()
  }

  updateTime(): void {
    if (this.activity) this.countdownLabel.text = timeLeftText(this.activity)
  }

  goBtnClick(): void {
    if (this.activity?.jumpTo === TO_AIR_DROP)
      MvcMsgs.send(MvcMsgs.Names.MVC_ACTIVITY_SET_SOME_ACTIVITY, AIR_DROP)
    else service('exchange').tryShowByGiftShopTabType(GameDefine.GiftShopTabType.ACTIVITY_GIFT)
  }

  protected override open({ id }: ActivityConfig): void {
    this.updateTime()
    this.goButton.active = service('exchange').canPay
    const trades = service('activity').getExchangeActivityShowArr(id)
    this.list.show(trades, ActivityExchangeCellComponent, (row, target) => row.init(id, target))
  }
}
