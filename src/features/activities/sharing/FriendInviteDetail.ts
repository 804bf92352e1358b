import { DialogContentComponent } from '@/display/component'
import { RequestId } from '@/net'
import { UI } from '@/ui'
import { Asker } from '@/ui/controls'
import type { EntryList } from '@/ui/lists'
import { FriendInviteDetailItem } from './FriendInviteDetailItem'

const close = () => void UI.CloseUI('FriendInviteDetail')

/** The players who have come by the player's invitation. */
export class FriendInviteDetail extends DialogContentComponent {
  list!: EntryList

  override onShow([aid]: [activityId: number]): void {
    if (!aid) return close()
    // Each showing has its own asker: a request of the showing before must not hold this one back.
    new Asker(this).fetch(RequestId.Activity_FRIEND_DETAIL, { aid }).draw(({ data }) => {
      if (data?.players)
        this.list.show(data.players, FriendInviteDetailItem, (row, one) => row.UpdateItem(one))
      else close()
    })
  }
}
