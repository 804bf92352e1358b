/*
 * Lets the player leaf through the kinds of treasure box and open or buy the one shown. Store
 * events and taps all end in `CurrItemUpdate`, which redraws the list, the arrows, the count, the
 * buttons and the animation from the pool and the current index. The pool only grows while the
 * panel is open and starts afresh with each opening. Opening the boxes themselves is left to
 * `TreasurePanel`.
 */
import { GameDefine } from '@/core/const'
import { KnownItem } from '@/core/const/items'
import { SETTING } from '@/core/const/settings'
import { LOCAL } from '@/core/local'
import { TABLE } from '@/core/table'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import { type Label, type Node, point, runAction, type Skeleton, scaleTo, sequence, toWorld } from '@/engine'
import { hearing } from '@/framework/events'
import { service } from '@/framework/service'
import { BaseUI, tip, UI } from '@/ui'
import type { EntryList } from '@/ui/lists'
import type { BoxButtons } from './BoxButtons'
import { BoxAnime, getTreasureAnimeList } from './boxes'
import { MallCell } from './MallCell'

/** The free box if the setting "seconds|item|count" is missing. */
const USUAL_FREE_BOX = KnownItem.treasureBox
const BUILDING_BUFFS = 1

/** Shows the treasure boxes that the player holds and the free one, to open them or buy more. */
export class ShoppingMallPanel extends BaseUI {
  static override readonly hears = hearing<ShoppingMallPanel>({
    Item_Update: 'UpdateItems',
    Items_Update: 'UpdateItems',
    TreasureBoxUpdate: 'UpdateItems',
  })

  list!: EntryList
  previousBtn!: Node
  nextBtn!: Node
  box!: Skeleton
  boxHolder!: Node
  tipAnchor!: Node
  countNode!: Node
  countLabel!: Label
  countdownLabel!: Label
  buttons!: BoxButtons

  /** Ascending. A box that is used up stays listed, to be bought again. */
  private ItemIdPool: number[] = []
  /**
   * Stays within the pool once `CurrItemUpdate` has run. It is a place and not an id, so it has to
   * be found again whenever the pool changes.
   */
  private CurrItemIndex = 0

  override onShow(para: []): void {
    super.onShow(para)
    // With an empty pool no box counts as shown, so the search in `UpdateItems` gives −1 and the
    // panel starts at the first box.
    this.ItemIdPool = []
    this.UpdateItems()
  }

  /** A box that was used up while the panel is open stays listed. */
  override renew(): void {
    this.UpdateItems()
  }

  override cpnUpdate1000MS(): void {
    this.drawCountdown()
  }

  override close(): void {
    super.close()
    dropAdvice()
  }

  UpdateItems(): void {
    const held = DATA.UserData.getItemsByType(GameDefine.ItemType.TreasureBox).map(({ ItemId }) => ItemId)
    const shown = this.currItemId
    // The set drops doubles, since the free box may also be held. If 10 and 20 were listed and 15
    // is new, the pool becomes 10, 15, 20, and a shown 20 moves from index 1 to 2.
    this.ItemIdPool = [...new Set([freeBox(), ...this.ItemIdPool, ...held])].sort((a, b) => a - b)
    // New kinds may have come before the one shown.
    this.CurrItemUpdate(this.ItemIdPool.indexOf(shown))
    this.drawCountdown()
  }

  // ── taps ──

  onPreviousClick(): void {
    this.CurrItemUpdate(this.CurrItemIndex - 1)
  }

  onNextClick(): void {
    this.CurrItemUpdate(this.CurrItemIndex + 1)
  }

  onBoxClick(): void {
    runAction(this.boxHolder, sequence(scaleTo(0.1, 1.05), scaleTo(0.1, 1)))
    const row = TABLE.getTableDataById('item', this.currItemId)
    if (row) UI.OpenUI('SimpleDescTips', toWorld(this.tipAnchor, point()), LOCAL.getText(row.desc))
    dropAdvice()
  }

  UseItem(count: number): void {
    if (count > 0) UI.OpenUI('TreasurePanel', this.currItemId, count)
    else tip('100178')
  }

  onBagClick(): void {
    service('bag').ShowView(0)
  }

  onBuffClick(): void {
    UI.OpenUI('CityBuffPanel', BUILDING_BUFFS)
  }

  onHandbookClick(): void {
    UI.OpenUI('BuildingHandbookPanel')
  }

  // ── drawing ──

  private get currItemId(): number {
    return this.ItemIdPool[this.CurrItemIndex]!
  }

  private CurrItemUpdate(index: number) {
    const last = this.ItemIdPool.length - 1
    // Clamping lets the arrows pass an index one too far, and turns the −1 of a failed search into
    // the first box.
    this.CurrItemIndex = Math.max(0, Math.min(index, last))
    const { currItemId } = this
    const held = DATA.UserData.getItemAmount(currItemId)
    // A tap on a cell comes back into this method with the cell's index, so the marked cell and
    // the rest of the panel change together.
    this.list.show(this.ItemIdPool, MallCell, (cell, itemId, i) =>
      cell.show(itemId, itemId === currItemId, () => this.CurrItemUpdate(i)),
    )
    this.previousBtn.active = this.CurrItemIndex > 0
    this.nextBtn.active = this.CurrItemIndex < last
    this.countNode.active = held > 0
    this.countLabel.text = String(held)
    this.buttons.show(currItemId)
    // Plays at each redraw, also when an event has left the same box shown.
    this.box.setAnimation(1, getTreasureAnimeList(currItemId)[BoxAnime.Appear]!)
  }

  private drawCountdown() {
    const left = DATA.UserData.TreasureBoxTime - DATA.ServerTime
    this.countdownLabel.text =
      left > 0 ? `${LOCAL.getText('100177')} ${GameTools.getSimpleTimeShow(left)}` : ''
  }
}

function freeBox(): number {
  // For "3600|5001|1" the result is 5001. A text with fewer than three fields gives the usual box.
  const fields = GameTools.getDataConfigData(SETTING.freeTreasureBox).split('|')
  return fields.length >= 3 ? Number.parseInt(fields[1]!, 10) : USUAL_FREE_BOX
}

const dropAdvice = () => service('tutorial').removeNPCTalk('e_PeltoEventType_TreasureBox')
