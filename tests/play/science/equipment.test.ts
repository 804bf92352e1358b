/*
 * These tests play the equipment screens through the real client with its own server, reading the
 * outcome from UserData and the bag. The first follows one slot from filling through composing to
 * emptying, then upgrades a second slot with an answer lost on the way. The second empties the
 * metal stock to reach the purchase inside the upgrade popup, and the third compares slot marks
 * around a gain of experience. Steps within a test build on each other, so the order of presses
 * matters.
 */
import { expect, test } from 'vitest'
import { experienceAt } from '#/content/tables/curves'
import { equipment } from '#/content/tables/goods/ids'
import { play } from '#/tests/play'
import type { EquipSlot } from '@/features/equipment/pages/EquipSlot'
import { held, hold } from '../bag/holding'
import { agree, goldOf, tapMark } from '../economy/buildings'

const [LABORATORY, AIR, AIR_POWER] = [1900, 301, 111301]
const METAL = 6

test('a slot is unlocked, filled, composed and emptied, another upgraded, and the army feels it', async () => {
  const game = await play({ player: 'rich' })
  const { UserData } = game.client.DATA
  const inSlot = (pos: number) => UserData.getArmyEquipIdByTypeAndPos(AIR, pos)
  // Without such a buff the value counts as 0, so the sums below also hold for a player who starts
  // with no bonus.
  const bonus = () => UserData.Buff.getBuffDataById(AIR_POWER)?.Value ?? 0
  const [plain, better] = [equipment(6, 9), equipment(6, 10)]
  const before = bonus()
  // Three pieces cover the whole path: one goes into the slot, which leaves 2, and composing uses
  // that one together with the 2 from the bag.
  await hold(game, plain, 3)
  await tapMark(game, LABORATORY, 'BtnScience')
  await game.press('toggle2', 'slot301_2')
  await agree(game)

  // The refusal hits one request only. The first install leaves slot and bag at 0 and 3, and the
  // popup stays open, so the same button succeeds on the second press.
  game.server.faults.refuse('INSTALL_ARMY_EQUIP', '100086')
  await game.press('slot301_2')
  game.client.engine.tap(game.client.screen.find('ArmyEquipListPopup/content')!.children[0]!)
  await game.press('ArmyEquipListPopup/install')
  expect([inSlot(2), held(game, plain)]).toEqual([0, 3])
  await game.press('ArmyEquipListPopup/install')
  expect([inSlot(2), held(game, plain), bonus()]).toEqual([plain, 2, before + 900])

  await game.wait(1)
  await game.press('slot301_2', 'compose', 'ArmyEquipComposePopup/compose', 'ArmyEquipComposePopup/close')
  expect([inSlot(2), held(game, plain), held(game, better)]).toEqual([better, 0, 0])
  // Taking off returns the composed piece to the bag, and the bonus falls back to its value from
  // before the test.
  await game.press('slot301_2', 'replace', 'takeOff')
  expect([inSlot(2), held(game, better), bonus()]).toEqual([0, 1, before])

  await game.press('toggle3', 'slot301_0')
  await agree(game)
  await game.press('slot301_0', 'ArmyEquipUpgradePopup/upgrade')
  const gold = goldOf(game)
  // The speed-up is carried out although its answer never arrives. After the wait the slot has
  // moved one step and the gold has dropped by 2 once, so the request was not charged again.
  game.server.faults.loseAnswer('ORDER_QUEUE_SPEED_UP')
  await game.press('atOnce')
  await agree(game)
  await game.wait(15)
  expect([inSlot(0), goldOf(game)]).toEqual([equipment(1, 2), gold - 2])
  await game.press('atOnce')
  await agree(game)
  expect([inSlot(0), bonus(), game.errors]).toEqual([equipment(1, 3), before + 300, []])
})

test('whoever is short of metal buys it on the spot', async () => {
  const game = await play({ player: 'rich' })
  const { Resource } = game.client.DATA.UserData
  await tapMark(game, LABORATORY, 'BtnScience')
  await game.press('toggle2', 'toggle3', 'slot301_0')
  await agree(game)
  // Earning the negative of the current stock brings metal to 0. The 500 seen later is therefore
  // all from the purchase, and the 250 left shows an upgrade price of 250.
  game.onServer.earn(game.player, { metal: -Resource.getResource(METAL) })
  await game.wait(0.5)
  await game.press('slot301_0')
  await game.press('ArmyEquipUpgradePopup/getMore', 'shop/button', 'ItemNumSelectPanel/buy')
  await game.press('prefabRewardPanel/button')
  expect(Resource.getResource(METAL)).toBe(500)
  await game.press('ArmyEquipUpgradePopup/upgrade')
  expect(Resource.getResource(METAL)).toBe(250)
})

test('a new level marks the slots that it opens', async () => {
  const game = await play({ player: 'finished' })
  game.client.service('ui').OpenUI('SciencePanel')
  await game.wait(1)
  await game.press('Equipment')
  await game.wait(1)
  const panel = game.client.service('ui').getUIByName('SciencePanel')!
  // Counts the slots whose point node is active. The test only asks for more than before, so it
  // doesn't depend on how many slots the level opens.
  const marks = () =>
    panel.getComponentsInChildren<EquipSlot>('EquipSlot').filter(({ pointNode }) => pointNode.active).length
  const before = marks()
  game.onServer.gainExperience(game.player, experienceAt(20))
  await game.wait(2)
  expect(marks()).toBeGreaterThan(before)
})
