/*
 * Fills a friend's row with the shared player data, the online mark and the time last seen, and
 * passes a tap on to the callback from `setData`.
 */
import type { Friend } from '#/protocol/friends'
import { LOCAL } from '@/core/local'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import type { Label, Node } from '@/engine'
import { GetRandomNum } from '@/framework/tool'
import { PlayerRow } from '../PlayerRow'

/** A friend's row. The list decides what a tap on it does. */
export class FriendItem extends PlayerRow {
  timeLabel!: Label
  onlineNode!: Node
  offlineNode!: Node

  private choose: (uid: string, name: string) => void = () => {}

  setData(friend: Friend, choose: (uid: string, name: string) => void): void {
    this.choose = choose
    this.showPlayer(friend, '102415', '100486')
    // The two marks are tested separately: a state that is neither 1 nor 0 shows neither mark, yet
    // still gets a last-seen text.
    this.onlineNode.active = friend.isOnline === 1
    this.offlineNode.active = friend.isOnline === 0
    this.timeLabel.text = friend.isOnline === 1 ? '' : lastOnline(friend.time)
  }

  onOpenUserPanel(): void {
    this.choose(this.uid, this.nameLabel.text)
  }
}

/** Without a time the row claims some minutes. */
function lastOnline(time: number | null | undefined): string {
  // The number is drawn on each call, so it may differ after the list is redrawn.
  if (time === undefined || time === null) return LOCAL.getText('100180', GetRandomNum(1, 59))
  return `${LOCAL.getText('100179')}: ${GameTools.getShortTimeShowSingle(Math.max(0, DATA.ServerTime - time))}`
}
