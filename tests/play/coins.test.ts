import { expect, test } from 'vitest'
import { island } from './island'

const [WOODS, TREE] = [808, 2201]

async function withoutCoins() {
  const play = await island()
  const { game, client, map } = play
  game.push('PUSH_RESOURCE', { coin: 3 })
  const { position } = map.AreaList.get(WOODS)!
  map.moveTo(position, null, null, false)
  new client.engine.Finger(map.convertContainerToWorldPos(position)).lift()
  await game.wait(0.5)
  game.tap('Unlock')
  await game.wait(0.5)
  const tell = async (button: string) => {
    game.tap(button)
    await game.wait(0.3)
    return game.screenTexts()
  }
  return { ...play, tell, user: client.DATA.UserData }
}

test('a player who can’t pay for land is led to the coin tree', async () => {
  const { game, client, map, user, tell } = await withoutCoins()
  expect(game.screenTexts()).toEqual(expect.arrayContaining(['My coins', '3', '0/13']))
  const pointed: unknown[] = []
  client.EVENT.on('ShowGuideTips', node => pointed.push(node))
  const [tree] = map.getDoubleBuildingItemByBuildingId(TREE)
  const record = user.getBuildingByBuildingUuid(tree!.ID)!
  record.Broken = 1
  expect(await tell('tree/button')).toEqual(
    expect.arrayContaining(['My coins', 'Repair the coin tree first']),
  )
  record.Broken = 0
  expect(await tell('tree/button')).not.toContain('My coins')
  expect(pointed).toEqual([tree!.node])
})
