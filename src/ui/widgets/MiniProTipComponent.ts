/*
 * Shows the favourites hint in its Android or iOS form and places it by the height of the screen.
 * Form and place are set once on load, while each enabling checks the stored flag again and hides
 * the node once that is '1'.
 */
import { type Node, screen } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { service } from '@/framework/service'
import { LocalStorageUtils } from '@/framework/storage'

const TALL = 1300

/** Prompts the player to add the game to the favourites, until that is done. */
export class MiniProTipComponent extends ComponentBase {
  animNode!: Node
  androidNode!: Node
  iosNode!: Node

  override cpnLoad(): void {
    if (!this.node.active) return
    const isAndroid = service('launch').Platform === 'android'
    this.androidNode.active = isAndroid
    this.iosNode.active = !isAndroid
    // On a tablet the hint keeps the position it came with.
    if (service('platform').isPad()) return
    const { height } = screen.visible
    // At a height of 1200, for example, y becomes 1200 / 2 - 44 = 556.
    if (height > TALL) this.animNode.y += 90
    else this.animNode.y = height / 2 - 44
  }

  override cpnEnable(): void {
    this.node.active = LocalStorageUtils.get('IsFavWx') !== '1'
  }
}
