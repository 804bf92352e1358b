import { expect, test } from 'vitest'
import type { AreaWar } from '#/protocol/home'
import { play } from '#/tests/play'
import { UITYPEPOP } from '@/ui/manager/UIManager'

/** The area whose guards join the player once the adviser has spoken. */
const GUARDED = 705

test('an unlock popup that had to wait shows when the open one closes', async () => {
  const game = await play({ player: 'rich' })
  const ui = game.client.service('ui')
  const shown = () => ui.getUIByUIData('UnLockPanelComponent')
  ui.OpenUI('UnLockPanelComponent', { type: 2, id: 1702 })
  await game.wait(1)
  ui.ShowPOPUI({ type: UITYPEPOP.UNLOCKITEM, data: { type: 3, id: 0 } })
  expect(ui.CanPopUI()).toBe(true)

  await game.tap('closeNode')
  await game.wait(2)
  expect([Boolean(shown()), ui.CanPopUI(), game.errors]).toEqual([true, false, []])
})

test('who rises by several levels at once misses nothing that a level between them brings', async () => {
  const game = await play({ player: 'rich' })
  const { service, DATA } = game.client
  DATA.UserData.Level = 6
  DATA.UserData.UpdateLevelAndExp({ level: 9, exp: 0 })
  await game.wait(2)
  game.tap('levelUpPopup/close')
  await game.wait(2)
  expect(service('ui').getUIByUIData('UnLockPanelComponent')).not.toBeNull()
  expect(game.errors).toEqual([])
})

test('the adviser and a new level that comes meanwhile wait for each other', async () => {
  const game = await play()
  const { service, DATA } = game.client
  const [ui, map] = [service('ui'), service('ui').HomeMap!]
  map.AreaBattleData = { msgType: 1, nowAreaWar: { areaId: GUARDED } as AreaWar }
  ui.OpenUI('LevelUpPopUpPanel')
  map.AutoPutUnlockAreaArmy(GUARDED, true)
  await game.wait(2)
  expect(ui.getUIByName('NpcNoticePanel')).toBeNull()
  game.tap('levelUpPopup/close')
  await game.wait(1)
  expect(game.screenTexts()).toContain('This land is ours too!')

  map.AreaBattleData = null
  DATA.UserData.Level = 4
  DATA.UserData.UpdateLevelAndExp({ level: 5, exp: 0 })
  await game.wait(2)
  expect(ui.getUIByName('levelUpPopup')).toBeNull()
  for (const _ of ['first line', 'second line']) {
    game.tap('NpcNoticePanel/veil')
    await game.wait(2)
  }
  expect(ui.getUIByName('levelUpPopup')).not.toBeNull()
  expect(game.errors).toEqual([])
})
