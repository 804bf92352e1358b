/*
 * Shows a list of numbered cells through a table view, with the panel as its delegate. The view
 * asks the panel for the number of cells, their size and their content, so the count in _nums is
 * all the data there is. Showing, disabling and destroying the panel are passed on to the view.
 */
import { FWSTableView, type FWSTableViewDelegate } from '@/display/lists'
import type { Node, ScrollView, Size } from '@/engine'
import { BaseUI } from '../base'
import { TableViewTemplateCellComponent } from './TableViewTemplateCellComponent'

const CELL: Size = { width: 560, height: 116 }

/** Shows how a panel uses a table view. */
export class TableViewTemplateComponent extends BaseUI implements FWSTableViewDelegate {
  scrollview!: ScrollView
  content!: Node
  itemPrefabNode!: Node
  private _tableView: FWSTableView | null = null
  private _nums = 10

  override onShow(data: []): void {
    super.onShow(data)
    // Null on the first opening; later the existing view is handed in.
    this._tableView = FWSTableView.createTableView(this._tableView, this)
    this._tableView.reloadData()
  }

  override cpnDisable(): void {
    super.cpnDisable()
    this._tableView?.onDisableTableView()
  }

  override cpnDestroy(): void {
    this._tableView?.onDestroyTableView()
  }

  addData(): void {
    this.resize(this._nums + 1)
  }

  deleteData(): void {
    // Deleting from an empty list leaves it at 0.
    this.resize(Math.max(0, this._nums - 1))
  }

  /**
   * The count has to be set before the reload, which reads it through numberOfCellsInTableView.
   */
  private resize(count: number) {
    this._nums = count
    this._tableView?.reloadData()
  }

  numberOfCellsInTableView(): number {
    return this._nums
  }

  tableCellSizeForIndex(): Size {
    return CELL
  }

  tableCellAtIndex(cellNode: Node, index: number): void {
    cellNode.getComponent(TableViewTemplateCellComponent)!.init({ index })
  }

  preCreateCellNums(): number {
    return 0
  }
}
