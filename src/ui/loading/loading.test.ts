/*
 * Tests the loaders on a fake host that `wait` moves on in steps, with two prefabs and one picture
 * as the only assets. `beforeEach` sets all this up anew. Each test starts loads, lets time pass
 * and then compares `got`, which the callbacks fill, and `loads`, which counts the tries for the
 * bag.
 */
import { beforeEach, expect, test } from 'vitest'
import { FWSAssertCaches } from '@/display/assets'
import {
  assets,
  FakeHost,
  installAssets,
  installHost,
  Node,
  outsideWork,
  Prefab,
  prefab,
  Scene,
  SpriteFrame,
  stage,
} from '@/engine'
import { ComponentBase } from '@/framework/component'
import { LoadManager, UILoadersDelegate, UIManagerLoaders } from '.'

class Owner extends ComponentBase {}

const bag = prefab(() => new Node('bag'))
const shop = prefab(() => new Node('shop'))
let host: FakeHost
/** How many more times the bag's prefab fails to load. */
let failures: number
let loads: number
let got: unknown[]

async function wait(seconds: number) {
  // The limit allows for rounding: taking 0.1 from 1 ten times leaves about 1.4e-16, which would
  // cost an eleventh step if compared with 0.
  for (let left = seconds; left > 1e-9; left -= 0.1) {
    host.advance(0.1)
    await outsideWork()
  }
}

function ownerOnStage(): Owner {
  const scene = new Scene()
  stage.run(scene)
  const node = new Node()
  scene.addChild(node)
  return node.addComponent(Owner)
}

beforeEach(() => {
  installHost((host = new FakeHost()))
  // The cache and the pending loads outlive a test; left as they are, they would change what the
  // next one counts.
  FWSAssertCaches.PrefabCaches.clear()
  UIManagerLoaders.clear()
  got = []
  loads = failures = 0
  installAssets({
    prefabs: {
      bag: async () => {
        loads++
        // Counts down on each try: with 2 the first two tries fail (2 > 0, 1 > 0) and the third
        // succeeds.
        if (failures-- > 0) throw new Error('offline')
        return bag
      },
      shop,
    },
    pictures: { find: path => (path === 'a.b/coin' ? { width: 9, height: 9 } : null) },
  })
})

test('whoever asks for a prefab shares one load, which is tried again after a second until it comes', async () => {
  failures = 2
  const take = (_: unknown, asset: Prefab) => got.push(asset)
  UIManagerLoaders.load('bag', take)
  UIManagerLoaders.load('bag', () => {
    throw new Error('a panel that fails')
  })
  UIManagerLoaders.load('bag', take)
  await wait(1.5)
  // Tries start at about 0, 1 and 2 seconds, so two have failed after 1.5 seconds and the third
  // has succeeded by 2.5.
  expect([loads, got]).toEqual([2, []])
  await wait(1)
  expect([loads, got]).toEqual([3, [bag, bag]])
  UIManagerLoaders.load('bag', take)
  // There is no wait before this: a prefab that is in the cache is delivered before `load`
  // returns.
  expect(got).toHaveLength(3)
})

test('what is cleared calls nobody, and stops trying', async () => {
  failures = 9
  UIManagerLoaders.load('bag', () => got.push('late'))
  await wait(0.2)
  UIManagerLoaders.clear()
  await wait(3)
  // With failures left over, a retry that still ran would raise `loads` above 1.
  expect([loads, got]).toEqual([1, []])
})

test('a list of prefabs is there for an owner who lives', async () => {
  // The dead owner was never added to a node, so `checkTarget` turns it down.
  const [alive, dead] = [ownerOnStage(), new Owner()]
  failures = 1
  const done = (name: string) => () => got.push(name)
  new UILoadersDelegate(alive, done('alive'), list => got.push(list.progress), 'shop', 'bag').load()
  new UILoadersDelegate(dead, done('dead'), null, 'shop').load()
  new UILoadersDelegate({}, done('nothing to load'), null).load()
  await wait(2.5)
  // Progress goes into `got` too, so this also shows that completion comes after the last progress
  // report.
  expect(got.at(-1)).toBe('alive')
  expect(got.filter(entry => typeof entry === 'string')).toEqual(['nothing to load', 'alive'])
})

test('assets by path: one callback, none for the dead, and failures go no further', async () => {
  const owner = ownerOnStage()
  const take = (name: string) => (error: Error | null, asset: object | null) =>
    got.push([name, error?.message ?? null, asset?.constructor.name ?? null])
  LoadManager.loadPrefabSync('bag', take('first'))
  LoadManager.loadPrefabSync('bag', take('refused'))
  LoadManager.loadPrefab('shop', take('dead'), owner)
  LoadManager.loadPrefab('nowhere', take('missing'))
  LoadManager.loadSpriteFrame('resources/a.b/coin.png', take('picture'))
  LoadManager.loadPrefab('shop', () => {
    throw new Error('a callback that fails')
  })
  LoadManager.loadResourceArray([], null, () => got.push('never'))
  LoadManager.loadResourceArray(['shop', 'bag'], null, (_, all) => got.push(all.length))
  // Destroyed after its load was asked for but before time passes, so the answer finds a dead
  // owner.
  owner.node.destroy()
  await wait(0.3)
  // The four are "first", "missing", "picture" and the list's 2. The length is checked because
  // `arrayContaining` ignores order and would let extra entries pass.
  expect(got).toHaveLength(4)
  expect(got).toEqual(
    expect.arrayContaining([
      ['first', null, Prefab.name],
      ['missing', 'No Prefab at "nowhere"', null],
      ['picture', null, SpriteFrame.name],
      2,
    ]),
  )
  // The answer to the first load has freed the path, so this call is accepted.
  LoadManager.loadPrefabSync('bag', take('again'))
  await wait(0.1)
  expect(got).toHaveLength(5)
  expect(assets.has('nowhere')).toBe(false)
})
