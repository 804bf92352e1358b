/*
 * Stores mail lists and single mails, and recounts the unread ones after each change, because the
 * count depends on what is stored. A MAIL_UNREAD answer is only passed on as an event.
 */
import { EventId } from '@/core/const'
import { DATA } from '@/data'
import { EVENT } from '@/framework/events'
import { handle } from '../dispatch'
import { RequestId, ResponseId } from '../ids'

/** The mail lists are requested after each login. */
handle(RequestId.MAIL_GET_LIST, list => {
  DATA.UserData.UpdateMailList(list)
  DATA.UserData.updateMailUnReadNum()
})
handle(ResponseId.PUSH_SINGLE_MAIL, mail => {
  DATA.UserData.UpdateSingleMail(mail)
  DATA.UserData.updateMailUnReadNum()
})
handle(RequestId.MAIL_UNREAD, unread => EVENT.emit(EventId.UpdateUnReadMailNum, unread))
