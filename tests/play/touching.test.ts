/*
 * Plays touches on the home map in a running game and checks what they select, drag, zoom or open.
 * Nearly every test starts with island(), whose helpers look up an item by its place and put a
 * finger down on it; the test then moves or lifts the finger, lets game time pass and reads the
 * map, the item, the screen texts or the requests sent. The waits are part of what is tested,
 * since holding, following and double taps are judged by time. Where two fingers are down, the
 * order in which they land and lift matters too.
 */
import { expect, test } from 'vitest'
import { play } from '#/tests/play'
import { GameTools } from '@/core/tools'
import type { BuildingItem } from '@/features/home/buildings/BuildingItem'
import { island, roofOf } from './island'

// In the lived-in town.
const [HOUSE, TANK, FOUNTAIN, GRASS] = [14026, 18030, 22024, 12024]

test('a touch picks an item, a touch elsewhere lets go of it', async () => {
  const { game, at, press } = await island()
  const tank = at(TANK)
  const finger = press(TANK)
  // While the finger is still down.
  expect([tank.Holding, tank.ItemNameNode?.active]).toEqual([true, true])
  finger.lift()
  await game.wait(0.3)
  expect([tank.Holding, game.screenTexts()]).toEqual([true, expect.arrayContaining(['Armoured car'])])
  press(GRASS).lift()
  await game.wait(0.4)
  expect([tank.Holding, game.screenTexts().includes('Armoured car')]).toEqual([false, false])
})

test('a unit is taken by its head, which reaches over the cell behind', async () => {
  const { client, map, at } = await island()
  const tank = at(TANK)
  map.moveTo(tank.node.position, null, null, false)
  const head = roofOf(tank)
  // The cell under the head belongs to something other than the tank. Without this check the test
  // could pass by the plain cell lookup and say nothing about the head.
  expect(map.getBaseItemByMapPos(GameTools.getMapPos(client.engine.point(head.x, head.y)))).not.toBe(tank)
  new client.engine.Finger(map.convertContainerToWorldPos(head))
  expect(map.HoldingItem).toBe(tank)
})

test('a tap on a selected house does nothing more, and its bubble still gives the coins', async () => {
  const { game, client, at, press, heard } = await island()
  const house = at(HOUSE) as BuildingItem
  press(HOUSE).lift()
  await game.wait(1)
  const record = game.island.buildings.get(Number(house.ID))!
  // A finishing time one second before the server's now makes the house ready as soon as the push
  // delivers the record.
  record.proTime = client.DATA.ServerTime - 1
  game.push('PUSH_BUILDING', record)
  await game.wait(0.5)
  // The selecting tap may have sent requests of its own. The array is emptied in place because the
  // helper goes on filling this same one.
  heard.length = 0
  press(HOUSE).lift()
  await game.wait(0.5)
  expect([house.Holding, house.isReady, heard]).toEqual([true, true, []])
  house.OnClickProductOrHarvest()
  await game.wait(0.5)
  expect(heard).toEqual(['GET_ORDER'])
})

test('a long press offers to remove the item, unless the finger moves away', async () => {
  const { game, press } = await island()
  const finger = press(TANK)
  // Held for 0.7 seconds the item offers nothing yet, and after 0.25 more, at 0.95, it does. The
  // hold time must stay between these two.
  await game.wait(0.7)
  expect(game.screenTexts()).not.toContain('Remove')
  await game.wait(0.25)
  expect(game.screenTexts()).toContain('Remove')
  finger.lift()
  await game.wait(0.1)
  expect(game.screenTexts()).toContain('Remove')
  const second = press(TANK)
  await game.wait(1)
  // The offer must vanish with the movement itself, so no time passes before the check.
  second.move(6, 0)
  expect(game.screenTexts()).not.toContain('Remove')
})

test('the buttons of a selected thing lie clear of the main screen’s', async () => {
  const { game, client, map, at } = await island()
  const fountain = at(FOUNTAIN)
  const { screen, screenBox, Finger, point } = client.engine
  const { x, y } = roofOf(fountain)
  // Just left of the right column.
  map.moveTo(point(x - 200 / map.camera!.zoomRatio, y), null, null, false)
  // The view is centred 200 / zoomRatio to the left of the roof. The zoom turns that back into 200
  // on the screen, so the roof lies 200 right of the middle at any zoom, and the finger lands on
  // it.
  new Finger(point(screen.visible.width / 2 + 200, screen.visible.height / 2)).lift()
  await game.wait(0.3)
  expect(game.screenTexts()).toContain('Store')
  // wayClear answers with the shift needed to get clear of the main screen's buttons, so zero in
  // both directions means that nothing is covered.
  expect(client.service('mainUI').wayClear(screenBox(fountain.BtnLayout!))).toEqual({ x: 0, y: 0 })
})

