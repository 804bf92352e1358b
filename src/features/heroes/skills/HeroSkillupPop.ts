/*
 * Lets the player choose how many sets of a book to merge, with the books spent shown beside the
 * books made. onShow finds both table rows and sets the picker before progressChange draws from
 * its count. A success emits REFRESH_SKILL, on which the library selects its first entry afresh,
 * and closes the dialog.
 */
import { type RowOf, TABLE } from '@/core/table'
import { BOOKS_FOR_NEXT } from '@/core/tools/rules/goods'
import { DialogContentComponent } from '@/display/component'
import { EVENT } from '@/framework/events'
import { RequestId } from '@/net'
import { tip, UI } from '@/ui'
import { Asker, type CountPicker } from '@/ui/controls'
import { bookOf } from '../rules/items'
import { held } from './library'
import type { SkillBookView } from './SkillBookView'

/** Turns sets of three books into books of the next level. */
export class HeroSkillupPop extends DialogContentComponent {
  nowView!: SkillBookView
  nextView!: SkillBookView
  picker!: CountPicker
  private book!: RowOf<'item'>
  private next!: RowOf<'item'>
  private readonly asker = new Asker(this)

  override onShow([{ id }]: [book: { id: number }]): void {
    const book = TABLE.getTableDataById('item', id)
    const next = book && bookOf(book.para1, book.level + 1)
    // With no book of the next level there is nothing to make, so the dialog closes before either
    // row is kept.
    if (!book || !next) return void UI.CloseUI('heroSkillupPop')
    this.book = book
    this.next = next
    // Books short of a full set are left out: 7 held, at three a set, give a max of 2, which is
    // also where the picker starts.
    const max = Math.floor(held(book) / BOOKS_FOR_NEXT)
    this.picker.offer({ value: max, max })
    this.progressChange()
  }

  progressChange(): void {
    // A count of 2 shows 6 books here and 2 of the next level below.
    this.nowView.show(this.book, BOOKS_FOR_NEXT * this.picker.value)
    this.nextView.show(this.next, this.picker.value)
  }

  sythensisClick(): void {
    this.asker
      .send(RequestId.LEVEL_UP_UNINSTALLED_HERO_SKILL, { itemId: this.book.id, num: this.picker.value })
      .always(({ ok }) => {
        if (!ok) return
        tip('skill_lable_017')
        EVENT.emit('REFRESH_SKILL')
      })
      .draw(({ ok }) => ok && UI.CloseUI('heroSkillupPop'))
  }
}
