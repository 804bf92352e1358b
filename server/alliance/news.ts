import type { MemberDynamicType } from '@/core/const/alliance'
import { Player } from '../core/Player'
import { seconds } from '../core/time'
import type { Alliance } from './Alliance'
import { playerInfoOf } from './info'

/** Pushes a line of news to the members. The acting player is the first parameter, except for science. */
export function tellNews(
  alliance: Alliance,
  event: MemberDynamicType,
  ...values: (Player | number | string)[]
): void {
  const params = values.map(value => (value instanceof Player ? playerInfoOf(value) : value))
  alliance.push('PUSH_ALLIANCE_MEMBER_DYNAMIC', [{ event, params, time: seconds() }])
}
