import type { Reward } from '#/protocol'
import { EventId, GameDefine, MvcMsgs } from '@/core/const'
import { LOCAL } from '@/core/local'
import { TABLE } from '@/core/table'
import { GoodType } from '@/core/tools/rules/goods'
import { EVENT } from '@/framework/events'
import { service } from '@/framework/service'
import { UI } from '@/ui'
import type { Good } from './ShopController'

const { ItemType } = GameDefine
/** The reward panel offers no way to the bag for these. */
const WITHOUT_BAG_BUTTON = [ItemType.Oil, ItemType.Food, ItemType.CastleFace]

/** Shows what was bought, and tells the panels that waited for it. */
export function announcePurchase(
  good: Good,
  serverReward: Reward,
  { showReward, isVip }: { showReward: boolean; isVip: boolean },
): void {
  const item = TABLE.getTableDataById('item', good.item_id ?? 0)
  if (item && !WITHOUT_BAG_BUTTON.includes(item.type)) {
    // An open gift panel gives the item away at once, and then wants no reward panel.
    const gift = { can: true, itemId: item.id, amount: serverReward.items?.[0]?.itemCount ?? 0 }
    if (!isVip) MvcMsgs.send(MvcMsgs.Names.IS_SEND_ROSE_ALIVE, gift)
    const callBack = () => service('bag').ShowView_Detail(item.id)
    if (showReward && gift.can)
      UI.OpenUI('CommonRewardPanel', {
        serverReward,
        isPay: false,
        btnName: LOCAL.getText('101171'),
        canclose: true,
        callBack,
      })
  } else if (showReward && (isVip || good.type !== GoodType.Experience)) {
    UI.OpenUI('CommonRewardPanel', { serverReward, isPay: false })
  }
  EVENT.emit(EventId.Item_Buy_CallBack)
  MvcMsgs.send(MvcMsgs.Names.GOLD_BUY_ITEM_SUC, item)
  MvcMsgs.send(MvcMsgs.Names.MVC_CHECK_CLOSE_GETMORE_VIEW)
}
