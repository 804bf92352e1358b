/*
 * Plays through main, daily and chapter quests and the guides that they start, with a client and a
 * server in one game. The tests set up quests or report deeds on the server's side, press the
 * buttons that a player would, and compare the client's data with the texts on the screen. In a
 * quest's state 0 means open, 1 done but not claimed, and 2 claimed. Faults such as a refusal or a
 * delay are arranged just before the request that they are to hit.
 */
import { expect, test } from 'vitest'
import { ASK } from '#/content/tables/quests/conditions'
import { play } from '#/tests/play'
import { GameTools } from '@/core/tools'
import type { Game } from '../Game'

/** Deals these daily quests, none of them begun. */
async function dealt(...ids: number[]) {
  const game = await play()
  // Replaces what the server holds for the day. The client learns of it only through the reload
  // that follows, so the order matters.
  game.onServer.dailyQuestsOf(game.player).quests = new Map(ids.map(id => [id, { num: 0, state: 0 }]))
  await game.reload()
  await game.wait(1)
  await game.press('dailyQuests')
  return game
}

/**
 * Goes through game.client at each call, so that no caller has to keep a user object across a
 * reload.
 */
const gold = (game: Game) => game.client.DATA.UserData.Resource.Gold

test('a main quest is claimed once, through a refusal and a lost answer', async () => {
  const game = await play()
  const user = game.client.DATA.UserData
  const waiting = () => user.Quests.filter(({ State }) => State === 1).length
  await game.wait(1)
  await game.press('dailyQuests', 'mainTab')
  const coins = user.Resource.Coin
  game.server.faults.refuse('QUEST_COMPLETE', '100080')
  await game.press('M/claim')
  // A refusal changes nothing: the quest still waits to be claimed, and no coins have come.
  expect([waiting(), user.Resource.Coin]).toEqual([1, coins])

  game.server.faults.loseAnswer('QUEST_COMPLETE')
  // The second press comes while the answer to the first is missing. The client then has 15
  // seconds to find out how the claim went.
  await game.press('M/claim', 'M/claim')
  await game.wait(15)
  expect([waiting(), user.Resource.Coin > coins, game.client.screen.find('M/claim')]).toEqual([
    0,
    true,
    undefined,
  ])
  // This message would mean that a repeated claim was treated as one for a quest that is already
  // gone.
  expect(game.screenTexts()).not.toContain('That quest has changed')
})

test('of main quests for the same deed, each begins when the one before is done', async () => {
  const game = await play()
  const beaten = () =>
    game.client.DATA.UserData.Quests.filter(({ Data, State }) => Data?.condition === ASK.beaten && State < 2)
      .slice(0, 3)
      .map(({ State, Num }) => [State, Num])
  // The first quest asks for 50, so 10 of the 60 are left over. They are lost: the second quest
  // stands at 7, from the next deeds alone, and the third at 0.
  game.onServer.did(game.player, 'beatMonster', { times: 60 })
  game.onServer.did(game.player, 'beatMonster', { times: 7 })
  await game.wait(1)
  expect(beaten()).toEqual([
    [1, 50],
    [0, 7],
    [0, 0],
  ])
})

test('daily quests count deeds, make room for new ones, open boxes and begin anew the next day', async () => {
  const game = await dealt(2031, 2041)
  const user = game.client.DATA.UserData
  game.onServer.did(game.player, 'mergeBuildings', { times: 2 })
  await game.wait(0.5)
  expect(game.text('D')).toContain('Merge buildings 3× (2/3)')
  game.onServer.did(game.player, 'mergeBuildings')
  game.onServer.did(game.player, 'mergeUnits', { times: 9 })
  await game.wait(0.5)
  for (const _ of [1, 2]) {
    await game.press('D/claim')
    // The reward panel opens after each claim and has to go before the next button can be pressed.
    game.client.service('ui').CloseUI('CommonRewardPanel')
    await game.wait(1)
  }
  // Both claimed quests have made room for new ones, which is why the states are 0 again and not
  // 2.
  expect([game.text('dailyQuests'), user.DailyQuests.map(({ State }) => State)]).toEqual([
    expect.stringContaining('(2/10)'),
    [0, 0],
  ])

  const before = gold(game)
  await game.press('box1')
  expect([gold(game) - before, user.dailyQuestBoxStateArray]).toEqual([5, [2, 0, 0, 0]])

  await game.comeBackAfter(1)
  // Read anew from DATA, since the objects held from before the break may be out of date.
  const { DailyQuests, dailyQuestBoxStateArray } = game.client.DATA.UserData
  expect([DailyQuests.length, dailyQuestBoxStateArray, game.errors]).toEqual([5, [0, 0, 0, 0], []])
})

