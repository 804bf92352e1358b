import { EventId } from '@/core/const'
import type { RowOf } from '@/core/table'
import { DATA } from '@/data'
import { type BagEntry, ItemTittleType } from '@/data/bag'
import { DialogContentComponent } from '@/display/component'
import type { Node, Toggle } from '@/engine'
import { EVENT, hearing } from '@/framework/events'
import { keepChoices } from '@/ui'
import type { EntryList } from '@/ui/lists'
import { stopLeadingToHero } from '../use/leadToHero'
import type { BagDetail } from './BagDetail'
import { BagItem } from './BagItem'
import { entriesOf, isSameEntry } from './entries'

/** Empty slots fill a short list up to this. */
const MIN_ROWS = 6

/** Lists what the player holds, one tab at a time. `BagDetail` shows the selected entry and acts on it. */
export class BagPanel extends DialogContentComponent {
  static override readonly hears = hearing<BagPanel>({
    Item_ADD: 'ItemADD',
    BuildBox_ADD: 'ItemADD',
    ArmyBox_ADD: 'ItemADD',
    Item_Update_Bag: 'UpdateItemByServer',
    BuildBox_Update: 'UpdateItemByServer',
    ArmyBox_Update: 'UpdateItemByServer',
  })

  /** In the order of the tabs. */
  static readonly itemTypes = [
    ItemTittleType.type_item,
    ItemTittleType.type_army,
    ItemTittleType.type_building,
    ItemTittleType.type_Hero,
    ItemTittleType.type_Strengthen,
  ]
  /** The index of the tab shown. The next opening starts there. */
  static DefaultToggle = 0

  toogles!: Toggle[]
  redPoints!: Node[]
  list!: EntryList
  detail!: BagDetail

  private entries: BagEntry[] = []
  /** The tab held nothing when it was listed, which a text says. A list that is used up shows empty slots. */
  private isEmpty = false
  /** The item that heads the list, for a panel that was opened to show it. */
  private firstId: number | undefined
  private curItem: BagEntry | null = null
  /** Its amount when it was last drawn. */
  private shownAmount = 0

  override cpnLoad(): void {
    super.cpnLoad()
    this.detail.relist = () => this.relist()
  }

  override onShow([tab, item]: [tab?: number, item?: RowOf<'item'>]): void {
    if (tab !== undefined && BagPanel.itemTypes[tab]) BagPanel.DefaultToggle = tab
    this.toogles[BagPanel.DefaultToggle]!.isChecked = true
    this.UpdateView(item?.id)
  }

  /** The selected entry stays selected while the player holds it. Then the one that moves up into its place is. */
  override renew(): void {
    const place = this.entries.findIndex(one => isSameEntry(one, this.curItem))
    keepChoices(this.detail.node, () => {
      this.fill()
      this.select(this.entries.find(one => isSameEntry(one, this.curItem)) ?? this.entries[place] ?? null)
    })
    this.drawList()
  }

  override cpnDisable(): void {
    stopLeadingToHero()
    this.clearCurrentToggleRedPoint()
  }

  // ── taps ──

  CheckToggle(): void {
    const tab = this.toogles.findIndex(toggle => toggle.isChecked)
    if (tab !== BagPanel.DefaultToggle) this.clearCurrentToggleRedPoint()
    BagPanel.DefaultToggle = tab
    this.UpdateView()
  }

  ChangeItem(entry: BagEntry | null = null): void {
    this.select(entry)
    this.list.redraw()
  }

  // ── changes of the store ──

  ItemADD(entry: BagEntry): void {
    const place = entriesOf(this.tab).indexOf(entry)
    if (place < 0) return
    this.entries = this.entries.filter(one => !isSameEntry(one, entry)).toSpliced(place, 0, entry)
    this.isEmpty = false
    if (!this.curItem) this.select(entry)
    this.drawList()
  }

  UpdateItemByServer(entry?: BagEntry): void {
    const place = entry ? this.entries.findIndex(one => isSameEntry(one, entry)) : -1
    if (!entry || place < 0) return
    if (entry.Amount > 0) this.entries[place] = entry
    else this.entries.splice(place, 1)
    // After the last one is used, the entry that moves up into its place is selected.
    const selectAgain = () => this.select(this.entries[place] ?? null)
    if (isSameEntry(entry, this.curItem)) {
      // A login tells of every entry, changed or not.
      if (entry.Amount === this.shownAmount) keepChoices(this.detail.node, selectAgain)
      else selectAgain()
    }
    this.drawList()
  }

  // ── drawing ──

  private get tab(): ItemTittleType {
    return BagPanel.itemTypes[BagPanel.DefaultToggle]!
  }

  /** Lists the tab from its top and selects the first entry, which is `firstId` if the player holds it. */
  private UpdateView(firstId?: number) {
    this.firstId = firstId
    this.fill()
    this.select(this.entries[0] ?? null)
    this.drawList()
    this.list.scrollTo(0)
  }

  /** Something is always selected afterwards, while the tab holds anything. */
  private relist() {
    this.fill()
    this.select(this.entries.find(one => isSameEntry(one, this.curItem)) ?? this.entries[0] ?? null)
    this.drawList()
  }

  private fill() {
    this.entries = entriesOf(this.tab)
    this.isEmpty = this.entries.length === 0
    const wanted = this.entries.findIndex(({ ItemId }) => ItemId === this.firstId)
    if (wanted > 0) this.entries.unshift(...this.entries.splice(wanted, 1))
  }

  private select(entry: BagEntry | null) {
    this.curItem = entry
    this.shownAmount = entry?.Amount ?? 0
    this.detail.show(entry)
    if (entry) {
      entry.IsNew = false
      EVENT.emit(EventId.Item_Update)
    }
    this.RefreshRedPoint()
  }

  private drawList() {
    const { entries, list } = this
    const rows = this.isEmpty ? 0 : Math.max(MIN_ROWS, Math.ceil(entries.length / list.columns))
    const slots = Array.from({ length: rows * list.columns }, (_, i) => entries[i])
    list.show(slots, BagItem, (cell, entry) =>
      cell.UpdateItem(entry, isSameEntry(entry, this.curItem), () => this.ChangeItem(entry)),
    )
  }

  private RefreshRedPoint() {
    for (const [i, tab] of BagPanel.itemTypes.entries())
      this.redPoints[i]!.active = DATA.UserData.getItemListByBagType(tab).some(({ IsNew }) => IsNew)
  }

  private clearCurrentToggleRedPoint() {
    for (const entry of DATA.UserData.getItemListByBagType(this.tab)) entry.IsNew = false
    this.redPoints[BagPanel.DefaultToggle]!.active = false
    EVENT.emit(EventId.Item_Update_Bag)
  }
}
