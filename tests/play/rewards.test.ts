/*
 * Opens the reward panel or pushes notices straight to the client, without anything being earned
 * first, and checks what the player then sees and holds.
 */
import { expect, test } from 'vitest'
import { ITEM } from '#/content/tables/goods/ids'
import { play } from '#/tests/play'

test('a box that the player has been given is opened at once, and what is in it lands in his bag', async () => {
  const game = await play()
  const { DATA, service } = game.client
  const boxes = () => DATA.UserData.getItemAmount(ITEM.enhancementBox)
  const before = boxes()
  service('ui').OpenUI('CommonRewardPanel', {
    serverReward: { items: [{ itemId: ITEM.enhancementBox, itemCount: 1 }] },
  })
  await game.wait(1)
  expect(game.screenTexts()).toEqual(expect.arrayContaining(['For you!', 'To the bag', 'Open now']))
  game.tap('Open now')
  await game.wait(2)
  // Showing the reward adds no box to the bag, so "Open now" takes one that he already had: 5
  // would become 4.
  expect(boxes()).toBe(before - 1)
  game.tap('Claim')
  await game.wait(1)
  expect(game.screenTexts()).not.toContain('For you!')
})

test('taking the newcomers’ gift leads to the alliance', async () => {
  const game = await play({ player: 'rich' })
  const { service } = game.client
  const serverReward = { resource: { gold: 5 } }
  service('ui').OpenUI('CommonRewardPanel', { serverReward, needOpenAllianceUI: true })
  await game.wait(1)
  game.tap('Claim')
  await game.wait(2)
  expect(game.isOpen('AllianceMainPanel')).toBe(true)
})

test('the server’s news and a hero that somebody has won cross the screen', async () => {
  const game = await play()
  game.push('PUSH_HERO_NOTICE', { m: 'public117', heroid: 106, uid: 7, username: 'Ann' })
  game.push('PUSH_NOTICE', { msg: 'Server will rest tonight', rolltimes: 1 })
  await game.wait(1.5)
  // Both notices were pushed together; this one is looked for after 1.5 s, the other after 8.5 s.
  // Joining the texts lets the pattern match even if name and "SSR" stand in separate ones.
  expect(game.screenTexts().join()).toMatch(/Ann.*SSR/)
  await game.wait(7)
  expect(game.screenTexts()).toContain('Server will rest tonight')
})
