/*
 * Works the device switches, the account binding and the rewards of a promoted game through their
 * panels, while the server refuses or loses chosen answers. The checks compare gold and user data
 * before and after. In the first two tests a reload then shows what has really been kept.
 */
import { expect, test, vi } from 'vitest'
import { play } from '#/tests/play'
import { inHub } from './hub'

test('switches of the device act at once; a notification and an unblocking wait for the server', async () => {
  const game = await play()
  const user = () => game.client.DATA.UserData
  game.client.service('blockList').addBlockPlayer(7, 'Rusty Pete')
  await inHub(game, 'options', 'music', 'BeScouted')
  // BeScouted has been accepted before the refusal is planned, so it stays at 0, while the refused
  // BeAttacked must be back at 1.
  game.server.faults.refuse('SyncPushSwitch', '110038')
  await game.press('BeAttacked')
  expect(user().PushSwitches).toMatchObject({ BeScouted: 0, BeAttacked: 1 })
  game.tap('AllianceChat')
  await game.press('PersonalChat')
  expect(game.screenTexts()).toContain('Rusty Pete')
  await game.press('unblock')
  expect(game.screenTexts()).toContain('You haven’t blocked anyone')

  await game.reload()
  // Object.values follows the order of the keys, so this also depends on the order in which
  // PushSwitches lists them.
  expect(Object.values(user().PushSwitches)).toEqual([1, 0, 1, 0, 0])
  expect(user().getCommonLocalData('USK_Music', 1)).toBe(0)
})

test('binding pays its reward once, also over a lost line, and lasts', async () => {
  const game = await play()
  const gold = () => game.client.DATA.UserData.Resource.Gold
  const before = gold()
  await inHub(game, 'bind', 'link')
  game.server.faults.loseAnswer('BindAccountReward')
  // The first tap isn't awaited, so the second follows at once. With the answer lost as well, 200
  // gold in all shows that the claim was paid once.
  game.tap('BindAccountPanel/claim')
  await game.press('BindAccountPanel/claim')
  await game.wait(20)
  expect([gold(), game.isOpen('UserInfoPanel')]).toEqual([before + 200, false])
  await game.reload()
  await inHub(game, 'bind')
  expect(game.screenTexts()).toContain('Linked')
  expect(game.screenTexts()).not.toContain('Claim')
})

test('a promoted game pays after its time limit, and the shortcut gift only after a start from the list', async () => {
  const game = await play({ edition: 'mini' })
  const { service, DATA } = game.client
  const before = DATA.UserData.Resource.Gold
  service('ui').OpenUI('UserInfoPanel')
  await game.wait(1)
  await game.press('appReward', 'MyAppRewardPanel/claim')
  service('launch').From = '1104'
  game.server.faults.refuse('ShareId', '110038')
  await game.press('MyAppRewardPanel/claim')
  expect([DATA.UserData.Resource.Gold, game.isOpen('MyAppRewardPanel')]).toEqual([before, true])
  await game.press('MyAppRewardPanel/claim')
  expect([DATA.UserData.Resource.Gold, game.isOpen('MyAppRewardPanel')]).toEqual([before + 30, false])

  // Drops the first promotion and cuts the list after the next, in place, so one entry is left and
  // index 0 means it from here on.
  DATA.UserData.PromotionList.splice(0, 1)
  DATA.UserData.PromotionList.length = 1
  await game.press('promotion', 'try', 'button_yes')
  expect(DATA.UserData.PromotionList[0]!.Status).toBe(0)
  vi.spyOn(game.client.PF, 'jumpToAnotherPrograme').mockImplementation((_id, _path, _uid, opened) =>
    opened?.(),
  )
  await game.press('try')
  expect(game.screenTexts()).toContain('Under way')
  await game.wait(180)
  await game.press('PromotionListPanel/close', 'promotion', 'PromotionListPanel/claim')
  // Of the 80 gold, 30 came from the gift above and 50 from this promotion.
  expect([DATA.UserData.Resource.Gold, DATA.UserData.PromotionList[0]!.Status]).toEqual([before + 80, 2])
})
