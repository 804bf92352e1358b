/*
 * Checks what the world map draws as the player arrives, drags, jumps, leaves, loses his city or
 * gets no answer. A test sets things up on the server or the device, enters the world, and
 * compares the client's map model with the nodes and texts on the screen. The model is filled on
 * entering and emptied on leaving, so its tiles are looked up only while the map is open. Several
 * tests enter twice, because the second visit must not depend on what the first left behind.
 */
import { expect, test } from 'vitest'
import type { MapPoint } from '#/protocol/worldPoints'
import { type Game, play } from '#/tests/play'
import { WorldMapEntityType as Type } from '@/core/world'
import type { NameLabel } from '@/features/world/tiles/NameLabel'
import { centreOf } from './mapLook'
import { enterWorld } from './travelling'

/**
 * The state the map model is expected to have reached once the first view stands.
 */
const DRAWN = 3
const modelOf = (game: Game) => game.client.service('worldMapModel')
const isOnMap = (game: Game) => game.sees('WorldMap')
/**
 * Counts visible nodes only, so one that is kept but hidden does not count.
 */
const count = (game: Game, name: string) =>
  game.client.screen.visible().filter(node => node.name === name).length

test('a player without a city chooses a province and sees his city there', async () => {
  const game = await play()
  game.tap('BtnWorld')
  await game.wait(1)
  game.tap('WorldUIChooseArea/province')
  await game.wait(1)
  expect(count(game, 'province_row')).toBe(8)
  // The row is found by its translated name, and the third name belongs to the province with id 3
  // that is expected below.
  game.tap(game.client.service('local').getText('province_name3'))
  game.tap('WorldUIChooseArea/go')
  await game.wait(5)
  const { WorldCoord, WorldId } = game.client.DATA.UserData
  expect([WorldId, centreOf(game)]).toEqual([3, WorldCoord])
  expect(game.screenTexts()).toContain('My city')
})

test('the map opens on the city, follows a drag, and opens there again after a visit home', async () => {
  const game = await play({ player: 'rich' })
  // A copy, so that the comparison after the visit home does not follow later changes of the
  // client's own coordinates.
  const home = { ...game.client.DATA.UserData.WorldCoord }
  await enterWorld(game)
  expect([modelOf(game).initMapState, centreOf(game)]).toEqual([DRAWN, home])
  expect(game.screenTexts()).toContain('My city')
  for (let i = 0; i < 6; i++) {
    game.drag('WorldMap', 250, 0)
    await game.wait(1)
  }
  expect(game.screenTexts()).not.toContain('My city')
  // Dragging to the right brings lower columns into view. Six drags must take the centre more than
  // five columns away, far enough for the city's name to go.
  expect(modelOf(game).lastUpdateInfo.centerCoord.x).toBeLessThan(home.x - 5)

  game.tap('btn_Home')
  await game.wait(4)
  // Leaving empties the model, so the next visit has to load its tiles anew.
  expect([isOnMap(game), modelOf(game).entities.size]).toEqual([false, 0])
  await enterWorld(game)
  expect(centreOf(game)).toEqual(home)
  expect(game.screenTexts()).toContain('My city')
  expect(game.errors).toEqual([])
})

