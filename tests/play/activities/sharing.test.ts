/*
 * Plays the activities that reward sharing: boxes, invitations, daily shares and the account
 * rewards. Friends are further clients that join the same game and come by the link that the first
 * player has copied, and their arrival shows on his page as keys, gold or milestones. Gold is read
 * before and after a step and compared with the exact sum. Refused and lost answers are planned
 * just before the request they are meant for.
 */
import { expect, test } from 'vitest'
import { type Game, play } from '#/tests/play'
import { RequestId } from '@/net/ids'
import { copyLink, follow, tapAndWait } from '../share/sharing'
import { claim, inRow, openActivity, tabIds } from './hub'

const [INVITE, BOXES, DAILY, ACCOUNT, FAVORITES] = [19, 22, 23, 2019002001, 2019002019]
/**
 * Looks the data up at every call, so it gives the current amount after a claim or a reload.
 */
const goldOf = (game: Game) => game.client.DATA.UserData.Resource.Gold

test('the boxes open for free, with the keys that friends bring, and with gold', async () => {
  const game = await play({ player: 'rich', edition: 'mini' })
  await openActivity(game, BOXES)
  await game.press('views/free')
  expect(game.sees('views/openedBox')).toBe(true)
  await game.press('prefabRewardPanel/ordinary')
  expect([game.sees('views/closedBox'), game.text('views/keys')]).toEqual([true, '3'])

  game.server.faults.loseAnswer('GET_SHAREBOX_ACTIVITY_REWARD')
  await tapAndWait(game, 'views/withKeys', 15)
  await game.press('prefabRewardPanel/ordinary')
  // One opening takes two keys, 3 - 2 = 1. If the request repeated after the lost answer were
  // charged as well, the count wouldn't be 1.
  expect(game.text('views/keys')).toBe('1')

  await tapAndWait(game, 'views/share', 1)
  const link = await copyLink(game)
  const ben = await game.join({ account: 'ben', player: 'new' })
  // Ben follows the link twice but brings one key, 1 to 2. Cat does the same later, 2 to 3, after
  // a refused opening, so the page goes on counting.
  for (const _ of [1, 2]) await follow(ben, link)
  expect(game.text('views/keys')).toBe('2')

  game.server.faults.refuse('GET_SHAREBOX_ACTIVITY_REWARD', 'activity_taken')
  await tapAndWait(game, 'views/withGold', 1)
  const cat = await game.join({ account: 'cat', player: 'new' })
  for (const _ of [1, 2]) await follow(cat, link)
  expect(game.text('views/keys')).toBe('3')

  const before = goldOf(game)
  await claim(game, 'views/withGold')
  // The opening costs 100 gold and the box gives 20 back, so 80 are missing in the end.
  expect([before - goldOf(game), game.sees('views/openedBox')]).toEqual([100 - 20, true])
  expect(game.errors).toEqual([])
})

test('new players who come by the link count for the milestones once they have the level', async () => {
  const game = await play({ edition: 'mini' })
  await openActivity(game, INVITE)
  await tapAndWait(game, inRow(game, 0, 'go'), 1)
  const query = await copyLink(game)
  const before = goldOf(game)
  // Ben, Cat and Dan use the same link, but Dan joins as a new player. The milestones show the
  // difference between having come and having the level.
  await game.join({ account: 'ben', edition: 'mini', query })
  await game.join({ account: 'cat', edition: 'mini', query })
  await game.join({ account: 'dan', player: 'new', edition: 'mini', query })
  await game.wait(1)
  expect(goldOf(game) - before).toBe(60)
  const model = game.client.service('activity')
  expect(model.getActivityByActivityId(32)!.atarget.find(one => one.targetType === 8)!.num).toBeGreaterThan(0)

  await claim(game)
  // Asks for the list again, so the numbers below come from the server and not just from what the
  // claim changed on the page.
  model.requestActivityData()
  await game.wait(1)
  expect(game.screenTexts()).toEqual(expect.arrayContaining(['1/1', '1/2', '0/2', 'Claimed']))
  await tapAndWait(game, 'views/invited', 1)
  expect(game.screenTexts().filter(text => /^Lv\.\d/.test(text)).length).toBeGreaterThanOrEqual(3)
  expect(game.errors).toEqual([])
})

test('three shares a day fill the heaps, and a cancelled one explains itself', async () => {
  const game = await play({ edition: 'mini' })
  await openActivity(game, DAILY)
  expect(game.sees('views/gold/claim')).toBe(false)
  await tapAndWait(game, 'views/share', 1)
  await tapAndWait(game, 'ShareSheet/cancel', 6)
  await game.press('ShareFailTip/ok')
  for (const _ of [1, 2, 3]) {
    // After 0.1 seconds the sheet may not be up yet, hence the check before the extra tap.
    await tapAndWait(game, 'views/share', 0.1)
    // The second tap of a double tap.
    if (game.sees('ShareSheet')) game.client.screen.tap('ShareSheet/copy')
    await game.wait(4)
    await copyLink(game)
    await game.wait(3)
  }
  expect(game.text('sharesLeft')).toBe('Shares left today: 0')

  const [before, heap] = [goldOf(game), Number(game.text('views/gold/count'))]
  // One more share is reported past the panel when none is left today. The claim must still pay
  // just the heap that was read before it.
  game.client.NET.send(RequestId.SET_SHARE_TIMES, { configId: 16010 })
  await game.wait(2)
  await claim(game, 'views/gold/claim')
  expect([goldOf(game) - before, game.text('views/gold/count')]).toEqual([heap, '0'])
  expect(game.errors).toEqual([])
})

test('the account rewards are paid once, and their tabs are gone at the next login', async () => {
  const game = await play({ player: 'rich', edition: 'mini' })
  const before = goldOf(game)
  await openActivity(game, ACCOUNT)
  await game.press('views/claim')
  await game.wait(3)
  await openActivity(game, FAVORITES)
  await game.press('views/claim')
  expect(game.sees('FavWxPanel')).toBe(true)
  await game.press('FavWxPanel/close')
  await game.wait(3)
  // The first claim led to the panel that explains the favorites. The reward is paid once the game
  // has been shown again with this query; it and the account reward make 200.
  game.mini!.show({ favorites: '' })
  await game.press('views/claim')
  expect(goldOf(game) - before).toBe(200)

  await game.reload()
  await openActivity(game, BOXES)
  expect(tabIds(game).filter(id => id === ACCOUNT || id === FAVORITES)).toEqual([])
  expect(game.errors).toEqual([])
})
