/*
 * Walks through a visit in one go: from the player's own island to another's, on to a second one,
 * and home. The visit data is set before the mode that shows it is run, and each switch is given
 * time to build its map. On the way it checks what is shown, what a touch may do, and that the
 * player's own data keeps up.
 */
import { expect, test } from 'vitest'
import { play } from '#/tests/play'
import type { UnLockTile } from '../areas/UnLockTile'

/**
 * By `t`, 1 gives a building, 2 a unit, 3 an obstacle and 5 a building item at the very back. The
 * cell whose `im` is false shows nothing, so five entries leave four items.
 */
const visited = {
  areas: [705],
  data: [
    { x: 20, y: 24, im: true, li: [{ i: 1701, t: 1 }] },
    {
      x: 24,
      y: 24,
      im: true,
      li: [
        { i: 10_001, t: 2 },
        { i: 4001, t: 5 },
      ],
    },
    { x: 26, y: 24, im: true, li: [{ i: 1, t: 3 }] },
    { x: 28, y: 24, im: false, li: [{ i: 1701, t: 1 }] },
  ],
}

test('another player’s island can be looked at, and left', async () => {
  const game = await play({ player: 'finished' })
  const { UserData } = game.client.DATA
  const modes = game.client.service('modes')
  const ui = game.client.service('ui')
  // Read anew at each use, since changing the mode replaces the map; `own` keeps the first one to
  // show that it is gone.
  const map = () => ui.ShownIsland!
  const own = map()
  UserData.UpdateVisitData(visited)
  UserData.VisitClientData = { fromScene: 'Home' }
  modes.Run(modes.HomeOther)
  await game.wait(5)

  const { BuildingNode, BuildingItems, ArmyItems } = map()
  const things = BuildingNode.children.map(({ name, zIndex }) => `${name} ${zIndex}`)
  expect([own.isLive(), ui.HomeMap, map().VisitHome, map().allowMove]).toEqual([false, null, true, true])
  expect(things.filter(name => name.includes('Item'))).toEqual([
    'BuildingItem 0',
    // The obstacle's area is locked on the visited island, regardless of the player's own areas.
    'ObstacleItem 140',
    'BuildingItem 240',
    'ArmyItem 240',
  ])
  const kerbs = game.client.screen.find('BorderNode')!
  expect(kerbs.children.filter(kerb => kerb.active)).toHaveLength(4)
  // Visited things hang in the node only; the lists that hold the player's own items stay empty.
  expect([BuildingItems, ArmyItems, map().checkVisitAreaUnLock(705)]).toEqual([[], [], true])
  const texts = game.screenTexts().filter(text => text !== '1')
  expect([texts, game.client.screen.find('BtnWorld')]).toEqual([[], expect.anything()])

  const tile = map().AreaList.get(706)!.getComponent('UnLockTile') as UnLockTile
  const { Finger } = game.client.engine
  // The tile must be on the screen before a finger can hit it.
  map().moveTo(tile.node.position, null, null, false)
  await game.wait(0.1)
  new Finger(map().convertContainerToWorldPos(tile.node.position)).lift()
  await game.wait(0.5)
  expect(game.screenTexts()).toContain(game.client.service('local').getText('101089'))
  // On a visit, touching a locked tile gives a tip and doesn't open its price.
  expect(tile.price.centerNode.active).toBe(false)
  // A push during the visit still reaches the player's own data: at home the building stands at 20
  // * 1000 + 20 = 20020.
  game.push('PUSH_BUILDING', { id: 900, buildingId: 1701, x: 20, y: 20, state: 3, proTime: 0 })

  // From one visit to the next, and away by another road than the two buttons.
  const next = { areas: [], data: [] }
  // The new data is there before the old visit ends, so leaving that one must not clear it.
  UserData.UpdateVisitData(next)
  modes.Run(modes.HomeOther)
  await game.wait(5)
  expect([UserData.VisitData, map().VisitHome]).toEqual([next, true])
  modes.Run(modes.Home)
  await game.wait(5)
  expect([UserData.VisitData, map() === ui.HomeMap, map().getBuildingItemById(900)?.Pos]).toEqual([
    undefined,
    true,
    20_020,
  ])
})
