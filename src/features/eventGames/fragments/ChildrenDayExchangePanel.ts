/*
 * Hands the fragments and exchange type it is opened with to the inherited `offer`.
 */
import { PUZZLE_EXCHANGE } from '@/data/alliance'
import { SwapPanel } from '@/ui/items/SwapPanel'

/** Offers the alliance one fragment for another. */
export class ChildrenDayExchangePanel extends SwapPanel {
  private fragments: number[] = []

  override onShow([fragments = [], type = PUZZLE_EXCHANGE]: [fragments?: number[], type?: number]): void {
    // An empty or absent list keeps the previous one.
    if (fragments.length > 0) this.fragments = fragments
    this.offer(this.fragments, type, true)
  }
}
