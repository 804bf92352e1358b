import type { RoseRank } from '#/protocol/eventGames'
import { KnownItem } from '@/core/const/items'
import { LOCAL } from '@/core/local'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import { UI } from '@/ui'
import { ownEntry, playerEntry, type RankEntry } from '@/ui/ranking'

export const ROSE = KnownItem.rose

/** The player's power moves below his name, since the score counts roses. */
function withRoses(entry: RankEntry, roses: RoseRank['score'], place = entry.note): RankEntry {
  const score = Number.parseInt(String(roses), 10) || 0
  const power = `${LOCAL.getText('100097')} ${GameTools.GetLargeNumberShow(Math.floor(entry.score))}`
  return { ...entry, score, scoreText: String(score), note: `${place} · ${power}` }
}

/** A tap on another player offers to give him roses. */
export function getCellData(rank: number, row: RoseRank): RankEntry {
  const entry = withRoses(playerEntry(rank, row), row.score)
  const give = () => UI.OpenUI('ActivityValentineGivePanel', String(row.uid))
  return { ...entry, onTap: entry.isOwn ? undefined : give }
}

/** Names the server instead of the province, and takes no taps. */
export function allServersCellData(rank: number, row: RoseRank): RankEntry {
  const { serverId = -1 } = row
  const server = LOCAL.getText('110081') + (serverId === -1 ? LOCAL.getText('activity_rose_10') : serverId)
  return { ...withRoses(playerEntry(rank, row), row.score, server), onTap: undefined }
}

/** `rank` counts from 1; it is 0 for a player who is not ranked. */
export const ownCellData = (rank: number, roses: RoseRank['score']): RankEntry => ({
  ...withRoses(ownEntry(Math.max(0, rank), DATA.UserData.Power ?? 0), roses),
  rankText: rank > 0 ? undefined : LOCAL.getText('101102'),
})
