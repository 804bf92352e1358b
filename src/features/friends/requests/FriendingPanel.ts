import { DATA } from '@/data'
import type { Button } from '@/engine'
import { hear, hearing, hearNoMore } from '@/framework/events'
import { RequestId } from '@/net'
import { BaseUI } from '@/ui/base'
import { Asker } from '@/ui/controls'
import type { EntryList } from '@/ui/lists'
import { FriendingItem } from './FriendingItem'

const HEARS = hearing<FriendingPanel>({ Friending_Update: 'drawList', Friending_Del: 'drawList' })

/** The friend requests that wait for the player's answer. */
export class FriendingPanel extends BaseUI {
  list!: EntryList
  ignoreAllBtn!: Button

  private readonly asker = new Asker(this)

  override onShow(para: []): void {
    super.onShow(para)
    this.drawList()
  }

  override cpnEnable(): void {
    super.cpnEnable()
    hear(this, HEARS)
  }

  override cpnDisable(): void {
    super.cpnDisable()
    hearNoMore(this, HEARS)
  }

  drawList(): void {
    const requests = [...DATA.UserData.Friendings.values()]
    this.list.show(requests, FriendingItem, (row, request) => row.setData(request))
    this.ignoreAllBtn.interactable = requests.length > 0
  }

  ReplayAll(): void {
    this.asker.send(RequestId.ReplayAllFriending, {})
  }
}
