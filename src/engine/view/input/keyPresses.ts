/*
 * Passes fresh key presses in the window on to `keys`, except while the player is typing in a text
 * field.
 */
import { BACK_KEY, keys } from '../../touch/keys'

/** What stands for Android's back key elsewhere. */
const BACK_KEYS = new Set(['Escape', 'GoBack', 'BrowserBack'])

export function listenToKeys(): void {
  window.addEventListener('keydown', event => {
    const isWriting = event.target instanceof HTMLInputElement || event.target instanceof HTMLTextAreaElement
    if (!isWriting && !event.repeat) keys.press(BACK_KEYS.has(event.key) ? BACK_KEY : event.key)
  })
}
