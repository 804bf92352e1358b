import { ComponentBase } from '@/framework/component'

/** An item of an `MList`; its subclasses draw the data in `setData`. */
export class MItemRender<Data = any> extends ComponentBase {
  static readonly ITEM_CLICK = 'ITEM_CLICK'

  protected _data: Data | null = null

  setData(data: Data): void {
    this._data = data
  }

  getData(): Data | null {
    return this._data
  }
}
