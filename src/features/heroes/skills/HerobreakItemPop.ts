/*
 * Previews the fragments that a chosen number of copies of one book yields, and sends the request
 * to take them apart. onShow keeps the book's row and its skill's decomposition and then sets the
 * picker, whose count both preview and confirmClick read. A success emits REFRESH_SKILL, for which
 * the library listens, and closes the dialog.
 */
import { type RowOf, TABLE } from '@/core/table'
import type { ItemData } from '@/data/bag'
import { fragmentsOf } from '@/data/heroes/skillBooks'
import { DialogContentComponent } from '@/display/component'
import { X } from '@/framework/errors'
import { EVENT } from '@/framework/events'
import { RequestId } from '@/net'
import { tip, UI } from '@/ui'
import { Asker, type CountPicker } from '@/ui/controls'
import type { PropItem } from '@/ui/items'
import { drawNamedSkillItem } from '../widgets/cells'

/** Takes skill books apart into fragments. */
export class HerobreakItemPop extends DialogContentComponent {
  bookCell!: PropItem
  fragmentCell!: PropItem
  picker!: CountPicker
  private book!: RowOf<'item'>
  private decomposition = ''
  private readonly asker = new Asker(this)

  override onShow([{ Data, Amount }]: [book: ItemData]): void {
    if (!Data) return this.cancelClick()
    this.book = Data
    // The book's para1 is the id of its skill. If no decomposition is found, preview hides the
    // fragment cell and confirmClick sends nothing.
    this.decomposition = TABLE.getTableDataById('hero_skill', Data.para1)?.decomposition ?? ''
    if (!this.decomposition) X.warn('A skill book has no decomposition', Data.id)
    // Must come before preview, which reads the count. The player can't pick more copies than the
    // bag entry holds.
    this.picker.offer({ value: 1, max: Amount })
    this.preview()
  }

  preview(): void {
    const { book, decomposition, picker } = this
    drawNamedSkillItem(this.bookCell, book.id, picker.value)
    this.fragmentCell.node.active = decomposition !== ''
    const { itemId, itemCount } = fragmentsOf(decomposition, book.level, picker.value)
    drawNamedSkillItem(this.fragmentCell, itemId, itemCount)
  }

  confirmClick(): void {
    if (!this.decomposition) return
    this.asker
      .send(RequestId.DECOMPOSE_HERO_SKILL, { itemId: this.book.id, num: this.picker.value })
      .always(({ ok }) => {
        if (!ok) return
        tip('100431')
        EVENT.emit('REFRESH_SKILL')
      })
      .draw(({ ok }) => ok && this.cancelClick())
  }

  cancelClick(): void {
    UI.CloseUI('herobreakItemPop')
  }
}
