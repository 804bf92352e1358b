/*
 * Puts together the tabs of an entrance and counts their red points. The server's activities are
 * converted to `HubTab` here, while the client's own tabs come ready-made from the activity
 * service. `isClientActivity` records which of the two a tab is, and `redPointsOfTab` picks the
 * counter by it.
 */
import { GameDefine } from '@/core/const'
import { LOCAL } from '@/core/local'
import { DATA } from '@/data'
import { service } from '@/framework/service'
import type { ActivityConfig, ClientActivityTab } from '../model/records'

const { ActivityShowUIType, FakeActivityId, FunctionKey } = GameDefine

export interface HubTab {
  id: number
  showUiType: string
  activityName: string
  iconStr: string
  isClientActivity: boolean
}

/** The tabs of an entrance, in strip order: 0 is the plain hub, 1 the festival. */
export function tabsOf(entrance: number): HubTab[] {
  const model = service('activity')
  const canPay = service('exchange').canPay
  // An activity with `recharge` above 0 is dropped while the player can't pay. Filtering and
  // mapping keep the service's order.
  const running = model
    .getActivityListShow()
    .filter(({ recharge, festivalEntrance }) => festivalEntrance === entrance && (recharge <= 0 || canPay))
    .map(tabOf)
  if (entrance !== 0) return running

  const own = model.getClientActivityListShow()
  // The sign-in tab goes before the running activities, the client's other tabs after them.
  const signIn = own.filter(({ id }) => id === FakeActivityId.SevenDayReward)
  const tabs = [...signIn, ...running, ...own.filter(tab => !signIn.includes(tab))]
  if (!DATA.UserData.FunctionOn(FunctionKey.world_throne)) return tabs
  // While `IsFight` isn't 0 the throne's tab leads the strip, even before the sign-in; otherwise
  // it closes it.
  return DATA.UserData.ThroneData.IsFight !== 0 ? [throneTab(), ...tabs] : [...tabs, throneTab()]
}

const tabOf = ({ id, showUiType, name, icon }: ActivityConfig): HubTab => ({
  id,
  showUiType,
  activityName: LOCAL.getText(name),
  iconStr: icon,
  isClientActivity: false,
})

const throneTab = (): ClientActivityTab => ({
  id: FakeActivityId.ThroneBattle,
  showUiType: ActivityShowUIType.ThroneBattle,
  activityName: LOCAL.getText('kingdom_001'),
  iconStr: 'activityThrone',
  isClientActivity: true,
})

export function redPointsOfTab({ id, isClientActivity }: HubTab): number {
  const model = service('activity')
  return isClientActivity ? model.getClientActivityRedPointById(id) : model.getActivityRedPointNumById(id)
}
