/*
 * Checks which panel shows when level news, rewards and the adviser's words meet. The tests
 * trigger them directly through the player's data, the UI service and the map, without playing up
 * to them, then wait and look at which panels are open.
 */
import { expect, test } from 'vitest'
import type { AreaWar } from '#/protocol/home'
import { play } from '#/tests/play'
import { enterWorld } from './world/travelling'

/** The area whose guards join the player once the adviser has spoken. */
const GUARDED = 705

test('a rise from level 7 brings news of batch merging: at once on the island, from the world map on the way home', async () => {
  const game = await play({ player: 'rich' })
  const { service, DATA } = game.client
  // Sets the starting level by hand, so any rise can be tried in one game, and tells whether the
  // news opened.
  const rise = async (from: number, to: number) => {
    DATA.UserData.Level = from
    DATA.UserData.UpdateLevelAndExp({ level: to, exp: 0 })
    await game.wait(0.1)
    return game.isOpen('UnLockPanelComponent')
  }
  // Only a rise that starts from 7 counts: 6 to 9 passes over it and brings nothing.
  expect([await rise(6, 9), await rise(7, 8)]).toEqual([false, true])
  service('ui').CloseAllUI()
  await enterWorld(game)
  expect(await rise(7, 30)).toBe(false)
  service('ui').CloseAllUI()
  await game.press('btn_Home')
  await game.wait(3)
  expect([game.isOpen('UnLockPanelComponent'), game.errors]).toEqual([true, []])
})

test('of several celebrations at once only the upper one shows', async () => {
  const game = await play()
  const ui = game.client.service('ui')
  // The keys are the very titles shown on the screen, so they serve both to open a panel and to
  // look for it.
  const show = {
    'Level up!': () => ui.OpenUI('LevelUpPopUpPanel'),
    'New trick!': () => ui.OpenUI('UnLockPanelComponent', { type: 3, id: 0 }),
    'For you!': () => ui.OpenUI('CommonRewardPanel', { serverReward: { resource: { coin: 5 } } }),
  }
  const titles = Object.keys(show) as (keyof typeof show)[]
  // Both orders are tried, so the winner must be the one opened last, not a favoured panel.
  for (const order of [titles, titles.toReversed()]) {
    for (const title of order) show[title]()
    await game.wait(1)
    expect(titles.filter(title => game.sees(title))).toEqual([order.at(-1)])
    ui.CloseAllUI()
  }
})

test('the adviser waits for a new level’s panel, which comes at once also while she speaks', async () => {
  const game = await play()
  const { service, DATA } = game.client
  const [ui, map] = [service('ui'), service('ui').HomeMap!]
  map.AreaBattleData = { msgType: 1, nowAreaWar: { areaId: GUARDED } as AreaWar }
  ui.OpenUI('LevelUpPopUpPanel')
  // Asked to speak while the level panel is open, the adviser has to hold back until it is closed.
  map.AutoPutUnlockAreaArmy(GUARDED, true)
  await game.wait(2)
  expect(ui.getUIByName('NpcNoticePanel')).toBeNull()
  game.tap('levelUpPopup/close')
  await game.wait(1)
  expect(game.screenTexts()).toContain('This land is ours too!')

  map.AreaBattleData = null
  // She has not been tapped away yet, so this new level arrives while she speaks, and its panel
  // has to open over hers.
  DATA.UserData.Level = 4
  DATA.UserData.UpdateLevelAndExp({ level: 5, exp: 0 })
  await game.wait(2)
  game.tap('levelUpPopup/close')
  await game.wait(1)
  // Two taps for her two lines, after which neither panel may be left.
  for (const _ of ['first line', 'second line']) {
    game.tap('NpcNoticePanel/veil')
    await game.wait(2)
  }
  expect([ui.getUIByName('levelUpPopup'), ui.getUIByName('NpcNoticePanel')]).toEqual([null, null])
  expect(game.errors).toEqual([])
})
