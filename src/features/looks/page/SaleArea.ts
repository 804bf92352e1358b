/*
 * Turns one `Sale` into buttons, a lock text and a patch count, and hides the parts that the sale
 * lacks. `LooksPage` passes a newly built sale on each redraw, and an empty one hides them all.
 * The presses are not wired here.
 */
import { LOCAL } from '@/core/local'
import { UpdateSpriteFrame } from '@/core/sprite'
import { Color, Component, Label, type Node, type Sprite } from '@/engine'
import type { KeyButton } from '@/ui/controls'
import type { Sale } from '../model/sales'

const TOO_FEW = Color.fromHex('fa582b')

/** Draws how a look is got. */
export class SaleArea extends Component {
  buyBtn!: KeyButton
  getBtn!: KeyButton
  lockNode!: Node
  lockeddesc!: Label
  synthesisNode!: Node
  patchIcon!: Sprite
  patchNum!: Label
  patchNeedNum!: Label

  show({ buy, get, patches, lock }: Sale): void {
    offer(this.buyBtn, buy?.text)
    offer(this.getBtn, get?.text)
    this.buyBtn.isPale = Boolean(buy?.isPale)
    this.lockNode.active = lock !== undefined
    this.lockeddesc.text = lock ?? ''
    this.synthesisNode.active = patches !== undefined
    if (!patches) return
    UpdateSpriteFrame(`image/newUserInfo/item_${patches.itemId}`, this.patchIcon)
    this.patchNum.text = String(patches.held)
    // With 30 held of 50 needed the count has the `TOO_FEW` colour; from 50 on it is white.
    this.patchNum.node.color = patches.held >= patches.needed ? Color.WHITE : TOO_FEW
    this.patchNeedNum.text = `/${patches.needed}`
  }
}

function offer({ node }: KeyButton, text?: string) {
  // Only an undefined text hides the button; an empty one would show it with its former label.
  node.active = text !== undefined
  if (text) node.getComponentInChildren(Label)!.text = LOCAL.getText(text)
}
