import { BACK_KEY, keys } from '../../touch/keys'

/** How many entries of the browser's history the game has added up to the current one. A restart keeps them. */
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
  let last = steps()
  const [visit] = performance.getEntriesByType('navigation') as PerformanceNavigationTiming[]
  // In a tab that the browser has dropped and restored, each older entry would load the game anew, so it returns to its
  // first one. Not before the page has been read: WebKit would leave it empty.
  if (last > 0 && visit?.type === 'back_forward') {
    history.go(-last)
    last = 0
  }
  keys.hasBack = isAndroid()
  const stepAhead = ({ pointerType }: PointerEvent) => {
    if (pointerType === 'mouse') return
    while (steps() < AHEAD) history.pushState({ steps: steps() + 1 }, '')
    last = steps()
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
