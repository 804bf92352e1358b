import { EventId } from '@/core/const'
import type { Node } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { hear, hearing, hearNoMore } from '@/framework/events'
import { service } from '@/framework/service'
import type { EntryList } from '@/ui/lists'
import { conversations } from '../rooms/shown'
import { ChatUserItem } from './ChatUserItem'

const HEARS = hearing<ConversationList>({
  UpdateChatPanel: 'refresh',
  CheckShowRedPoint: 'refresh',
  BlockListChanged: 'refresh',
  [EventId.RemoveChatUser]: 'refresh',
})

/** The private tab of the chat window: a row for each conversation, and a mode for deleting them. */
export class ConversationList extends ComponentBase {
  list!: EntryList
  delNode!: Node
  cancelNode!: Node

  override cpnEnable(): void {
    hear(this, HEARS)
    this.refresh()
  }

  override cpnDisable(): void {
    hearNoMore(this, HEARS)
  }

  onDeleteUser(): void {
    service('chatTools').DelSt = true
    this.refresh()
  }

  onCancelDelete(): void {
    service('chatTools').DelSt = false
    this.refresh()
  }

  refresh(): void {
    const all = conversations()
    const { DelSt } = service('chatTools')
    this.delNode.active = all.length > 0 && !DelSt
    this.cancelNode.active = all.length > 0 && DelSt
    this.list.show(all, ChatUserItem, (row, conversation) => row.setData(conversation, DelSt))
  }
}