test('at midnight the open quests, their claims and the count on the main screen give way to the new day’s', async () => {
  const game = await dealt(2031, 2041)
  const { DATA } = game.client
  game.onServer.did(game.player, 'mergeBuildings', { times: 3 })
  // This quest is done but stays unclaimed, so that midnight finds a claim button to take away.
  game.onServer.did(game.player, 'mergeUnits', { times: 9 })
  await game.wait(0.5)
  await game.press('D/claim')
  game.client.service('ui').CloseUI('CommonRewardPanel')
  expect(game.text('dailyQuests')).toContain('(1/10)')
  // The time is in seconds and the stay in hours. With 7200 seconds left until midnight he stays
  // away for 7195 / 3600 hours and is back 5 seconds early, so the day changes while the game is
  // in front of him.
  await game.stayInBackground((game.onServer.nextDay() - DATA.ServerTime - 5) / 3600)
  await game.wait(10)
  expect(game.text('D/list')).toContain(DATA.UserData.DailyQuests[0]!.discription)
  expect(game.client.screen.find('D/claim')).toBeUndefined()
  expect(game.text('dailyQuests')).toContain('(0/10)')
})

test('the best daily quest asks before a swap, and swaps cost gold once the free ones are used', async () => {
  const game = await dealt(2035)
  const before = gold(game)
  await game.press('refresh')
  expect(game.text('swap')).toBe('Refresh')
  await game.press('finish')
  expect([before - gold(game), game.client.DATA.UserData.DailyQuests[0]!.State]).toEqual([10, 1])

  const other = await dealt(2031)
  const paid: number[] = []
  for (const _ of [1, 2, 3, 4]) {
    await other.press('refresh')
    if (other.isOpen('DailyQuestRefreshConfirmComponent')) await other.press('swap')
    // This compares with the gold of the first game, which works because each call of play()
    // starts with the same amount.
    paid.push(before - gold(other))
  }
  // Three swaps are free and the fourth costs 10.
  expect([paid, other.text('freeRefreshes')]).toEqual([[0, 0, 0, 10], '0'])
  other.client.service('ui').OpenUI('DailyQuestRefreshConfirmComponent', { questId: 2031 })
  await other.wait(1)
  expect(other.text('swap')).toBe('Refresh 10')
})

test('while the last free swap is on its way, the next one isn’t offered for free', async () => {
  const game = await dealt(2031, 2035)
  // Two of the three free swaps are used up, and server and client must agree on that, so both are
  // set.
  game.onServer.dailyQuestsOf(game.player).refreshed = 2
  game.client.DATA.UserData.setDailyQuestFreeRefreshCount(2)
  game.server.faults.delay('DAILY_QUEST_REFRESH', 0.5)
  const quests = game.client.service('quests')
  // The first request takes the last free swap. The second follows while the answer is still 0.5
  // seconds away, when the client's own count could still promise a free one.
  for (const id of [2031, 2035]) quests.requestRefreshDailyQuest(id)
  await game.wait(1)
  expect(game.isOpen('DailyQuestRefreshConfirmComponent')).toBe(false)
  // By now the answer has come and the count is settled, so the same request leads to the panel
  // with the price.
  quests.requestRefreshDailyQuest(2035)
  await game.wait(1)
  expect(game.text('swap')).toBe('Refresh 10')
})

