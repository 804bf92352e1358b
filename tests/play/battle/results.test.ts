/*
 * Fights for a guarded area through the real formation screen and checks what surrounds the
 * replay: skipping, leaving, the panels after the fight and what they set off on the island. Most
 * tests begin with beforeTheFight, then place armies, tap the fight button and wait for the skip
 * button, which shows that the replay is running. The tutorial's test sends its own report instead
 * of asking the server. The last test opens the panel of buffs directly.
 */
import { expect, test, vi } from 'vitest'
import * as GameDefine from '@/core/const/GameDefine'
import { place } from './fighting'
import { watching } from './watching'

/**
 * The id of the area, used for the client's record of it as well as for the server's war.
 */
const GUARDED = 708

/** The formation for the guarded area, whose record `change` may alter on the client. */
async function beforeTheFight(change: (war: Record<string, any>) => void = () => {}) {
  const play = await watching()
  const { game, client } = play
  // This is the client's own record, not a copy. It has to be changed before startForArea receives
  // it, and the server's side of the war is not touched.
  const war = client.DATA.UserData.GetTilePveData(GUARDED)!
  change(war)
  client.withService('battle', battle => battle.startForArea(war, GUARDED))
  await game.wait(1)
  return { ...play, user: client.DATA.UserData }
}

test('speed and skip open with the level; a skip brings the result at once', async () => {
  const { game, client, user, until, result } = await beforeTheFight()
  await place(game, 10008, 10008, 10006, 10006, 10006)
  game.tap('fight')
  await until(() => client.screen.find('skipBtn'))
  expect(game.text('BattleingPanel/defender')).toContain('Rusty army')
  const { Level } = user
  await game.wait(0.3)
  // The level is lowered while the battle is running. Both buttons must now refuse: the speed
  // stays at X1, no result appears, and a message names the level that is needed.
  Object.assign(user, { Level: 2 })
  game.tap('skipBtn')
  await game.wait(0.3)
  game.tap('speedBtn')
  expect([game.text('speedBtn'), result()]).toEqual(['X1', undefined])
  expect(game.screenTexts()).toContain('You can skip battles from level 8')

  // With the old level back, the same button ends the battle within a second.
  Object.assign(user, { Level })
  await until(() => client.screen.find('skipBtn'))
  await game.wait(0.5)
  game.tap('skipBtn')
  await game.wait(1)
  expect(game.text('btnNextBattle')).toContain('Levels left: 2')
  // While a level is left, a tap beside the buttons doesn't leave.
  new client.engine.Finger(client.engine.point(20, 20)).lift()
  await game.wait(1)
  expect(result()).toBe('BattleWinPanel')
  expect(game.errors).toEqual([])
})

test('a formation that was opened at once keeps its setup when the island behind it ends its opening zoom', async () => {
  const { game, client } = await beforeTheFight()
  // The island's zoom is started by hand while the formation is open. When it ends it must not
  // clear the data of the battle that is being set up.
  client.service('ui').HomeMap!.SceneOpenAnime()
  await game.wait(0.5)
  expect(client.DATA.CurBattleData).toBeDefined()
})

