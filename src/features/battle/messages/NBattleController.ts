import { FMessageConnectionAbstract, Router } from '@/framework/messages'
import { NBattleMsgs } from './NBattleMsgs'

/** Sends the first messages of a battle screen, and skips a replay. */
export class NBattleController extends FMessageConnectionAbstract {
  private static instance: NBattleController | undefined

  static getInstance(): NBattleController {
    return (NBattleController.instance ??= new NBattleController())
  }

  override onConnect(): void {
    this.startBattle()
  }

  startBattle(): void {
    NBattleMsgs.send('NBattle_Init')
    NBattleMsgs.send('NBattle_Update_Panels')
  }

  /** Drops every step before the result, also the one that is playing. */
  skip(): void {
    const queue = NBattleMsgs.getBattleMsgQueue()
    if (!queue) return
    const waiting = queue.length
    while (queue.current && queue.current.key !== 'NBattle_Result') queue.remove()
    if (queue.current && queue.length < waiting) Router().push(queue.current)
  }
}
