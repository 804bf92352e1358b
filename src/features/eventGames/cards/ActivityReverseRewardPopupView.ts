import type { Reward } from '#/protocol'
import { FMessage, FMessageConnectionAbstract, Router } from '@/framework/messages'
import { service } from '@/framework/service'
import { UI } from '@/ui'

export interface LinePrize {
  /** The line's three faces, joined by commas. */
  lines: string
  reward?: Reward
  /** The text id of the prize tier, or empty. */
  name: string
}

declare module '@/framework/messages' {
  interface MessageData {
    /** `index` is the line's place among those of one flip. */
    MVC_ActivityReverseRewardPopupView_POPUP: { data: LinePrize; index: number }
  }
}

export type PrizeMessage = FMessage<'MVC_ActivityReverseRewardPopupView_POPUP'>

const QUEUE = 'QUEUE_ActivityReverseRewardPopupView_POPUP'
const PAUSE_MS = 500

/** Shows the prizes of paying lines one after another: each popup holds its message until it closes. */
class ActivityReverseRewardPopupViewClass extends FMessageConnectionAbstract {
  enter(): void {
    this.connect()
    Router().createQueue(QUEUE)
  }

  /** Drops the popups that still wait. */
  leave(): void {
    this.disconnect()
    Router().removeQueue(QUEUE)
  }

  popup(prizes: readonly LinePrize[]): void {
    for (const [index, data] of prizes.entries())
      new FMessage('MVC_ActivityReverseRewardPopupView_POPUP', { data, index }, QUEUE).send()
  }

  onFMessage_MVC_ActivityReverseRewardPopupView_POPUP(
    message: FMessage<'MVC_ActivityReverseRewardPopupView_POPUP'>,
  ): boolean {
    const open = () => UI.OpenUI('ActivityReverseRewardPopupPanel', message)
    if (message.data.index > 0) service('ui').cpnSetTimeout(open, PAUSE_MS)
    else open()
    return false
  }
}

export const ActivityReverseRewardPopupView = new ActivityReverseRewardPopupViewClass()
