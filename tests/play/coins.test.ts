import { expect, test } from 'vitest'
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
  record.Broken = 1
  const refusal = ['My coins', 'Repair the coin tree first']
  expect(await tap('tree/button')).toEqual(expect.arrayContaining(refusal))
  record.Broken = 0
  expect(await tap('tree/button')).not.toContain('My coins')
  expect(pointed).toEqual([tree!.node])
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