// Of the last one only the finger's start has room, though the view ends right above it.
test.each([
  [300, -1200, 2],
  [780, -1200, 2],
  [2100, -430, 1],
])('a pair to merge %i pixels apart lies clear of the main screen’s buttons', async (far, y, shown) => {
  const { game, client, map } = await island()
  const { screen, point, rect } = client.engine
  screen.resize({ width: 640, height: 1387 })
  await game.wait(0.5)
  const pair = [point(1500, y), point(1500 + far, y + 50)] as const
  map.showBoth(...pair)
  await game.wait(1)
  // A negative slice counts from the end: 2 takes both points, 1 only the second. In the last row
  // that is the point at 1500 + 2100 = 3600 and -430 + 50 = -380.
  for (const end of pair.slice(-shown)) {
    const { x, y } = map.convertContainerToWorldPos(end)
    expect(client.service('mainUI').wayClear(rect(x - 20, y - 20, 40, 40))).toEqual({ x: 0, y: 0 })
  }
})

test('a second finger drops the item, and the view stays', async () => {
  const { game, client, map, at, drag, placesOf } = await island()
  const house = at(HOUSE)
  // The finger that drag returns is still down, so the house is in the air over the grass when the
  // second one lands.
  const first = await drag(HOUSE, GRASS)
  const zoom = map.camera!.zoomRatio
  const second = new client.engine.Finger({ x: 100, y: 500 })
  second.move(60, 0)
  await game.wait(0.5)
  // The house has to stay where it was dropped, and the 60 that the second finger moved must not
  // count as a pinch, which would change the zoom.
  expect([placesOf(house), house.Holding, map.camera!.zoomRatio]).toEqual([
    [GRASS, GRASS, GRASS],
    false,
    zoom,
  ])
  // Only after both fingers are up can the map be expected to be free again, with nothing held.
  for (const finger of [first, second]) finger.lift()
  expect([map.allowMove, map.HoldingItem]).toEqual([true, null])
})

test('what can’t be picked so easily lets the map move', async () => {
  const { map, at, press } = await island()
  const fountain = at(FOUNTAIN)
  const finger = press(FOUNTAIN)
  const { x } = map.camera!.node
  finger.move(-40, 0)
  finger.lift()
  // The finger goes 40 to the left and pulls the map along, so the camera ends up further right.
  // No time passes between press and swipe, so the fountain is not held long enough to be picked.
  expect([fountain.Holding, map.camera!.node.x > x]).toEqual([false, true])
})

test('near the edge of the screen the map follows the item under the finger', async () => {
  const { game, client, map, at, press } = await island()
  const house = at(HOUSE)
  const finger = press(HOUSE)
  const onScreen = () => map.convertContainerToWorldPos(house.node.position).x
  const { width } = client.engine.screen.visible
  // Moves the finger by just what the house lacks to stand 20 from the right edge: with a width of
  // 640 and the house at 300, by 320 to 620.
  finger.move(width - 20 - onScreen(), 0)
  // Both values are read after the move but before any time passes, so the later difference comes
  // from the map's following alone.
  const [view, place] = [map.camera!.node.x, onScreen()]
  await game.wait(0.5)
  expect(map.camera!.node.x).toBeGreaterThan(view + 50)
  // The view has moved by more than 50 while the house kept its spot on the screen, so it must
  // have travelled over the map with the finger.
  expect(onScreen()).toBeCloseTo(place, 0)
  finger.lift()
})

test('a tap on a roof means that building; a swipe from there goes by the cell', async () => {
  const { client, map, at, game, heard } = await island()
  const house = at(HOUSE)
  const { x, y } = house.getCenterPointPosInMap()
  // Climbs from the centre of the house in steps of 5, up to 195, to the first spot whose cell no
  // longer belongs to it. There the roof and the cell give different answers.
  const roof = Array.from({ length: 40 }, (_, up) => ({ x, y: y + 5 * up })).find(
    spot => map.getBaseItemByMapPos(GameTools.getMapPos(spot)) !== house,
  )!
  // Centres the view on the roof before each touch, because the swipe in between may have moved
  // it.
  const touch = () => {
    map.moveTo(roof, null, null, false)
    return new client.engine.Finger(map.convertContainerToWorldPos(roof))
  }
  const swipe = touch().move(0, 12)
  expect(map.HoldingItem).not.toBe(house)
  swipe.lift()
  await game.wait(0.5)
  client.EVENT.emit('BaseItemHoldDown')
  touch().lift()
  await game.wait(0.3)
  // Either outcome proves that the tap reached the house: it is selected, or its coins are
  // collected.
  expect(house.Holding || heard.includes('GET_ORDER')).toBe(true)
})

test('no hidden building takes the touch from a new player’s units', async () => {
  const game = await play({ player: 'new' })
  await game.wait(2)
  const map = game.client.service('ui').HomeMap!
  const hidden = map.BuildingItems.filter(item => !item.ItemNode.active)
  // Asks what a touch at the centre of each unit would hit, by the same kind of map position for
  // all of them.
  const touched = map.ArmyItems.map(unit => game.client.itemUnder(map, unit.getCenterPointPosInMap()))
  expect(hidden.filter(item => touched.includes(item)).map(item => item.ItemId)).toEqual([])
})

