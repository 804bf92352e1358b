/*
 * Checks which addresses `RemoteImage` requests and what its sprite shows, on an engine without a
 * real screen. One `FakeHost` serves all tests and moves only when `wait` advances it. Before each
 * test the caches are emptied and a new device notes every request in `asked`, answering with a
 * tiny picture, or with 404 if the address contains 'missing'. Tests build a node with `imageOf`,
 * change its `url` and wait for the picture.
 */
import { beforeEach, expect, test } from 'vitest'
import { allPictures, picture } from '#/assets/art/catalogue'
import { resourceHost } from '#/tests/resourceHost'
import { FWSAssertCaches } from '@/display/assets'
import {
  director,
  FakeHost,
  type HeadlessDevice,
  HttpAnswer,
  imageFiles,
  installAssets,
  installHost,
  Node,
  outsideWork,
  Scene,
  Sprite,
  SpriteFrame,
  screen,
  stage,
} from '@/engine'
import { purgeServices } from '@/framework/service'
import { RemoteImage } from './RemoteImage'

const host = new FakeHost()
installHost(host)
director.run()

const HOST = 'http://resources/DynRes/assets/images'
/** The start of a picture file that tells its size. */
function png(size: number): Uint8Array {
  const file = new Uint8Array(24)
  file.set([0x89, 0x50, 0x4e, 0x47])
  // A PNG header keeps the width in bytes 16 to 19 and the height in 20 to 23, highest byte first.
  // Setting only the last byte of each gives a square, for sizes up to 255.
  file[19] = file[23] = size
  return file
}

let device: HeadlessDevice
let asked: string[]

beforeEach(() => {
  imageFiles.forget()
  purgeServices()
  device = resourceHost()
  asked = []
  device.serve = ({ url }) => {
    // The length of the address serves as the size, so names of different lengths bring pictures
    // of different sizes.
    asked.push(url)
    return new HttpAnswer(url.includes('missing') ? 404 : 200, png(url.length))
  }
  screen.resize({ width: 640, height: 1136 })
  stage.run(new Scene())
  // `RemoteImage` looks here before it asks the host, so a frame left by an earlier test would
  // suppress a request that is expected.
  FWSAssertCaches.SpriteFrameCaches.clear()
})

async function wait() {
  for (let i = 0; i < 3; i++) {
    host.advance(0.1)
    await outsideWork()
  }
}

function imageOf(fields: Partial<RemoteImage>, x = 320) {
  const node = new Node()
  node.setSize(200, 100)
  node.setPosition(x, 500)
  const sprite = node.addComponent(Sprite)
  // The fields are set before the component has a node, so their setters load nothing yet; loading
  // starts when it is enabled, with all fields in place.
  const image = node.addComponent(Object.assign(new RemoteImage(), fields))
  stage.scene!.addChild(node)
  return { node, sprite, image }
}

test('a name is looked for on the resource host, an address is taken as it is, each once', async () => {
  const { image, sprite } = imageOf({ url: 'sale' })
  image.url = 'sale'
  await wait()
  expect(sprite.spriteFrame?.name).toBe('sale')
  image.url = 'http://elsewhere/rose.png'
  // Replaces the address while the rose is still on its way. Both are requested, but the rose is
  // stale when it arrives and stays out.
  image.url = 'beach.jpg'
  await wait()
  expect(sprite.spriteFrame?.name).toBe('beach.jpg')
  expect(asked).toEqual([`${HOST}/sale_1.0.0.png`, 'http://elsewhere/rose.png', `${HOST}/beach_1.0.0.jpg`])
})

test('only a picture that this version of the game lacks is fetched', async () => {
  installAssets({ pictures: { find: picture, paths: allPictures } })
  const { image, sprite } = imageOf({})
  for (const name of ['activity/activityThrone_banner', 'activity/next_year_banner']) {
    RemoteImage.showOn(sprite, name)
    await wait()
    expect(sprite.spriteFrame).not.toBe(null)
  }
  // Requests to other places are left out, since only those to the resource host matter here.
  expect(asked.filter(address => address.startsWith(HOST))).toEqual([
    `${HOST}/activity/next_year_banner_1.0.0.png`,
  ])
  // `showOn` has to reuse the component that is there: two on one sprite would each set its
  // picture.
  expect(sprite.node.getComponents(RemoteImage)).toEqual([image])
})

test('a picture that comes when nothing is wanted any more doesn’t show', async () => {
  const { image, sprite } = imageOf({ url: 'sale' })
  // The address changes before 'sale' arrives. The late picture is dropped and `wanted` reset;
  // otherwise the second 'sale' would count as loaded already and never show.
  image.url = ''
  await wait()
  expect(sprite.spriteFrame).toBe(null)
  image.url = 'sale'
  await wait()
  expect(sprite.spriteFrame?.name).toBe('sale')
})

test('what failed is tried again with the next change, and what is known never asked for', async () => {
  const { image, sprite } = imageOf({ url: 'missing' })
  await wait()
  expect(sprite.spriteFrame).toBe(null)
  // The failure has reset `wanted`, so even the same name is requested again.
  image.url = 'missing'
  await wait()
  expect(asked).toHaveLength(2)
  FWSAssertCaches.SpriteFrameCaches.set('known', new SpriteFrame('known'))
  image.url = 'known'
  // There is no wait before this, as a cached frame shows at once.
  expect([sprite.spriteFrame?.name, asked.length]).toEqual(['known', 2])
})

test('a lazy image waits until it is seen, and then loads once', async () => {
  // The node is 200 wide around its x, so at 800 its left edge is at 700, beyond the screen's 640.
  // At 740 the edge touches 640, which already counts as seen.
  const { image, node, sprite } = imageOf({ loadOnDemand: true, url: 'sale' }, 800)
  await wait()
  expect(asked).toEqual([])
  node.x = 740
  await wait()
  image.url = 'other'
  await wait()
  expect([sprite.spriteFrame?.name, asked.length]).toEqual(['sale', 1])
})

test('pictures fit into the place that the first one had', async () => {
  const { image, node } = imageOf({})
  image.setSuitNodeSize(true)
  for (const url of ['small', 'larger']) {
    image.url = url
    await wait()
    // The node takes the picture's own size and its scale makes up the difference. The address for
    // 'small' has 53 characters, so its 53 × 53 picture is scaled by 200 / 53 and 100 / 53. The
    // next picture is measured against that scaled size, so the place doesn't drift.
    expect([node.width * node.scaleX, node.height * node.scaleY]).toEqual([200, 100])
  }
})
