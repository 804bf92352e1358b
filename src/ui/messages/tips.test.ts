/*
 * Checks the queue of toasts through the labels visible on the top layer, sampled every tenth of a
 * second.
 */
import { beforeEach, expect, test } from 'vitest'
import { Canvas } from '#/tests/canvas'
import { Label } from '@/engine'
import { CommonTips } from './CommonTips'

let canvas: Canvas

beforeEach(() => {
  canvas = new Canvas({})
})

const shown = () =>
  canvas.ui.topLayer
    .getComponentsInChildren(Label)
    .filter(label => label.node.parent!.active)
    .map(label => label.text)

/** Which texts are seen, and for how many tenths of a second; the leaving one counts until it is gone. */
async function watch(seconds: number) {
  const times = new Map<string, number>()
  for (let time = 0; time < seconds; time += 0.1) {
    await canvas.wait(0.1)
    for (const text of shown()) times.set(text, (times.get(text) ?? 0) + 1)
  }
  return Object.fromEntries(times)
}

test('a toast stays a while; one that others wait for makes room early', async () => {
  canvas.ui.ShowTips('A')
  const { A } = await watch(3)
  // A toast without followers is dismissed on its 18th tick and then still needs time to fade.
  expect(A).toBeGreaterThanOrEqual(18)
  for (const text of ['B', 'C', 'D']) canvas.ui.ShowTips(text)
  const { B, C, D } = await watch(4)
  // With others waiting, B and C are dismissed on their fourth tick and fade within 0.25 seconds,
  // so they stay below 8 samples; D, the last, stays in full.
  expect([B! < 8, C! < 8, D! >= 18, shown()]).toEqual([true, true, true, []])
})

test.each([
  [['X', 'Y', 'A'], 2],
  [['X', 'X', 'X'], 2],
  [['X', 'Y', 'Z'], 3],
  [['A'], 1],
])(
  'while A shows, of %j %i follow: repeated texts are dropped while more than two wait',
  async (texts, number) => {
    canvas.ui.ShowTips('A')
    let toasts = 0
    // Listens only once A is up, so A isn't counted. For X, Y, A the third text makes three
    // waiting, and A is dropped as already on screen.
    canvas.ui.topLayer.getComponentInChildren(CommonTips)!.node.on('child-added', () => toasts++)
    for (const text of texts) canvas.ui.ShowTips(text)
    await canvas.wait(6)
    expect(toasts).toBe(number)
  },
)

test('a toast that fails is dropped, and the next one shows', async () => {
  canvas.ui.ShowTips('A')
  canvas.ui.ShowTips({
    toString() {
      throw new Error('no text')
    },
  } as unknown as string)
  // Shown in the same pass in which the failing text is dropped, when A makes room.
  canvas.ui.ShowTips('B')
  await canvas.wait(1)
  expect(shown()).toEqual(['B'])
})
