/*
 * Builds the catalogue anew from the building table and the player's data each time the panel is
 * shown. The cards share the set of turned families with the panel and change it on a tap, so a
 * card that the list draws again still shows the right side.
 */
import { GameDefine } from '@/core/const'
import { type RowOf, TABLE } from '@/core/table'
import { DATA } from '@/data'
import { BaseUI } from '@/ui'
import type { EntryList } from '@/ui/lists'
import { type BuildingHandbookData, BuildingHandbookItem } from './BuildingHandbookItem'

const { Ornament, OrnamentFloor } = GameDefine.BuildingType

function entryOf(BuildingData: RowOf<'building'>): BuildingHandbookData {
  const { UserData } = DATA
  const GroupId = BuildingData.group
  // Stored and built ones both count as owned: nothing stored and an array of 2 buildings give 2,
  // so the family is open.
  const stored = UserData.GetMyLvMaxBuildBoxDataByGroupId(GroupId)?.Amount ?? 0
  return {
    BuildingData,
    GroupId,
    Open: stored + UserData.getBuildingArrayByBuildingGroup(GroupId).length > 0,
  }
}

/**
 * A later key decides only when those before it are equal. An owned family of quality 2 therefore
 * stands before a missing one of quality 5.
 */
const SortHandbookList = (a: BuildingHandbookData, b: BuildingHandbookData) =>
  Number(b.Open) - Number(a.Open) ||
  b.BuildingData.quality - a.BuildingData.quality ||
  b.BuildingData.order - a.BuildingData.order

/** The catalogue of decorations: each family at the highest level that the player owns. */
export class BuildingHandbookPanel extends BaseUI {
  list!: EntryList

  /** The families whose card the player has turned over. */
  private readonly turned = new Set<number>()

  override onShow(para: []): void {
    super.onShow(para)
    const entries = Object.values(TABLE.getTableGroup('building') ?? {})
      .filter(({ type, is_open }) => is_open && [Ornament, OrnamentFloor].includes(type))
      .filter(({ group, level }) => level === DATA.UserData.GeMyMaxLvBuildBoxByGroupId(group))
      .map(entryOf)
      .sort(SortHandbookList)
    this.list.show(entries, BuildingHandbookItem, (card, entry) => card.UpdateItem(entry, this.turned))
  }
}
