import type { ReportPlayer } from '#/protocol/battle'
import { PIGLET } from '@/core/const/battle'
import { LOCAL } from '@/core/local'
import { TABLE } from '@/core/table'
import { instantiate, Label, type Node } from '@/engine'
import { BaseUI } from '@/ui/base'

type Buff = NonNullable<ReportPlayer['effectBuffs']>[number]

const percent = (value: number) => `${value.toFixed(2)}%`

/** A buff's name and value as its row shows them. Of the special buffs only the piglet's has a row. */
function describe(buff: Buff): [name: string, value: string] | undefined {
  const isSpecial = 'specialType' in buff
  if (isSpecial && buff.bufid !== PIGLET.buff) return undefined
  const id = isSpecial ? buff.bufid : buff.id
  const row = TABLE.getTableDataById('effect_buff', id)
  const plain = isSpecial ? percent(Math.trunc(buff.value) / 100) : String(buff.val)
  if (!row) return [`(${id})`, `(${plain})`]
  const isShare = !isSpecial && row.value_type > 1
  return [LOCAL.getText(row.string), isShare ? percent((100 * buff.val) / row.value_type) : plain]
}

function setLabelNode(node: Node, child: string, text: string) {
  const label = node.find(child)?.getComponent(Label)
  if (label) label.text = text
}

/** The buffs that one side of a report fought with. */
export class NBattleBuffsPanel extends BaseUI {
  prefabItem!: Node
  prefabGroup!: Node
  itemsContainer!: Node
  /** Says that the side had no buffs. */
  emptyNote!: Node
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
    const heading = group.getComponentInChildren(Label)!
    heading.text = title
    // Reports pass the dialog's own title, which need not stand there twice.
    heading.node.active = title !== LOCAL.getText('112002')
    for (const [name, value] of rows) this.createItem(group, name, value)
    this.itemsContainer.addChild(group)
    this.emptyNote.active = rows.length === 0
  }

  private createItem(group: Node, name: string, value: string) {
    const row = instantiate(this.prefabItem)
    row.active = true
    setLabelNode(row, 'LabName', name)
    setLabelNode(row, 'LabValue', value)
    group.find('Content')?.addChild(row)
  }
}
