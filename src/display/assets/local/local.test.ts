/*
 * Tests the loading of bundled assets and the lookups in the shared caches, on an engine with a
 * fake host. Before each test a new host and a small set of assets are installed, the caches are
 * emptied and the log is reset. A loading test begins a task, lets fake time and outside work
 * pass, and compares the logged notices and what can then be found. The last two tests fill the
 * caches by hand and check the lookups alone.
 */
import { beforeEach, expect, test } from 'vitest'
import {
  catalogueOf,
  FakeHost,
  installAssets,
  installHost,
  Node,
  outsideWork,
  ParticleSystem,
  Prefab,
  prefab,
  type Sprite,
  SpriteAtlas,
  SpriteFrame,
  TextAsset,
} from '@/engine'
import { FWSAssertCaches, LocalAssertLoader, LocalAssertLoaderManager } from '..'

const { getPrefab, getSpriteFrame, SpriteAtlasCaches, SpriteFrameCaches, RemoteParticleCaches } =
  FWSAssertCaches
const cell = prefab(() => new Node('cell'))
let host: FakeHost
let log: string[]

const picture = { sheet: 0, x: 0, y: 0, w: 4, h: 4, ox: 0, oy: 0, width: 4, height: 4, scale: 1 }
const sheets = [{ file: '', width: 8, height: 8 }]
/**
 * The part before the last slash serves as the atlas: "texture/land" has the frames "tree" and
 * "wave".
 */
const pictures = { 'texture/sea/wave': picture, 'texture/land/tree': picture, 'texture/land/wave': picture }

/**
 * The handlers must be set before begin, as the first notices come during that call.
 */
const begin = (task: LocalAssertLoader | LocalAssertLoaderManager) => {
  for (const notice of ['onBegin', 'onProgress', 'onCompleted', 'onError'] as const)
    task[notice] = { handler: () => void log.push(notice) }
  task.begin()
}
const wait = async () => {
  host.advance(0.1)
  await outsideWork()
  host.advance(0.1)
}

beforeEach(() => {
  installHost((host = new FakeHost()))
  installAssets({
    prefabs: { cell },
    texts: { names: 'a b' },
    pictures: catalogueOf({ sheets, pictures }, ''),
  })
  // The caches outlive a test, so an asset left in one would complete a later task at once. The
  // check skips the exports that are functions.
  for (const cache of Object.values(FWSAssertCaches))
    if (cache instanceof FWSAssertCaches.FWSAssertCacheItem) cache.clear()
  log = []
})

test('an asset is loaded once; from then on it completes at once', async () => {
  begin(new LocalAssertLoader('cell', Prefab))
  expect([log, getPrefab('cell')]).toEqual([['onBegin', 'onProgress'], undefined])
  await wait()
  expect(getPrefab('cell')).toBe(cell)
  log = []
  // Without a type the path still leads to the prefab, and onCompleted comes before any time has
  // passed.
  const again = new LocalAssertLoader('cell')
  begin(again)
  expect([log, again.resource]).toEqual([['onBegin', 'onProgress', 'onCompleted'], cell])
})

// "names" does exist, but as a text, so the path alone is not enough to find a prefab.
test.each([
  ['missing', Prefab],
  ['names', Prefab],
  ['', null],
])('"%s" fails at once, and once', async (path, type) => {
  begin(new LocalAssertLoader(path, type))
  await wait()
  expect(log).toEqual(['onBegin', 'onProgress', 'onError'])
})

test('a list finds what it has loaded, by path and type', async () => {
  const list = new LocalAssertLoaderManager()
  list.asyncMode = true
  list.addTaskConfig(null)
  list.addTaskConfig([
    { key: 'texture/land', type: SpriteAtlas },
    { key: 'names', type: TextAsset },
    { key: 'texture/sea/wave', type: SpriteFrame },
  ])
  begin(list)
  await wait()
  expect(log.at(-1)).toBe('onCompleted')
  // "names" was loaded as a text: it exists by its path, yet asking for a prefab of that path
  // gives nothing.
  expect([list.exist('names'), list.exist('cell'), list.getPrefab('names')]).toEqual([true, false, undefined])
  expect(list.getItem('names', TextAsset)?.text).toBe('a b')
  // The single frame was loaded too, but its type has no cache, so no key appears here.
  expect(SpriteFrameCaches.getKeys).toEqual([])
  const sprite = list.getSprite('texture/land', 'tree')
  expect(sprite.spriteFrame).toBe(getSpriteFrame('tree', 'texture/land'))
  // The atlas has no "house", and the sprite loses its tree instead of keeping it.
  list.setSprite(sprite, 'texture/land', 'house')
  expect(sprite).toMatchObject({ spriteFrame: null } satisfies Partial<Sprite>)
})

test('frames are found in the named atlas, or in the first that has one', () => {
  const atlas = (name: string, ...frames: string[]) => {
    const one = new SpriteAtlas(name)
    for (const frame of frames) one.addSpriteFrame(frame, new SpriteFrame(`${name}/${frame}`))
    SpriteAtlasCaches.set(name, one)
  }
  atlas('land', 'tree')
  atlas('sea', 'tree', 'wave')
  // Setting "land" again keeps its place before "sea"; otherwise "wave" would be found in "sea"
  // first.
  atlas('land', 'tree', 'wave')
  const find = (name: string, atlas?: string) => getSpriteFrame(name, atlas)?.name
  // A blank atlas name counts as none, while an unknown one gives nothing and does not fall back
  // to the others.
  expect([find('wave'), find('wave', ' '), find('wave', 'sea'), find('wave', 'sky'), find('cloud')]).toEqual([
    'land/wave',
    'land/wave',
    'sea/wave',
    undefined,
    undefined,
  ])
  // A frame cached on its own wins even over the atlas that is named.
  SpriteFrameCaches.set('wave', new SpriteFrame('alone'))
  expect(find('wave', 'sea')).toBe('alone')
})

test('a remote particle description sets up a system', () => {
  const data = {
    emitterType: 1,
    maxParticles: 30,
    particleLifespan: 2,
    particleLifespanVariance: 1,
    maxRadius: 9,
  }
  // The red part is scaled from 0..1 to 0..255, so 0.5 becomes 127.5. A value without a variance
  // gets 0, as in [9, 0].
  RemoteParticleCaches.set('rain', { data: { ...data, startColorRed: 0.5, blendFuncDestination: 1 } })
  const system = new Node().addComponent(ParticleSystem)
  expect(FWSAssertCaches.getParticle('rain', system)).toBe(system)
  expect(system.settings).toMatchObject({
    total: 30,
    life: [2, 1],
    orbit: { startRadius: [9, 0] },
    additive: true,
  })
  expect([system.settings.startColor?.r, system.isEmitting]).toEqual([127.5, true])
  expect(FWSAssertCaches.getParticle('snow')).toBeUndefined()
})
