/*
 * Stores a pushed plane or drop before emitting its event, so listeners find the new state; the
 * drop event also carries the push.
 */
import { EventId } from '@/core/const'
import { DATA } from '@/data'
import { EVENT } from '@/framework/events'
import { handle } from '../dispatch'
import { ResponseId } from '../ids'

handle(ResponseId.PUSH_AIRDROP_AIRPLANE, plane => {
  DATA.UserData.UpdateAirPlaneData(plane)
  EVENT.emit(EventId.WorldAirPlaneUpdate)
})
handle(ResponseId.PUSH_AIRDROP_DROP_CHANGE, drop => {
  DATA.UserData.UpdateAirDropDropData(drop)
  EVENT.emit(EventId.WorldAirDropUpdate, drop)
})
