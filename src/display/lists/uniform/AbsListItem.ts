import type { Point } from '@/engine'
import { ComponentBase } from '@/framework/component'

/** An element of a list's data and what shows it. */
export interface ListItemCell<Data = any> {
  readonly index: number
  /** Relative to the content's anchor. */
  readonly pos: Point
  readonly data: Data
  /** None while the element is out of sight. */
  listItem: AbsListItem<Data> | null
  /** True while the cell's item is queued to be built in a later frame. */
  isLoading: boolean
}

/** The row or tile of a list view, at the root of the item prefab. */
export abstract class AbsListItem<Data = any> extends ComponentBase {
  protected _data: ListItemCell<Data> | null = null

  setData(data: ListItemCell<Data>): void {
    this._data = data
    this.onDataChange()
  }

  /** Shows `_data`. */
  onDataChange(): void {}

  /** Called when the item is recycled. */
  abstract reset(): void
}
