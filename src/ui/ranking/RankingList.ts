import type { Params, Payload, Sendable } from '#/protocol'
import type { Node } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { NET, type Reply, type RequestId } from '@/net'
import { type EntryList, type PageRange, Pager } from '../lists'
import type { RankEntry } from './entries'
import { RankRow } from './RankRow'

export interface RankingSource<Id extends RequestId> {
  request: Sendable<Id>
  params(range: PageRange): Params<Id>
  /** Runs only for an answer that is still wanted. `firstRank` is the rank of the page's first entry. */
  read(data: NonNullable<Reply<Payload<Id>>['data']>, firstRank: number): RankingPage
  /** No page starts beyond this position; 300 when left out. */
  lastStart?: number
  pageSize?: number
}

export interface RankingPage {
  entries: RankEntry[]
  /** For the pinned row, which stays hidden until a page brings it. */
  own?: RankEntry
}

/**
 * A ranking that fetches its next page when the list is scrolled to its end. The kit's `Ranking` mounts it. Each tab
 * calls `open`, which drops what the tab before was still waiting for:
 *
 *     this.ranking.open({
 *       request: RequestId.POWER_RANK,
 *       params: range => range,
 *       read: ({ list, rank }, first) => ({
 *         entries: list.map((player, i) => playerEntry(first + i, player)),
 *         own: ownEntry(rank + 1, DATA.UserData.Power),
 *       }),
 *     })
 */
export class RankingList extends ComponentBase {
  list!: EntryList
  selfRank!: RankRow
  waitingNode!: Node
  /** Offers another try when the first page has failed. */
  failedNode!: Node

  private pager: Pager<RankEntry> | null = null

  open<Id extends RequestId>({ request, params, read, lastStart = 300, pageSize }: RankingSource<Id>): void {
    this.pager?.stop()
    this.selfRank.node.active = false
    const pager: Pager<RankEntry> = new Pager(
      (range, done) =>
        NET.send<Id>(request, params(range), ({ data }) => {
          if (pager.state === 'stopped' || !data) return done()
          const { entries, own } = read(data, range.start + 1)
          if (own) this.showOwn(own)
          done(entries)
          // After a lost line the player returns to where he was, which may be some pages further.
          if (entries.length > 0 && this.list.scrollview.isTooShort) pager.next()
        }),
      () => this.draw(pager),
      lastStart,
      pageSize,
    )
    this.pager = pager
    pager.next()
    this.list.scrollTo(0)
  }

  /** For a tab that comes back with what it has received before. */
  reopen(): void {
    if (!this.pager) return
    this.pager.resume()
    this.draw(this.pager)
    this.list.scrollTo(0)
  }

  requestData(): void {
    this.pager?.next()
  }

  override cpnEnable(): void {
    this.list.scrollview.node.on('scroll-to-bottom', this.requestData, this)
  }

  override cpnDisable(): void {
    this.list.scrollview.node.off('scroll-to-bottom', this.requestData, this)
    this.pager?.stop()
  }

  private showOwn(own: RankEntry) {
    this.selfRank.node.active = true
    this.selfRank.show(own)
  }

  private draw({ entries, state }: Pager<RankEntry>) {
    this.list.show(entries, RankRow, (row, entry) => row.show(entry))
    const isBlank = entries.length === 0
    this.list.emptyNode.active &&= !isBlank || state === 'idle'
    this.waitingNode.active = isBlank && state === 'waiting'
    this.failedNode.active = isBlank && state === 'failed'
  }
}
