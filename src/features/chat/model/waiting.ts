// What waits for the player on the cards above the messages.
import { DATA } from '@/data'
import type { AllianceChatRewardData } from '@/data/alliance'

/** Three days, in seconds. */
const INVITATION_LASTS = 259_200

export const runningRewards = (): AllianceChatRewardData[] =>
  DATA.UserData.Alliance.ChatRewardList.filter(({ End }) => End > DATA.ServerTime)

export function hasKingGift(): boolean {
  const { KingUid, IsGet, IsFight } = DATA.UserData.ThroneKingGift
  return KingUid !== 0 && IsGet === 0 && IsFight === 0
}

export function hasInvitation(): boolean {
  const { MoveInviteData: invitation, Alliance } = DATA.UserData
  return invitation.Uid > 0 && invitation.Time + INVITATION_LASTS > DATA.ServerTime && Alliance.isInAlliance()
}
