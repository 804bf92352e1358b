/*
 * Turns each reply about the coin tree into a full record, merges it into the one already kept,
 * then emits the event so that listeners find the new values.
 */
import type { CoinTreeRecord } from '#/protocol/coins'
import { EventId, GameDefine } from '@/core/const'
import { EVENT } from '@/framework/events'

const { SharkMoneyTreeData } = GameDefine

/** The coin tree's state, which the server sends on request. */
export class CoinTree {
  sharkMoneyTreeData: GameDefine.SharkMoneyTreeData | null = null

  UpdateSharkMoneyTreeData(data: Partial<CoinTreeRecord>): void {
    const clicks = data.currentClickNum ?? 0
    const tree = new SharkMoneyTreeData(
      data.moneyTreeUseFreeTime ?? 0,
      data.moneyTreeUseBuyTime ?? 0,
      data.moneyTreeJackpotNum ?? 0,
      data.totalNum ?? 0,
      // Some replies don't count the clicks.
      clicks || (this.sharkMoneyTreeData?.currentClickNum ?? 0),
      Number(data.nowBaseCoin ?? 0),
      Number(data.moneyTreeCritPoint ?? 0),
    )
    tree.treeSwitch = Number(data.treeSwitch ?? 0)
    // Later replies write into the same object, so whoever holds it sees them. Fields that a reply
    // lacks fall to 0, except the clicks.
    this.sharkMoneyTreeData = Object.assign(this.sharkMoneyTreeData ?? tree, tree)
    EVENT.emit(EventId.UpdateSharkMoneyTreeData)
  }
}
