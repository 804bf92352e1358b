/*
 * Keeps the fight that it was opened with and, on a tap, closes and hands the same fight to the
 * next panel.
 */
import { UI } from '@/ui'
import { BaseUI } from '@/ui/base'
import type { Fight } from './PveVsPanel'

/** Explains the purpose of the game's second fight. */
export class ShougejiShowPanel extends BaseUI {
  private _selfData: Fight | undefined

  override onShow(para: [fight?: Fight]): void {
    super.onShow(para)
    this._selfData = para[0]
  }

  OnLevelClick(): void {
    this.close()
    UI.OpenUI('PveVsPanel', this._selfData)
  }
}
