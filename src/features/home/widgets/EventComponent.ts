import { GameDefine } from '@/core/const'
import type { TouchEvent } from '@/engine'
import { ComponentBase } from '@/framework/component'

const { BaseItemTileCancle, BaseItemTileSure } = GameDefine.EventDelegateAction

/** Forwards button taps on an item's overlay to the item. */
export class EventComponent extends ComponentBase {
  private _Delegate: { EventDelegateCall(action: string): void } | null = null

  SetDelegate(delegate: { EventDelegateCall(action: string): void }): void {
    this._Delegate = delegate
  }

  FunctionTileSure(): void {
    this._Delegate?.EventDelegateCall(BaseItemTileSure)
  }

  FunctionTileCancle(): void {
    this._Delegate?.EventDelegateCall(BaseItemTileCancle)
  }

  /** The button's own text names the action. */
  CommonButtonClick(_event: TouchEvent, action: string): void {
    this._Delegate?.EventDelegateCall(action)
  }
}
