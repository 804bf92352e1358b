import type { ReplyOf } from '#/protocol'
import { DATA } from '@/data'
import { NET, RequestId } from '@/net'

export type Shake = ReplyOf<'ShakeMoneyTreeData'>

/** Keeps the store's record of the coin tree up to date. */
export class TreeRequests {
  private sent = 0
  private stored = 0

  GetSharkMoneyTreeData(ended?: () => void): void {
    const turn = ++this.sent
    NET.send(RequestId.GET_ShakeMoneyTreeData, {}, ({ data }) => {
      ended?.()
      if (data) this.store(data, turn)
    })
  }

  /** `done` gets nothing when the shake was refused or failed. */
  shake(done: (result?: Shake) => void): void {
    const turn = ++this.sent
    NET.send(RequestId.ShakeMoneyTreeData, {}, ({ data }) => {
      if (data) this.store(data, turn)
      done(data ?? undefined)
    })
  }

  /** The late answer to an earlier request doesn't undo a later one. */
  private store(tree: object, turn: number) {
    if (turn < this.stored) return
    this.stored = turn
    DATA.UserData.UpdateSharkMoneyTreeData(tree)
  }
}
