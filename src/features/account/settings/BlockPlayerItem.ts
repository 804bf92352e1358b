/*
 * Shows one blocked player and, on a tap, asks the chat to unblock the uid that `setData` stored
 * last.
 */
import { SubPackMsgs } from '@/core/const'
import { LOCAL } from '@/core/local'
import type { Label } from '@/engine'
import type { BlockEntry } from '@/features/chat/model/BlockList'
import { ComponentBase } from '@/framework/component'
import type { Avatar } from '@/ui/widgets/Avatar'

/** A row of the block list. */
export class BlockPlayerItem extends ComponentBase {
  item_name!: Label
  item_icon!: Avatar

  private uid = ''

  setData({ uid, name, avatar }: BlockEntry): void {
    this.uid = uid
    this.item_name.text = name || LOCAL.getText('100063')
    this.item_icon.node.active = avatar !== ''
    this.item_icon.show(avatar)
  }

  onBlock(): void {
    // The row doesn't remove itself; `UserSettingPanel` redraws the list when it hears
    // `BlockListChanged`.
    SubPackMsgs.callChat('removeBlockPlayer', this.uid)
  }
}
