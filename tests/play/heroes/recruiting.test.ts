/*
 * Plays the recruiting screens from the player's side: each test starts its own game, taps nodes
 * by name, and compares tickets, shards and gold with what the screen says. Draws go through draw
 * or watchReveal, which return only after several seconds without a hero popup, so counts are read
 * when the reveal is over. Where a test needs a certain stock it sets it with hold first, and
 * where it needs a bad line it makes the server lose an answer.
 */
import { expect, test } from 'vitest'
import { heroShard, ITEM } from '#/content/tables/goods/ids'
import { play } from '#/tests/play'
import { held, hold } from '../bag/holding'
import { draw, watchReveal } from './taps'

test('a free draw, one with a ticket, and ten with tickets bought for gold', async () => {
  const game = await play({ player: 'finished' })
  game.onServer.earn(game.player, { gold: 1000 })
  await game.press('HeroBtn', 'recruit')
  // Resource is kept as an object and gold as a number: Resource.Gold must show the new balance
  // later, while gold keeps the one from before the purchase.
  const { Resource } = game.client.DATA.UserData
  const gold = Resource.Gold

  expect(game.sees('normal/free')).toBe(true)
  await draw(game, 'normal/one')
  expect([held(game, ITEM.recruit), game.sees('normal/free'), game.sees('normal/freeIn')]).toEqual([
    3,
    false,
    true,
  ])
  expect(game.text('normal')).toContain('Free today: 4/5')

  // A double tap and a lost answer together still draw once.
  game.server.faults.loseAnswer('HERO_RECRUIT')
  game.tap('normal/one')
  game.tap('normal/one')
  await game.wait(20)
  // Without targets draw taps nothing at the start: the two taps above have opened the result, and
  // it only has to be watched and closed.
  await draw(game)
  expect(held(game, ITEM.recruit)).toBe(2)

  await game.press('normal/ten')
  expect(game.screenTexts().join()).toMatch(/Buy 8 × .* for 240 gold/)
  await draw(game, 'button_yes')
  // The 2 tickets left and the 8 bought make the 10 that this draw uses up; 240 gold for 8 is 30
  // each.
  expect([held(game, ITEM.recruit), Resource.Gold]).toEqual([0, gold - 240])

  await game.press('normalNode/box')
  expect(game.screenTexts()).toContain('The chest isn’t full yet')
  expect(game.errors).toEqual([])
})

test('tickets that come when the player has left the screen are shown, and none is drawn', async () => {
  const game = await play({ player: 'rich' })
  await hold(game, ITEM.recruit, 0)
  await game.press('HeroBtn', 'recruit', 'normal/ten')
  // No time passes between the purchase and the closing of all panels, so the screen is gone when
  // the tickets come.
  game.tap('button_yes')
  game.client.service('ui').CloseAllUI()
  await game.wait(2)
  expect([game.isOpen('CommonRewardPanel'), held(game, ITEM.recruit)]).toEqual([true, 10])
})

