/*
 * Stores the throne's state and the king's gift, each before its event. A tower's shot is passed
 * on in its event alone and leaves no state behind.
 */
import { EventId } from '@/core/const'
import { DATA } from '@/data'
import { EVENT } from '@/framework/events'
import { handle } from '../dispatch'
import { ResponseId } from '../ids'

handle(ResponseId.PUSH_THRONE_INFO, throne => {
  DATA.UserData.UpdateThroneData(throne)
  EVENT.emit(EventId.ThroneDataUpdate)
})
handle(ResponseId.PUSH_THRONE_KING_GIFT, gift => {
  DATA.UserData.UpdateThroneKingGift(gift)
  EVENT.emit(EventId.ThroneKingGiftUpdate)
})
handle(ResponseId.PUSH_THRONE_TOWER_ATTACK, shot => EVENT.emit(EventId.ThroneTowerAttack, shot))
