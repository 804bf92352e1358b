/*
 * Applies friend and friend request pushes to the user data, then emits an event with the same
 * payload. The store goes first so that a listener reading it already finds the change: adding 6
 * to [5] gives [5, 6].
 */
import { EventId } from '@/core/const'
import { DATA } from '@/data'
import { EVENT } from '@/framework/events'
import { handle } from '../dispatch'
import { ResponseId } from '../ids'

handle(ResponseId.PUSH_AddFriend, friend => {
  DATA.UserData.UpdateFriend(friend)
  EVENT.emit(EventId.Friend_Update, friend)
})
handle(ResponseId.PUSH_DelFriend, friend => {
  DATA.UserData.DelFriend(friend)
  EVENT.emit(EventId.Friend_Del, friend)
})
handle(ResponseId.PUSH_ADDFriending, request => {
  DATA.UserData.UpdateFriending(request)
  EVENT.emit(EventId.Friending_Update, request)
})
handle(ResponseId.PUSH_CANCELADDFriending, request => {
  DATA.UserData.DelFriending(request)
  EVENT.emit(EventId.Friending_Del, request)
})
