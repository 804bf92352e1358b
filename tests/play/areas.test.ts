import { expect, test } from 'vitest'
import { play } from '#/tests/play'
import type { GuideData } from '@/features/guide/GuideData'
import type { UnLockTile } from '@/features/home/areas/UnLockTile'
import type { HomeMap } from '@/features/home/map/HomeMap'
import { island } from './island'

/** Beside the town: woods, what lies beyond them, and an area that is fought for already. */
const [WOODS, BEYOND, GUARDED] = [808, 809, 708]

async function coast() {
  const play = await island()
  const { game, client, map, heard } = play
  const { UserData: user } = client.DATA
  const tileOf = (area: number) =>
    map.AreaList.get(area)?.getComponent('UnLockTile') as UnLockTile | undefined
  const tap = async (area: number) => {
    const { position } = map.AreaList.get(area)!
    map.moveTo(position, null, null, false)
    new client.engine.Finger(map.convertContainerToWorldPos(position)).lift()
    await game.wait(0.5)
  }
  const asked = () =>
    heard.filter(name => ['UNLOCK_AREA_WAR', 'NBATTLE_START_PVE_OBSTACLE', 'ARMY_PUT'].includes(name))
  return { ...play, user, tileOf, tap, asked }
}

test('the player pays for an area, and wins it from who lives there', async () => {
  const { game, user, map, tileOf, tap, asked } = await coast()
  const [coins, units] = [user.Resource.Coin, map.ArmyItems.length]
  expect(tileOf(BEYOND)).toBeFalsy()
  await tap(WOODS)
  expect([asked(), user.Resource.Coin]).toEqual([[], coins])
  game.tap('Unlock')
  await game.wait(4)
  expect([asked(), user.Resource.Coin < coins, tileOf(WOODS)?.war.isOn]).toEqual([
    ['UNLOCK_AREA_WAR'],
    true,
    true,
  ])
  game.tap('Fight')
  await game.wait(0.5)
  // The area is his, and the next ones show it at once.
  expect([user.Areas.at(-1), tileOf(BEYOND)?.ifCanUnlock()]).toEqual([WOODS, true])
  await game.wait(4)
  expect([map.AreaList.get(WOODS), map.ArmyItems.length - units]).toEqual([undefined, 2])
  const newcomers = map.ArmyItems.slice(-2).map(({ Pos }) => user.HomeFreePoints.has(Pos))
  expect([newcomers, asked().slice(1)]).toEqual([
    [true, true],
    ['NBATTLE_START_PVE_OBSTACLE', 'ARMY_PUT', 'ARMY_PUT'],
  ])
})

test('an area that is fought for leads to its fight, also after a lost line', async () => {
  const { game, user, tileOf, tap } = await coast()
  await tap(GUARDED)
  expect(game.screenTexts()).toContain('Rusty army 11-2')
  game.server.faults.fail('NBATTLE_START_PVE_OBSTACLE')
  game.tap('Fight')
  await game.wait(30)
  expect([user.checkAreaUnLock(GUARDED), tileOf(GUARDED)?.war.isOn]).toEqual([false, true])
  await tap(GUARDED)
  game.tap('Fight')
  await game.wait(3)
  expect(user.checkAreaUnLock(GUARDED)).toBe(true)
})

test('one panel is open at a time, and the next touch closes it', async () => {
  const { game, tileOf, tap } = await coast()
  const open = () => [WOODS, 608].filter(area => tileOf(area)!.price.centerNode.active)
  const seen = [open()]
  for (const area of [WOODS, 608, 608]) {
    await tap(area)
    seen.push(open())
  }
  expect(seen).toEqual([[], [WOODS], [], [608]])
  expect(game.screenTexts()).toContain('Unlock')
})

test('a refused payment costs nothing, and can be tried again', async () => {
  const { game, user, tap } = await coast()
  const coins = user.Resource.Coin
  game.server.faults.refuse('UNLOCK_AREA_WAR', '100233')
  await tap(WOODS)
  game.tap('Unlock')
  await game.wait(1)
  expect([user.Resource.Coin, game.screenTexts().includes('Your level is too low')]).toEqual([coins, true])
  game.tap('Unlock')
  await game.wait(1)
  expect(user.Resource.Coin).toBeLessThan(coins)
})

test('the tutorial’s enemy comes by himself, and waits until the player is ready', async () => {
  const game = await play({ player: 'new' })
  // Before it, the first area isn't his.
  Object.assign(game.island, { areas: [706, 806], unlocks: 0 })
  await game.reload()
  const { DATA, service } = game.client
  const guide = service('guideData') as GuideData
  const map = service('ui').HomeMap as unknown as HomeMap
  const tile = map.AreaList.get(805)!.getComponent('UnLockTile') as UnLockTile
  // He has trained his first good soldier.
  guide.initCurGuideStep('3')
  tile.onShowGuide()
  await game.wait(4)
  expect([guide.GuideStep, tile.war.isOn, DATA.UserData.checkAreaUnLock(805)]).toEqual([4, true, false])
  tile.UnLockArea()
  await game.wait(4)
  expect([guide.IsInGuide, DATA.UserData.checkAreaUnLock(805)]).toEqual([false, true])
})
