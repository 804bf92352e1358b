/*
 * Checks the order in which component hooks run while nodes enter, leave, move about in or are
 * destroyed in a running scene. The nodes made by the helper carry a probe that writes its hooks
 * to one shared log, and most tests compare the log of a single act, as one string, with the
 * expected sequence. A table of reactions lets a chosen hook change the tree while the engine is
 * still walking it. Log, table and scene are new before each test, and the scene already runs, so
 * nodes added to it become active at once.
 */
import { beforeEach, expect, test } from 'vitest'
import { Component, director, Node, Scene, stage } from '@/engine'

let log: string[]
let scene: Scene

/** Notes every hook as "hook:node"; `react` lets a hook do something of its own. */
class Probe extends Component {
  static react: Record<string, () => void> = {}
  private note(hook: string) {
    const entry = `${hook}:${this.node.name}`
    log.push(entry)
    // Reacts only after logging, so hooks that the reaction sets off stand behind their cause in
    // the log. The table is shared by all probes, hence keys with the node's name, such as
    // "enable:a".
    Probe.react[entry]?.()
  }
  override onLoad() {
    this.note('load')
  }
  override onEnable() {
    this.note('enable')
  }
  override start() {
    this.note('start')
  }
  override update() {
    this.note('update')
  }
  override onDisable() {
    this.note('disable')
  }
  override onDestroy() {
    this.note('destroy')
  }
}

const make = (name: string, ...children: Node[]) => {
  const node = new Node(name)
  node.addComponent(Probe)
  // The node hangs on nothing yet, so neither the probe nor the children run a hook here; they do
  // when the finished tree is added to the scene.
  for (const child of children) node.addChild(child)
  return node
}
const hooks = (act: () => void) => {
  // Drops what the setup has logged, so that the result holds the hooks of this act alone. An act
  // without hooks gives an empty text.
  log = []
  act()
  return log.join(' ')
}
const frame = () => director.frame(1 / 60)

beforeEach(() => {
  Probe.react = {}
  log = []
  scene = new Scene()
  stage.run(scene)
})

test('all loads come before all enables, parents first; start waits for the next frame', () => {
  const tree = make('a', make('b'), make('c'))
  expect(hooks(() => scene.addChild(tree))).toBe('load:a load:b load:c enable:a enable:b enable:c')
  expect(hooks(frame)).toBe('start:a start:b start:c update:a update:b update:c')
  expect(hooks(() => tree.removeFromParent())).toBe('disable:a disable:b disable:c')
  // Coming back only enables: the loaded mark outlives the removal, and the next frame shows that
  // start is not repeated either.
  expect(hooks(() => scene.addChild(tree))).toBe('enable:a enable:b enable:c')
  expect(hooks(frame)).toBe('update:a update:b update:c')
})

test("a parent's enable hook shows and hides children before they are enabled", () => {
  const [shown, hidden] = [make('shown'), make('hidden')]
  shown.active = false
  // Runs between the two passes. The load pass has skipped the inactive "shown" and loaded
  // "hidden"; the switch then loads and enables "shown" on the spot, and the enable pass, which
  // comes to it later, finds it running and does not enable it again. "hidden" is no longer active
  // and gets no enable.
  Probe.react['enable:a'] = () => {
    shown.active = true
    hidden.active = false
  }
  const act = () => scene.addChild(make('a', shown, hidden))
  expect(hooks(act)).toBe('load:a load:hidden enable:a load:shown enable:shown')
  expect(hooks(frame)).toBe('start:a start:shown update:a update:shown')
})

test("a child that its parent's enable hook moves elsewhere works there", () => {
  const [other, moved] = [make('other'), make('moved', make('below'))]
  scene.addChild(other)
  // At this moment "moved" is loaded and marked active but not yet enabled. It must be enabled
  // once under its new parent, neither skipped because it left "a" nor enabled twice.
  Probe.react['enable:a'] = () => other.addChild(moved)
  const act = () => scene.addChild(make('a', moved))
  expect(hooks(act)).toBe('load:a load:moved load:below enable:a enable:moved enable:below')
  frame()
  // Going from one active parent to another is no leaving and entering, so no hook runs.
  expect(hooks(() => scene.addChild(moved))).toBe('')
})

