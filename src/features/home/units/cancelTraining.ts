import { LOCAL } from '@/core/local'
import { CONFIRM } from '@/ui'

/** The player wants to be asked before a training is cancelled. It lasts for the client's whole run. */
let SHOW_ARMY_CANCEL_TIP = true

export function confirmCancelTraining(owner: object, cancel: () => void): void {
  if (!SHOW_ARMY_CANCEL_TIP) return cancel()
  const agree = (isMarked: boolean) => {
    SHOW_ARMY_CANCEL_TIP = !isMarked
    cancel()
  }
  CONFIRM.ShowView(LOCAL.getText('100248'), LOCAL.getText('101012'), owner, agree, null, '', '', true)
}
