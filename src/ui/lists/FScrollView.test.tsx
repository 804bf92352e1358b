/*
 * Puts real scroll views into a scene and checks which items get nodes, where these lie and what
 * the owner is told. `listOf` keeps the latest root in a shared variable, from which `content` and
 * `ys` read, so they speak of the list built last. The setter notes its fills in `filled`, which
 * is emptied before each test along with the scene.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { director, drag, FakeHost, installHost, Node, prefab, ref, Scene, ScrollView, stage } from '@/engine'
import { FScrollView, type FScrollViewOptions, ScrollDirection } from '.'

const host = new FakeHost()
installHost(host)
director.run()

/** An item's data is its length. */
type Options = Partial<FScrollViewOptions<number>>
const entries = (...lengths: number[]) => lengths.map(data => ({ key: 'chat', data }))
const filled: [index: number, data: number][] = []
let root: Node

function listOf(options: Options = {}) {
  // The content's origin must lie on the edge where the list starts: the left one for a row, else
  // the upper one.
  const across = options.direction === ScrollDirection.Horizontal
  const scroll = ref(ScrollView)
  const content = ref(Node)
  root = prefab(() => (
    <Node>
      <ScrollView ref={scroll} content={content} />
      <Node ref={content} anchorX={across ? 0 : 0.5} anchorY={across ? 0.5 : 1} />
    </Node>
  )).instantiate()
  stage.scene!.addChild(root)
  return new FScrollView<number>({
    scrollview: root.getComponent(ScrollView)!,
    content: root.children[0]!,
    item_templates: [{ key: 'chat', node: new Node('chat') }],
    width: 100,
    height: 100,
    // Measuring passes false and leaves no trace; drawing omits `fill`, so the default counts it.
    // Items are square, so one number serves both directions.
    item_setter: (_node, _key, data, index, fill = true) => {
      if (fill) filled.push([index, data])
      return [data, data]
    },
    ...options,
  })
}

const content = () => root.children[0]!
// Without the sign of zero.
const ys = () => content().children.map(({ y }) => y + 0)

beforeEach(() => {
  stage.run(new Scene())
  filled.length = 0
})

test('items lie below one another, and only those in sight have nodes', () => {
  const list = listOf({ gap_y: 10 })
  list.set_data(entries(100, 50, 80))
  // 100 + 10 + 50 + 10 + 80 = 250. The list opens at its end, offset 150, where item 0 (0 to 100)
  // is out of sight.
  expect([content().height, ys()]).toEqual([250, [-110, -170]])
  expect([list.StartIdx, list.StopIdx, list.CellCount]).toEqual([1, 2, 3])
  root.getComponent(ScrollView)!.scrollToTop()
  list.on_scrolling()
  expect([list.StartIdx, list.StopIdx, filled]).toEqual([
    0,
    0,
    [
      [1, 50],
      [2, 80],
      [0, 100],
    ],
  ])
})

test('an item that touches the edge is in sight; a short list fills its view', () => {
  const list = listOf()
  list.set_data(entries(50, 100))
  // The offset is 150 - 100 = 50, exactly where item 0 ends.
  expect(list.StartIdx).toBe(0)
  list.set_data(entries(30))
  expect([content().height, ys()]).toEqual([100, [0]])
  list.set_data([])
  list.on_scrolling()
  expect([content().size, ys()]).toEqual([{ width: 0, height: 0 }, []])
})

test('a row', () => {
  const list = listOf({ direction: ScrollDirection.Horizontal, gap_x: 5 })
  list.append_data(...entries(60, 60, 60))
  // Without `auto_scrolling` the row stays at its start; the third item begins at 130, beyond the
  // view's 100.
  expect([content().width, content().children.map(({ x }) => x)]).toEqual([190, [0, 65]])
})

test('items come in between, change their size, and the list follows its end if it is to', () => {
  const warn = vi.spyOn(console, 'warn').mockImplementation(() => {})
  const list = listOf({ auto_scrolling: true })
  list.append_data(...entries(40, 40))
  list.insert_data(1, ...entries(30))
  expect([list.CellCount, list.StopIdx, content().height]).toEqual([3, 2, 110])
  // The same three items stay in sight, but the new layout forgets the drawn range, so their nodes
  // still move.
  list.refreshItemSize(0, { key: 'chat', data: 90 })
  expect([content().height, ys().sort((a, b) => b - a)]).toEqual([160, [0, -90, -120]])
  // With three items, 0 to 3 are valid places; 3 would append.
  for (const index of [-1, 4]) list.insert_data(index, ...entries(1))
  list.refreshItemSize(3, { key: 'chat', data: 1 })
  list.append_data()
  expect(list.CellCount).toBe(3)
  warn.mockRestore()
})

test('an item without a template ends the drawing', () => {
  const log = vi.spyOn(console, 'log').mockImplementation(() => {})
  const list = listOf()
  list.set_data([...entries(10), { key: 'news', data: 10 }, ...entries(10)])
  // The third item is not drawn either, though it has a template and would be in sight.
  expect(ys()).toEqual([0])
  expect(log.mock.calls.flat().join()).toContain('scrollview render_items error')
  log.mockRestore()
})

test('its owner hears of edges and of nodes that go, until the end', () => {
  const owner = { told: [] as string[] }
  // An arrow function would ignore the `this` that the list passes from `cb_host`.
  const tell = (what: string) =>
    function (this: typeof owner) {
      this.told.push(what)
    }
  const list = listOf({
    cb_host: owner,
    recycle_cb: tell('gone'),
    scroll_to_start_cb: tell('start'),
    scroll_to_end_cb: tell('end'),
  })
  root.setPosition(320, 500)
  list.set_data(entries(150, 150))
  // Only item 1 has a node at offset 200. Dragging back past the start recycles it and mounts item
  // 0, which goes in `destroy`.
  drag(root, { x: 0, y: -250 })
  host.advance(1)
  expect(owner.told).toEqual(['gone', 'start'])
  list.destroy()
  expect(owner.told).toEqual(['gone', 'start', 'gone'])
  expect([content().childCount, list.CellCount]).toEqual([0, 0])
  root.emit('scroll-to-top')
  expect(owner.told).toHaveLength(3)
})
