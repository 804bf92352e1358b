import { expect, test } from 'vitest'
import { type Game, play } from '#/tests/play'
import { GameDefine } from '@/core/const'
import { openActivity } from './activities/hub'
import { press } from './bag/holding'
import { openShop } from './offers/buying'
import { copyLink, tapAndWait, VIDEO } from './share/sharing'
import { taps } from './world/travelling'

const LONG = { timeout: 180_000 }
const HOUR = 3600
const DAY = 24 * HOUR
const WHEEL = 41
const KING = 32
const SIGN_IN = 2019041917
/** The king's task that counts three days with a visit. */
const VISITS = 6

/** Leaves the game until so many hours before the server's midnight. */
async function comeBackBefore(game: Game, hours: number): Promise<void> {
  const { nextDay, ServerTime } = game.client.DATA
  await game.comeBackAfter((nextDay - ServerTime - hours * HOUR) / DAY)
}

/** Takes the reward box if it is offered, and returns the coins that it brought. */
async function coinsFromBox(game: Game): Promise<number> {
  const { UserData, ServerTime } = game.client.DATA
  const before = UserData.Resource.Coin
  UserData.setLocalData(GameDefine.LocalDataKey.ShareRewardBox, ServerTime + 600)
  await game.wait(1.5)
  await tapAndWait(game, 'ShareRewardBoxBtn', 1)
  if (!game.client.screen.find('ShareRewardBox')) return 0
  const isVideo = game.screenTexts().includes('Watch to open')
  await tapAndWait(game, 'ShareRewardBox/claim', isVideo ? VIDEO : 1)
  if (!isVideo) await copyLink(game)
  return UserData.Resource.Coin - before
}

/** He spends the rest of the day in the background. */
async function comeToMidnight(game: Game): Promise<void> {
  const { nextDay, ServerTime } = game.client.DATA
  await game.stayInBackground((nextDay - ServerTime - 5) / HOUR)
  await game.wait(10)
}

test('eight hours east of the server the day is still the server’s', LONG, async () => {
  const game = await play({ player: 'rich', edition: 'mini', timeZone: 8 })
  await game.wait(2)
  const boxes = async (times: number) => {
    const coins = []
    for (let i = 0; i < times; i++) coins.push((await coinsFromBox(game)) > 0)
    return coins
  }
  expect(await boxes(4)).toEqual([true, true, true, false])

  // It is one o'clock at night on his phone, and the evening before on the server.
  await comeBackBefore(game, 7)
  await game.wait(2)
  expect(await boxes(1)).toEqual([false])
  await openActivity(game, WHEEL)
  expect(game.text('below')).toMatch(/New day in\W+06:59:/)
  game.client.service('ui').CloseAllUI()
  await openShop(game, 'DAILY_BAG')
  expect(game.screenTexts()).toContain('Roll call')

  await comeBackBefore(game, -1)
  await game.wait(2)
  expect([await boxes(4), game.errors]).toEqual([[true, true, true, false], []])
})

test('who plays on over midnight gets the new day, and no notice of what is over', LONG, async () => {
  const game = await play({ player: 'rich' })
  await comeBackBefore(game, 8)
  const { DATA, NET, service } = game.client
  const state = () => ({
    visits: service('activity').getActivityTargetById(KING, VISITS)!.num,
    reachedDays: Object.values(DATA.UserData.SevenDayData).filter(Boolean).length,
    searches: DATA.UserData.Rally_boss_search,
    supplies: DATA.UserData.timeReward?.rewardTime,
  })
  await openActivity(game, KING)
  await openActivity(game, SIGN_IN)
  await press(game, 'views/claim', 'prefabRewardPanel/close')
  const isGiftLit = () =>
    game.client.screen.find('views/claim')!.getComponent(game.client.engine.Button)!.interactable
  expect(isGiftLit()).toBe(false)
  DATA.UserData.Rally_boss_search = 3
  const before = state()
  await game.stayInBackground(8 - 1 / 60)
  expect(state()).toEqual(before)
  // His allies have led dozens of rallies meanwhile.
  let secondsOfNotices = 0
  for (let i = 0; i < 70; i++) {
    await game.wait(1)
    if (game.client.screen.find('rallyToast')) secondsOfNotices++
  }
  expect(secondsOfNotices).toBeLessThan(6)
  expect(state()).toEqual({
    reachedDays: before.reachedDays + 1,
    visits: before.visits + 1,
    searches: 20,
    supplies: DATA.dayStart() + 1,
  })
  expect(isGiftLit()).toBe(true)
  expect([NET.IsConnected, game.errors]).toEqual([true, []])
})

test('what a player reads, has written or has opened stays as it is at midnight', LONG, async () => {
  const game = await play({ player: 'rich' })
  for (const [way, view, write] of [
    [['allianceBtn', 'btnMail'], 'MailAllianceSendToAllPanel', () => game.type('mailTitle', 'At dawn')],
    [['mailBtn', 'Battles', 'Redbeard attacked you'], 'PrefabNBattleMail'],
    [['bagNode', 'Parts'], 'BagPanel'],
    [['giftShopNode', 'Item shop'], 'GiftShopPanel'],
  ] as [string[], string, (() => void)?][]) {
    await taps(game, ...way)
    write?.()
    const shown = game.text(view)
    await comeToMidnight(game)
    expect(game.text(view)).toBe(shown)
    game.client.service('ui').CloseAllUI()
    await game.wait(0.5)
  }
  expect(game.errors).toEqual([])
})
