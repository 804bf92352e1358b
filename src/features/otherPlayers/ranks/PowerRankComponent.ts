/*
 * Fills one shared ranking list with either players or alliances. Each tab's handler hands the
 * list a request and a `read` function, which turns a page of the answer into entries and adds the
 * player's own line. Both handlers open the list anew, so they share no state beyond the list
 * itself.
 */
import type { RankedAlliance } from '#/protocol/otherPlayers'
import { LOCAL } from '@/core/local'
import { DATA } from '@/data'
import { badgePath } from '@/data/alliance'
import type { Toggle } from '@/engine'
import { service } from '@/framework/service'
import { RequestId } from '@/net'
import { BaseUI } from '@/ui/base'
import { ownEntry, playerEntry, type RankEntry, type RankingList } from '@/ui/ranking'

/** The strongest players and alliances. Each opening and each change of tab starts from the first page. */
export class PowerRankComponent extends BaseUI {
  /** Players first. */
  toggles!: Toggle[]
  ranking!: RankingList

  override onShow(para: []): void {
    super.onShow(para)
    this.toggles[0]!.isChecked = true
    this.onClickPersonalRankBtn()
  }

  onClickPersonalRankBtn(): void {
    this.ranking.open({
      request: RequestId.POWER_RANK,
      params: range => range,
      // `first` is the rank of the page's first entry: with 21, the entries get 21, 22, 23 and so
      // on. The own rank is raised by one, so an answer of 0 shows as 1.
      read: ({ list = [], rank }, first) => ({
        // With this origin a visit from a player's card leads back here.
        entries: list.map((player, i) => playerEntry(first + i, player, 'PowerRankPanel')),
        own: ownEntry(rank + 1, DATA.UserData.Power ?? 0),
      }),
    })
  }

  onClickAllianceRankBtn(): void {
    this.ranking.open({
      request: RequestId.ALLIANCE_POWER_RANK,
      params: range => range,
      // `my` is used as it comes, unlike the own rank of the players. With `first` 11 and `my` 13,
      // the third entry is marked as one's own.
      read: ({ ranks = [], my }, first) => ({
        entries: ranks.map((alliance, i) => allianceEntry(first + i, alliance, first + i === my)),
        own: allianceEntry(my, ownAlliance(), true),
      }),
    })
  }
}

/**
 * Without an alliance the empty object lets `allianceEntry` fall back to its defaults: score 0 and
 * the plain shield.
 */
function ownAlliance(): RankedAlliance {
  const own = DATA.UserData.Alliance
  if (!own.isInAlliance()) return {}
  return {
    aid: own.Aid,
    name: own.Name,
    leader_name: own.LeaderName,
    icon: own.SymbolTotem,
    score: own.Power,
  }
}

function allianceEntry(rank: number, alliance: RankedAlliance, isOwn: boolean): RankEntry {
  const { aid = -1, name = '', leader_name = '', icon = 0, score = 0 } = alliance
  // A rank of 0 or below counts as unranked: the text 102490 replaces the name and the leader is
  // left out, but score and picture stay.
  const isRanked = rank > 0
  return {
    rank,
    name: isRanked ? `[${name}]` : LOCAL.getText('102490'),
    note: isRanked ? leader_name : '',
    score,
    picture: icon > 0 ? badgePath(icon) : 'icon/shield',
    isOwn,
    onTap: () =>
      isOwn
        ? service('alliance').tryOpenMyAllianceMainView()
        : service('alliance').tryOpenOtherAllianceInfoView(aid),
  }
}
