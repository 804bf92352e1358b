import { LOCAL } from '@/core/local'
import { askDaily } from '@/ui/confirm/askDaily'

export function confirmCancelTraining(owner: object, cancel: () => void): void {
  askDaily('SHOW_ARMY_CANCEL_TIP', LOCAL.getText('100248'), owner, cancel, { title: '101012' })
}
