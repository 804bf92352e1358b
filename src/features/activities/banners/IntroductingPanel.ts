import { LOCAL } from '@/core/local'
import { TABLE } from '@/core/table'
import { GameTools } from '@/core/tools'
import { instantiate, Label, type Node } from '@/engine'
import { BaseUI } from '@/ui'

const rowsIn = (ids: unknown) =>
  String(ids ?? '')
    .split(',')
    .flatMap(id => (id && TABLE.getTableDataById('guide_activity', id)) || [])

/** Explains a feature in sections, from the rows of "guide_activity" that a row of "data_config" lists. */
export class IntroductingPanel extends BaseUI {
  content!: Node
  /** The hidden templates by a row's `type`, from 1: a section's title, then three kinds of paragraphs. */
  ItemList!: Node[]

  override onShow(para: [configId: number]): void {
    super.onShow(para)
    this.content.destroyChildren()
    for (const { text, child } of rowsIn(GameTools.getDataConfigData(para[0]))) {
      this.add(1, text)
      this.addParagraphs(child)
    }
    // Hidden until the paragraphs have been measured and laid out.
    this.content.scale = 0
    this.cpnScheduleOnce(this, () => (this.content.scale = 1), 0.1)
  }

  /** The text stays the same. */
  override renew(): void {}

  private addParagraphs(ids: string) {
    for (const { type, text, child } of rowsIn(ids)) {
      if (!(type >= 2 && type <= this.ItemList.length)) continue
      this.add(type, text)
      this.addParagraphs(child)
    }
  }

  private add(type: number, textId: string) {
    const node = instantiate(this.ItemList[type - 1]!)
    node.active = true
    node.getComponentInChildren(Label)!.text = LOCAL.getText(textId)
    this.content.addChild(node)
  }
}
