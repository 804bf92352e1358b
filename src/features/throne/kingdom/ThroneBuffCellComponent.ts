/*
 * Draws a kingdom buff from the tables and, where the layout has a bar and a button, counts down
 * its time and lets rulers buy it. `refresh` fixes the buff and its price, and `cpnUpdate1000MS`
 * keeps redrawing the changing part from `ThroneData`. `showBuffs` chooses which rows of the table
 * a list gets.
 */
import { LOCAL } from '@/core/local'
import { UpdateSpriteFrame } from '@/core/sprite'
import { TABLE } from '@/core/table'
import { GameTools } from '@/core/tools'
import { bonusText, SHARE } from '@/core/tools/rules/bonus'
import { DATA } from '@/data'
import type { Label, Node, ProgressBar, Sprite } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { RequestId } from '@/net'
import { hasGold, tip } from '@/ui'
import { Asker } from '@/ui/controls'
import type { EntryList } from '@/ui/lists'
import { isRuler } from '../ThroneController'

/** The "type" of the rows of "throne_buff" that rulers buy. */
const BOUGHT = 1

/** One buff of the kingdom. A layout without a bar and a button only names it. */
export class ThroneBuffCellComponent extends ComponentBase {
  buffEffect!: Label
  buffIcon!: Sprite
  /**
   * The bar, its label and the button must all be present, or the countdown is skipped.
   */
  progressBar: ProgressBar | null = null
  progress: Label | null = null
  btnActivation: Node | null = null
  labPrice: Label | null = null

  private buffId = 0
  private price = 0
  private readonly asker = new Asker(this)

  refresh(buffId: number): void {
    const row = TABLE.getTableDataById('throne_buff', buffId)
    const effect = row && TABLE.getTableDataById('effect_buff', row.buff)
    if (!row || !effect) return
    this.buffId = buffId
    this.node.name = `buff${buffId}`
    this.price = row.diamond
    this.buffEffect.text = `${LOCAL.getText(effect.string)} ${bonusText(SHARE, row.buff_value)}`
    UpdateSpriteFrame(`image/throne/${row.icon}`, this.buffIcon)
    if (this.labPrice) this.labPrice.text = String(row.diamond)
    // Draws the countdown at once, so a reused cell doesn't keep the previous buff's bar until the
    // next tick.
    this.cpnUpdate1000MS()
  }

  override cpnUpdate1000MS(): void {
    const { progressBar, progress, btnActivation } = this
    if (!progressBar || !progress || !btnActivation) return
    // A buff without an entry gets 0 for both times, so nothing is left to run and the bar is
    // hidden.
    const { BeginTime = 0, EndTime = 0 } = DATA.UserData.ThroneData.getLimitedBuffById(this.buffId) ?? {}
    const left = EndTime - DATA.ServerTime
    progressBar.node.active = left > 0
    // Bar and button exclude each other; a player who is no ruler sees neither when the buff isn't
    // running.
    btnActivation.active = left <= 0 && isRuler()
    if (left <= 0) return
    progress.text = GameTools.getSimpleTimeShow(left)
    // The bar fills as time passes: with 3600 between begin and end and 900 left, it stands at 1 -
    // 900 / 3600 = 0.75.
    progressBar.progress = 1 - left / (EndTime - BeginTime)
  }

  onActiveBtnClick(): void {
    if (!isRuler()) return tip('100377')
    if (!hasGold(this.price)) return
    // Nothing is redrawn here: the bar appears on the first tick after the new times are in
    // `ThroneData`.
    this.asker
      .send(RequestId.THRONE_BUY_BUFF, { id: this.buffId })
      .always(({ ok }) => ok && tip('kingdom_057'))
  }
}

/** Fills a list with the buffs that rulers buy, or with all others. */
export function showBuffs(list: EntryList, which: 'bought' | 'others'): void {
  const rows = Object.values(TABLE.getTableGroup('throne_buff') ?? {})
  // Compares two booleans: type 1 passes for 'bought', and every other type passes for 'others'.
  const shown = rows.filter(({ type }) => (type === BOUGHT) === (which === 'bought'))
  list.show(shown, ThroneBuffCellComponent, (cell, { id }) => cell.refresh(id))
}
