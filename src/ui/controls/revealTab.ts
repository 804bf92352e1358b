import type { Node, ScrollView } from '@/engine'

/** How much of the neighbouring tab stays in sight beside the selected one. */
const PEEK = 56

/** Moves a strip of tabs just so far that this one is seen whole. */
export function revealTab(strip: ScrollView, tab: Node, seconds = 0.15): void {
  const { offset, maxOffset, node } = strip
  const reach = tab.width / 2 + PEEK
  const wanted = Math.max(tab.x + reach - node.width, Math.min(offset.x, tab.x - reach))
  strip.scrollTo({ x: Math.max(0, Math.min(wanted, maxOffset.x)) }, seconds)
}