test('every other kind of draw; the full chest holds a legendary hero, who as a duplicate turns into shards', async () => {
  const game = await play({ player: 'rich' })
  await game.press('HeroBtn', 'recruit')
  await draw(game, 'advanced/ten')
  const shards = () => [104, 106, 109].reduce((sum, id) => sum + held(game, heroShard(id)), 0)
  // Counted after the ten draws, which may bring such shards themselves, so that the difference
  // below is the chest's 50 alone.
  const before = shards()
  const [presented] = await draw(game, 'normalNode/box')
  expect(presented).toMatch(/Already with you: you get 50 shards.*An SSR hero/s)
  expect([shards(), game.text('normalNode/box/steps')]).toEqual([before + 50, '0/10'])

  await draw(game, 'tabs/row/superNode', 'draws/one')
  expect(game.screenTexts()).toEqual(expect.arrayContaining(['Tickets: 11', 'Left today: 49']))
  await draw(game, 'tabs/row/skillLearn', 'draws/one')
  await draw(game, 'draws/ten')
  expect(held(game, ITEM.recruitSkill)).toBe(2)

  // The wheel: a short drag springs back, a long one turns, and so does a tap on a side card.
  const front = () => game.client.screen.find('wheel')!.children.find(({ x, y }) => x === 0 && y < 0)?.name
  await game.press('tabs/row/eliteNode')
  for (const [distance, card] of [
    [-60, 'sea'],
    [-170, 'sky'],
  ] as const) {
    game.drag('wheelArea', distance, 0)
    await game.wait(1.5)
    expect(front()).toBe(card)
  }
  await game.press('wheel/land/prizes')
  await game.wait(1)
  expect(front()).toBe('land')
  // A draw may give shards or a whole hero, so each hero owned counts as 100 and the sum grows
  // either way.
  const landShards = () =>
    held(game, heroShard(104)) + held(game, heroShard(110)) + 100 * game.client.DATA.UserData.Heros.size
  const had = landShards()
  // Pressed without draw, which would close the result before its button for another go can be
  // tapped.
  await game.press('draws/one')
  await watchReveal(game)
  await draw(game, 'again')
  expect(held(game, ITEM.recruitElite)).toBe(10)
  expect(landShards()).toBeGreaterThanOrEqual(had + 10)

  // With 27 drawn only 3 are left, too few for ten. This changes the server's count alone; the
  // client is pushed it further down, before the second try.
  game.onServer.heroCountersOf(game.player).draws.heroEliteNum = 27
  await game.press('draws/ten')
  expect(game.screenTexts()).toContain('Draws left today: 3')
  expect(held(game, ITEM.recruitElite)).toBe(10)
  // Nor are tickets sold for them.
  game.push('PUSH_HERO_INFO', game.onServer.heroCountersOf(game.player).draws)
  await hold(game, ITEM.recruitElite, 0)
  await game.press('draws/ten')
  expect([game.sees('ConfirmPanel'), game.errors]).toEqual([false, []])
})

test('shards compose a hero, of whom others hear; the reveal passes a duplicate that has no row', async () => {
  const game = await play({ player: 'finished' })
  const other = await game.join({ account: 'ben' })
  await hold(game, heroShard(109), 49)
  await game.press('HeroBtn', 'hero109')
  expect(game.text('HeroDetailPopup')).toContain('49/50')
  await hold(game, heroShard(109), 50)
  // Only his card composes him.
  game.client.service('ui').CloseUI('HeroDetailPopup')
  await game.wait(0.5)
  await game.press('hero109')
  expect((await watchReveal(game))[0]).toContain('Clementine')
  expect(game.sees('have/hero109')).toBe(true)
  expect(other.client.service('ui').node.find('HeroNoticeNode')).not.toBeNull()

  const one = (itemId: number) => [{ itemId, itemCount: 1 }]
  // Only the third entry may open a popup: the first is an item with shards of an unknown hero
  // 999, the second is empty.
  const rewards = [{ items: one(ITEM.rose), herosplit: one(999) }, {}, { hero: one(103) }]
  game.client.service('ui').OpenUI('HeroRecruitResultPopup', { rewards, type: 2 })
  expect(await watchReveal(game)).toEqual([expect.stringContaining('Bubbles')])
  expect([game.sees('again'), game.errors]).toEqual([false, []])
})

test('a tap on a hero whose shards are complete makes him join, also twice and on a lost line', async () => {
  const game = await play({ player: 'finished' })
  const { Heros } = game.client.DATA.UserData
  const { Id, NeedPatchCnt } = game.client.service('heroes').getNotHaveHeroList().at(-1)!
  // One shard more than he costs: exactly 1 left shows that he was paid for once.
  await hold(game, heroShard(Id), NeedPatchCnt + 1)
  await game.press('HeroBtn')
  game.server.faults.loseAnswer('HERO_COMPOSE')
  game.tap(`hero${Id}`)
  game.tap(`hero${Id}`)
  await game.wait(15)
  expect([Heros.has(Id), held(game, heroShard(Id)), game.isOpen('HeroGetNewPopup')]).toEqual([true, 1, true])
})
