import { GameDefine } from '@/core/const'
import { type RowOf, TABLE } from '@/core/table'
import { BOOKS_FOR_NEXT, TOP_BOOK_LEVEL } from '@/core/tools/rules/goods'
import { DATA } from '@/data'
import { DialogContentComponent } from '@/display/component'
import type { Button, Node, Toggle } from '@/engine'
import { hearing } from '@/framework/events'
import { RequestId } from '@/net'
import { tip, UI } from '@/ui'
import { Asker, Choice } from '@/ui/controls'
import type { PropItem } from '@/ui/items'
import { drawNamedSkillItem } from '../widgets/cells'
import type { Shelves } from '../widgets/Shelves'
import { booksOn, fragmentsNeeded, fragmentsOn, held, isBook } from './library'
import type { SkillBookView } from './SkillBookView'

const tellOfUse = ({ data }: { data?: { tips?: string } }) => data && tip(data.tips || '100154')

/** `isBarn` opens the library, where nothing is learnt. Otherwise `pos` is the empty slot of the hero `id`. */
type Purpose = { isBarn: boolean; id?: number; pos?: number | string }

/** The player's skill books and fragments: to learn, to compose and to decompose. */
export class HeroLearnSkill extends DialogContentComponent {
  static override readonly hears = hearing<HeroLearnSkill>({
    REFRESH_SKILL: 'selectFirst',
    Item_ADD: 'refresh',
    Item_Update_Bag: 'refresh',
  })

  /** War and support. */
  toggles!: Toggle[]
  shelves!: Shelves
  top!: SkillBookView
  learnBtn!: Button
  breakBtnNode!: Node
  /** Says that the tab has neither books nor fragments. */
  nothingNode!: Node
  /** The slot that waits for a skill. */
  private slot: { heroId: number; index: number } | null = null
  private tab = 0
  private readonly selected = new Choice<RowOf<'item'>>(this, () => this.refresh())
  private readonly asker = new Asker(this)

  override onShow([{ isBarn, id, pos }]: [purpose: Purpose]): void {
    this.slot = isBarn || id === undefined || pos === undefined ? null : { heroId: id, index: Number(pos) }
    this.toggles[0]!.check()
  }

  /** The recruitment screen has closed above this one. */
  onFMessage_MVC_HERO_LIST_REFRESH(): boolean {
    this.refresh()
    return true
  }

  OnTogglePageClick(toggle: Toggle): void {
    this.tab = this.toggles.indexOf(toggle)
    this.selectFirst()
  }

  selectFirst(): void {
    this.selected.begin()
  }

  /** A selection that is no longer listed gives way to the first entry. */
  refresh(): void {
    const [books, fragments] = [booksOn(this.tab), fragmentsOn(this.tab)]
    const listed = [...books, ...fragments]
    const selected = (this.selected.value =
      listed.find(({ id }) => id === this.selected.value?.id) ?? listed[0])
    if (selected) this.top.show(selected)
    this.nothingNode.active = !selected
    this.breakBtnNode.active = isBook(selected)
    this.learnBtn.interactable = this.isSlotFree && isBook(selected)
    const section = (title: string, items: RowOf<'item'>[], need: number) => ({
      title,
      ids: items.map(({ id }) => id),
      draw: (cell: PropItem, id: number) => {
        drawNamedSkillItem(cell, id, DATA.UserData.getItemAmount(id), need)
        cell.choiceBg!.active = id === selected?.id
        cell.SetClickDel(this.select, this)
      },
    })
    this.shelves.show(
      section('heroSkill_014', books, 0),
      section('heroSkill_015', fragments, fragmentsNeeded()),
    )
  }

  /** The screen stays open after a book has filled the slot. */
  private get isSlotFree(): boolean {
    const { slot } = this
    return slot !== null && !DATA.UserData.Heros.get(slot.heroId)?.ExtraSkill[slot.index]?.skillId
  }

  private select(itemId: number) {
    this.selected.take(TABLE.getTableDataById('item', itemId))
  }

  // ── buttons ──

  /** Fragments make a book; books make one of the next level. */
  synthesisClick(): void {
    const { value: selected } = this.selected
    if (!selected) return
    if (isBook(selected) && selected.level >= TOP_BOOK_LEVEL) tip('hero_top_level')
    else if (held(selected) < (isBook(selected) ? BOOKS_FOR_NEXT : fragmentsNeeded())) tip('hero_too_few')
    else if (isBook(selected)) UI.OpenUI('heroSkillupPop', { id: selected.id })
    else
      this.asker
        .send(RequestId.ITEM_USE, { itemid: selected.id, amount: 1 })
        .always(tellOfUse)
        .draw(({ ok }) => ok && this.refresh())
  }

  learnClick(): void {
    const { slot } = this
    const { value: selected } = this.selected
    if (!slot || !selected) return
    this.asker
      .send(RequestId.STUDY_HERO_SKILL, { ...slot, itemId: selected.id })
      .always(tellOfUse)
      .draw(({ ok }) => ok && this.refresh())
  }

  breakClick(): void {
    const book = DATA.UserData.getItemsByType(GameDefine.ItemType.HERO_SKILL).find(
      ({ ItemId }) => Number(ItemId) === this.selected.value?.id,
    )
    if (book) UI.OpenUI('herobreakItemPop', book)
  }

  studyClick(): void {
    UI.OpenUI('heroSkillObtainPop')
  }
}
