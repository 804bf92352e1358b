import { GameDefine } from '@/core/const'
import type { TouchEvent } from '@/engine'
import { ComponentBase } from '@/framework/component'

const { BaseItemTileCancle, BaseItemTileSure } = GameDefine.EventDelegateAction

/** On what an item of the map shows: tells the item which of its buttons was tapped. */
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
