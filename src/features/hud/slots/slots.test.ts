/*
 * Plays the game through its client and checks the main screen's slots: the order in a column,
 * refreshes by event, late loading of prefabs, the length of the foot bar and the fit of the two
 * right columns. Pushed messages and events drive the changes, with a wait wherever the result
 * takes time.
 */
import { expect, test } from 'vitest'
import { play } from '#/tests/play'

/**
 * Names of the visible children from top to bottom; a larger y lies higher, so the sort descends.
 */
const column = (node: { children: readonly { name: string; active: boolean; y: number }[] }) =>
  node.children
    .filter(({ active }) => active)
    .toSorted((a, b) => b.y - a.y)
    .map(({ name }) => name)

test('a column shows its entries in their order, whichever feature came first', async () => {
  const game = await play()
  const right = game.client.service('mainUI').findEntry('giftShopNode')!.parent!
  expect(column(right).slice(0, 3)).toEqual(['activityBtnNode', 'DailyQuestNode', 'giftShopNode'])
})

test('an entry follows its own events', async () => {
  const game = await play()
  const { DATA, EVENT } = game.client
  // Even a request whose playerInfo can't be parsed has to bring the entry up.
  const request = { playerInfo: 'not JSON' } as never
  DATA.UserData.Friendings.set(7, request)
  // The data has to change first, as the event only makes the entry check its conditions again.
  EVENT.emit('Friending_Update', request)
  await game.wait(0.1)
  expect(game.screenTexts()).toContain('Friends')
  DATA.UserData.Friendings.clear()
  EVENT.emit('Friending_Del', request)
  // There is no wait here, so the entry must be hidden by the time emit returns.
  expect(game.screenTexts()).not.toContain('Friends')
})

test('an entry’s own prefab loads when it first shows', async () => {
  const game = await play({ player: 'new' })
  const screen = game.client.service('mainUI')
  // A prefab's entry has no node until its first showing has loaded it.
  expect(screen.findEntry('DailyQuestNode')).toBeNull()
  game.push('PUSH_EXP', { level: 10, exp: 12_000 })
  await game.wait(1)
  expect(screen.findEntry('DailyQuestNode')?.activeInHierarchy).toBe(true)
})

test('the foot ends after its last button', async () => {
  const game = await play({ player: 'new' })
  const ground = game.client.service('mainUI').findEntry('BtnBuild')!.parent!.find('ground')!
  // One place takes 106.4 + 2 * 14 = 134.4, while two would already take 240.8.
  expect(ground.width).toBeLessThan(160)
  game.push('PUSH_EXP', { level: 6, exp: 2600 })
  await game.wait(1)
  // All six places take 6 * 106.4 + 28 = 666.4; five would stop at 560.
  expect(ground.width).toBeGreaterThan(640)
})

test('a crowded right column shrinks, and ends above the lower one', async () => {
  const game = await play({ player: 'rich' })
  const { engine, service } = game.client
  const right = service('mainUI').findEntry('giftShopNode')!.parent!
  const [upper, lower] = [right.parent!, service('mainUI').findEntry('friendsBtn')!.parent!]
  expect(upper.scale).toBe(1)
  const more = new engine.Node('more')
  // Tall enough to push the column into the lower one at full scale, which the check above saw.
  more.setSize(84, 6 * 92)
  right.addChild(more)
  await game.wait(0.2)
  // From the scaled lower end of the upper column to the scaled top of the lower one; a negative
  // result would mean that they overlap.
  const gap = () =>
    upper.y - upper.height * upper.scale - lower.parent!.y - lower.height * lower.parent!.scale
  expect(gap()).toBeCloseTo(0)
  // A new screen shape must lead to a new fit, with the columns just touching again.
  engine.screen.resize({ width: 768, height: 1024 })
  await game.wait(0.2)
  expect(gap()).toBeCloseTo(0)
})
