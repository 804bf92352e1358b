/*
 * Checks that features reach the shared canvas with their listeners, and that hero notices show
 * one after another.
 */
import { expect, test } from 'vitest'
import { play } from '#/tests/play'

test('features put their own listeners and banners on the canvas', async () => {
  const game = await play()
  const { service } = game.client
  const canvas = service('ui').node
  for (const listener of ['RoseBroadcast', 'AttackResultEffect'])
    expect(canvas.getComponent(listener)?.enabled, listener).toBe(true)

  for (const userName of ['Ben', 'Cleo'])
    service('heroNotices').AddHeroNotice({ Text: 'public117', heroId: 106, playerUid: '0', userName })
  await game.wait(2)
  expect(game.screenTexts().join()).toMatch(/Ben.*SSR/)
  // Both notices were added together, yet Cleo's has to wait its turn behind Ben's on a single
  // node.
  await game.wait(6.5)
  expect(game.screenTexts().join()).toMatch(/Cleo.*SSR/)
  expect(canvas.children.filter(({ name }) => name === 'HeroNoticeNode')).toHaveLength(1)
})
