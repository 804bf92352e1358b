/*
 * These tests follow a picture from its path or address to the sprite, with shipped pictures from
 * installed assets and remote ones from a fake resource host that records each address it is asked
 * for. Loads finish only after a wait, which lets a test ask for another picture, or destroy the
 * sprite, while the first is still on its way.
 */
import { beforeEach, expect, test } from 'vitest'
import { resourceHost } from '#/tests/resourceHost'
import {
  FakeHost,
  HttpAnswer,
  imageFiles,
  installAssets,
  installHost,
  Node,
  outsideWork,
  prefab,
  Sprite,
  setTimer,
} from '@/engine'
import { purgeServices, replaceService, service } from '@/framework/service'
import { PlayerInfoTool, UpdatePrefabNode, UpdateSpriteFrame, UpdateSpriteFrameByWXUrl } from '.'

const HEADS = 'http://resources/DynRes/assets/images/headpic/'
let host: FakeHost
let sprite: Sprite
let asked: string[]

const wait = async (seconds: number) => {
  host.advance(seconds)
  await outsideWork()
  host.advance(0.01)
}
/** The address of a remote picture, the name of a shipped one. */
const shown = () => sprite.spriteFrame?.name

beforeEach(() => {
  // The checks on the requested addresses need each test's downloads to reach device.serve, not an
  // image kept from the test before.
  imageFiles.forget()
  // The fifth of the month gives the "t=5" that the avatar addresses must end with.
  installHost((host = new FakeHost(Date.UTC(2026, 0, 5, 12))))
  purgeServices()
  const device = resourceHost()
  replaceService('platform', { getHeadFileNames: () => ['icon_man01_1'] })
  asked = []
  device.serve = ({ url }) => {
    asked.push(url)
    if (url.includes('gone')) return new HttpAnswer(404)
    if (!url.includes('slow')) return new HttpAnswer(200)
    return new Promise(done => setTimer(() => done(new HttpAnswer(200)), 1000))
  }
  installAssets({
    pictures: { find: path => (path.startsWith('ui/') ? { width: 8, height: 8 } : null) },
    prefabs: { tip: prefab(() => new Node('tip')) },
  })
  sprite = new Node().addComponent(Sprite)
})

test('a shipped picture is found by its old path too, and then the caller is told', async () => {
  let seen: string | undefined
  // The callback reads the sprite itself, which shows that the frame is set before the caller is
  // told. The path is cut to "ui/coin" for the lookup.
  UpdateSpriteFrame('resources/ui/coin.png', sprite, () => (seen = shown()))
  await wait(0.1)
  expect(seen).toBe('coin')
  UpdateSpriteFrame('', sprite)
  UpdateSpriteFrame('ui/coin', null)
  await wait(0.1)
  expect(shown()).toBe('coin')
  // A cell that is used again must not keep the picture of the item before.
  UpdateSpriteFrame('missing', sprite, () => (seen = 'missing'))
  await wait(0.1)
  // The callback isn't run for a missing picture, so "seen" keeps its old value while the sprite
  // is emptied.
  expect([seen, shown()]).toEqual(['coin', undefined])
})

test.each([
  ['a built-in picture', 'icon_man01_1', `${HEADS}icon_man01_1_1.0.0.png`],
  [
    'one of an older version',
    'http://old/assets/images/headpic/icon_man01_1_0.9.png',
    `${HEADS}icon_man01_1_1.0.0.png`,
  ],
  ['a picture of the platform', 'https://far/face', 'https://far/face'],
  ['a picture that is gone', 'http://far/gone', 'face'],
  ['nothing', '', 'face'],
  ['a path', '../../secret', 'face'],
  ['a script', 'javascript:alert(1)', 'face'],
  ['another site behind a host-less address', 'httpx://far/face', 'face'],
])('an avatar that is %s', async (_, avatar, picture) => {
  UpdateSpriteFrameByWXUrl(avatar, sprite, 'ui/face')
  await wait(0.1)
  expect(shown()).toBe(picture)
  // Rejected avatars must not cause a request at all; the one that is gone is asked for once, and
  // then the default shows.
  expect(asked).toEqual(
    /^http/.test(picture) || avatar.includes('gone') ? [expect.stringMatching(/\?t=5\.jpg$/)] : [],
  )
})

test.each([
  ['a remote one', () => UpdateSpriteFrameByWXUrl('http://far/face', sprite), 'http://far/face'],
  ['a shipped one', () => UpdateSpriteFrame('ui/coin', sprite), 'coin'],
  ['a default one', () => UpdateSpriteFrameByWXUrl('', sprite, 'ui/face'), 'face'],
  ['a known one', () => UpdateSpriteFrameByWXUrl('http://far/known', sprite), 'http://far/known'],
])('a slow picture does not cover %s that was asked for later', async (_, ask, picture) => {
  // Loading it into another sprite puts the frame into UserIconDic, so the last case is shown at
  // once, without a download.
  UpdateSpriteFrameByWXUrl('http://far/known', new Node().addComponent(Sprite))
  await wait(0.1)
  UpdateSpriteFrameByWXUrl('http://far/slow', sprite, 'ui/face')
  ask()
  await wait(2)
  expect(shown()).toBe(picture)
  // A download that is no longer wanted returns before it stores its frame.
  expect([...service('global').UserIconDic.keys()]).not.toContain('http://far/slow')
})

test('a prefab joins its parent; a sprite that is gone by then is left alone', async () => {
  const parent = new Node()
  UpdatePrefabNode('tip', parent)
  await wait(0.1)
  expect(parent.children.map(({ name }) => name)).toEqual(['tip'])
  UpdateSpriteFrameByWXUrl('http://far/slow', sprite, 'ui/face')
  // The picture arrives a second later, when the sprite is no longer valid, so neither it nor the
  // default is set.
  sprite.node.destroy()
  await wait(2)
  expect(shown()).toBeUndefined()
})

test("the game's name and picture of a player win over the platform's", () => {
  // The functions work when taken off the object, since they call each other through
  // PlayerInfoTool and not through "this".
  const { getNameFromTPlayerInfo, getAvatarUrlFromTPlayerInfo, getPlayerFromPlayerInfo } = PlayerInfoTool
  // Empty strings count as not chosen, so the platform's values fill in for them.
  const info = { username: '', nickname: 'Bo', avatarurl: '', headimgurl: 'http://bo' }
  expect([getNameFromTPlayerInfo(info), getAvatarUrlFromTPlayerInfo(info)]).toEqual(['Bo', 'http://bo'])
  expect(getNameFromTPlayerInfo({ ...info, username: 'Ann' })).toBe('Ann')
  expect([getNameFromTPlayerInfo({}, '?'), getPlayerFromPlayerInfo(null, '?')]).toEqual(['?', '?'])
  expect(getAvatarUrlFromTPlayerInfo(null)).toBe('')
})
