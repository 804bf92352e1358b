/*
 * Lists the languages of a table as options and switches to the chosen one. A tap only notes the
 * option's name in `chosen`; the language changes on confirming, after the panel has closed.
 */
import { LOCAL } from '@/core/local'
import { TABLE } from '@/core/table'
import { instantiate, Label, type Node, Toggle } from '@/engine'
import { BaseUI } from '@/ui'

/** A new language restarts the client. */
export class ChooseLanguagePanel extends BaseUI {
  toggleContainer!: Node
  /** The template of an option. Each copy is named by its language code. */
  toggleNode!: Node

  private chosen = ''

  override onShow(para: []): void {
    super.onShow(para)
    this.toggleContainer.destroyChildren()
    for (const { lang_name, desc } of Object.values(TABLE.getTableGroup('language_setting') ?? {})) {
      const option = instantiate(this.toggleNode)
      option.name = lang_name
      option.getComponentInChildren(Label)!.text = LOCAL.getText(desc)
      option.getComponent(Toggle)!.isChecked = lang_name === LOCAL.CurrLang
      option.active = true
      this.toggleContainer.addChild(option)
    }
    // Empty means that no option was tapped since this opening. Without the reset, a choice from
    // an earlier opening could still be applied.
    this.chosen = ''
  }

  toggleContainerClick({ node }: Toggle): void {
    this.chosen = node.name
  }

  choseLanguageClick(): void {
    const { chosen } = this
    this.close()
    if (chosen && chosen !== LOCAL.CurrLang) LOCAL.reSetLanguage(chosen)
  }
}