test('a wish from the island waits for the first view; tiles with nothing to draw hold nothing up', async () => {
  const game = await play({ player: 'rich' })
  const todo = game.client.service('worldTodo')
  todo.gotoWorldAndDo('NONE')
  // Both wishes are made while the player is still on the island. The second must still be carried
  // out when the first view stands.
  todo.gotoWorldAndDo('MOVE_TO', { x: 40, y: 40 })
  await game.wait(5)
  expect(centreOf(game)).toEqual({ x: 40, y: 40 })

  const now = game.client.DATA.ServerTime
  // All points share the id 77 unless told otherwise, and the push for the site below refers to
  // that id.
  const point = (x: number, y: number, more: object) => ({ k: 1, id: 77, x, y, ...more }) as MapPoint
  const report = async (...points: MapPoint[]) => {
    for (const one of points) modelOf(game).updateTileInfo(one, true)
    // Sets the scene back to unfinished, so that it goes through the tiles again and has to cope
    // with the points just reported.
    game.client.screen.find('WorldMap')!.getComponent<any>('WorldMapComponent').createNodeCompleted = false
    await game.wait(1)
  }
  await report(
    ...[38, 40, 42].map(x => point(x, 36, { pointType: Type.Occupy })),
    point(40, 38, {
      pointType: Type.City,
      p: { pid: 9, level: 9, fireState: 2, fireTime: now + 3, shieldTime: now + 3, title: 1, plateId: 1 },
    }),
    point(38, 42, { pointType: Type.WorldSite }),
    point(42, 42, { pointType: Type.AirDrop, ad: { item: 1, time: now - 1 } }),
    point(38, 46, { pointType: Type.Territory, b: { id: 1, bid: 0, aid: 1, st: 2 } }),
    point(42, 46, { pointType: Type.RALLY_BOSS, m: { itemId: 4, level: 20 } }),
  )
  // The boss of level 20 is shown with the range its level falls in, from 20 to 29.
  expect(game.screenTexts()).toEqual(expect.arrayContaining(['Stranger', 'Lv.20-29', 'Closed']))
  // The city's fire and shield both end 3 seconds after the time taken above. One effect is there
  // after the first second, and none is left after four more.
  expect(game.client.screen.find('effect')!.childCount).toBe(1)

  const site = game.onServer.sitesOf(game.server).all[0]!.record
  const owner = { uid: 5, name: 'Ida', playerInfo: '', aid: 0, a_name: '', a_tag: '', a_totem: 0, a_color: 0 }
  game.push('WORLD_SITE_PUSH', { ...site, pointId: 77, state: 1, owner })
  await game.wait(4)
  expect(game.screenTexts()).toEqual(expect.arrayContaining(['Holder: Ida', 'Contested']))
  expect(game.client.screen.find('effect')!.childCount).toBe(0)
  // A site gets its name as its tile is drawn.
  expect(game.screenTexts()).not.toContain('Marble Bay I')
  await report(point(38, 42, { pointType: Type.WorldSite }))
  expect(game.screenTexts()).toContain('Marble Bay I')
  // A blank point at the same place must take the name away together with the tile.
  await report(point(38, 42, { pointType: Type.Blank }))
  expect(game.screenTexts()).not.toContain('Marble Bay I')
  expect(game.errors).toEqual([])
})

test('a tap flashes its tile, a drag does not; a jump across the map taps its tile when that arrives', async () => {
  const game = await play({ player: 'rich' })
  await enterWorld(game)
  game.drag('WorldMap', 11, 0)
  expect(count(game, 'selection')).toBe(0)
  // In a straight line this is longer than the drag before, about 12.7 against 11, and still
  // counts as a tap. So the limit applies to each axis on its own and lies between 9 and 11.
  game.drag('WorldMap', 9, 9)
  expect(count(game, 'selection')).toBe(1)
  await game.wait(1)
  expect(count(game, 'selection')).toBe(0)

  const controller = game.client.service('worldMap')
  controller.showTile({ x: 40, y: 40 })
  await game.wait(8)
  // The second jump leaves the city's surroundings behind, so its tile is not at hand when the
  // jump home asks for a tap on it.
  controller.showTile({ x: 60, y: 60 })
  await game.wait(2)
  controller.onFMessage_WorldMapJumpToTileClick({ data: game.client.DATA.UserData.WorldCoord } as any)
  await game.wait(1)
  // The wish to tap is dropped once it is fulfilled, or it would tap again at a later change.
  expect([count(game, 'selection'), controller.jumpToClick]).toEqual([1, false])
})

test('a jump to what has gone taps nothing that appears there later', async () => {
  const game = await play({ player: 'rich' })
  const { tiles } = game.onServer.worldOf(game.server)
  const { x, y } = game.client.DATA.UserData.WorldCoord
  const place = { x: x + 3, y: y + 5 }
  await enterWorld(game)
  const monster = tiles.within({ x, y, width: 9, height: 18 }).find(({ type }) => type === Type.Monster)!
  const there = tiles.at(place)
  // The place must be empty when the player arrives, so that the jump finds nothing to tap.
  if (there) tiles.remove(there)
  await game.press('btn_Home')
  await game.wait(3)
  new game.client.FMessage('WorldMapJumpToTileClick', place).send()
  await game.wait(5)
  expect(centreOf(game)).toEqual(place)
  // The monster is taken out at its old place first, and only then given the new coordinates and
  // put back.
  tiles.remove(monster)
  tiles.put(Object.assign(monster, place))
  // A new connection makes the client look at the map again, and so it learns of the monster. No
  // popup may open for it.
  game.client.NET.reConnect()
  await game.wait(4)
  expect(game.client.service('ui').GetPopViewNum()).toBe(0)
})

