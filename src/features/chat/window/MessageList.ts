import { LOCAL } from '@/core/local'
import type { Label, Node, ScrollView } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { hearing } from '@/framework/events'
import { type Entry, FScrollView } from '@/ui/lists/FScrollView'
import { ChatExchangeItem } from '../cards/ChatExchangeItem'
import { ChatItem } from '../cells/ChatItem'
import { ChatSystemItem } from '../cells/ChatSystemItem'
import { type CellKind, heightInChannel, kindOf, type Measure } from '../cells/heights'
import type { ChatInfoData } from '../model/ChatInfoData'

/** Lines of a page. */
const PAGE = 8
/** Exchanges count whole seconds, so a new one may seem this much older than the last line. */
const LEEWAY_MS = 1000

type Row = Entry<ChatInfoData>

/** A scrolling list of messages and cards that follows new ones. Only the cells in sight exist. */
export class MessageList extends ComponentBase {
  static override readonly hears = hearing<MessageList>({ translateUpdate: 'translateUpdate' })

  scrollView!: ScrollView
  content!: Node
  /** Inactive cells to copy, each named by its `CellKind`. */
  templates!: Node[]
  emptyNode!: Node
  /** The badge for messages that came while the player read older ones. */
  unReadNode!: Node
  unReadLabel!: Label
  /** What the list reserves for a cell. */
  measure: Measure = heightInChannel
  /** Every new message scrolls to the end, also while the player reads older ones. */
  isPrivate = false

  private view: FScrollView<ChatInfoData> | null = null
  /** All lines, oldest first, and the same by their identity. */
  private rows: Row[] = []
  private known = new Map<string, Row>()
  /** How many of the oldest rows wait for their page. */
  private hidden = 0
  private isPaged = false
  private _unReadNum = 0

  /** Not at load: the scroll view moves its content on a resize, and must hear of it first. */
  override cpnStart(): void {
    this.content.parent!.on('size-changed', this.resized, this)
    this.resized()
  }

  override cpnDisable(): void {
    this.view?.clear_items()
  }

  override cpnDestroy(): void {
    this.view?.destroy()
  }

  /** Shows other lines, from their end. A paged list takes older ones in when it is dragged to its top. */
  show(records: readonly ChatInfoData[], isPaged = false): void {
    this.isPaged = isPaged
    this.known = rowsOf(records)
    this.rows = [...this.known.values()]
    this.hidden = isPaged ? Math.max(0, records.length - PAGE) : 0
    this.emptyNode.active = records.length === 0
    this.view ??= this.makeView()
    this.view.set_data(this.rows.slice(this.hidden))
    this.readNewMsg()
  }

  /** Takes the present lines of the same source, and appends those that are new. */
  onAddOneCell(records: readonly ChatInfoData[]): void {
    const fresh: Row[] = []
    for (const [identity, row] of rowsOf(records)) {
      const known = this.known.get(identity)
      if (!known) {
        fresh.push(row)
        this.known.set(identity, row)
      } else if (row.data.IsExchange) known.data = row.data
    }
    if (fresh.length === 0) return
    const { view } = this
    const last = this.rows.at(-1)
    // A history that has arrived late belongs between the lines shown.
    if (!view || !last || fresh[0]!.data.Millis < last.data.Millis - LEEWAY_MS)
      return this.show(records, this.isPaged)
    const follows = this.isPrivate || this.isAtEnd || fresh.at(-1)!.data.isOwn
    this.rows.push(...fresh)
    view.append_data(...fresh)
    if (follows) this.readNewMsg()
    else this.showUnread(this._unReadNum + fresh.length)
  }

  /** Also fills the lines in sight again, whose times have aged, and stays there. */
  renew(records: readonly ChatInfoData[]): void {
    this.view?.clear_items()
    this.view?.resize(this.scrollView.node.size)
    this.onAddOneCell(records)
  }

  readNewMsg(): void {
    // A list that doesn't fill its window can't be dragged to its top.
    while (this.hidden > 0 && this.scrollView.maxOffset.y <= 0) this.onMoveAtStart()
    this.view?.scroll_to_end()
    this.view?.on_scrolling()
    this.showUnread(0)
  }

  /** Puts the next older page in above; the lines in sight stay where they are. */
  onMoveAtStart(): void {
    if (this.hidden === 0) return
    const end = this.hidden
    this.hidden = Math.max(0, end - PAGE)
    this.view?.prepend_data(...this.rows.slice(this.hidden, end))
  }

  translateUpdate(record: ChatInfoData): void {
    const place = this.rows.findIndex(({ data }) => data === record)
    if (place >= this.hidden) this.view?.refreshItemSize(place - this.hidden, this.rows[place]!)
  }

  private get isAtEnd(): boolean {
    return !this.view || this.view.StopIdx === this.view.CellCount - 1
  }

  private showUnread(count: number) {
    this._unReadNum = count
    this.unReadNode.active = count > 0
    this.unReadLabel.text = count + LOCAL.getText('100137')
  }

  private resized() {
    const wasAtEnd = this.isAtEnd
    this.view?.resize(this.scrollView.node.size)
    if (wasAtEnd) this.readNewMsg()
  }

  private makeView() {
    const { width, height } = this.scrollView.node
    return new FScrollView<ChatInfoData>({
      scrollview: this.scrollView,
      content: this.content,
      item_templates: this.templates.map(node => ({ key: node.name, node })),
      width,
      height,
      item_setter: (node, kind, record, _, fill = true) => {
        if (node && fill) this.fillCell(node, kind as CellKind, record)
        return [width, this.measure(record)]
      },
      scroll_to_start_cb: () => this.onMoveAtStart(),
    })
  }

  private fillCell(node: Node, kind: CellKind, record: ChatInfoData) {
    if (kind === 'exchange') node.getComponent(ChatExchangeItem)!.InitData(record.mdata!)
    else if (kind === 'system') node.getComponent(ChatSystemItem)!.setData(record)
    else node.getComponent(ChatItem)!.setData(record, this.measure)
  }
}

/**
 * Rows by an identity that outlasts a reconnection, which makes all records anew. The time alone won't do: two
 * messages may share it, and even their sender and words.
 */
function rowsOf(records: readonly ChatInfoData[]): Map<string, Row> {
  const rows = new Map<string, Row>()
  for (const data of records) {
    let identity = `${data.FUuid} ${data.Time} ${data.getTranslateMsg('')}`
    while (rows.has(identity)) identity += '\n'
    rows.set(identity, { key: kindOf(data), data })
  }
  return rows
}
