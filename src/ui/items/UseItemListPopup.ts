/*
 * Builds one row for each entry of a map from item id to count, and runs the caller's action when
 * the player confirms. The static method hands its arguments to the UI manager, and `onShow` takes
 * them back as a tuple, so both must keep the same order. The action and its `this` are stored
 * until the confirming tap.
 */
import { LOCAL } from '@/core/local'
import { TABLE } from '@/core/table'
import { instantiate, Label, type Node, type Prefab } from '@/engine'
import { BaseUI } from '../base'
import { UI } from '../manager'
import { PropItem } from './PropItem'

type Action = (() => void) | null

/** Lists the items that something will use up, and asks whether it may. */
export class UseItemListPopup extends BaseUI {
  content!: Node
  /** The template of a row. */
  cell!: Node
  title!: Label
  desc!: Label
  propItem!: Prefab
  private _callBack: Action = null
  private _delegate: object | null = null

  /** `items` has counts by item id. Empty texts leave the usual ones. */
  static showUseItemListView(
    items: Record<number, number>,
    callBack: Action,
    delegate: object | null,
    title = '',
    desc = '',
  ): void {
    UI.OpenUI('UseItemListPopup', items, callBack, delegate, title, desc)
  }

  override onShow(
    args: [
      items: Record<number, number>,
      callBack: Action,
      delegate: object | null,
      title?: string,
      desc?: string,
    ],
  ): void {
    super.onShow(args)
    this.content.destroyChildren()
    if (args.length < 3) return
    const [items, callBack, delegate, title, desc] = args
    this._callBack = callBack
    this._delegate = delegate
    if (title) this.title.text = title
    if (desc) this.desc.text = desc
    // Object keys are strings, hence the conversion. Integer keys come in ascending order, so {
    // 205: 1, 101: 3 } lists 101 first.
    for (const [id, count] of Object.entries<number>(items)) this.addRow(Number(id), count)
  }

  private addRow(itemId: number, count: number) {
    const row = instantiate(this.cell)
    row.active = true
    const icon = instantiate(this.propItem)
    row.find('propItemNode')!.addChild(icon)
    // Without a count the icon hides its own badge; the amount stands in the row's "num" label.
    icon.getComponent(PropItem)?.UpdateItem(itemId)
    const item = TABLE.getTableDataById('item', itemId)
    if (item) {
      write(row, 'name', LOCAL.getText(item.name))
      write(row, 'num', `x${count}`)
    }
    this.content.addChild(row)
  }

  onSureBtnClick(): void {
    // With a null action, confirming just closes the popup.
    this._callBack?.call(this._delegate)
    this.close()
  }
}

function write(row: Node, name: string, text: string) {
  const label = row.find(name)?.getComponent(Label)
  if (label) label.text = text
}
