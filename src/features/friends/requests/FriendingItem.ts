/*
 * Shows one friend request and sends the player's answer to it. `setData` must run first, since
 * `showPlayer` stores the uid that both answers and the profile tap use.
 */
import type { FriendRequest } from '#/protocol/friends'
import { LOCAL } from '@/core/local'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import type { Label } from '@/engine'
import { RequestId } from '@/net'
import { UI } from '@/ui'
import { Asker } from '@/ui/controls'
import { PlayerRow } from '../PlayerRow'

/** A friend request's row. It goes when the server pushes that the request has ended. */
export class FriendingItem extends PlayerRow {
  contentLabel!: Label
  timeLabel!: Label

  private readonly asker = new Asker(this)

  setData(request: FriendRequest): void {
    const { content = '', requestTime } = request
    this.showPlayer(request, '101078', '101056')
    this.contentLabel.text = content
    // A missing or zero time leaves the label empty. A time ahead of the server's clock counts as
    // 0 and not as a negative age.
    this.timeLabel.text = requestTime
      ? GameTools.getShortTimeShowSingle(Math.max(0, DATA.ServerTime - requestTime)) + LOCAL.getText('100144')
      : ''
  }

  DoYes(): void {
    // `op` is 1 to accept and 0 to refuse.
    this.asker.send(RequestId.ReplyFriending, { uid: this.uid, op: 1 })
  }

  DoNo(): void {
    this.asker.send(RequestId.ReplyFriending, { uid: this.uid, op: 0 })
  }

  onOpenUserPanel(): void {
    UI.OpenUI('PlayerInfoPanel', this.uid)
  }
}
