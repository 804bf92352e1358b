import { Label, RichText, Sprite } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { LOCAL } from './LocalManager'

export enum CPN_TYPE {
  NONE,
  LABEL,
  IMAGE,
  RICHTEXT,
}

/** Shows a text of the player's language on its node's label or rich text: `<LocalComponent langKey="102156" />`. */
export class LocalComponent extends ComponentBase {
  /** The text's id. */
  langKey = ''
  type = CPN_TYPE.NONE

  override cpnLoad(): void {
    const { node } = this
    if (node.getComponent(Label)) this.type = CPN_TYPE.LABEL
    else if (node.getComponent(RichText)) this.type = CPN_TYPE.RICHTEXT
    else if (node.getComponent(Sprite)) this.type = CPN_TYPE.IMAGE
    this.show()
  }

  setLangKey(id: string): void {
    this.langKey = id
    this.show()
  }

  /** The prefab's own text stays until a language has loaded. */
  private show() {
    const label = this.node.getComponent(Label)
    const shown = label ?? this.node.getComponent(RichText)
    if (!shown || !this.langKey || !LOCAL.IsLoaded) return
    if (label && !LOCAL.canUseBMFont()) label.font = null
    shown.text = LOCAL.getText(this.langKey)
  }
}
