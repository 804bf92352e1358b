/*
 * Moves a player across midnight and checks what starts anew, what stays and what is sent by mail.
 * The server's nextDay() gives the end of the day and the client's ServerTime the present, and the
 * helpers turn the difference into days away, hours in the background or seconds of waiting.
 * Midnight itself is passed with the game in the foreground where the client's own reaction
 * matters, and by coming back days later where the server's does.
 */
import { expect, test } from 'vitest'
import { SIZES } from '#/content/tables/goods/ids'
import type { Reward } from '#/protocol'
import { type Game, play } from '#/tests/play'
import { GameDefine } from '@/core/const'
import { openActivity } from './activities/hub'
import { openShop } from './offers/buying'
import { copyLink, tapAndWait, VIDEO } from './share/sharing'

const HOUR = 3600
const DAY = 24 * HOUR
const WHEEL = 41
const KING = 32
const SIGN_IN = 2019041917
/** The king's task that counts three days with a visit. */
const VISITS = 6

/**
 * Falls towards 0 during the day. Just after midnight nextDay() already means the following one,
 * so the value jumps back to about a whole day.
 */
const secondsToMidnight = (game: Game) => game.onServer.nextDay() - game.client.DATA.ServerTime

/** Leaves the game until so many hours before midnight. */
const comeBackBefore = (game: Game, hours: number) =>
  game.comeBackAfter((secondsToMidnight(game) - hours * HOUR) / DAY)

/** Takes the reward box if it is offered, and returns the coins that it brought. */
async function coinsFromBox(game: Game): Promise<number> {
  const { UserData, ServerTime } = game.client.DATA
  const before = UserData.Resource.Coin
  UserData.setLocalData(GameDefine.LocalDataKey.ShareRewardBox, ServerTime + 600)
  await game.wait(1.5)
  await tapAndWait(game, 'ShareRewardBoxBtn', 1)
  // No box on offer counts as no coins, which the callers read as "not given".
  if (!game.client.screen.find('ShareRewardBox')) return 0
  // Read before the tap, since the claim takes the label away. It decides between sitting through
  // a video and copying a link.
  const isVideo = game.screenTexts().includes('Watch to open')
  await tapAndWait(game, 'ShareRewardBox/claim', isVideo ? VIDEO : 1)
  if (!isVideo) await copyLink(game)
  return UserData.Resource.Coin - before
}

/** He spends the rest of the day in the background. */
async function comeToMidnight(game: Game): Promise<void> {
  // Ends the background 5 seconds early: with 2 hours left he is away for 7195 seconds. Midnight
  // then falls in the middle of the 10 seconds that follow, while the game is running.
  await game.stayInBackground((secondsToMidnight(game) - 5) / HOUR)
  await game.wait(10)
}

test('in China the day ends at midnight there, for the phone and the server', async () => {
  const game = await play({ player: 'rich', edition: 'mini', timeZone: 8 })
  await game.wait(2)
  const boxes = async (times: number) => {
    const coins = []
    for (let i = 0; i < times; i++) coins.push((await coinsFromBox(game)) > 0)
    return coins
  }
  // Three boxes a day, and the fourth try finds none. The later checks depend on this day's boxes
  // being used up.
  expect(await boxes(4)).toEqual([true, true, true, false])

  await comeBackBefore(game, 1)
  await game.wait(2)
  // It is 23:00 in China and still the same day, so the count must not have started anew.
  expect(await boxes(1)).toEqual([false])
  await openShop(game, 'DAILY_BAG')
  expect(game.screenTexts()).toContain('Roll call')
  game.client.service('ui').CloseAllUI()
  await openActivity(game, WHEEL)
  expect(game.text('below')).toMatch(/New day in\W+00:59:/)
  // The open wheel asks for the new day by itself, before the server tells everybody.
  const queries: number[] = []
  // Must be read before midnight passes, or nextDay() would give the one after.
  const midnight = game.onServer.nextDay()
  const { wheel } = game.client.service('activity')
  // Notes how many seconds after midnight the wheel asks, and sends nothing. A value from 0 up to
  // 1 passes the check below.
  wheel.casinoQuery = () => void queries.push(game.client.DATA.ServerFloatTime - midnight)
  await comeToMidnight(game)
  expect(Math.floor(queries[0]!)).toBe(0)

  game.client.service('ui').CloseAllUI()
  expect([await boxes(4), game.errors]).toEqual([[true, true, true, false], []])
})