test('whoever leaves the formation has lost nothing, and a won level is celebrated later', async () => {
  const { game, client, until, result } = await beforeTheFight()
  const leave = async () => {
    game.tap('BattlePanel/back')
    await game.wait(1)
    game.tap('button_yes')
    await game.wait(1)
  }
  const map = client.service('ui').HomeMap!
  // The spy still calls the real method; the cast is there because the type doesn't show it.
  const celebrated = vi.spyOn(map as unknown as { winArea(areaId: number): void }, 'winArea')
  // Leaves without having fought, so the advice that follows a defeat must not appear.
  await leave()
  expect(game.screenTexts()).not.toContain('Merge two alike and try again')

  // The record is fetched afresh for the second attempt, as the formation was closed in between.
  client.withService('battle', battle =>
    battle.startForArea(client.DATA.UserData.GetTilePveData(GUARDED)!, GUARDED),
  )
  await game.wait(1)
  await place(game, 10008, 10008, 10006, 10006, 10006)
  game.tap('fight')
  await until(() => client.screen.find('skipBtn'))
  game.tap('BattleingPanel/back')
  await game.wait(0.5)
  expect(game.text('ConfirmPanel')).toContain('Leave the battlefield?')
  game.tap('ConfirmPanel/close')
  await game.wait(0.5)
  game.tap('skipBtn')
  await until(result)
  // The texts are joined with bars, so this finds a gain such as "+1.5K" directly followed by
  // "Coins".
  await until(() => /\+[\d.]+K? \| Coins/.test(game.screenTexts().join(' | ')))
  game.tap('btnNextBattle')
  await game.wait(1)
  // The next level is already waiting in the formation, so the island must hold its celebration
  // back. It comes once, for this area, when the player leaves.
  expect(celebrated).not.toHaveBeenCalled()
  await leave()
  expect([celebrated.mock.calls, game.errors]).toEqual([[[GUARDED]], []])
})

test('a slow fight is asked for once, and nobody celebrates when it was lost', async () => {
  const { game, client } = await beforeTheFight()
  const [areaWon, asked] = [vi.fn(), vi.fn()]
  client.EVENT.on('AreaWonUnseen', areaWon)
  // The delay keeps the request open while the player goes on tapping, changes his formation and
  // finally leaves.
  game.server.faults.delay('NBATTLE_START_PVE_OBSTACLE', 20)
  game.server.faults.onRequest = name => name === 'NBATTLE_START_PVE_OBSTACLE' && asked()
  const { won } = game.island.wars.get(GUARDED)!
  await place(game, 30003)
  // With the fight requested, a tap on the hero's place must not open the choice of heroes.
  await game.press('fight', 'hero0')
  expect(game.isOpen('HeroSelectMarchPopup')).toBe(false)
  // By then he may change his formation.
  await game.wait(8)
  await place(game, 10006)
  // The second tap on the fight button falls into the time when the first request is unanswered.
  // The count of 1 below shows that it sends nothing.
  await game.press('fight', 'BattlePanel/back', 'button_yes')
  await game.wait(10)
  expect(game.island.wars.get(GUARDED)!.won).toBe(won)
  expect([asked, areaWon].map(({ mock }) => mock.calls.length)).toEqual([1, 0])
  expect(game.errors).toEqual([])
})

test('energy that comes during a replay is there after the victory', async () => {
  const { game, client, user, until, result } = await beforeTheFight()
  await place(game, 10008, 10008, 10006, 10006, 10006)
  game.tap('fight')
  await until(() => client.screen.find('skipBtn'))
  game.onServer.gainEnergy(game.player, 7)
  await game.wait(0.5)
  // Read during the replay, half a second after the server has granted the 7. If the victory put
  // back an older amount, the comparison at the end would fail.
  const { actionEnergy } = user
  game.tap('skipBtn')
  await until(result)
  await game.wait(1)
  expect([result(), user.actionEnergy]).toEqual(['BattleWinPanel', actionEnergy])
})

