/*
 * Fills the crystal tab from the packs on sale, with two lines of description above the list.
 * Everything is read again at each `init`, so packs that have ended drop out then. The cards do
 * the buying themselves.
 */
import { GameDefine } from '@/core/const'
import { LOCAL } from '@/core/local'
import type { Label } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { service } from '@/framework/service'
import { CONFIRM } from '@/ui'
import type { EntryList } from '@/ui/lists'
import { CrystalGiftCellComponent } from './CrystalGiftCellComponent'

/** The packs of crystals, a tab of the gift shop: the dearest first. */
export class CrystalGiftComponent extends ComponentBase {
  descLabel1!: Label
  descLabel2!: Label
  list!: EntryList

  /** Runs each time the tab is selected. */
  init(): void {
    const packs = service('exchange').getCanPayExchangeConfigArrayByType(GameDefine.GiftType.CRYSTAL_GIFT)
    // Taken before the sort below, so the texts come from the catalogue's first pack, not the
    // dearest.
    const [first, second] = packs[0]?.desc.split('|') ?? []
    if (first) this.descLabel1.text = LOCAL.getText(first)
    if (second) this.descLabel2.text = LOCAL.getText(second)
    packs.sort((a, b) => b.product_id - a.product_id)
    // Of six packs the first gets rank 6 and the last rank 1, the smallest.
    this.list.show(packs, CrystalGiftCellComponent, (cell, pack, place) =>
      cell.initPayItem(pack, packs.length - place),
    )
  }

  openDetail(): void {
    CONFIRM.ShowView(LOCAL.getText('crystal_010'), LOCAL.getText('100127'))
  }
}