test('when the terrain does not come, the player may go home or try again', async () => {
  const game = await play({ player: 'rich' })
  const { serve } = game.device
  // Leaves requests for .bin files without an answer and passes the others on to the device as
  // before.
  game.device.serve = request => (request.url.endsWith('.bin') ? undefined : serve(request))
  await enterWorld(game)
  await game.wait(6)
  game.tap('ConfirmPanel/button_no')
  await game.wait(4)
  expect(isOnMap(game)).toBe(false)

  await enterWorld(game)
  await game.wait(6)
  // The files have to be served again before the button is tapped, or the second try would fail
  // like the first.
  game.device.serve = serve
  game.tap('Try again')
  await game.wait(3)
  expect(game.screenTexts()).toContain('My city')
  expect(game.client.service('scenes').isSwitching).toBe(false)
})

test('the names of cities take another colour when the player joins or leaves their alliance', async () => {
  const game = await play({ player: 'rich' })
  await enterWorld(game)
  const { Alliance } = game.client.DATA.UserData
  const model = modelOf(game)
  const aidOf = (tileId: number) => model.getCityInfoByTileId(tileId)?.aid ?? 0
  // The city needs a label that can be read and an alliance that is not the player's, or the
  // colour would have no reason to change.
  const city = [...model.entities.values()].find(
    ({ id, labelNode }) => labelNode && aidOf(id) > 0 && aidOf(id) !== Alliance.Aid,
  )!
  // Reads the label anew at each call, since the same city is looked at before, during and after
  // the membership.
  const colour = () => (city.labelNode!.getComponent('NameLabel') as NameLabel).nameLabel.node.color.toHex()
  expect(colour()).toBe('#ffa800')
  game.push('PUSH_ALLIANCE_INFO', { allianceInfo: { aid: aidOf(city.id) } } as any)
  await game.wait(2)
  expect(colour()).toBe('#3dddff')
  game.push('PUSH_ALLIANCE_KICKED', {})
  await game.wait(2)
  expect(colour()).toBe('#ffa800')
})

test('a first look that is refused is asked for again, and a turned phone sees the cities that come into view', async () => {
  const game = await play({ player: 'rich' })
  game.server.faults.fail('GET_WORLD_INFO')
  await enterWorld(game)
  expect(game.screenTexts()).toContain('My city')

  const { screen } = game.client.engine
  // The width stays at 640 and only the height changes, so the cities that are added come from the
  // taller view.
  screen.resize({ width: 640, height: 500 })
  await game.wait(3)
  const before = count(game, 'prefabWorldCity')
  screen.resize({ width: 640, height: 1387 })
  await game.wait(3)
  expect(count(game, 'prefabWorldCity')).toBeGreaterThan(before)
})

test('a player knows where his city was rebuilt, and reads of its loss also after a new start', async () => {
  const game = (await play({ player: 'rich' })).withBackKey()
  const { cityOf, damage, worldOf } = game.onServer
  const city = cityOf(game.player)
  const { x } = city
  // The loop ends when the city stands in another column, which is how the test knows that it was
  // rebuilt.
  while (city.x === x) damage(worldOf(game.server), city)
  await game.wait(1)
  expect(game.text('ConfirmPanel')).toContain('Your city is gone')
  // The back key is no answer to the notice, which is therefore shown again after the new start.
  game.client.engine.keys.press(game.client.engine.BACK_KEY)
  expect(game.client.DATA.UserData.WorldCoord).toEqual(city.place)
  await game.reload()
  await game.wait(4)
  expect(game.text('ConfirmPanel')).toContain('Your city is gone')
  game.loseLine()
  game.client.NET.reConnect()
  await game.wait(2)
  // One yes must be enough, although the line was lost and taken up again while the notice was
  // open.
  await game.press('button_yes')
  expect(game.isOpen('ConfirmPanel')).toBe(false)
  await enterWorld(game)
  expect(game.screenTexts()).toContain('My city')
})
