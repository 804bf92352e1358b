/*
 * Stacks bare windows of given heights and compares, as short strings, which of them still show
 * their frame and their veil.
 */
import { expect, test } from 'vitest'
import { Node } from '@/engine'
import { StackedWindow, stackWindows } from './StackedWindow'

/** A dialog whose frame has this height, or without one a whole screen. */
function windowOf(height?: number) {
  const [panel, part, veil] = [new Node(), new Node(), new Node()]
  panel.height = 1200
  part.height = height ?? 0
  const shape = height ? { frame: part, veil } : { titleEnd: 100 }
  Object.assign(panel.addComponent(StackedWindow), { parts: [part], ...shape })
  return { panel, shown: () => `${part.opacity ? 'frame' : ''}${veil.opacity && height ? ' veil' : ''}` }
}

// With centred frames, a window is hidden once the one above is higher than its own height less
// 284, which is 2 × (45 + 60 + 37). So 1000 gives way to 900, but not to 500.
test.each([
  ['a small window leaves the one below in sight', [1000, 500], ['frame veil', 'frame veil']],
  ['a window of its size hides it, and only one of them dims the rest', [1000, 900], [' veil', 'frame']],
  ['so does a larger one', [500, 900], [' veil', 'frame']],
  ['a question over both dims them', [1000, 900, 300], [' veil', 'frame', 'frame veil']],
  ['three of a size', [900, 900, 900], [' veil', '', 'frame']],
  ['a large window hides the title of a screen', [undefined, 1000], ['', 'frame veil']],
  ['a screen covers all by itself', [1000, undefined, 300], ['frame veil', 'frame', 'frame veil']],
])('%s', (_, heights, expected) => {
  const windows = heights.map(windowOf)
  const panels = windows.map(({ panel }) => panel)
  stackWindows(panels)
  expect(windows.map(({ shown }) => shown())).toEqual(expected)
  // With the others closed, the lowest must get its frame back; a screen has no veil, so only the
  // frame is compared.
  stackWindows(panels.slice(0, 1))
  expect(windows[0]!.shown()).toMatch(/^frame/)
})
