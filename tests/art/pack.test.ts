/*
 * Packs 200 boxes of fixed, varied sizes, at most 199 × 254, and looks for any that leave their
 * sheet or overlap.
 */
import { expect, it } from 'vitest'
import { pack } from '#/assets/art/draw/pack'

it('lays boxes on sheets without overlap or overhang', () => {
  const boxes = Array.from({ length: 200 }, (_, i) => ({
    w: 20 + ((i * 37) % 180),
    h: 15 + ((i * 53) % 240),
  }))
  const { places, sheets } = pack(boxes, 512)
  const laid = boxes.map((box, i) => ({ ...box, ...places[i]! }))
  // Each pair is compared once, with later boxes only. The comparisons are strict, so boxes may
  // touch.
  const faults = laid.filter(
    (a, i) =>
      a.x + a.w > sheets[a.sheet]!.w ||
      a.y + a.h > sheets[a.sheet]!.h ||
      laid
        .slice(i + 1)
        .some(
          b =>
            a.sheet === b.sheet && a.x < b.x + b.w && b.x < a.x + a.w && a.y < b.y + b.h && b.y < a.y + a.h,
        ),
  )
  expect(faults).toEqual([])
  expect(sheets.length).toBeLessThan(20)
})
