/*
 * Runs SceneManager and SceneSwitchAnim together on a fake host, whose `advance` lets loads and
 * clouds proceed. Each test gets a new canvas and a manager that starts at Login. `opened`
 * collects the SceneOpen events, which tell how far a transition got: one comes when uncovering
 * begins, another when the clouds are gone.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { cloudCurtain } from '#/assets/motion/clouds'
import {
  director,
  FakeHost,
  installAssets,
  installHost,
  Node,
  prefab,
  Scene,
  Skeleton,
  SpriteFrame,
  stage,
  Texture,
} from '@/engine'
import { EVENT } from '@/framework/events'
import { purgeServices } from '@/framework/service'
import { SceneManager, SceneSwitchAnim } from '.'

const host = new FakeHost()
installHost(host)
director.run()

let manager: SceneManager
let opened: string[]

beforeEach(() => {
  purgeServices()
  const scene = prefab(() => new Scene())
  installAssets({ prefabs: { 'scenes/Home': scene, 'scenes/WorldMap': scene } })
  stage.run(new Scene())
  manager?.node.destroy()
  const canvas = new Node()
  const [mask, clouds] = [new Node(), new Node()]
  canvas.addChild(mask)
  canvas.addChild(clouds)
  const cloudAnimation = clouds.addComponent(Skeleton)
  cloudAnimation.skeletonData = cloudCurtain(new SpriteFrame('cloud', new Texture('', 600, 400)))
  // Set before the canvas joins the scene, because `cpnLoad` of SceneSwitchAnim already needs the
  // mask and the clouds.
  Object.assign(canvas.addComponent(SceneSwitchAnim), { mask, cloudAnimation })
  manager = canvas.addComponent(SceneManager)
  stage.scene!.addChild(canvas)
  // The canvas must outlive the change of scene that it carries out.
  stage.keep(canvas)
  opened = []
  EVENT.on('SceneOpen', name => opened.push(name), manager)
})

test('clouds cover the change of scene, until the new one is fit to be seen', () => {
  let finish!: () => void
  const prepare = vi.fn((next: () => void) => next())
  manager.preloadScene('Home', null, done => (finish = done), prepare)
  // The request changes `CurSceneName` at once. `curSceneName` and the preparation wait until the
  // clouds have closed.
  expect([manager.CurSceneName, manager.curSceneName, prepare.mock.calls.length]).toEqual([
    'Home',
    'Login',
    0,
  ])
  host.advance(3)
  // Home is already running but still covered, because `onLoaded` holds the `finish` step and
  // nobody has called it.
  expect([stage.scene!.name, manager.isSwitching, opened]).toEqual(['Home', true, []])
  finish()
  host.advance(3)
  expect([manager.isSwitching, opened]).toEqual([false, ['Home', 'Home']])
})

test('the last request wins, and the scene that is already there comes anew without clouds', () => {
  const loaded = vi.fn()
  manager.preloadScene('Home', null, loaded)
  host.advance(0.1)
  manager.preloadScene('WorldMap')
  host.advance(5)
  // Home's `onLoaded` never runs: the second `Close` replaces the callback of the first, and a
  // load already begun would no longer pass `isWanted`. The two events both belong to WorldMap.
  expect([stage.scene!.name, loaded.mock.calls.length, opened.length]).toEqual(['WorldMap', 0, 2])
  const before = stage.scene
  manager.preloadScene('WorldMap')
  expect(manager.isSwitching).toBe(false)
  host.advance(1)
  // The third event comes from `loadSceneEnd`. The clouds' own event doesn't follow within this
  // second.
  expect([stage.scene === before, opened.length]).toEqual([false, 3])
})

test('a scene that fails to load stays covered until it comes', () => {
  const failed = vi.fn()
  manager.preloadScene('Battle', failed)
  host.advance(3)
  // One failure after three seconds shows that the manager doesn't retry by itself.
  expect([failed.mock.calls.length, manager.isSwitching]).toEqual([1, true])
  installAssets({ prefabs: { 'scenes/Battle': prefab(() => new Scene()) } })
  // Battle is already the requested scene, so this loads directly under the clouds that are still
  // closed.
  manager.preloadScene('Battle', failed)
  host.advance(3)
  expect([stage.scene!.name, manager.isSwitching]).toEqual(['Battle', false])
})
