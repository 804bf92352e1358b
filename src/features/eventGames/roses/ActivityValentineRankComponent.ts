import { GameTools } from '@/core/tools'
import type { Node } from '@/engine'
import { RequestId } from '@/net'
import type { RankingList } from '@/ui/ranking'
import { RoseListsPanel } from './RoseListsPanel'
import { allServersCellData, getCellData, ownCellData } from './rankRows'

/** The row of "data_config" with the length of the rankings of all servers. */
const ALL_SERVERS_ROWS = 23137
/** The last page's first place for each list type. The ranking of roses received has only one page. */
const LAST_START = [0, 300]

/** The four rankings of the rose event. Each is fetched when it first shows, and kept until the popup closes. */
export class ActivityValentineRankComponent extends RoseListsPanel {
  /** Roses received on this server and on all, then roses given. */
  rankings: RankingList[] = []
  /** Stands in place of the own row, which the rankings of all servers lack. */
  noteNode!: Node

  private activityId = -1
  private readonly fetched = new Set<RankingList>()

  override onShow(para: [activityId?: number]): void {
    this.activityId = para[0] ?? -1
    this.fetched.clear()
    super.onShow(para)
  }

  protected override showList(): void {
    const ranking = this.rankings[2 * this.listType + Number(this.isAllServers)]!
    for (const one of this.rankings) one.node.active = one === ranking
    this.noteNode.active = this.isAllServers
    if (this.fetched.has(ranking)) ranking.reopen()
    else this.fetch(ranking)
  }

  private fetch(ranking: RankingList) {
    const list = { aid: this.activityId, ttype: this.listType }
    this.fetched.add(ranking)
    if (this.isAllServers)
      ranking.open({
        request: RequestId.GET_ACTIVITY_ALLSEVER_RANK,
        params: range => ({ ...list, ...range }),
        read: (data, first) => ({
          entries: (data.list ?? []).map((row, i) => allServersCellData(first + i, row)),
        }),
        lastStart: 0,
        pageSize: Number.parseInt(GameTools.getDataConfigData(ALL_SERVERS_ROWS), 10) || undefined,
      })
    else
      ranking.open({
        request: RequestId.GET_ACTIVITY_RANK,
        params: range => ({ ...list, ...range }),
        read: ({ list: rows = [], rank = -1, score }, first) => ({
          entries: rows.map((row, i) => getCellData(first + i, row)),
          own: rows.length > 0 ? ownCellData(rank + 1, score) : undefined,
        }),
        lastStart: LAST_START[this.listType],
      })
  }
}
