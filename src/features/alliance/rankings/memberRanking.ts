import type { AllianceInfo } from '#/protocol/alliance'
import type { RankedPlayer } from '#/protocol/core'
import { LOCAL } from '@/core/local'
import { DATA } from '@/data'
import { rankIconPath } from '@/data/alliance'
import { RequestId } from '@/net'
import { UI } from '@/ui'
import { ownEntry, playerEntry, type RankEntry, type RankingList } from '@/ui/ranking'

const LAST_START = 200

interface Wanted {
  allianceId: number
  /** Which score and period; none for power. */
  type?: number
  /** Runs when the ranked alliance isn't the player's. */
  showAlliance?(info: AllianceInfo): void
}

/** Fills a ranking with an alliance's members, from its first page. */
export function openMemberRanking(ranking: RankingList, { allianceId, type, showAlliance }: Wanted): void {
  ranking.open({
    request: RequestId.ALLIANCE_GET_MEMBER_RANK_LIST,
    params: range => ({ allianceId, type, ...range }),
    lastStart: LAST_START,
    read({ ranks, myRank, allianceInfo }, first) {
      if (!myRank && allianceInfo) showAlliance?.(allianceInfo)
      const entries = (ranks ?? []).map((member, i) =>
        type ? scoreEntry(first + i, member) : memberEntry(first + i, member, 'PowerRankPanel'),
      )
      return {
        entries,
        own:
          myRank &&
          settled(
            ownEntry(myRank.rank + 1, type ? myRank.power : (DATA.UserData.Power ?? 0)),
            DATA.UserData.WorldId,
          ),
      }
    },
  })
}

/** Says so of a member without a city. */
const settled = (entry: RankEntry, worldId = -1): RankEntry =>
  worldId < 0 ? { ...entry, note: LOCAL.getText('110106') } : entry

/** A member without a profile is known by his id. */
function memberEntry(place: number, member: RankedPlayer, fromPanel?: string): RankEntry {
  const entry = settled(playerEntry(place, member, fromPanel), member.worldId)
  return member.playerInfo ? entry : { ...entry, name: String(member.uid) }
}

/** Shows the member's rank. A tap manages him. */
function scoreEntry(place: number, member: RankedPlayer & { r_level?: number }): RankEntry {
  const { uid, playerInfo, r_level: rank = 0 } = member
  const entry = memberEntry(place, member)
  if (rank > 0) entry.badge = rankIconPath(rank)
  if (!entry.isOwn) entry.onTap = () => UI.OpenUI('AllianceMemberManagePopup', { uid, rank, playerInfo })
  return entry
}
