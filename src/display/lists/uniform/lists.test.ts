/*
 * Checks where the uniform lists place their items and when these come and go. Each test lays a
 * list into a fresh scene and then runs the shared frame queue by hand, since `setData` only
 * queues the items. A row names its node after its datum, so the names of the content's children
 * tell which items are built.
 */
import { beforeEach, expect, test } from 'vitest'
import { drag, FakeHost, installHost, Node, Prefab, Scene, ScrollView, type Size, stage } from '@/engine'
import { purgeServices } from '@/framework/service'
import { FRAME_TASKS } from '../../frames'
import { AbsListItem, type AbsListView, GridListView, ListView } from '.'

class Row extends AbsListItem<string> {
  override onDataChange() {
    this.node.name = this._data!.data
  }
  reset() {
    // A recycled row that stayed in the content would show up as "free".
    this.node.name = 'free'
  }
}

/** A list 400 wide and 600 high, and its frames. */
function lay<L extends AbsListView>(list: L, item: Size, horizontal = false) {
  const [node, view, content] = ['list', 'view', 'content'].map(name => new Node(name)) as [Node, Node, Node]
  for (const box of [node, view, content]) box.setSize(400, 600)
  content.setAnchor(horizontal ? 0 : 0.5, 1)
  node.addChild(view)
  view.addChild(content)
  list.scrollView = Object.assign(new ScrollView(), { content, horizontal, vertical: !horizontal })
  list.scrollView.inertia = false
  list.itemPrefab = new Prefab(() => {
    const root = new Node('item')
    root.size = item
    root.addComponent(Row)
    return root
  })
  node.addComponent(list.scrollView)
  // The list already has its scroll view here: `cpnLoad` hooks `onScrolling` into that view and
  // skips this silently if there is none.
  node.addComponent(list)
  stage.scene!.addChild(node)
  const shown = () => content.children.map(child => child.name).join(' ')
  const frames = (count = 20) => {
    for (let i = 0; i < count; i++) FRAME_TASKS.working()
    return shown()
  }
  const places = () => content.children.map(({ x, y }) => [x, y])
  return { content, view, shown, frames, places }
}

const names = (count: number, first = 0) => Array.from({ length: count }, (_, i) => String(first + i))

beforeEach(() => {
  installHost(new FakeHost())
  purgeServices()
  stage.run(new Scene())
})

// Ten items need 10 * 100 + 9 * 5 + 20 = 1065; three need only 330, so the content keeps the
// list's 600. Centres count down to -650, half an item below the view, so the sixth at -585 is
// built and the seventh at -690 is not.
test.each([
  { count: 0, height: 600, places: [] },
  { count: 3, height: 600, places: [-60, -165, -270] },
  { count: 10, height: 1065, places: [-60, -165, -270, -375, -480, -585] },
])('a column of $count items', ({ count, height, places }) => {
  const list = Object.assign(new ListView(), { top: 10, bottom: 10, space: 5 })
  const { content, frames, places: shown } = lay(list, { width: 400, height: 100 })
  list.setData(names(count))
  frames()
  expect([content.height, shown().map(([, y]) => y)]).toEqual([height, places])
})

test('a row of items', () => {
  const list = Object.assign(new ListView(), { top: 20, space: 10 })
  const { content, frames, places } = lay(list, { width: 190, height: 600 }, true)
  list.setData(names(5))
  // `frames()` has to come first in the array, as it builds the items that `places()` reads. Item
  // 1 is centred at 20 + 200 + 95 = 315.
  expect([frames(), content.width, places()[1]]).toEqual(['0 1', 1010, [315, -300]])
})

test('a grid of items, also an empty one', () => {
  const list = Object.assign(new GridListView(), { column: 4, spaceX: 10, spaceY: 20, top: 30, bottom: 30 })
  Object.assign(list, { left: 15, right: 15, itemSize: { width: 150, height: 180 } })
  const { content, frames, places } = lay(list, { width: 150, height: 180 })
  content.parent!.width = 660
  list.setData(names(6))
  frames()
  expect([content.size, places()[0], places()[5]]).toEqual([
    { width: 660, height: 440 },
    [-240, -120],
    [-80, -320],
  ])
  // No rows means no gaps either, which leaves the two margins of 30.
  list.setData([])
  expect([frames(), content.height]).toEqual(['', 60])
})

test('items come one in a frame, leave with their place, and serve again', () => {
  const list = new ListView()
  const { content, view, frames, shown } = lay(list, { width: 400, height: 110 })
  list.setData(names(30))
  expect([frames(1), frames(1), frames()]).toEqual(['0', '0 1', '0 1 2 3 4 5'])
  const first = content.children[0]!
  // The window now spans centres from 145 to 855: item 0 at 55 leaves at once, while 6 and 7 wait
  // for frames.
  drag(view, { x: 0, y: 200 })
  expect([shown(), frames()]).toEqual(['1 2 3 4 5', '1 2 3 4 5 6 7'])
  expect(content.children).toContain(first)
  drag(view, { x: 0, y: 100 })
  // Out of sight again before its frame: it comes all the same, until the list moves on.
  drag(view, { x: 0, y: -200 })
  expect(frames()).toContain('8')
  drag(view, { x: 0, y: 20 })
  expect(shown()).not.toContain('8')
})

test('nothing of a list that was replaced comes late', () => {
  const list = new ListView()
  const other = new ListView()
  const [one, two] = [list, other].map(each => lay(each, { width: 400, height: 220 }))
  list.setData(names(9))
  other.setData(names(9))
  list.setData(null)
  one!.frames(1)
  // Drops only the tasks queued under this list's own name, so the other list still gets its three
  // items from the same queue.
  list.setData(names(2, 50))
  expect([one!.frames(), two!.shown()]).toEqual(['50 51', '0 1 2'])
  list._releaseAll()
  expect(one!.frames()).toBe('')
})
