import type { ReportPlayer } from '#/protocol/battle'
import { PIGLET } from '@/core/const/battle'
import { LOCAL } from '@/core/local'
import { TABLE } from '@/core/table'
import { bonusText } from '@/core/tools/rules/bonus'
import { PER_CENT } from '@/core/tools/rules/prices'
import { instantiate, Label, type Node } from '@/engine'
import { BaseUI } from '@/ui/base'

type Buff = NonNullable<ReportPlayer['effectBuffs']>[number]

/** Special buffs are shares, whatever their row says. */
const SHARE = { value_type: PER_CENT }

/** A buff's name and value as its row shows them. Of the special buffs only the piglet's has a row. */
function describe(buff: Buff): [name: string, value: string] | undefined {
  const [id, effect, amount] =
    'specialType' in buff
      ? [buff.bufid, SHARE, Math.trunc(buff.value)]
      : [buff.id, TABLE.getTableDataById('effect_buff', buff.id), buff.val]
  if (effect === SHARE && id !== PIGLET.buff) return undefined
  const value = effect ? bonusText(effect, amount, { digits: 2 }) : String(amount)
  const row = TABLE.getTableDataById('effect_buff', id)
  return row ? [LOCAL.getText(row.string), value] : [`(${id})`, `(${value})`]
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
