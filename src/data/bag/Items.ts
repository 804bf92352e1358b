import type { ItemRecord } from '#/protocol/bag'
import type { Id } from '#/protocol/core'
import { EventId, GameDefine } from '@/core/const'
import { TABLE } from '@/core/table'
import { EVENT } from '@/framework/events'
import { eachEntry, type LoginSteps, type UserData } from '../store'
import type { ItemArmyData } from './ItemArmyData'
import type { ItemBuildData } from './ItemBuildData'
import { ItemData } from './ItemData'
import { itemOfLevel } from './itemOfLevel'

declare module '@/framework/events' {
  interface EventValues {
    Item_ADD: [item: ItemData]
    /** Without an item when the bag has cleared its "new" marks. */
    Item_Update_Bag: [item?: ItemData]
  }
}

/** `Type` tells them apart. */
export type BagEntry = ItemData | ItemBuildData | ItemArmyData

/** The tabs of the bag. */
export enum ItemTittleType {
  type_item = 1,
  type_army = 2,
  type_building = 3,
  type_Hero = 4,
  type_Strengthen = 5,
}

const { ItemType } = GameDefine
const HERO_ITEMS = [
  ItemType.HeroPatch,
  ItemType.HeroCommonPatch,
  ItemType.HERO_SKILL,
  ItemType.HERO_SKILL_FRAGMENT,
]

/** The items, in the order in which they first came. One that is used up stays, with an amount of 0. */
export class Items {
  private items: ItemData[] = []
  private readonly itemById = new Map<string, ItemData>()

  UpdateItems(list?: ItemRecord[] | null, display = false): void {
    eachEntry(list, 'updateItems::data', data => this.UpdateItem(data, display))
  }

  /** With `display` a new item is marked; a known one is marked whenever it grows. */
  UpdateItem(data: ItemRecord, display = false): void {
    let item = this.itemById.get(String(data.itemId))
    const before = item?.Amount ?? 0
    if (item) item.UpdateData(data, before < data.amount)
    else {
      item = new ItemData()
      item.UpdateData(data, display)
      this.items.push(item)
      this.itemById.set(String(data.itemId), item)
    }
    EVENT.emit(before === 0 ? EventId.Item_ADD : EventId.Item_Update_Bag, item)
  }

  /** Drops the items that a whole list no longer names. The others keep their marks. */
  private keepItems(list: readonly ItemRecord[]) {
    const listed = new Set(list.map(item => String(item?.itemId)))
    for (const id of [...this.itemById.keys()]) if (!listed.has(id)) this.itemById.delete(id)
    this.items = this.items.filter(({ ItemId }) => listed.has(String(ItemId)))
  }

  getItemAmount(id: Id): number {
    return this.itemById.get(String(id))?.Amount ?? 0
  }

  getItemAmountByType(type: GameDefine.ItemType): number {
    return this.getItemsByType(type).reduce((sum, item) => sum + item.Amount, 0)
  }

  getItemsByType(type: GameDefine.ItemType): ItemData[] {
    return this.items.filter(item => item.Data?.type === type && item.Amount > 0)
  }

  /** 0 when there is no such level. */
  getSameGroupItemIdByIdAndLv(id: Id, level: number): number {
    const row = TABLE.getTableDataById('item', id)
    return row ? itemOfLevel(row, level) : 0
  }

  getItemList(): ItemData[] {
    return this.items
  }

  /** What a tab of the bag shows, unsorted. */
  getItemListByBagType(this: UserData, tab: ItemTittleType | 0): BagEntry[] {
    if (tab === ItemTittleType.type_army) return this.ArmyBoxs.filter(box => box.Amount > 0)
    if (tab === ItemTittleType.type_building) return this.BuildBoxs.filter(box => box.Amount > 0)
    return this.getItemList().filter(item => item.Data && item.Amount > 0 && isIn(tab, item.Data.type))
  }

  static readonly login: LoginSteps = {
    items: (user, list) => {
      if (list) user.keepItems(list)
      user.UpdateItems(list)
    },
  }
}

function isIn(tab: number, type: GameDefine.ItemType): boolean {
  const own = HERO_ITEMS.includes(type)
    ? ItemTittleType.type_Hero
    : type === ItemType.PowerItem
      ? ItemTittleType.type_Strengthen
      : ItemTittleType.type_item
  return tab === own || !(tab in ItemTittleType)
}
