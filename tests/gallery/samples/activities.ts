/*
 * Samples for events and what surrounds them. Most open the hub at one activity or a panel with
 * fixed arguments. Those that need the list of activities go through withList, which requests it
 * and opens the panel when the update event comes.
 */
import { EventId, GameDefine } from '@/core/const'
import { EVENT } from '@/framework/events'
import { service } from '@/framework/service'
import { UI } from '@/ui'

const { SevenDayReward, ThroneBattle } = GameDefine.FakeActivityId
/**
 * Shared by the hub tab, the ranking and the details, so that all three show the same event.
 */
const MERGE_RACE = 21

/**
 * Returns a function that opens the hub, so nothing opens while the table of samples is being
 * built.
 */
const hubAt = (activityId: number) => () => UI.OpenUI('ActivityPanel', { activityId })
/** The gallery has no login that would fetch the activities. */
const withList = (show: () => void) => () => {
  // Takes itself off before showing, so a later update of the icons doesn't open the panel a
  // second time. The event, the function and the target must be the same as in the call of "on".
  const listed = () => {
    EVENT.off(EventId.ACTIVITY_ICON_UPDATE, listed, UI)
    show()
  }
  // Listens before it asks, so even an answer that comes at once is heard.
  EVENT.on(EventId.ACTIVITY_ICON_UPDATE, listed, UI)
  service('activity').requestActivityData()
}
/**
 * Covers a single rank, a range and a gap: ranks 11 to 99 belong to no band.
 */
const bands = [
  { ranklow: 1, rankHigh: 1, rewardXml: { gold: 300, coin: 5000 } },
  { ranklow: 2, rankHigh: 10, rewardXml: { gold: 100 } },
  { ranklow: 100, rankHigh: 200, rewardXml: { gold: 5 } },
]

// With `player=rich` the hub has all its tabs; the others show the first tab in place of those that they lack.
export default {
  'Events: sign-in': hubAt(SevenDayReward),
  'Events: the king’s tasks': hubAt(32),
  'Events: merge race': hubAt(MERGE_RACE),
  'Events: exchange': hubAt(30),
  'Events: world boss': hubAt(14),
  'Events: throne war': hubAt(ThroneBattle),
  'Events: seven chests': hubAt(12),
  'Events: double gold': hubAt(13),
  'Events: returning player’s tasks': hubAt(27),
  'Events: returning player’s shop': hubAt(28),
  'Events: friend chests': hubAt(22),
  'Events: invitations': hubAt(19),
  'Invited friends': () => UI.OpenUI('FriendInviteDetail', 19),
  'A share has failed': () => UI.OpenUI('ShareFailTip'),
  'How to follow the official account': () => UI.OpenUI('PublicAddressPanel'),
  'How to add to the favourites': () => UI.OpenUI('FavWxPanel'),
  Festival: () => UI.OpenUI('ActivityPanelNew', null, 1),
  'Event ranking': withList(() => service('activity').openActivityRank(MERGE_RACE)),
  'Event details': withList(() => service('activity').openActivityDetail(MERGE_RACE)),
  'Event prizes': () => UI.OpenUI('ActivityRewardRankPanel', bands, 'activity_name_21'),
  'How often to exchange': () =>
    UI.OpenUI('ActivityExchangeSelectPanel', { aid: 30, tid: 3, max: 3, itemId: 700001 }),
  'Add-up recharge': withList(() => UI.OpenUI('AddUpChargePanel')),
  'How an event works': () => UI.OpenUI('IntroductingPanel', 28210),
}
