import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import { type BagEntry, EntryType, ItemTittleType } from '@/data/bag'
import type { Label } from '@/engine'

type Order = (a: BagEntry, b: BagEntry) => number

/** The slider's last count. Larger amounts are reached with plus or the keyboard. */
export const SLIDER_REACH = 10_000

const higher =
  (key: (entry: BagEntry) => number | undefined): Order =>
  (a, b) =>
    (key(b) ?? 0) - (key(a) ?? 0)

const byQuality = higher(({ Data }) => Data?.quality)
const byLevel = higher(({ Data }) => Data?.level)
const byGroup = higher(entry => (entry.Type === EntryType.Units ? 0 : entry.Data?.group))
const byType = higher(({ Data }) => Data?.type)

/** The usual order, and one that keeps the levels of a building together. */
const sortHandle1: Order = (a, b) => byQuality(a, b) || byLevel(a, b)
const sortHandle2: Order = (a, b) => byQuality(a, b) || byGroup(a, b) || byLevel(a, b)

const ORDERS: Partial<Record<ItemTittleType, Order>> = {
  [ItemTittleType.type_building]: sortHandle2,
  [ItemTittleType.type_Hero]: (a, b) => byType(b, a) || sortHandle2(a, b),
}

/** What a tab shows, the best first. */
export const entriesOf = (tab: ItemTittleType): BagEntry[] =>
  DATA.UserData.getItemListByBagType(tab).sort(ORDERS[tab] ?? sortHandle1)

/** Compares by value, because a login replaces the store's records. */
export const isSameEntry = (a: BagEntry | undefined, b: BagEntry | null): boolean =>
  !!a && a.Type === b?.Type && a.ItemId === b.ItemId

/** Writes the name in the colour of its quality, and the description. */
export function describeEntry(entry: BagEntry | null, name: Label, description: Label): void {
  name.text = entry?.GetName() ?? ''
  name.node.color = GameTools.getColorByQuality(entry?.Data?.quality ?? 1)
  description.text = entry?.GetDes() ?? ''
}
