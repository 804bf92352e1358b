import type { Label, Node } from '@/engine'
import { ComponentBase } from '@/framework/component'
import type { ChatInfoData } from '../model/ChatInfoData'
import { GAP, heightInChannel } from './heights'

/** A line of the system, such as "Pia joined the alliance". */
export class ChatSystemItem extends ComponentBase {
  item_msg!: Label
  plate!: Node

  setData(record: ChatInfoData): void {
    this.item_msg.text = record.Msg
    this.plate.height = heightInChannel(record) - GAP
    this.item_msg.node.height = this.plate.height
    this.item_msg.node.y = -this.plate.height / 2
  }
}
