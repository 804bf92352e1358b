/*
 * Shows the selected bag entry and turns taps on its buttons into actions. show is called with
 * each new selection and redraws everything from it, with controlsOf deciding on buttons and
 * amounts. Four of the buttons go through order, which hands the entry, the picked amount and the
 * shared asker to functions that do the work elsewhere.
 */
import { GameDefine } from '@/core/const'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import { type BagEntry, EntryType } from '@/data/bag'
import { actsOn, type Label, type Node } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { UI } from '@/ui'
import { Asker, type CountPicker } from '@/ui/controls'
import type { PropItem } from '@/ui/items'
import { compose, resolve } from '../use/composing'
import type { Order } from '../use/Order'
import { goTo, useEntry } from '../use/useEntry'
import { drawEntry } from './BagItem'
import { controlsOf } from './controlsOf'
import { describeEntry, SLIDER_REACH } from './entries'

const { FunctionKey, ItemType, ProbabilityType } = GameDefine

/** The lower part of the bag: describes the selected entry and offers what can be done with it. */
export class BagDetail extends ComponentBase {
  widget!: PropItem
  itemName!: Label
  itemDes!: Label
  picker!: CountPicker
  probabilityBtn!: Node
  itemDeleteNode!: Node
  useItemNode!: Node
  gotoBtnNode!: Node
  composeBtnNode!: Node
  resolveBtnNode!: Node

  /** Set by the panel. */
  relist = () => {}

  /**
   * Null while nothing is selected; each tap handler then does nothing.
   */
  private entry: BagEntry | null = null
  /** Has no subject: using the last of an entry selects the next before the answer brings the reward. */
  private readonly asker = new Asker(this)

  show(entry: BagEntry | null): void {
    this.entry = entry
    actsOn(this, entry?.ItemId)
    describeEntry(entry, this.itemName, this.itemDes)
    this.widget.node.active = !!entry
    this.widget.SetClick(false)
    if (entry) drawEntry(this.widget, entry)

    // Called for null as well, so an empty selection passes through the same lines and its
    // leftover buttons are reset too.
    const { buttons, preset, maxNum } = controlsOf(entry)
    // A preset of 0 means that there is no amount to choose, and the picker is hidden.
    this.picker.node.active = preset > 0
    this.picker.offer({ value: preset, max: maxNum, sliderReach: SLIDER_REACH, of: entry?.ItemId })
    this.useItemNode.active = buttons.includes('use')
    this.gotoBtnNode.active = buttons.includes('goto')
    this.composeBtnNode.active = buttons.includes('compose')
    this.resolveBtnNode.active = buttons.includes('resolve')
    this.probabilityBtn.active = hasPublishedChances(entry)
    // Deleting depends on a switch of the game and not on controlsOf, so it can be offered for any
    // kind of entry.
    this.itemDeleteNode.active = !!entry && DATA.UserData.FunctionOn(FunctionKey.delete_item)
  }

  UseItem(): void {
    this.order(useEntry)
  }

  onGotoBtnClick(): void {
    this.order(goTo)
  }

  onComposeBtnClick(): void {
    this.order(compose)
  }

  onResolveBtnClick(): void {
    this.order(resolve)
  }

  onDeleteItemClick(): void {
    if (this.entry) UI.OpenUI('BagDeleteItemPanel', this.entry)
  }

  onProbabilityClick(): void {
    if (this.entry) GameTools.showProbability(ProbabilityType.Item, this.entry.ItemId)
  }

  /**
   * The common way for use, go to, compose and resolve. The amount is read at the moment of the
   * tap. The use button is passed along whichever button was tapped.
   */
  private order(act: (entry: BagEntry, order: Order) => void) {
    // Takes relist as it is now, so the panel must have set it before the first tap; until then it
    // is an empty function.
    const { entry, asker, relist } = this
    if (entry) act(entry, { amount: this.picker.value, asker, button: this.useItemNode, relist })
  }
}

function hasPublishedChances(entry: BagEntry | null): boolean {
  // Other kinds of entries are left out before their type is compared with ItemType, and undefined
  // matches neither box.
  const type = entry?.Type === EntryType.Item ? entry.Data?.type : undefined
  const isBox = type === ItemType.Box || type === ItemType.TreasureBox
  // The entry can't be null on the right side: isBox is true only when a type was read from one.
  return isBox && GameTools.checkProbabilityShow(ProbabilityType.Item, entry!.ItemId)
}
