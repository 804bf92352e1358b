// What the views read from a rally's record.
import type { Rally, RallyMember } from '#/protocol/rallies'
import { SETTING } from '@/core/const/settings'
import { GameTools } from '@/core/tools'
import { MarchState } from '@/core/world'
import { DATA } from '@/data'
import { isAgainst, type RallyTarget, rallyTargetOf } from '@/data/alliance'
import { PlayerInfo } from '@/data/profile'
import { sameId } from '@/data/store'

/** The row of "data_config" with the most members of a rally, and the number without that row. */
const MEMBERS = { setting: SETTING.mostRallyMembers, otherwise: 5 }

/** NaN without that row. */
export const memberLimit = (): number => Number.parseInt(GameTools.getDataConfigData(MEMBERS.setting), 10)
export const mostMembers = (): number => memberLimit() || MEMBERS.otherwise

export const nameIn = (profile: string): string => new PlayerInfo(profile).getDisplayName()
export const avatarIn = (profile: string): string => new PlayerInfo(profile).getDisplayAvatarUrl()

export const isMe = (uid: string): boolean => sameId(uid, DATA.UserData.UID)
export const ownMember = ({ members }: Rally): RallyMember | undefined => members.find(({ uid }) => isMe(uid))

export const targetOf = (rally: Rally): RallyTarget => rallyTargetOf(rally, DATA.UserData.Alliance.Aid)

/** Whether it attacks the player or one of his allies. */
export const isAgainstUs = (rally: Rally): boolean =>
  isMe(rally.targetUid) || isAgainst(rally, DATA.UserData.Alliance.Aid)

/** Gathering rallies first; among equals the smaller, then the newer. */
export const byUrgency = (a: Rally, b: Rally): number =>
  a.marchState - b.marchState || a.members.length - b.members.length || b.createTime - a.createTime

export interface Countdown {
  /** Empty once the time is over. */
  time: string
  /** 0 to 1. */
  progress: number
}

export function countdownTo(end: number, period: number): Countdown {
  const left = end - DATA.ServerTime
  return { time: GameTools.getSimpleTimeShow(left), progress: left > 0 ? Math.max(0, 1 - left / period) : 1 }
}

/** With the text id of the state. Undefined for a rally that neither gathers nor marches. */
export function phaseOf(rally: Rally): (Countdown & { state: string }) | undefined {
  const { marchState, startTime, waitTime, arriveTime } = rally
  if (marchState === MarchState.INIT)
    return { state: 'assembly_assemblying', ...countdownTo(startTime, waitTime) }
  if (marchState !== MarchState.MARCHING) return undefined
  return { state: 'assembly_armyruning', ...countdownTo(arriveTime, arriveTime - startTime) }
}