test('who plays on over midnight gets the new day, and no notice of what is over', async () => {
  const game = await play({ player: 'rich' })
  await comeBackBefore(game, 8)
  const { DATA, NET, service } = game.client
  // A function, because the same four values are compared at three moments: at the start, shortly
  // before midnight and after it.
  const state = () => ({
    visits: service('activity').getActivityTargetById(KING, VISITS)!.num,
    reachedDays: Object.values(DATA.UserData.SevenDayData).filter(Boolean).length,
    searches: DATA.UserData.Rally_boss_search,
    supplies: DATA.UserData.timeReward?.rewardTime,
  })
  await openActivity(game, KING)
  await openActivity(game, SIGN_IN)
  await game.press('views/claim', 'prefabRewardPanel/close')
  const isGiftLit = () =>
    game.client.screen.find('views/claim')!.getComponent(game.client.engine.Button)!.interactable
  expect(isGiftLit()).toBe(false)
  // Any number but 20 would do; it makes the refill at midnight visible.
  DATA.UserData.Rally_boss_search = 3
  const before = state()
  // Away for a minute less than 8 hours, so that less than a minute of the day is left. The
  // unchanged state proves that midnight is still to come, and the 70 seconds below pass it.
  await game.stayInBackground(8 - 1 / 60)
  expect(state()).toEqual(before)
  // His allies have led dozens of rallies meanwhile.
  let secondsOfNotices = 0
  for (let i = 0; i < 70; i++) {
    await game.wait(1)
    if (game.client.screen.find('rallyToast')) secondsOfNotices++
  }
  expect(secondsOfNotices).toBeLessThan(6)
  // One more visit and one more day reached, not two, although the player was there on both sides
  // of midnight. The supplies are due one second after the midnight just passed, which is the next
  // one less a day.
  expect(state()).toEqual({
    reachedDays: before.reachedDays + 1,
    visits: before.visits + 1,
    searches: 20,
    supplies: game.onServer.nextDay() - DAY + 1,
  })
  expect(isGiftLit()).toBe(true)
  expect([NET.IsConnected, game.errors]).toEqual([true, []])
})

test('what a player reads, has written or has opened stays as it is at midnight', async () => {
  const game = await play({ player: 'rich' })
  // Each row has the buttons to press, the view that they open and, for the letter, something to
  // write. Every round passes a midnight of its own.
  for (const [way, view, write] of [
    [['giftShopNode', 'Item shop'], 'GiftShopPanel'],
    [['allianceBtn', 'btnMail'], 'MailAllianceSendToAllPanel', () => game.type('mailTitle', 'At dawn')],
    [['mailBtn', 'Battles', 'Redbeard attacked you'], 'PrefabNBattleMail'],
    [['bagNode', 'Parts'], 'BagPanel'],
  ] as [string[], string, (() => void)?][]) {
    await game.press(...way)
    write?.()
    // Taken after the writing, so the half-written title has to survive too.
    const shown = game.text(view)
    await comeToMidnight(game)
    expect(game.text(view)).toBe(shown)
    game.client.service('ui').CloseAllUI()
    await game.wait(0.5)
  }
  expect(game.errors).toEqual([])
})

test('what was done and not claimed comes by mail when its day or its event ends', async () => {
  const game = await play({ player: 'rich' })
  const { onServer, player } = game
  const letters = () =>
    [...onServer.mailsOf(player).values()].filter(({ content }) => content?.startsWith('For you'))
  const quests = onServer.dailyQuestsOf(player)
  const [quest] = [...quests.quests.values()]
  // Marks a quest and a box as earned but not claimed, straight in the server's records.
  Object.assign(quest!, { state: GameDefine.QuestState.CAN_REWARD })
  quests.boxes[0] = GameDefine.QuestState.CAN_REWARD
  onServer.advance(player, 'login')
  onServer.tallyOf(player, onServer.KING_TASKS).claims = 9
  await game.comeBackAfter(1)
  await game.wait(3)
  expect(letters().map(({ title }) => title)).toContain('Daily quests')
  // The first day away ended the quests' day; seven more end the king's event, whose tasks have a
  // letter of their own.
  await game.comeBackAfter(7)
  await game.wait(3)
  const { items } = letters().find(({ title }) => title === 'King’s tasks')!.rewardStr as Reward
  expect(items).toContainEqual({ itemId: SIZES.heroExperience, itemCount: expect.any(Number) })
})
