import type { Id, RankedPlayer } from '#/protocol/core'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import { PlayerInfo } from '@/data/profile'
import { sameId } from '@/data/store'
import { UI } from '../manager'

/** What a `RankRow` shows. */
export interface RankEntry {
  /** Counted from 1, and 0 for whoever has no place. A negative rank shows no number. */
  rank: number
  name: string
  /** The line below the name. */
  note?: string
  score: number
  /** Shown in place of the rank's number, and of the shortened score. */
  rankText?: string
  scoreText?: string
  /** A player's avatar address. */
  avatar?: string
  headFrame?: number
  /** The path of a picture that replaces the avatar, such as an alliance's emblem. */
  picture?: string
  /** The path of a small picture on the head's corner, such as a member's rank. */
  badge?: string
  isOwn: boolean
  onTap?: () => void
}

/** A player of a server's ranking, or one whose profile has been read already. */
type Listed = Partial<Omit<RankedPlayer, 'uid' | 'playerInfo'>> & {
  uid?: Id
  playerInfo?: string | PlayerInfo
}

/** A player's row, with the province below the name. A tap opens the player's card with `fromPanel` as its origin. */
export function playerEntry(rank: number, player: Listed, fromPanel?: string): RankEntry {
  const { uid = '', playerInfo, power = 0, worldId = -1 } = player
  const profile = playerInfo instanceof PlayerInfo ? playerInfo : new PlayerInfo(playerInfo)
  const isOwn = sameId(uid, DATA.UserData.UID)
  return {
    rank,
    name: profile.getDisplayName(),
    note: GameTools.getProvinceByWorldId(worldId),
    score: power,
    avatar: profile.getDisplayAvatarUrl(),
    headFrame: isOwn ? DATA.UserData.UsingHeadFrame : profile.headFrame,
    isOwn,
    onTap: isOwn ? undefined : () => UI.OpenUI('PlayerInfoPanel', String(uid), fromPanel),
  }
}

/** The pinned row of the local player. */
export function ownEntry(rank: number, power: number): RankEntry {
  const { UID, WorldId, PlayerInfoData } = DATA.UserData
  return playerEntry(rank, { uid: UID, playerInfo: PlayerInfoData.playerInfo, power, worldId: WorldId })
}