test('the last level of an area offers a captive; without a naval yard a ship becomes a land unit', async () => {
  // The level is replaced by a changed copy, so the object it came from keeps its own
  // enemy_config.
  const { game, client, user, until, result } = await beforeTheFight(war => {
    war.pve_level = { ...war.pve_level, enemy_config: '20003' }
  })
  const offers: unknown[] = []
  // The stub answers at once that sharing is the way to be used, so the test doesn't depend on a
  // real share service.
  client.replaceService('share', {
    lum_shareframeSync1000MS() {},
    LumShareSDKGetShareType: (_point: number, _ways: number, answer: (type: number) => void) =>
      answer(GameDefine.ILumShareType.sharetype_Share),
  } as never)
  // Records the arguments of each offer instead of showing anything.
  client.replaceService(
    'videoFunction' as never,
    { ShowView: (...all: unknown[]) => offers.push(all) } as never,
  )
  const { pveId } = user.GetTilePveData(GUARDED)!
  await place(game, 10008, 10008, 10006, 10006, 10006)
  game.tap('fight')
  await until(() => client.screen.find('skipBtn'))
  // Set while the replay is running, so that the result finds the area finished and shows no
  // button for a next level.
  user.GetTilePveData(GUARDED)!.finish = 1
  await game.wait(0.5)
  game.tap('skipBtn')
  await game.wait(1)
  expect(client.screen.find('btnNextBattle')).toBeUndefined()
  // Empties the array and refills it in place, so whoever holds a reference sees the change. The
  // filter is evaluated before splice removes anything. Without group 1100 the ship 20003 has to
  // be offered as 10003.
  user.Buildings.splice(0, Number.POSITIVE_INFINITY, ...user.Buildings.filter(one => one.Group() !== 1100))
  game.tap('btn_getArmy')
  await game.wait(1)
  expect(offers).toEqual([[GameDefine.VideoRewardType.Captive, String(pveId), '10003', true]])
  expect([result(), client.screen.find('NBattleMain')]).toEqual([undefined, undefined])
})

test("the tutorial's battle follows its script, and only the player's unit is left", async () => {
  const { game, client, dataOf, until, result, standing } = await watching()
  const war = client.DATA.UserData.GetTilePveData(GUARDED)!
  const { UID: uid } = client.DATA.UserData
  // A copy with the tutorial's pveId is started; the client's own record keeps its id.
  client.withService('battle', battle =>
    battle.startForArea({ ...war, pveId: GameDefine.PVEFirstID }, GUARDED),
  )
  await game.wait(1)
  // The report says next to nothing: one unit is put in place and nobody strikes. The eight action
  // groups expected below therefore can't come from its process.
  const battle = {
    fightType: 4,
    result: 1,
    attacker: {
      uid,
      attackPointNum: 5,
      players: [{ uid }],
      units: [{ uid, armyId: 10001, uuid: '5001', maxPower: 10 }],
    },
    defender: { uid: 0, attackPointNum: 5 },
    process: [{ t: 1, tl: 0, source: '5001', val: 1 }],
  }
  // Stands in for the server's answer. The energy of 0 is checked on the very next line, without
  // waiting, so it has to be taken over while the message is being sent.
  new client.FMessage('NBattle_ReportData', { type: 1, data: { battle, energy: 0 } }).send()
  expect(client.DATA.UserData.getEnergy(GameDefine.EnergyType.Action)!.Point).toBe(0)
  await until(result)
  expect(dataOf('NBattle_ActionGroup')).toHaveLength(8)
  // The report puts the unit at place 1, yet it must end at position 4. Six positions are read on
  // each side although the report gives five.
  expect([standing(0, 6), standing(1, 6)]).toEqual([
    [0, 0, 0, 0, 1, 0],
    [0, 0, 0, 0, 0, 0],
  ])
  expect(game.errors).toEqual([])
})

test('the buffs of a report are listed by name, shares as percentages', async () => {
  const { game, client } = await watching()
  client.service('ui').OpenUI('MailBattleBuffsPanel', 'Ours', [
    { id: 111101, val: 5000 },
    { id: 153001, val: 2 },
    { id: 7, val: 9 },
    { specialType: 1, bufid: 921006, value: 1550 },
    { specialType: 1, bufid: 5, value: 1 },
  ])
  await game.wait(1)
  const rows = client.screen.find('BattleBuffsPanel/Content')!.children
  const values = rows.map(row => row.find('LabValue')!.getComponent(client.engine.Label)!.text)
  // Shares are stored in hundredths of a percent: 5000 becomes 50.00% and 1550 becomes 15.50%,
  // while 2 stays a plain number. Id 7 is listed with its number in place of a name and its value
  // in brackets. The fifth buff, bufid 5, gets no row.
  expect(values).toEqual(['50.00%', '2', '(9)', '15.50%'])
  expect(game.text('BattleBuffsPanel/group')).toMatch(/^Ours .*\(7\)/)
})
