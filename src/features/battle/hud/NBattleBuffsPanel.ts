import type { ReportPlayer } from '#/protocol/battle'
import { PIGLET } from '@/core/const/battle'
import { LOCAL } from '@/core/local'
import { TABLE } from '@/core/table'
import { bonusText, SHARE } from '@/core/tools/rules/bonus'
import { PER_CENT } from '@/core/tools/rules/prices'
import { instantiate, Label, type Node } from '@/engine'
import { BaseUI } from '@/ui/base'

type Buff = NonNullable<ReportPlayer['effectBuffs']>[number]

/** A buff's name and value as its row shows them. Special buffs are shares, and only the piglet's has a row. */
function describe(buff: Buff): [name: string, value: string] | undefined {
  const isSpecial = 'specialType' in buff
  if (isSpecial && buff.bufid !== PIGLET.buff) return undefined
  const id = isSpecial ? buff.bufid : buff.id
  const row = TABLE.getTableDataById('effect_buff', id)
  const value = isSpecial ? shareText(Math.trunc(buff.value), PER_CENT) : shareText(buff.val, row?.value_type)
  return row ? [LOCAL.getText(row.string), value] : [`(${id})`, `(${value})`]
}

/** Reports also have shares of another whole than 10,000, such as those of the heroes' own skills. */
const shareText = (value: number, whole = 1) =>
  whole > 1 ? bonusText(SHARE, (PER_CENT * value) / whole, { digits: 2 }) : String(value)

function setLabelNode(node: Node, child: string, text: string) {
  const label = node.find(child)?.getComponent(Label)
  if (label) label.text = text
}

/** The buffs that one side of a report fought with. */
export class NBattleBuffsPanel extends BaseUI {
  prefabItem!: Node
  prefabGroup!: Node
  itemsContainer!: Node
  private forceName = ''
  private effectBuffs: readonly Buff[] = []

  override onShow(para: [title: string, buffs?: readonly Buff[] | null]): void {
    super.onShow(para)
    this.forceName = para[0]
    this.effectBuffs = para[1] ?? []
    this.updateView()
  }

  updateView(): void {
    this.itemsContainer.destroyChildren()
    this.createGroup(this.forceName)
  }

  private createGroup(title: string) {
    const group = instantiate(this.prefabGroup)
    const rows = this.effectBuffs.map(describe).filter(row => row !== undefined)
    group.active = true
    group.getComponentInChildren(Label)!.text = title
    for (const [name, value] of rows) this.createItem(group, name, value)
    this.itemsContainer.addChild(group)
  }

  private createItem(group: Node, name: string, value: string) {
    const row = instantiate(this.prefabItem)
    row.active = true
    setLabelNode(row, 'LabName', name)
    setLabelNode(row, 'LabValue', value)
    group.find('Content')?.addChild(row)
  }
}
