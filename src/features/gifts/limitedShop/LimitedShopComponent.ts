/*
 * Shows the goods, the refresh buttons and the countdown from the player's data, and asks the
 * server for new goods. A refresh answer goes into that data first and then out as
 * LimitedShopUpdate, which brings UpdateView round to redraw everything. The countdown runs apart
 * from this, once a second.
 */
import { EventId } from '@/core/const'
import { SETTING } from '@/core/const/settings'
import { LOCAL } from '@/core/local'
import { setting } from '@/core/table'
import { GameTools } from '@/core/tools'
import { ladderPrice } from '@/core/tools/rules/goods'
import { DATA } from '@/data'
import type { Button, Label, Node } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { EVENT, hearing } from '@/framework/events'
import { RequestId } from '@/net'
import { agreeOnPrice, CONFIRM, tip } from '@/ui'
import { Asker } from '@/ui/controls'
import type { EntryList } from '@/ui/lists'
import { LimitedShopCellComponent } from './LimitedShopCellComponent'

/** The gift shop's tab with a few cheap goods for gold, which the player can have swapped for others. */
export class LimitedShopComponent extends ComponentBase {
  static override readonly hears = hearing<LimitedShopComponent>({
    UserData_Update: 'UpdateView',
    LimitedShopUpdate: 'UpdateView',
  })

  list!: EntryList
  BtnRefreshFree!: Node
  BtnRefreshPay!: Button
  LabRefreshPrice!: Label
  LabRefreshTime!: Label
  /** Counts down to the shop's opening, and then to its end. */
  timeLabel!: Label

  private readonly asker = new Asker(this)
  /**
   * Gold for the next refresh, set by UpdateView and read again by the paid button.
   */
  private refreshPrice = 0

  override cpnEnable(): void {
    this.UpdateView()
  }

  override cpnUpdate1000MS(): void {
    const { StartTime, EndTime } = DATA.UserData.LimitedShopData
    const now = DATA.ServerTime
    // Before StartTime the wait runs to the opening, afterwards to EndTime. Once EndTime is
    // reached, `now < until` fails and the label goes blank.
    const [text, until] = now < StartTime ? ['shop_limit_leave', StartTime] : ['wonder_012', EndTime]
    this.timeLabel.text =
      now < until ? LOCAL.getText(text, GameTools.getSimpleTimeShow(until - now, true)) : ''
  }

  onFreeRefreshClick(): void {
    this.SendRefreshToServer(0)
  }

  onPayRefreshClick(): void {
    if (DATA.UserData.Resource.Gold < this.refreshPrice) return tip('100130')
    const ask = (price: number, agree: () => void) => {
      const question = LOCAL.getText('shop_limit_toast_001', price)
      CONFIRM.ShowView(question, LOCAL.getText('share_bottle_005'), this, agree)
    }
    // The price is passed as a function because UpdateView may change the field while the question
    // is open.
    agreeOnPrice(
      () => this.refreshPrice,
      ask,
      () => this.SendRefreshToServer(1),
    )
  }

  UpdateView(): void {
    // Two counters are at work: the free refreshes used choose which button shows, and the total
    // used sets the price and the limit.
    const { TimeLimitShopFreeRefresh: freeUsed, TimeLimitShopTotalRefresh: used } = DATA.UserData
    const [free, most] = [setting(SETTING.limitedShopFreeRefreshes), setting(SETTING.limitedShopRefreshes)]
    this.BtnRefreshFree.active = freeUsed < free
    this.BtnRefreshPay.node.active = freeUsed >= free
    this.BtnRefreshPay.interactable = used < most
    // With 1 free refresh and 3 used in all, the ladder is asked for step 2. While the total is
    // below the free number, the price is 0.
    this.refreshPrice =
      used < free
        ? 0
        : ladderPrice(GameTools.getDataConfigData(SETTING.limitedShopRefreshPrices), used - free)
    this.LabRefreshPrice.text = String(this.refreshPrice)
    this.LabRefreshTime.text = `${LOCAL.getText('shop_limit_refresh')}${most - used}/${most}`
    const { ShopIds } = DATA.UserData.LimitedShopData
    this.list.show(ShopIds, LimitedShopCellComponent, (cell, shopId) => cell.UpdateItem(shopId))
    // Sets the countdown at once instead of leaving the old text until the next second.
    this.cpnUpdate1000MS()
  }

  private SendRefreshToServer(isPay: 0 | 1) {
    this.asker.send(RequestId.LimitedShopRefresh, { isPay }).always(({ data }) => {
      // A failed request leaves the goods and counters as they were.
      if (!data) return
      DATA.UserData.UpdateLimitedShopData(data)
      EVENT.emit(EventId.LimitedShopUpdate)
    })
  }
}
