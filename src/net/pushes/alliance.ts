/*
 * Applies pushes about the player's alliance: its details, membership, applications, buffs, chat
 * rewards and invitations to move. Handlers change the user data, or let the alliance service do
 * it, before they announce anything, because listeners read the state from there. Screens are told
 * through events or through the messages declared below.
 */
import { EventId, MvcMsgs } from '@/core/const'
import { LOCAL } from '@/core/local'
import { DATA } from '@/data'
import { EVENT } from '@/framework/events'
import { FMessage } from '@/framework/messages'
import { findService, serviceInUse } from '@/framework/service'
import { handle } from '../dispatch'
import { ResponseId } from '../ids'

declare module '@/framework/messages' {
  interface MessageData {
    ALLIANCE_NOTICE_CHANGED: null
    AllianceMsgRefreshMainView: undefined
    AllianceMsgRefreshApplyView: undefined
    AllianceMsgCloseMainView: undefined
    AllianceMsgCloseMemberView: undefined
  }
}

handle(ResponseId.PUSH_ALLIANCE_INFO, ({ allianceInfo }) => {
  DATA.UserData.UpdateAllianceInfo(allianceInfo)
  EVENT.emit(EventId.AllianceDataUpdate)
})
// Nothing is stored here; the message only tells listeners that the notice has changed.
handle(ResponseId.PUSH_COUNTRY_NOTICE_INFO, () => MvcMsgs.send(MvcMsgs.Names.ALLIANCE_NOTICE_CHANGED, null))
handle(ResponseId.PUSH_ALLIANCE_INFO_CHANGE, ({ allianceInfo }) => {
  DATA.UserData.UpdateAllianceInfo(allianceInfo)
  new FMessage('AllianceMsgRefreshMainView').send()
})
handle(ResponseId.PUSH_ALLIANCE_RANK_CHANGE, ({ rank }) => {
  // A push without a rank leaves the present one, while a rank of 0 would be taken over.
  DATA.UserData.Alliance.Rank = rank ?? DATA.UserData.Alliance.Rank
})

handle(ResponseId.PUSH_ALLIANCE_APPLY_ACCEPTED, ({ allianceInfo }) => {
  if (!allianceInfo) return
  // Membership is established before the chat room is joined. Without `allianceInfo` neither
  // happens.
  findService('alliance')?.becomeMember(allianceInfo)
  findService('alliance')?.joinChatRoom()
})
handle(ResponseId.PUSH_ALLIANCE_KICKED, () => {
  // The alliance is left before the notice appears, so the player reads it with the data already
  // cleared.
  findService('alliance')?.leaveAlliance()
  findService('confirm')?.ShowView(LOCAL.getText('100037'), LOCAL.getText('101004'))
})

/** Change in the number of join requests, by push type. */
const CHANGES: Record<number, number | undefined> = { 0: -1, 1: -1, 3: 1 }
handle(ResponseId.PUSH_ALLIANCE_APPLY_CHANGE, ({ type }) => {
  // Types that are not in `CHANGES` count as 0, yet the views are still refreshed.
  DATA.UserData.addAllianceApply(CHANGES[type] ?? 0)
  new FMessage('AllianceMsgRefreshApplyView').send()
  new FMessage('AllianceMsgRefreshMainView').send()
  EVENT.emit(EventId.MainUI_Update)
})

// News that is not a list, such as `{ event: 1 }`, is treated as an empty list.
handle(ResponseId.PUSH_ALLIANCE_MEMBER_DYNAMIC, news =>
  DATA.UserData.Alliance.AddAlianceMemberDynamic(Array.isArray(news) ? news : []),
)
handle(ResponseId.PUSH_ALLIANCE_BUFF, ({ buffs }) => {
  DATA.UserData.UpdateBuffs(buffs)
  EVENT.emit(EventId.Buff_Update)
})
handle(ResponseId.ALLIANCE_CHAT_REWARD_PUSH, ({ op, info }) => {
  DATA.UserData.Alliance.UpdateOneChatReward(info, op)
  EVENT.emit(EventId.AllianceChatRewardUpdate)
})

handle(ResponseId.PUSH_ALLIANCE_MOVE_INVITE, invite => {
  DATA.UserData.UpdateAllianceMoveInviteData(invite)
  // An invitation sent at login is stored without opening the panel.
  if (invite.login !== 0) return
  const ui = serviceInUse('ui')
  // The panel must not cover a battle, and without a main screen there is no map to show it on. In
  // both cases the invitation stays stored and the event below still goes out.
  const isOnMap = ui?.hasMainScreen && !ui.isAsked('BattleMainPanel')
  if (isOnMap && DATA.UserData.MoveInviteData.Uid > 0) ui.OpenUI('AllianceInvitePanel')
  EVENT.emit(EventId.AllianceMoveInviteUpdate)
})
