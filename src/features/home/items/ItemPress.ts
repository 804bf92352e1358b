import { GameConst, GameDefine } from '@/core/const'
import { Label, type Node, runAction, Sprite, scaleTo, sequence, stopAllActions, TimedAction } from '@/engine'
import { PF } from '@/platform'
import { standsIn } from '../worker/stands'
import type { Stands } from '../worker/WorkContent'
import type { BaseItem } from './BaseItem'

const { Decorations, Obstacle } = GameDefine.MapPointType
const NEVER_PRESSED: readonly number[] = [Decorations, Obstacle]
/** Seconds until the press has its effect. */
const PRESS = 0.54

/** Fills a ring, clockwise. */
class FillRing extends TimedAction {
  update(progress: number): void {
    this.target!.getComponent(Sprite)!.fillRange = -progress
  }
}

/** The long press that offers to remove the item, and the item's progress bar. */
export class ItemPress {
  /** The long press completed, so its button stays when the finger lifts. */
  HasLongTouchUp = false
  /** The bar is filling. */
  AnimeRunning = false
  _BtnDelete: Node | null = null
  private pressRing: Node | null = null

  // ── long press ──

  LongHoldingUp(this: BaseItem): void {
    const ring = NEVER_PRESSED.includes(this.ItemMPType) ? null : this.NodeByKey('LongTouchNode')
    const filling = ring?.find('HoldingProgress')
    if (!ring || !filling || this.pressRing) return
    this.pressRing = ring
    this.HasLongTouchUp = false
    this.NodeActive(this._BtnDelete, false)
    const { x, y } = this._modelOriganPos
    ring.setPosition(x, y + GameConst.BH)
    ring.active = true
    stopAllActions(filling)
    runAction(filling, sequence(new FillRing(PRESS), this.cpnCallFunc(this.pressed, this)))
  }

  private pressed(this: BaseItem) {
    this.NodeActive(this.pressRing, false)
    this.HasLongTouchUp = true
    this.showDelBtn()
    this.clearMarks()
    PF.Vibrate(1)
  }

  showDelBtn(this: BaseItem): void {
    this._BtnDelete = this.InitCommonButton(this._BtnDelete, 'BtnDelete')
    this.NodeActive(this._BtnDelete, true)
  }

  LongHoldingDown(this: BaseItem): void {
    const ring = this.pressRing
    if (!ring) return
    this.pressRing = null
    this.HasLongTouchUp = false
    ring.active = false
    this.NodeActive(this._BtnDelete, false)
    this.placeMarks()
  }

  // ── bar ──

  /** Shows the text on a bar that fills in so many seconds. `AnimeCallBack` follows. */
  StartAnime(this: BaseItem, text: string, duration = 1): void {
    const bar = this.NodeByKey('StateUpProgress')
    const filling = bar?.find('Sprite')
    if (!bar || !filling) return
    this.AnimeRunning = true
    bar.active = true
    const label = bar.find('LabState')?.getComponent(Label)
    if (label) label.text = text
    stopAllActions(filling)
    filling.setScale(0, 1)
    runAction(
      filling,
      sequence(
        scaleTo(duration, 1),
        this.cpnCallFunc(() => this.AnimeCallBack()),
      ),
    )
  }

  AnimeCallBack(this: BaseItem): void {
    this.AnimeRunning = false
    this.NodeActive(this.NodeByKey('StateUpProgress'), false)
  }

  /** The worker's standing positions around the item. */
  _getWorkOffsetObject(this: BaseItem): Stands {
    return standsIn(this.WorkerOffset)
  }
}
