/*
 * Applies pushes about items, boxes, exchanges and shares to the user data or to a service, then
 * emits events or shows tips. The store emits finer events of its own while it updates, and the
 * ones sent from here follow them. Services are looked up when a push arrives and may be missing.
 */
import { EventId, EventTool, MvcMsgs } from '@/core/const'
import { tip } from '@/core/local'
import { DATA } from '@/data'
import { EVENT } from '@/framework/events'
import { findService } from '@/framework/service'
import { handle } from '../dispatch'
import { RequestId, ResponseId } from '../ids'

handle(ResponseId.PUSH_TOOL, item => {
  // The store tells Item_Update_Bag or Item_ADD during this call, ahead of the Item_Update below.
  DATA.UserData.UpdateItem(item, true)
  EVENT.emit(EventId.Item_Update)
})
handle(ResponseId.PUSH_ITEMS, ({ items }) => {
  DATA.UserData.UpdateItems(items, true)
  EVENT.emit(EventId.Items_Update)
})
handle(ResponseId.PUSH_ArmyBox, box => {
  DATA.UserData.UpdataSingleArmyBox(box)
  EVENT.emit(EventId.ArmyBox_Update)
})
handle(RequestId.Get_BuildBoxesData, ({ buildboxs }) => DATA.UserData.UpdataBuildBoxs(buildboxs))
// The store emits BuildBox_ADD or BuildBox_Update itself, so nothing is added here.
handle(ResponseId.PUSH_BUILDING_BOX, box => DATA.UserData.UpdataSingleBuildBox(box))
// A push without `shareTips` leaves the earlier records as they are.
handle(ResponseId.PUSH_MAX_ITEM, ({ shareTips }) => shareTips && DATA.UserData.UpdateMaxItem(shareTips))
handle(ResponseId.PUSH_TREASURE_TIME, ({ time }) => {
  DATA.UserData.UpdateTreasureBoxTime(time)
  EventTool.emit(EventId.TreasureBoxUpdate)
})
handle(ResponseId.PUSH_FreeCoin, counters => {
  DATA.UserData.UpdateFreeCoin(counters)
  EVENT.emit(EventId.FreeCoinUpdate)
})
handle(ResponseId.PUSH_EXCHANGE, catalogue => {
  // Without the service the catalogue is not passed on, but both notices below still go out.
  findService('exchange')?.serverExchangeListPush(catalogue)
  MvcMsgs.send(MvcMsgs.Names.MVC_EXCHANGE_LIST_UPDATE)
  EVENT.emit(EventId.Exchange_Update)
})

handle(ResponseId.PUSH_SHAREBOX, ({ shareBoxs }) => {
  const welcome = findService('welcomeReward')
  // This must be asked before the list is updated, since afterwards the earlier state is gone. A
  // missing service counts as false.
  const hadIt = welcome?.isHaveWelcomeRewardShareBox() ?? false
  DATA.UserData.UpdateShareBoxList(shareBoxs)
  welcome?.checkWelcomeReward(hadIt)
})

/** Where the player had shared from. */
enum SharedFrom {
  ArmyUnlocked = 15005,
  CoinTree = 16004,
  ActivityBox = 16008,
}
handle(ResponseId.SHARE_PUSH, ({ shareId, common }) => {
  // The id may come as text, so '15005' has to become a number before it is compared.
  const from = Number(shareId)
  if (from === SharedFrom.ArmyUnlocked) tip('100032')
  if (from === SharedFrom.ActivityBox) tip('100035')
  // Only the coin tree needs more than a tip; other ids, known or not, end here.
  if (from !== SharedFrom.CoinTree) return
  const name = common?.moneyTree?.name
  // The friend's name may be absent at any depth: with 'Ann' the tip is 100033, without a name
  // 100034. The tree data is requested in both cases.
  if (name) tip('100033', name)
  else tip('100034')
  findService('coinTree')?.GetSharkMoneyTreeData()
})

/** Somebody has come through the player's science share. */
const guest = (id: (typeof ResponseId)['SCIENCE_SHARE_USER' | 'SCIENCE_SHARE_NEWUSER'], textId: string) =>
  handle(id, () => {
    EVENT.emit(EventId.ScienceShareGetNewUser)
    tip(textId)
  })
guest(ResponseId.SCIENCE_SHARE_USER, '100030')
guest(ResponseId.SCIENCE_SHARE_NEWUSER, '100031')
