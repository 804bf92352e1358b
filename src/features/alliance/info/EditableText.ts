import { LOCAL } from '@/core/local'
import type { EditBox, Label, Node } from '@/engine'
import { ComponentBase } from '@/framework/component'

/** A text that turns into an edit box: the notice or the introduction. Its owner saves `box.text`. */
export class EditableText extends ComponentBase {
  label!: Label
  box!: EditBox
  editButton!: Node
  /** The box with its two buttons. */
  editNode!: Node
  /** The id of what stands for an empty text. */
  emptyText = ''

  private text = ''
  private mayEdit = false
  private isEditing = false

  /** Leaves what is being typed alone, unless the right to edit has gone. */
  show(text: string, mayEdit: boolean): void {
    this.text = text
    this.mayEdit = mayEdit
    this.label.text = text || LOCAL.getText(this.emptyText)
    this.setEditing(this.isEditing && mayEdit)
  }

  /** Shows a saved text as it is, also an empty one. */
  endEditing(text: string): void {
    this.text = this.label.text = text
    this.setEditing(false)
  }

  onEditClick(): void {
    this.setEditing(true)
    this.box.text = this.text
  }

  onEditCancelClick(): void {
    this.setEditing(false)
  }

  private setEditing(isEditing: boolean) {
    this.isEditing = this.editNode.active = isEditing
    this.label.node.active = !isEditing
    this.editButton.active = this.mayEdit && !isEditing
  }
}
