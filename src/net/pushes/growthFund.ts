/*
 * Stores the pushed growth fund first, so the view update and the red dot check that follow can
 * read the new state.
 */
import { MvcMsgs } from '@/core/const'
import { DATA } from '@/data'
import { EVENT } from '@/framework/events'
import { handle } from '../dispatch'
import { ResponseId } from '../ids'

const { Names, send } = MvcMsgs

handle(ResponseId.PUSH_GROWTH_FUND, fund => {
  DATA.UserData.updateGrowthFund(fund)
  send(Names.MVC_GROWTH_FUND_UPDATE)
  EVENT.emit('CHECK_SHOP_RED_DOT')
})
