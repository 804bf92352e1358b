import { GameDefine } from '@/core/const'
import { FakeActivityId } from '@/core/const/activities'
import { DATA } from '@/data'
import { MONTHLYCARD_GIFT_ID_2 } from '@/features/offers'
import { service } from '@/framework/service'
import { tip, UI } from '@/ui'
import { chooseCount } from '@/ui/items/chooseCount'

const OFFER_CLOSED = 'skin_get_toast_001'
const NO_ACTIVITY = 'skin_get_toast_002'
/** Activities: one with a panel of its own, and the throne battle, which the server never lists. */
const FESTIVAL = 64
const THRONE = 38

/** The ways from a page of looks to where a look is got. */
export const ChangeSkinController = {
  openActivity(activityId?: number): void {
    const activity = activityId ? service('activity').getActivityByActivityId(activityId) : null
    if (activityId && activity) {
      const entrance = String(activity.festivalEntrance)
      if (activityId === FESTIVAL) UI.OpenUI('ActivityPanelNew', undefined, entrance)
      else UI.OpenUI('ActivityPanel', { activityId }, entrance)
    } else if (activityId === THRONE && DATA.UserData.FunctionOn(GameDefine.FunctionKey.world_throne))
      UI.OpenUI('ActivityPanel', { activityId: FakeActivityId.ThroneBattle })
    else tip(NO_ACTIVITY)
  },

  /** Offers exactly one. */
  openGoldBuy(shopId?: number): void {
    const shopConfig = shopId ? service('shop').getShopConfigByShopId(shopId) : undefined
    if (shopConfig)
      chooseCount({
        shopConfig,
        shopItemNums: 1,
        maxCounts: 1,
        minCounts: 1,
        defaultCounts: 1,
      })
  },

  openGiftShop(offerId?: number): void {
    if (offerId) service('exchange').tryShowByGiftId(offerId)
    else tip(OFFER_CLOSED)
  },

  sellsPatches: (offerId?: number): boolean =>
    Boolean(offerId && service('exchange').isSkinPatchCanBuyById(offerId)),

  openPatchOffer(offerId: number): void {
    if (ChangeSkinController.sellsPatches(offerId)) UI.OpenUI('SkinGiftPanel', offerId)
    else tip(OFFER_CLOSED)
  },

  /** The card that brings a castle skin runs or is for sale. */
  showsMonthCard: (): boolean => Boolean(service('exchange').isMonthlyCardShowById(MONTHLYCARD_GIFT_ID_2)),

  openMonthCard(): void {
    if (ChangeSkinController.showsMonthCard()) service('exchange').openMonthlyCard()
    else tip(OFFER_CLOSED)
  },
}
