/*
 * Checks where layouts and widgets put their nodes and how the two settle together. Changes are
 * collected first, and reading a size or a place brings the settling about, so the order of writes
 * and reads matters in each test. The first tests use nodes outside any scene; the widget tests
 * need the stage and the screen.
 */
import { beforeEach, expect, test } from 'vitest'
import {
  instantiate,
  Label,
  Layout,
  LayoutType,
  Node,
  Overflow,
  Scene,
  screen,
  stage,
  toWorld,
  Widget,
} from '@/engine'

const box = (width: number, height = width) => {
  const node = new Node()
  node.setSize(width, height)
  return node
}

/** A layout on a node that stands nowhere; its first child begins at (0, 0). */
function layoutOf(fields: Partial<Layout>, width: number, height: number, ...children: Node[]) {
  const node = box(width, height)
  node.setAnchor(0, 1)
  const layout = Object.assign(node.addComponent(Layout), fields)
  for (const child of children) node.addChild(child)
  return layout
}

const places = ({ node }: Layout) => node.children.map(child => [child.x, child.y])

// The row gives 5 + 10 = 15, then 5 + 20 + 2 + 20 = 47. Spreading leaves 200 - 20 - 60 = 120,
// three gaps of 40, so the first middle is 20 + 40 + 10 = 70 down. In the grid, 5 + 20 + 40
// exceeds 60, so the second box starts a new row.
test.each([
  // Middles of a 20, a 40 and a 30 square; the last one is hidden.
  ['a row', { type: LayoutType.Horizontal, paddingLeft: 5, spacingX: 2 }, [15, 7], [47, 7], [100, 50]],
  ['a column', { type: LayoutType.Vertical, paddingTop: 5, spacingY: 2 }, [7, -15], [7, -47], [100, 50]],
  [
    'a column spread over its height',
    { type: LayoutType.Vertical, paddingTop: 20, spread: true },
    [7, -70],
    [7, -140],
    [100, 50],
  ],
  ['a grid', { type: LayoutType.Grid, paddingLeft: 5, spacingY: 2 }, [15, -10], [25, -42], [100, 50]],
])('%s takes its active children by their sizes', (_, fields, ...expected) => {
  const children = [box(20), box(40), box(30)]
  for (const child of children) child.setPosition(7, 7)
  children[2]!.setPosition(100, 50)
  children[2]!.active = false
  expect(places(layoutOf(fields, 60, 200, ...children))).toEqual(expected)
})

test('only a change among the children moves them', () => {
  const [a, b] = [box(10), box(10)]
  const layout = layoutOf({}, 100, 10, a, b)
  const xs = () => [a.x, b.x]
  expect(xs()).toEqual([5, 15])
  b.x = 50
  layout.node.x = 7
  expect(xs()).toEqual([5, 50])
  const copy = instantiate(layout.node)
  expect(copy.children.map(child => child.x)).toEqual([5, 50])
  copy.children[0]!.width = 20
  expect(copy.children.map(child => child.x)).toEqual([10, 25])
  a.width = 20
  expect(xs()).toEqual([10, 25])
  b.zIndex = -1
  expect(xs()).toEqual([20, 5])
  b.active = false
  expect(xs()).toEqual([10, 5])
  b.active = true
  // Removed before anybody reads a place, so the arrangement that showing b asked for never
  // happens; it would have given [20, 5].
  layout.node.removeComponent(layout)
  expect(xs()).toEqual([10, 5])
})

test('a bubble grows with the text in it, and so does the list around the bubble', () => {
  const label = box(60, 0).addComponent(Label)
  Object.assign(label, { overflow: Overflow.ResizeHeight, fontSize: 10, lineHeight: 12, text: 'one' })
  const back = new Node()
  const bubble = layoutOf(
    { type: LayoutType.Vertical, paddingTop: 4, fitHeight: true },
    80,
    0,
    back,
    label.node,
  )
  Object.assign(back.addComponent(Widget), { top: -1, bottom: -1, left: 0, right: 0 })
  const list = layoutOf(
    { type: LayoutType.Vertical, spacingY: 1, fitHeight: true },
    80,
    0,
    bubble.node,
    box(10),
  )
  // One line of text makes the bubble 4 + 12 = 16 high; the back, stretched by its widget, adds
  // nothing.
  expect(list.node.height).toBe(16 + 1 + 10)
  label.text = 'one two three'
  expect(list.node.height).toBe(28 + 1 + 10)
  expect(back.size).toEqual({ width: 80, height: 30 })
})

test('two that never agree on a size are reported instead of freezing the game', () => {
  const layout = layoutOf({ fitWidth: true, paddingLeft: 1 }, 10, 10, box(10))
  // The layout becomes 1 wider than its child, and the child then takes that width, so neither
  // comes to rest.
  layout.node.on('size-changed', () => layout.node.children[0]!.setSize(layout.node.size.width, 1))
  expect(() => layout.node.width).toThrow('keep changing')
})

// Runs before the tests above as well.
beforeEach(() => {
  screen.resize({ width: 640, height: 1000 })
  stage.run(new Scene())
})

test('a widget pins and stretches its node, and follows margins and sizes', () => {
  const [panel, button] = [box(1), box(100, 40)]
  const widget = Object.assign(panel.addComponent(Widget), { top: 0, bottom: 0, left: 10, right: 0 })
  Object.assign(button.addComponent(Widget), { right: 5, bottom: 5 })
  panel.addChild(button)
  stage.scene!.addChild(panel)
  expect(panel.size).toEqual({ width: 630, height: 1000 })
  expect(toWorld(button, { x: 50, y: -20 })).toEqual({ x: 635, y: 5 })

  widget.bottom = 100
  expect(toWorld(button, { x: 50, y: -20 })).toEqual({ x: 635, y: 105 })
  screen.resize({ width: 320, height: 600 })
  // The visible width stays 640, so this screen shows 640 by 1200, less the bottom margin of 100.
  expect(panel.height).toBe(1100)
  // A move alone doesn't align the button again; the new width below does, and its right edge
  // returns to 640 - 5.
  button.x = 0
  expect(button.x).toBe(0)
  button.width = 50
  expect(toWorld(button, { x: 25, y: 0 }).x).toBe(635)
})

test('a widget can measure from the screen wherever its parent stands', () => {
  const parent = box(10)
  parent.setPosition(200, 300)
  const veil = box(1)
  Object.assign(veil.addComponent(Widget), { top: 0, bottom: 0, left: 0, right: 0, toScreen: true })
  parent.addChild(veil)
  stage.scene!.addChild(parent)
  // Seen from the parent, the screen begins at (-200, -300), so the veil's middle is (120, 200)
  // there and (320, 500) in the world.
  expect([veil.size, toWorld(veil, { x: 0, y: 0 })]).toEqual([screen.visible, { x: 320, y: 500 }])
})
