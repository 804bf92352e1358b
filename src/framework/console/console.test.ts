/*
 * Runs the console tools on a small scene and a one-sprite prefab, with `console.table` replaced
 * by a spy that holds their output. The tools are installed once; the scene and the spy's calls
 * are renewed before each test. `sent` is never emptied, and its length serves as the server's
 * answer.
 */
import { afterAll, beforeEach, expect, test, vi } from 'vitest'
import {
  Component,
  FakeHost,
  installHost,
  Node,
  prefab,
  Scene,
  Sprite,
  SpriteFrame,
  stage,
  Texture,
} from '@/engine'
import { FWSEnv } from '../errors'
import { installConsoleTools } from '.'

class Mark extends Component {}

const host = new FakeHost()
const table = vi.spyOn(console, 'table').mockImplementation(() => {})
const sent: unknown[] = []
const coin = new SpriteFrame('coin', new Texture('/ui.webp'))
const cell = prefab(() => {
  const node = new Node('cell')
  node.addComponent(Sprite).spriteFrame = coin
  return node
})
const X = installConsoleTools({
  getPrefab: path => (path === 'cell' ? cell : null),
  send: (id, data, reply) => {
    sent.push([id, data])
    reply({ text: `${sent.length}` })
  },
})

beforeEach(() => {
  installHost(host)
  FWSEnv.DEBUG_ADVANCED = true
  table.mockClear()
  const scene = new Scene()
  for (const name of ['a', 'b', 'b']) scene.addChild(new Node(name))
  for (const node of scene.children) node.addComponent(Mark)
  // Leaves the scene and two of its three children active, hence 4 nodes in all but 3 active ones.
  scene.children[2]!.active = false
  stage.run(scene)
})
afterAll(() => void (FWSEnv.DEBUG_ADVANCED = false))

test('the running scene can be looked through', () => {
  expect([X.treeNodes(), X.treeNodes(stage.scene, true)]).toEqual([4, 3])
  expect(X.findNodeByName('b')).toBe(stage.scene!.children[1])
  expect(X.findNodeByName('c')).toBeNull()
  X.listComponents()
  // Three nodes carry a `Mark`, but a class is listed once.
  expect(table).toHaveBeenCalledWith(['Mark'])
  FWSEnv.DEBUG_ADVANCED = false
  expect(X.treeNodes()).toBe(0)
})

test('a prefab names the assets that it needs', () => {
  X.listDepResByKey('cell')
  // The texture is found through the sprite frame, not on the prefab's component.
  expect(table).toHaveBeenCalledWith([
    { kind: 'SpriteFrame', name: 'coin' },
    { kind: 'Texture', name: '/ui.webp' },
  ])
})

test('map points are tried one after the other', () => {
  X.testWorldMapPoints({ x: 1, y: 2 }, { x: 3, y: 4 })
  expect(sent).toEqual([[911, { itemId: 200003, amount: 0, isPurchase: 1, x: 1, y: 2 }]])
  // The second point waits for a timer set by the first reply, so only one request exists until
  // time advances.
  host.advance(0.1)
  expect(table).toHaveBeenCalledWith([
    { x: 1, y: 2, c: '1' },
    { x: 3, y: 4, c: '2' },
  ])
})
