import { FMessageConnectionAbstract, Router } from '@/framework/messages'
import { provide, service } from '@/framework/service'
import { NBattleMsgs } from './NBattleMsgs'

/** Sends the first messages of a battle screen, and skips a replay. */
export class NBattleController extends FMessageConnectionAbstract {
  static getInstance(): NBattleController {
    return service('battleSteps')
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

provide('battleSteps', () => new NBattleController())
