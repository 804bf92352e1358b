/*
 * Keeps the stored alliance exchanges in step with the server, from the full list to single
 * additions, replacements and removals. When the player's own exchange has been helped, a tip
 * follows.
 */
import { tip } from '@/core/local'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import { handle } from '../dispatch'
import { RequestId, ResponseId } from '../ids'

handle(RequestId.GetAllianceExchangesByTypeHandlerNew, ({ allianceExchanges }) =>
  DATA.UserData.storeExchanges(allianceExchanges),
)
handle(ResponseId.ALLIANCE_EXCHANGE_ADD, exchange => DATA.UserData.addExchange(exchange))
handle(ResponseId.ALLIANCE_EXCHANGE_CANCELED, exchange => DATA.UserData.replaceExchange(exchange))
handle(ResponseId.ALLIANCE_EXCHANGE_REMOVE, ({ uid }) => {
  if (uid) DATA.UserData.removeExchange(uid)
})
handle(ResponseId.ALLIANCE_EXCHANGE_HELPED, ({ allianceExchange, helperName }) => {
  if (!allianceExchange) return
  DATA.UserData.replaceExchange(allianceExchange)
  const { uid, items, goalItems } = allianceExchange
  // The exchange is replaced whoever owns it, but only its owner sees the tip. `uid` is turned
  // into text because it is compared strictly with a string id.
  if (String(uid) !== DATA.UserData.StrUid) return
  const [given, wanted] = [items, goalItems].map(list => GameTools.getItemName(list?.[0]?.itemId))
  tip('mining018', helperName, given!, wanted!)
})
