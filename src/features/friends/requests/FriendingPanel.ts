import type { FriendRequest } from '#/protocol/friends'
import { DATA } from '@/data'
import type { Button } from '@/engine'
import { hearing } from '@/framework/events'
import { RequestId } from '@/net'
import { BaseUI } from '@/ui/base'
import { Asker } from '@/ui/controls'
import type { EntryList } from '@/ui/lists'
import { FriendingItem } from './FriendingItem'

/** The friend requests that wait for the player's answer. */
export class FriendingPanel extends BaseUI {
  static override readonly hears = hearing<FriendingPanel>({ Friending_Del: 'remove' })

  list!: EntryList
  ignoreAllBtn!: Button

  private readonly asker = new Asker(this)
  private requests: FriendRequest[] = []

  override onShow(para: []): void {
    super.onShow(para)
    this.requests = [...DATA.UserData.Friendings.values()]
    this.drawList()
  }

  /** A request that comes meanwhile shows at the next opening, and so does the text of an empty list. */
  remove({ targetUid }: Pick<FriendRequest, 'targetUid'>): void {
    this.requests = this.requests.filter(request => String(request.targetUid) !== String(targetUid))
    this.drawList()
    this.list.emptyNode.active = false
  }

  private drawList() {
    this.list.show(this.requests, FriendingItem, (row, request) => row.setData(request))
    this.ignoreAllBtn.interactable = this.requests.length > 0
  }

  ReplayAll(): void {
    this.asker.send(RequestId.ReplayAllFriending, {})
  }
}
