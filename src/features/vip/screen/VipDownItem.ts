/*
 * Turns a level number into a page; title, privilege rows and gift are all refilled on each call,
 * so one component serves every level the player leafs through.
 */
import { LOCAL } from '@/core/local'
import type { Label } from '@/engine'
import { ComponentBase } from '@/framework/component'
import type { EntryList } from '@/ui/lists'
import { PrivilegeRow } from './PrivilegeRow'
import { privilegesOf } from './privileges'
import type { VipGiftBlock } from './VipGiftBlock'

/** The page of one VIP level: its privileges and its gift. */
export class VipDownItem extends ComponentBase {
  titleLabel!: Label
  list!: EntryList
  gift!: VipGiftBlock

  refreshUI(level: number): void {
    this.titleLabel.text = LOCAL.getText('vip004', level)
    this.list.show(privilegesOf(level), PrivilegeRow, (row, privilege) => row.show(privilege))
    // The list may still be scrolled down from the level shown before.
    this.list.scrollTo(0)
    this.gift.show(level)
  }
}
