import { Component, type Node } from '@/engine'

/** Pixels from a frame's upper edge up to the top of its title plate, and down to the plate's lower edge. */
const PLATE = { above: 37, below: 45 }
/** A title with less room below it looks pushed aside. */
const ROOM = 60

/**
 * Stands on the root of a panel with a frame. While a window above comes near the frame's title, the frame is
 * hidden: its rim, title and buttons would stick out around the other.
 */
export class StackedWindow extends Component {
  /** The nodes that are hidden under another window. */
  parts!: Node[]
  /** The frame of a dialog; a whole screen has none and hides no other. */
  frame: Node | null = null
  /** The dark layer between a dialog and what lies below it. */
  veil: Node | null = null
  /** What stands within the frame. */
  content: Node | null = null
  /** A celebration hides those below it, and no windows: the panel from which it comes stays in sight. */
  isFeast = false
  /** Where the title of a whole screen ends, from the root's upper edge. */
  titleEnd = 0

  private get top(): number {
    const { frame } = this
    return frame ? frame.y + frame.height * (1 - frame.anchorY) : Number.NEGATIVE_INFINITY
  }

  isHiddenBy(above: StackedWindow): boolean {
    const { node, frame, isFeast } = this
    if (isFeast || above.isFeast) return isFeast && above.isFeast
    const title = frame ? this.top - PLATE.below : node.height * (1 - node.anchorY) - this.titleEnd
    return above.top + PLATE.above > title - ROOM
  }

  show(isShown: boolean, dims: boolean): void {
    for (const part of this.parts) part.opacity = isShown ? 255 : 0
    if (this.veil) this.veil.opacity = dims ? 255 : 0
  }
}

/** Hides the windows that others cover; `panels` are the open ones, the lowest first. */
export function stackWindows(panels: readonly Node[]): void {
  const windows = panels.flatMap(panel => panel.getComponent(StackedWindow) ?? [])
  // One veil is enough. A hidden window keeps its own, so the window above it shows none.
  let isDimmed = false
  for (const [place, window] of windows.entries()) {
    const isShown = !windows.slice(place + 1).some(above => window.isHiddenBy(above))
    window.show(isShown, !isDimmed)
    isDimmed = !isShown && (isDimmed || window.veil !== null)
  }
}
