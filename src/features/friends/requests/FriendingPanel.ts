import type { FriendRequest } from '#/protocol/friends'
import { DATA } from '@/data'
import type { Button } from '@/engine'
import { hearing } from '@/framework/events'
import { RequestId } from '@/net'
import { BaseUI } from '@/ui/base'
import { Asker } from '@/ui/controls'
import type { EntryList } from '@/ui/lists'
import { keepPlaces, leaveGap, type Places } from '../places'
import { FriendingItem } from './FriendingItem'

/** The friend requests that wait for the player's answer. */
export class FriendingPanel extends BaseUI {
  static override readonly hears = hearing<FriendingPanel>({ Friending_Del: 'remove' })

  list!: EntryList
  ignoreAllBtn!: Button

  private readonly asker = new Asker(this)
  private requests: Places<FriendRequest> = []

  override onShow(para: []): void {
    super.onShow(para)
    this.show(waiting())
  }

  override renew(): void {
    this.show(keepPlaces(this.requests, waiting()))
  }

  /** A request that comes meanwhile shows at the next opening, and so does the text of an empty list. */
  remove(answered: Pick<FriendRequest, 'targetUid'>): void {
    this.show(leaveGap(this.requests, answered))
  }

  private show(requests: Places<FriendRequest>) {
    this.requests = requests
    this.list.show(requests, FriendingItem, (row, request) => row.setData(request))
    this.ignoreAllBtn.interactable = requests.some(Boolean)
  }

  ReplayAll(): void {
    this.asker.send(RequestId.ReplayAllFriending, {})
  }
}

const waiting = () => [...DATA.UserData.Friendings.values()]
