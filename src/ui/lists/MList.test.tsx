/*
 * Builds lists in a scene on a fake host and checks where items land, when they appear and that
 * their nodes are reused. The tests move the clock themselves, because a list places one item per
 * 100 ms step. `listOf` lets the list start, `fill` waits until it is complete, and `places` then
 * reads the positions.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { director, FakeHost, installHost, Node, prefab, ref, Scene, ScrollView, stage } from '@/engine'
import { MItemRender, MList } from '.'

const host = new FakeHost()
installHost(host)
director.run()

/**
 * Anchored at the upper left, so that a node's position is the corner of its cell.
 */
const item = (width: number, height: number) =>
  prefab(() => (
    <Node width={width} height={height} anchorX={0} anchorY={1}>
      <MItemRender />
    </Node>
  ))

/** A list of so many pixels; its items are 200 × 100. */
function listOf(width: number, height: number, fields: Partial<MList<number>> = {}, across = false) {
  const scroll = ref(ScrollView)
  const content = ref(Node)
  const root = prefab(() => (
    <Node width={width} height={height}>
      <ScrollView ref={scroll} content={content} horizontal={across} vertical={!across} />
      <MList scrollView={scroll} itemRender={item(200, 100)} {...fields} />
      <Node name="mask">
        <Node ref={content} name="content" />
      </Node>
    </Node>
  )).instantiate()
  stage.scene!.addChild(root)
  // Until the list has started and measured its item, `setData` stores the data but builds
  // nothing.
  host.advance(0.05)
  return root.getComponent<MList<number>>(MList)!
}

const numbers = (count: number) => Array.from({ length: count }, (_, i) => i)
// Without the sign of zero.
const places = (list: MList<number>) => list.getItems().map(({ node }) => [node.x + 0, node.y + 0])
const fill = (list: MList<number>, ...values: Parameters<MList<number>['setData']>) => {
  list.setData(...values)
  // One step for each item, one that emits 'update_content', and one to spare.
  host.advance(0.1 * (values[0].length + 2))
}

beforeEach(() => stage.run(new Scene()))

test('a grid grows downwards, in the middle of its view', () => {
  const list = listOf(640, 250)
  // Three columns fit into 640 and leave 40, hence 20 on the left. Seven items need three rows:
  // 300 high, plus the offset of 5.
  fill(list, numbers(7), { width: 0, height: 5 })
  expect(list.scrollView.content.size).toEqual({ width: 640, height: 305 })
  expect(places(list).slice(2, 5)).toEqual([
    [420, 0],
    [20, -100],
    [220, -100],
  ])
})

// Five items fit into 1000. Two centred ones leave 600 free, so they start at 300. At height 200
// there are two rows, filled column by column.
test.each([
  ['a short row', 100, 2, MList.AliginType.ALIGN_LEFT, [0, 200], 1000],
  ['a short row in the middle', 100, 2, MList.AliginType.ALIGN_CENTER, [300, 500], 1000],
  ['columns', 200, 5, MList.AliginType.ALIGN_LEFT, [0, 0, 200, 200, 400], 1000],
  ['a long row', 100, 6, MList.AliginType.ALIGN_LEFT, [0, 200, 400, 600, 800, 1000], 1200],
])('%s', (_, height, count, alignType, xs, width) => {
  const list = listOf(1000, height, {}, true)
  list.alignType = alignType
  fill(list, numbers(count))
  expect([places(list).map(([x]) => x), list.scrollView.content.width]).toEqual([xs, width])
})

test('items come one by one, and are used again', () => {
  const list = listOf(640, 250)
  const done = vi.fn()
  list.node.on('update_content', done)
  list.setData([1, 2, 3])
  list.refreshList()
  expect([list.getItems().length, done.mock.calls.length]).toEqual([1, 0])
  host.advance(0.5)
  expect([list.getItems().map(one => one.getData()), done.mock.calls.length]).toEqual([[1, 2, 3], 1])
  const nodes = new Set(list.getItems().map(({ node }) => node))
  // Index 7 is out of range and changes nothing. The next two calls each start a build, but the
  // second replaces the first before any step, so 'update_content' comes once for both.
  list.removeItem(7)
  list.removeItem(0)
  list.addItem(4)
  host.advance(0.5)
  expect(list.getItems().map(one => one.getData())).toEqual([2, 3, 4])
  expect(list.getItems().every(({ node }) => nodes.has(node))).toBe(true)
  list.setData([])
  host.advance(0.5)
  // An empty list is cleared without the event.
  expect([list.getItems().length, done.mock.calls.length]).toEqual([0, 2])
})

test('an item wider than its view, and another kind of item', () => {
  const list = listOf(150, 250, { itemRenders: [item(300, 100), item(50, 50)] })
  fill(list, numbers(2))
  // At least one column is kept; (150 - 300) / 2 = -75 lets the item overhang equally on both
  // sides.
  expect(places(list)).toEqual([
    [-75, 0],
    [-75, -100],
  ])
  // Drops the pooled nodes of the former template and measures the new one: three columns of 50.
  list.currentRenderIndex = 1
  fill(list, numbers(2))
  expect(places(list)).toEqual([
    [0, 0],
    [50, 0],
  ])
})
