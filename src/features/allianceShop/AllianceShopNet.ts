import { EventId, GameDefine } from '@/core/const'
import { DATA } from '@/data'
import { EVENT } from '@/framework/events'
import { NET, NO_ANSWER, RequestId, SingleRequest } from '@/net'
import { UI } from '@/ui'

/**
 * The requests of the honour shop. Each takes the shop record when it is sent: leaving the alliance replaces that
 * record, and a late reply must not fill the new one.
 */
export class AllianceShopNet {
  private readonly purchase = new SingleRequest()

  getShopData(): void {
    const { UserData } = DATA
    if (!UserData.hasAllianceFeature(GameDefine.FunctionKey.AllianceShop)) return
    const { shopData } = UserData.Alliance
    NET.send(RequestId.ALLIANCE_SHOP, {}, ({ data }) => {
      if (!data) return
      shopData.initByData(data)
      EVENT.emit(EventId.AllianceShopData)
    })
  }

  buyShopItem(shopId: number, amount: number): void {
    const { shopData } = DATA.UserData.Alliance
    this.purchase.send(RequestId.ALLIANCE_BUYSHOP, { shopId, amount }, ({ data }) => {
      if (!data) return
      if (data.reward) UI.OpenUI('CommonRewardPanel', { serverReward: data.reward, isPay: false })
      shopData.updateItemData(data)
      EVENT.emit(EventId.AllianceBuyShopItem)
    })
  }

  /** Clears the mark of new goods. */
  readShopStatus(): void {
    const { shopData } = DATA.UserData.Alliance
    NET.send(RequestId.ALLIANCE_SHOP_STATUE, {}, ({ status }) => {
      if (status !== NO_ANSWER) shopData.updateShopStatus()
    })
  }
}
