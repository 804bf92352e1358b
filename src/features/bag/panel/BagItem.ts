import { GameDefine } from '@/core/const'
import { type BagEntry, EntryType } from '@/data/bag'
import { Component, type Node } from '@/engine'
import type { PropItem } from '@/ui/items'

const { HERO_SKILL, HERO_SKILL_FRAGMENT } = GameDefine.ItemType

/** One cell of the bag. */
export class BagItem extends Component {
  widget!: PropItem
  bg_icon_select!: Node
  img_xin!: Node

  /** Without an entry it is an empty slot. Without `onTap` a tap opens the tooltip. */
  UpdateItem(entry: BagEntry | undefined, isSelected = false, onTap: (() => void) | null = null): void {
    this.bg_icon_select.active = isSelected
    this.img_xin.active = !!entry?.IsNew
    this.widget.node.active = !!entry
    this.widget.SetClickDel(onTap)
    if (entry) drawEntry(this.widget, entry, entry.Amount)
  }
}

/** An amount of −1 shows no number. */
export function drawEntry(widget: PropItem, entry: BagEntry, amount = -1): void {
  widget.clear()
  if (entry.Type === EntryType.Building) widget.UpdateBuildingItem(entry.ItemId, amount)
  else if (entry.Type === EntryType.Units) widget.UpdateArmyItem(entry.ItemId, amount)
  else if (entry.Data?.type === HERO_SKILL || entry.Data?.type === HERO_SKILL_FRAGMENT) {
    widget.UpdateQuality(entry.Data.quality)
    widget.updateHeroSkillFragmentItem(entry.ItemId, amount)
  } else widget.UpdateItem(entry.ItemId, amount)
}