test('a chapter task that ends while its panel is open offers its reward instead of leading on', async () => {
  const game = await play({ player: 'rich' })
  const { tasks } = game.onServer.questsOf(game.player).chapter
  // Leaves just the last task as it is, so the panel has a single one to lead to.
  for (const task of [...tasks.values()].slice(0, -1)) task.state = 2
  await game.reload()
  await game.wait(1)
  await game.press('MainQuestNode/questDesc')
  const { ChapterTaskList } = game.client.DATA.UserData
  const open = ChapterTaskList.filter(({ type, state }) => type === 1 && state === 0)
  game.push('PUSH_CHAPTER_TASK', {
    chapters: open.map(({ chapter, type, num }) => ({ chapter, type, num, state: 1 })),
  })
  // Long enough for the push to arrive, yet short enough that the panel still has the "go" button
  // that is pressed next.
  await game.wait(0.1)
  await game.press('ChapterTaskPanel/go')
  const offers = ['ChapterTaskPanel/claim', 'ChapterTaskPanel/go'].map(name =>
    Boolean(game.client.screen.find(name)),
  )
  expect([offers, game.client.service('taskGuide').Guiding]).toEqual([[true, false], false])
})

test('the last chapter brings the coins that it promised, and then the bubble returns to the main quests', async () => {
  const game = await play({ player: 'rich' })
  for (const task of game.onServer.questsOf(game.player).chapter.tasks.values()) task.state = 2
  await game.reload()
  await game.wait(1)
  await game.press('MainQuestNode/questDesc')
  const { Resource } = game.client.DATA.UserData
  const promised = game.text('ChapterTaskPanel')
  const before = Resource.Coin
  await game.press('claimChapter')
  // Put into the same short form as the panels use, so that it can be found in their texts.
  const gained = GameTools.GetLargeNumberShow(Resource.Coin - before)
  expect(promised).toContain(gained)
  expect(game.text('ChapterRewardPanel')).toContain(gained)
  await game.press('ChapterRewardPanel/close')
  expect([game.isOpen('ChapterAnimationPanel'), game.text('MainQuestNode')]).toEqual([
    false,
    expect.stringContaining('Done!'),
  ])
})

test('a forced step blocks all but its target, and gives up without one; another tap ends a free one', async () => {
  const game = await play()
  const finger = game.client.service('taskGuide')
  finger.StartSpecialGuide(3801, 1700)
  await game.wait(1)
  await game.press('bagNode')
  expect([game.isOpen('BagPanel'), finger.CurrGuideData?.id]).toEqual([false, 3801])
  // As long as its target is there, a forced step has no time limit; the same wait without the
  // target ends it.
  await game.wait(15)
  expect(finger.Guiding).toBe(true)
  const button = finger.Target!
  button.active = false
  await game.wait(16)
  // A guide that has ended resets its parameter from 1700 to -1.
  expect([finger.Guiding, finger.TaskPara]).toEqual([false, -1])
  button.active = true

  finger.StartSpecialGuide(801, 1700)
  await game.wait(1)
  expect(finger.Target?.name).toBe('BtnBuild')
  // Unlike the forced step above, this one lets the touch through: the bag opens, and the guide is
  // over.
  await game.press('bagNode')
  expect([game.isOpen('BagPanel'), finger.Guiding]).toEqual([true, false])
})

test('on the world map the finger first leads home', async () => {
  const game = await play({ player: 'rich' })
  await game.press('BtnWorld')
  await game.wait(3)
  const finger = game.client.service('taskGuide')
  finger.StartSpecialGuide(801, 1700)
  await game.wait(1)
  await game.press('TaskGuide/tip')
  // The tap on the tip leaves the world map. The guide goes on by itself once home is loaded,
  // without being started again.
  await game.wait(4)
  expect(finger.Target?.name).toBe('BtnBuild')
})
