/** The first and the last position of a page, counted from 0 and both included. */
export interface PageRange {
  start: number
  end: number
}

/** Fetches one page and calls `done` once: with the page's entries, or with nothing after a failure. */
export type PageSource<Entry> = (range: PageRange, done: (entries?: readonly Entry[]) => void) => void

const PAGE_SIZE = 30

/** Collects a list that the server sends in pages. It asks for one page at a time, and again after a failure. */
export class Pager<Entry> {
  readonly entries: Entry[] = []
  state: 'idle' | 'waiting' | 'failed' | 'stopped' = 'idle'
  /** Counts the requests, so that the answer to a dropped one is known. */
  private asked = 0

  constructor(
    private readonly source: PageSource<Entry>,
    /** Runs when a page is asked for and when its request ends. */
    private readonly changed: () => void,
    /** No page starts beyond this position. */
    private readonly lastStart = Number.POSITIVE_INFINITY,
    private readonly pageSize = PAGE_SIZE,
  ) {}

  next(): void {
    const start = this.entries.length
    if (this.state === 'waiting' || this.state === 'stopped' || start > this.lastStart) return
    this.state = 'waiting'
    const nth = ++this.asked
    this.changed()
    this.source({ start, end: start + this.pageSize - 1 }, entries => {
      if (this.state !== 'waiting' || nth !== this.asked) return
      this.state = entries ? 'idle' : 'failed'
      this.entries.push(...(entries ?? []))
      this.changed()
    })
  }

  /** Drops the answer that is still on its way. Another tab needs a new pager. */
  stop(): void {
    this.state = 'stopped'
  }

  /** Goes on where it was stopped. */
  resume(): void {
    if (this.state === 'stopped') this.state = 'idle'
    if (this.entries.length === 0) this.next()
  }
}
