/*
 * Asks the player to confirm before training is cancelled, unless that question was silenced.
 */
import { LOCAL } from '@/core/local'
import { askUnlessSilenced } from '@/ui/confirm/askUnlessSilenced'

export function confirmCancelTraining(owner: object, cancel: () => void): void {
  askUnlessSilenced('SHOW_ARMY_CANCEL_TIP', LOCAL.getText('100248'), owner, cancel, { title: '101012' })
}
