import { EventId } from '@/core/const'
import type { Node } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { hearing } from '@/framework/events'
import { service } from '@/framework/service'
import type { EntryList } from '@/ui/lists'
import { conversations } from '../rooms/shown'
import { ChatUserItem } from './ChatUserItem'

/** The private tab of the chat window: a row for each conversation, and a mode for deleting them. */
export class ConversationList extends ComponentBase {
  static override readonly hears = hearing<ConversationList>({
    UpdateChatPanel: 'refresh',
    CheckShowRedPoint: 'refresh',
    BlockListChanged: 'refresh',
    [EventId.RemoveChatUser]: 'build',
  })

  list!: EntryList
  delNode!: Node
  cancelNode!: Node

  /** The partners whose row has a bin: all at the beginning of the mode, less those whose bin was tapped. */
  private readonly bins = new Set<string>()
  /** Counts how often the tab was filled, apart from the lines that come while it shows. */
  private fillings = 0

  override cpnEnable(): void {
    this.build()
  }

  onDeleteUser(): void {
    this.toggle(true)
  }

  onCancelDelete(): void {
    this.toggle(false)
  }

  /** New rows have no bins until the mode is toggled, also while it is on. */
  build(): void {
    this.bins.clear()
    this.fillings++
    this.refresh()
  }

  refresh(): void {
    const all = conversations()
    const { DelSt } = service('chatTools')
    this.delNode.active = all.length > 0 && !DelSt
    this.cancelNode.active = all.length > 0 && DelSt
    this.list.show(all, ChatUserItem, (row, conversation) =>
      row.setData(conversation, this.bins, this.fillings),
    )
  }

  private toggle(isDeleting: boolean) {
    service('chatTools').DelSt = isDeleting
    this.bins.clear()
    if (isDeleting) for (const { uid } of conversations()) this.bins.add(uid)
    this.refresh()
  }
}