test('a child that a disable hook takes elsewhere goes on there', () => {
  const [other, first, moved] = [make('other'), make('first'), make('moved')]
  const parent = make('parent', first, moved)
  scene.addChild(other)
  scene.addChild(parent)
  // The walk goes over a copy of the children, in which "moved" still stands. The check of its
  // parent keeps it from being disabled, since by then it belongs to "other", which is active.
  Probe.react['disable:first'] = () => other.addChild(moved)
  expect(hooks(() => (parent.active = false))).toBe('disable:parent disable:first')
})

test('a disabled component loads with its node, whenever it comes', () => {
  const node = new Node('a')
  scene.addChild(node)
  const probe = new Probe()
  // Loading depends on the node being active, enabling also on the component's own switch, so the
  // two hooks come apart here.
  probe.enabled = false
  expect(hooks(() => node.addComponent(probe))).toBe('load:a')
  expect(hooks(() => (probe.enabled = true))).toBe('enable:a')
})

test('destroy empties the parent at once and ends the node after the frame', () => {
  const [parent, child] = [make('p'), make('c')]
  parent.addChild(child)
  scene.addChild(parent)
  frame()
  // The parent updates first, so the child is disabled before its own turn and no "update:c"
  // appears. The entry "0 true" shows the state in between: gone from the parent, yet valid until
  // the frame ends.
  Probe.react['update:p'] = () => {
    child.destroy()
    log.push(`${parent.childCount} ${child.isValid}`)
  }
  expect(hooks(frame)).toBe('update:p disable:c 0 true destroy:c')
  expect(child.isValid).toBe(false)
})

test('what was destroyed between two frames has ended before the next, whatever happens to it meanwhile', () => {
  const nodes = ['fails', 'returns', 'c'].map(name => make(name))
  for (const node of nodes) scene.addChild(node)
  frame()
  for (const node of nodes) node.destroy()
  // Puts a destroyed node back, which enables it again. That does not save it: it is disabled a
  // second time and then ended.
  scene.addChild(nodes[1]!)
  Probe.react['destroy:fails'] = () => {
    throw new Error('a hook failed')
  }
  // The error cuts this frame short at the first node. The other two must not be forgotten: the
  // next frame ends them, and does so before any update.
  expect(frame).toThrow('a hook failed')
  expect(hooks(frame)).toBe('disable:returns destroy:returns destroy:c')
  expect([scene.childCount, ...nodes.map(node => node.isValid)]).toEqual([0, false, false, false])
})

test('a loop may destroy the children it walks', () => {
  for (const name of 'abcd') scene.addChild(make(name))
  // Each destroy takes a child out at once. Were the walked list itself shortened, the loop would
  // skip every second child and leave b and d, a count of 2.
  for (const child of scene.children) child.destroy()
  expect(scene.childCount).toBe(0)
})

test('a removed component is no longer found and no longer works', () => {
  const node = make('a')
  scene.addChild(node)
  // Disabling comes at once, the destroy hook only with the next frame, in which the component
  // gets no update any more.
  expect(hooks(() => node.getComponent(Probe)!.destroy())).toBe('disable:a')
  expect(node.getComponent('Probe')).toBeNull()
  expect(hooks(frame)).toBe('destroy:a')
})

test('a new scene loads after the old one has ended; a kept node feels nothing', () => {
  const kept = make('kept')
  scene.addChild(kept)
  scene.addChild(make('old'))
  stage.keep(kept)
  const next = new Scene()
  next.addChild(make('new'))
  expect(hooks(() => stage.run(next))).toBe('disable:old destroy:old load:new enable:new')
  expect(next.children.map(child => child.name)).toEqual(['new', 'kept'])
  expect(hooks(() => kept.getComponent(Probe)!.schedule(() => log.push('tick')))).toBe('')
  // Start and update follow the order of enabling, not that of the children: "kept" was enabled in
  // the old scene and so precedes "new", though it stands last in the tree. The timer ticks after
  // the updates.
  expect(hooks(frame)).toBe('start:kept start:new update:kept update:new tick')
  stage.release(kept)
})
