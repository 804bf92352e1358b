/*
 * Asks the server for a gift of coins and, once an answer with data arrives, stores the new value,
 * shows the gift and emits an event.
 */
import { EventId } from '@/core/const'
import { SETTING } from '@/core/const/settings'
import { setting } from '@/core/table'
import { DATA } from '@/data'
import { EVENT } from '@/framework/events'
import { service } from '@/framework/service'
import { NET, RequestId } from '@/net'
import { tip, UI } from '@/ui'

/** The adviser's coins for a new player, once. */
export function claimCoins(): void {
  NET.send(RequestId.GET_NPC_COIN, {}, ({ data }) => {
    if (!data) return
    const { UserData } = DATA
    // A missing or zero npcCoin in the answer keeps the stored value.
    UserData.npcCoin = data.npcCoin || UserData.npcCoin
    const coin = setting(SETTING.adviserCoins)
    const from = UI.tipsNode.find('Tips')
    if (coin > 0 && from) service('resFly').Fly(from, { coin })
    tip('gift_dialog3')
    EVENT.emit(EventId.GetNpcCoinOver)
  })
}