test('a second finger on a bubble leaves the drag to the first', async () => {
  const { game, client, map, at, drag, placesOf } = await island()
  const house = at(HOUSE)
  const first = await drag(HOUSE, GRASS)
  // Finds the bubble by its build, a button directly inside a BtnLayout. Selecting or dragging an
  // item must have brought it up first, or there is no point to touch.
  const bubble = client.reach
    .controls()
    .find(({ node }) => node.getComponent(client.engine.Button) && node.parent?.name === 'BtnLayout')!
  const second = new client.engine.Finger(bubble.point)
  // The first finger lifts while the second is still on the bubble, so the drop has to come from
  // the finger that carries the house.
  first.lift()
  second.lift()
  await game.wait(0.5)
  expect([map.HoldingItem, map.allowMove, placesOf(house)]).toEqual([null, true, [GRASS, GRASS, GRASS]])
})

test('a finger on a bubble and one on a house zoom', async () => {
  const { client, map, at, press } = await island()
  const house = at(HOUSE)
  press(HOUSE).lift()
  const bubble = client.reach
    .controls()
    .find(({ node }) => node.getComponent(client.engine.Button) && node.parent?.name === 'BtnLayout')!
  const first = new client.engine.Finger(bubble.point)
  const second = new client.engine.Finger(map.convertContainerToWorldPos(house.getCenterPointPosInMap()))
  // Read once both fingers are down, so that only the spreading that follows can change it.
  const { zoomRatio } = map.camera!
  second.move(60, -60).move(60, -60)
  expect([map.HoldingItem, map.camera!.zoomRatio === zoomRatio]).toEqual([null, false])
  for (const finger of [first, second]) finger.lift()
})

test('the second tap of a double tap doesn’t mean the tree to which the view has moved meanwhile', async () => {
  const { game, client, map } = await island()
  const tree = map.ObstacleItems.find(({ ItemNode }) => ItemNode.active)!
  const heard: number[] = []
  // Replaces the map's own answer to a tapped tree, so that a tap only notes the tree's place.
  map.ObstaleClick_new = ({ Pos }) => void heard.push(Pos)
  const place = tree.getCenterPointPosInMap()
  map.moveTo(place, null, null, false)
  const spot = map.convertContainerToWorldPos(place)
  const tap = () => new client.engine.Finger(spot).lift()
  tap()
  expect(heard).toEqual([tree.Pos])
  // Moves the tree 800 away from the spot, so that the next tap there doesn't mean it. The view
  // then returns, and the tree lies under the same spot for the tap after that.
  map.moveTo(client.engine.point(place.x + 800, place.y), null, null, false)
  await game.wait(1)
  tap()
  map.moveTo(place, null, null, false)
  await game.wait(0.2)
  heard.length = 0
  // This tap comes 0.2 seconds after the one that met other ground and must not count for the
  // tree. The one 0.6 seconds later stands alone and does, hence exactly one entry.
  tap()
  await game.wait(0.6)
  tap()
  expect(heard).toEqual([tree.Pos])
})

test('the wheel zooms around the pointer, but not through a dialog', async () => {
  const { game, client, map } = await island()
  await game.wait(1)
  const pointer = { x: 250, y: 500 }
  const [zoom, under] = [map.camera!.zoomRatio, map.convertToContainerPosition(pointer)]
  client.engine.turnWheel(pointer, { x: 0, y: -100 })
  const nearer = map.camera!.zoomRatio
  expect(nearer).toBeGreaterThan(zoom)
  // The place on the map that lay under the pointer before the zoom must still lie there
  // afterwards.
  expect(client.engine.distance(map.convertToContainerPosition(pointer), under)).toBeCloseTo(0)
  // So does a pinch on a touchpad, by what it says.
  client.engine.turnWheel(pointer, { x: 0, y: 0 }, 1.1)
  expect(map.camera!.zoomRatio / nearer).toBeCloseTo(1.1)
  // Undoes the factor of 1.1, so the zoom is back at the value of nearer with which the last check
  // compares.
  client.engine.turnWheel(pointer, { x: 0, y: 0 }, 1 / 1.1)
  client.service('confirm').ShowView('Sure?')
  await game.wait(0.5)
  client.engine.turnWheel(pointer, { x: 0, y: 100 })
  expect(map.camera!.zoomRatio).toBeCloseTo(nearer)
})

test('on a tablet nothing beside a dialog can be touched', async () => {
  const { game, client } = await island()
  client.engine.screen.resize({ width: 768, height: 1024 })
  client.service('confirm').ShowView('Sure?')
  await game.wait(0.5)
  const dialog = client.service('ui').getUIByUIData('ConfirmPanel')!
  const inside = dialog.getComponentsInChildren(client.engine.Button).map(button => button.node)
  const beside = client.reach.controls().filter(({ node }) => !inside.includes(node))
  // At a scale of 0.75 the dialog must be about 853 wide in its own units to fill 640. The names
  // of controls outside it are listed so that a failure tells which one can still be reached.
  expect([dialog.scale, dialog.width * dialog.scale, beside.map(({ node }) => node.name)]).toEqual([
    0.75,
    640,
    [],
  ])
})
