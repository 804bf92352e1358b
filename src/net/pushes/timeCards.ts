/*
 * Stores pushed time cards, then announces them; a push without cards changes and announces
 * nothing.
 */
import { MvcMsgs } from '@/core/const'
import { DATA } from '@/data'
import { handle } from '../dispatch'
import { ResponseId } from '../ids'

const { Names, send } = MvcMsgs

handle(ResponseId.PUSH_TIME_CARDS, ({ timecards }) => {
  if (!timecards) return
  DATA.UserData.updateTimeCards(timecards)
  send(Names.MVC_TIME_CARDS_UPDATE)
})
