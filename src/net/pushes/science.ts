/*
 * Hands pushed time-downs to `DATA.UserData`; this handler adds no event.
 */
import { DATA } from '@/data'
import { handle } from '../dispatch'
import { ResponseId } from '../ids'

handle(ResponseId.PUSH_TimeDowns, ({ timeDowns }) => DATA.UserData.UpdateTimeDowns(timeDowns))
