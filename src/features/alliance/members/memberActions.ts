import { GameDefine } from '@/core/const'
import { LOCAL } from '@/core/local'
import { DATA } from '@/data'
import { PlayerInfo } from '@/data/profile'
import { service } from '@/framework/service'
import { tip } from '@/ui'

/** What the member list is opened for. */
export enum MemberView {
  Browse = 0,
  HandOver = 1,
  InviteToMove = 2,
}

/** What the member list and the rankings both know of a member. */
export interface Member {
  uid: number
  /** 1 to 5; 0 when a ranking didn't tell. */
  rank: number
  /** The member's profile as a JSON text. */
  playerInfo?: string
}

/** `unknownId` is the text for a member without a profile. */
export const nameOf = ({ playerInfo }: Member, unknownId = '100038'): string =>
  playerInfo ? new PlayerInfo(playerInfo).getDisplayName() : LOCAL.getText(unknownId)

/** `name` is what the player has read where he tapped. */
export function chatWith({ uid }: Member, name: string): void {
  if (!DATA.UserData.FunctionOn(GameDefine.FunctionKey.Chat)) return tip('100249')
  service('chatTools').showPrivateView(String(uid), name)
}
