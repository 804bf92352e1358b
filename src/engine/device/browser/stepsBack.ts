import { BACK_KEY, keys } from '../../touch/keys'

/** How many entries of the browser's history the game has added in front of its first one. A restart keeps them. */
const steps = (): number => history.state?.steps ?? 0
/**
 * How often the player can press back between two touches: to close a panel, and to be asked whether he leaves. Firefox
 * allows him only one, since it skips entries that nobody has touched.
 */
const AHEAD = 2

/**
 * No browser reports a phone's back key or a swipe from the screen's edge: it goes back in its history, away from the
 * game. So each touch adds entries for the same page, and the way back from one counts as a press of the back key. Who
 * goes back once more than that leaves the game: browsers let no page hold him without a touch.
 */
export function catchStepsBack(): void {
  // A browser that has restored its tab loads the game anew when it goes back to an entry from before that.
  const top = steps() + AHEAD
  let last = steps()
  keys.hasBack = isAndroid()
  const stepAhead = ({ pointerType }: PointerEvent) => {
    if (pointerType === 'mouse') return
    while (steps() < top) history.pushState({ steps: steps() + 1 }, '')
    last = top
  }
  // Before the button under the finger acts: it may call `leavePage`, which counts the entries.
  window.addEventListener('pointerup', stepAhead, { capture: true })
  window.addEventListener('popstate', () => {
    const isBack = steps() < last
    last = steps()
    if (isBack) keys.press(BACK_KEY)
  })
}

/** Back to the page from which the player has come to the game. Without one, nothing happens. */
export function leavePage(): void {
  history.go(-1 - steps())
}

/** Browsers on tablets ask for the pages of a desktop, and leave Android out of their name. */
function isAndroid() {
  const { userAgent } = navigator
  return /Android/.test(userAgent) || (/Linux/.test(userAgent) && matchMedia('(pointer: coarse)').matches)
}
