/*
 * Follows the player's coins through their panels: what a poor player is shown, how the coin tree
 * and houses are pointed out, and what each way to more coins pays. Every test starts an island of
 * its own, opens a panel by a tap or through the ui service, and then compares screen texts, the
 * player's data or the node that the guide points at. The tests gather pointed nodes from the
 * ShowGuideTips event, or read the target from the taskGuide service.
 */
import { expect, test } from 'vitest'
import { ITEM } from '#/content/tables/goods/ids'
import { held } from './bag/holding'
import { island } from './island'

const [WOODS, TREE] = [808, 2201]

test('a player who can’t pay for land is led to the coin tree', async () => {
  const { game, client, map } = await island()
  const tap = async (button: string) => {
    game.tap(button)
    await game.wait(0.5)
    return game.screenTexts()
  }
  game.push('PUSH_RESOURCE', { coin: 3 })
  const { position } = map.AreaList.get(WOODS)!
  map.moveTo(position, null, null, false)
  new client.engine.Finger(map.convertContainerToWorldPos(position)).lift()
  await game.wait(0.5)
  expect(await tap('Unlock')).toEqual(expect.arrayContaining(['My coins', '3', '0/13']))

  const pointed: unknown[] = []
  client.EVENT.on('ShowGuideTips', node => pointed.push(node))
  const [tree] = map.getDoubleBuildingItemByBuildingId(TREE)
  const record = client.DATA.UserData.getBuildingByBuildingUuid(tree!.ID)!
  // With the tree broken, the button leaves the panel open and adds the request for repair.
  // Mended, the same button closes the panel and points at the tree. As `pointed` must hold
  // exactly one node, the refused tap may not point at anything.
  record.Broken = 1
  const refusal = ['My coins', 'Repair the coin tree first']
  expect(await tap('tree/button')).toEqual(expect.arrayContaining(refusal))
  record.Broken = 0
  expect(await tap('tree/button')).not.toContain('My coins')
  expect(pointed).toEqual([tree!.node])
  // The map must have brought the tree near the point 320, 568: x between 260 and 380, y between
  // 368 and 768.
  const { x, y } = map.convertContainerToWorldPos(tree!.node.position)
  expect([Math.abs(x - 320) < 60, Math.abs(y - 568) < 200]).toEqual([true, true])
})

test('houses feed the tree, and the finger shows where they are built', async () => {
  const { game, client } = await island({ player: 'finished' })
  const finger = client.service('taskGuide')
  client.service('ui').OpenUI('CoinTreePanel')
  await game.wait(1)
  game.tap('buildHouses')
  await game.wait(1)
  expect([game.screenTexts().includes('Coin tree'), finger.Target?.name]).toEqual([false, 'BtnBuild'])
  game.tap('BtnBuild')
  await game.wait(2)
  expect(finger.Target?.name).toBe('1700')
})

test('a lucky coin is worth half a shake, gold buys an hour’s income, and the mines lie beyond the sea', async () => {
  const { game, client } = await island({ player: 'finished' })
  const { UserData } = client.DATA
  const open = async () => {
    client.service('ui').OpenUI('MyCoinPanel')
    await game.wait(1)
  }
  // The sum is a difference around the taps, so it holds whatever the player owned before.
  const earned = async (...taps: string[]) => {
    const before = UserData.Resource.Coin
    await game.press(...taps)
    return UserData.Resource.Coin - before
  }
  await open()
  // Count and shake value are read before the coin is used up. Half a shake is rounded down: a
  // value of 25 would pay 12.
  const lucky = held(game, ITEM.treeCoin)
  const shake = UserData.sharkMoneyTreeData!.mutipleBaseValue
  expect(await earned('luckyCoin/button', 'use')).toBe(Math.floor(shake / 2))
  expect(held(game, ITEM.treeCoin)).toBe(lucky - 1)

  client.service('ui').CloseAllUI()
  await open()
  expect(await earned('pack/button', 'ItemNumSelectPanel/buy')).toBeGreaterThan(shake)

  client.service('ui').CloseAllUI()
  await open()
  await game.press('mine/button', 'WorldUIChooseArea/go')
  await game.wait(6)
  await game.press('WorldMap')
  expect([game.isOpen('WorldResourcePopup'), game.errors]).toEqual([true, []])

  // The way back to the tree leads home first.
  const pointed: unknown[] = []
  client.EVENT.on('ShowGuideTips', node => pointed.push(node))
  await open()
  await game.press('tree/button')
  await game.wait(5)
  const tree = client.service('ui').HomeMap?.getDoubleBuildingItemByBuildingId(TREE)[0]?.node
  expect([pointed, game.isOpen('MyCoinPanel')]).toEqual([[tree], false])
})
