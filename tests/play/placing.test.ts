/*
 * Places buildings and units on the island map by finger, from the build bar and from the bag, and
 * checks what the map shows, what the player owns and which requests reach the server. A shared
 * setup opens an island of its own for a test and adds helpers; most tests then start a placement,
 * look at the item the map holds in hand, confirm or drop it, and wait for the answer. The list of
 * heard requests tells a refusal by the client, which sends nothing, from one by the server. Cells
 * are single numbers, x times 1000 plus y: 31023 is x 31, y 23.
 */
import { expect, test } from 'vitest'
import { EntryType, type ItemData } from '@/data/bag'
import { island } from './island'

/**
 * The house's number plus one is its next level: two of 1701 merge into 1702.
 */
const [HOUSE, FLOOR, BARRACKS, TANK] = [1701, 4001, 1041, 10006]
/** Free grass in the lived-in town, a floor tile, and the sea. */
const [GRASS, ROAD, WATER] = [12024, 16028, 12016]

/** A player before the free grass. */
async function site() {
  const play = await island()
  const { game, client, map, press, pointOf } = play
  // A drag near the screen's edge would move the map along.
  map.camera!.zoomRatio = 0.8
  press(GRASS).lift()
  const { UserData } = client.DATA
  // Counts at each call, so a test can compare before and after with the same function.
  const owned = (id: number) => UserData.getBuildingArrayByBuildingId(id).length
  /** Drags a building out of the build bar, as the bar does it. */
  const putFromBar = async (id: number, to: number) => {
    map.SpecialPutBuilding(id, map.convertContainerToWorldPos(pointOf(GRASS)))
    // Null, in spite of the mark, when the map refuses to begin. The tests on repeated orders rely
    // on this value being handed back as it is.
    const item = map.AddingItem!
    const { x, y } = pointOf(to)
    map.BuildingMove({ x, y: y - 49 })
    await game.wait(0.2)
    map.PutNewBuildingDown(true)
    // The item itself is returned, because after the drop the map may no longer hold it, and a
    // test can still ask whether it is valid.
    return item
  }
  return { ...play, user: UserData, owned, putFromBar }
}

test('a new building follows the finger, and is built when the player agrees', async () => {
  const { game, map, carry, press, owned, user, heard } = await site()
  const coins = user.Resource.Coin
  map.BuildNewBuilding(HOUSE, GRASS, true)
  await game.wait(0.1)
  const item = map.AddingItem!
  // Where the map has really put it, which the rest of the test uses instead of the cell that was
  // asked for.
  const place = item.Pos
  expect([item.PutEnable, heard]).toEqual([true, []])
  // The finger stays down after this, so the same drag can bring the house back to the free place.
  const finger = await carry(press(place), place, ROAD)
  expect([item.Pos, item.PutEnable]).toEqual([ROAD, false])
  ;(await carry(finger, ROAD, place)).lift()
  await game.wait(0.1)
  game.tap('BtnSure')
  // The hand is empty at once, before any answer; the building itself is looked for after the
  // wait.
  expect(map.AddingItem).toBe(null)
  await game.wait(0.1)
  // The item from the hand is gone for good. What stands in its place is another one, found by its
  // cell.
  expect([item.isValid, map.getBuildItemByPosIdx(place)?.ItemId, owned(HOUSE)]).toEqual([false, HOUSE, 1])
  expect(user.Resource.Coin).toBeLessThan(coins)
})

test('a new building is taken by its cells and its roof; a finger on the grass beside it moves the map', async () => {
  const { game, client, map } = await site()
  map.BuildNewBuilding(HOUSE, GRASS, true)
  await game.wait(0.6)
  const item = map.AddingItem!
  const { x, y } = item.getCenterPointPosInMap()
  // Puts a finger down at a distance from the middle of the house, in map units, and tells whether
  // the map has taken hold of the house. The finger is lifted again so that the next probe starts
  // afresh.
  const takes = (aside: number, up: number) => {
    const finger = new client.engine.Finger(map.convertContainerToWorldPos({ x: x + aside, y: y + up }))
    const isTaken = map.HoldingItem === item
    finger.lift()
    return isTaken
  }
  // Its middle, its roof, and the ground on the left and right below it.
  expect([takes(0, -20), takes(0, 100), takes(-100, -70), takes(100, -70)]).toEqual([
    true,
    true,
    false,
    false,
  ])
})

test('the buttons of a new building come out from under the main screen’s after a drag', async () => {
  const { game, client, map, press } = await site()
  map.BuildNewBuilding(HOUSE, GRASS, true)
  await game.wait(0.6)
  // Taken at the item's own cell, so the drag carries the building and not the map.
  const finger = press(map.AddingItem!.Pos)
  const { screen, screenBox } = client.engine
  // Under the right column.
  finger.move(screen.visible.width / 2 - 60, 0)
  finger.lift()
  await game.wait(0.4)
  const buttons = map.AddingItem!.NodeByKey('ItemFunctionTile')!
  expect(client.service('mainUI').wayClear(screenBox(buttons))).toEqual({ x: 0, y: 0 })
})

test.each([
  { name: 'a phone', width: 640, height: 1387 },
  { name: 'a tablet', width: 768, height: 1024 },
])('nothing covers the buttons of a new building on $name', async ({ width, height }) => {
  const { game, client, map, press } = await island()
  client.engine.screen.resize({ width, height })
  // Together with the event this brings the gift strip onto the screen. The count below makes sure
  // both bubbles are there, since otherwise nothing could cover the buttons.
  client.DATA.UserData.updateHaveReceiveAllianceFakeGift(0)
  client.EVENT.emit('AllianceFakeGiftUpdate')
  press(GRASS).lift()
  await game.wait(1)
  const bubbles = () => ['giftStrip', 'MainQuestNode'].filter(name => client.screen.find(name))
  expect(bubbles()).toHaveLength(2)

  game.tap('BtnBuild')
  await game.wait(1)
  game.tap('1700')
  await game.wait(1)
  const { screenBox } = client.engine
  const [cross, card] = ['BtnCancle', 'giftStrip'].map(name => screenBox(client.screen.find(name)!))
  // The strip ends at its y plus its height. A cancel button that starts beyond that can't overlap
  // it, whatever their places from left to right.
  expect(cross!.y).toBeGreaterThan(card!.y + card!.height)
  game.tap('BtnCancle')
  await game.wait(1)
  expect([map.AddingItem, bubbles().length]).toEqual([null, 2])
})

test('a placement that is cancelled, replaced or covered by a panel leaves nothing behind', async () => {
  const { game, client, map, heard } = await site()
  // Returns what the map holds after the order, so a second call shows whether the first item was
  // replaced.
  const place = (id: number) => {
    map.BuildNewBuilding(id, GRASS, true)
    return map.AddingItem!
  }
  const first = place(HOUSE)
  const second = place(FLOOR)
  // The first item has left the scene, because the map holds one new building at a time.
  expect([first.node.parent, second.BuildingId]).toEqual([null, FLOOR])
  game.tap('BtnCancle')
  const third = place(HOUSE)
  // Opening any panel over the map is meant here; the question's content plays no part.
  client.service('ui').OpenUI('ConfirmPanel', { content: '?' })
  await game.wait(0.2)
  // An empty list of requests means that none of the three placements was sent to the server.
  expect([second.isValid, third.isValid, map.AddingItem, heard]).toEqual([false, false, null, []])
})

test('floor tiles follow one another as long as the player wants', async () => {
  const { game, map, owned } = await site()
  const before = owned(FLOOR)
  map.BuildNewBuilding(FLOOR, GRASS, true)
  await game.wait(0.2)
  // The second tap of a double tap puts nothing down: nobody has seen yet where the first tile would stand.
  map.BuildNewBuilding(FLOOR, -1, true)
  expect(owned(FLOOR)).toBe(before)
  await game.wait(0.3)
  // An order without a cell, given as -1, puts down the tile in hand and takes up the next. Three
  // of them leave three tiles on the ground and a fourth in hand.
  for (let i = 0; i < 3; i++) {
    map.BuildNewBuilding(FLOOR, -1, true)
    await game.wait(0.2)
  }
  expect([owned(FLOOR) - before, map.AddingItem?.BuildingId]).toEqual([3, FLOOR])

  // Longer than the 0.25 seconds between two orders, so the player is ahead of the answer. Four
  // more tiles make seven, with none lost or doubled.
  game.server.faults.delay('BUILD_BUILDING', 0.6)
  for (let i = 0; i < 4; i++) {
    map.BuildNewBuilding(FLOOR, -1, true)
    await game.wait(0.25)
  }
  await game.wait(3)
  expect([owned(FLOOR) - before, map.AddingItem?.BuildingId]).toEqual([7, FLOOR])
})

test('after a late answer no second house waits to be paid for', async () => {
  const { game, map, owned } = await site()
  const before = owned(HOUSE)
  game.server.faults.delay('BUILD_BUILDING', 3)
  map.BuildNewBuilding(HOUSE, GRASS, true)
  await game.wait(1)
  game.tap('BtnSure')
  await game.wait(4)
  // Unlike a floor tile, a house confirmed with the button isn't followed by another, even if the
  // answer takes 3 seconds.
  expect([owned(HOUSE) - before, map.AddingItem]).toEqual([1, null])
})

test('after a building whose number is limited the build bar closes, however late the answer', async () => {
  const { game, map, owned } = await site()
  const before = owned(BARRACKS)
  await game.press('BtnBuild')
  game.server.faults.slow('BUILD_BUILDING', 3)
  map.BuildNewBuilding(BARRACKS, GRASS, true)
  await game.wait(1)
  game.tap('BtnSure')
  await game.wait(4)
  // Checked a second after the answer is due; the bar was opened by hand above, so it has to be
  // closed by the placement.
  expect([owned(BARRACKS) - before, game.isOpen('BuildingListPanel')]).toEqual([1, false])
})

test.each([
  { name: 'is being placed', to: [GRASS] },
  { name: 'is being merged', to: [31023] },
  { name: 'comes after another one', to: [GRASS, 31023] },
])('the last house of a box isn’t offered again while it $name', async ({ to }) => {
  const { game, map, user, putFromBar, heard } = await site()
  game.push('PUSH_BUILDING', game.island.build({ id: HOUSE, x: 31, y: 23 }))
  // Stores exactly as many houses as the case puts down, so the last drop empties the box.
  game.onServer.store(game.player, 'buildings', HOUSE, to.length)
  await game.wait(1)
  const coins = user.Resource.Coin
  // Both answers are slowed: a drop on the grass builds from the box, one on the standing house
  // merges with it.
  game.server.faults.slow('Build_ByBox', 0.3)
  game.server.faults.slow('BUILDING_BATCH_MERGE', 0.5)
  for (const place of to) await putFromBar(HOUSE, place)
  await game.wait(0.2)
  map.BuildNewBuilding(HOUSE, -1, true)
  // Tries both ways to get another, the tap on the card and the drag from the bar. While the last
  // one is unanswered neither puts a house in hand.
  expect([map.AddingItem, await putFromBar(HOUSE, 31023)]).toEqual([null, null])
  expect(game.screenTexts()).toContain('One moment, the last one is on its way …')
  await game.wait(2)
  // As many requests as houses in the box, so the refused tries sent nothing. The coins may have
  // grown meanwhile but must not have dropped, which would mean that a house was bought.
  expect([heard.length, user.Resource.Coin >= coins]).toEqual([to.length, true])
  // By now its card names the price.
  expect(await putFromBar(HOUSE, 31023)).not.toBeNull()
})

test('a kit doesn’t wait for the last house of a box', async () => {
  const { game, map, putFromBar } = await site()
  game.push('PUSH_BUILDING', game.island.build({ id: HOUSE, x: 31, y: 23 }))
  game.onServer.store(game.player, 'buildings', HOUSE, 1)
  await game.wait(1)
  game.server.faults.slow('Build_ByBox', 0.5)
  await putFromBar(HOUSE, 31023)
  // The fourth argument names the entry that the house comes from. With a kit as its source the
  // placement begins, though the box is still waiting for its answer.
  map.BuildNewBuilding(HOUSE, GRASS, true, { Type: EntryType.Item } as ItemData)
  expect(map.AddingItem).not.toBeNull()
})

test('a second tap on the card of a house buys no second one', async () => {
  const { game, map, owned } = await site()
  const before = owned(HOUSE)
  map.BuildNewBuilding(HOUSE, GRASS, true)
  await game.wait(0.6)
  for (let i = 0; i < 2; i++) {
    map.BuildNewBuilding(HOUSE, -1, true)
    await game.wait(0.2)
  }
  // The first tap buys the house and takes up the next one; the second comes 0.2 seconds later and
  // has to leave that one in hand.
  expect([owned(HOUSE) - before, map.AddingItem?.BuildingId]).toEqual([1, HOUSE])
})

test.each([
  { name: 'there is no room', to: ROAD, coins: 1e6, says: 'It doesn’t fit here' },
  { name: 'it would stand in water', to: WATER, coins: 1e6, says: 'It belongs on land' },
  { name: 'he has no coins', to: GRASS, coins: 0, says: 'You need more Coins!' },
])('a building from the bar goes back when $name', async ({ to, coins, says }) => {
  const { game, user, owned, putFromBar, heard } = await site()
  user.Resource.Coin = coins
  const item = await putFromBar(HOUSE, to)
  await game.wait(0.1)
  // The client turns these down itself: the item is gone, nothing is owned, and the server has
  // heard nothing.
  expect([item.isValid, owned(HOUSE), heard]).toEqual([false, 0, []])
  expect(game.screenTexts()).toContain(says)
})

test('a building from the bar merges with the equal one on which it is dropped', async () => {
  const { game, map, putFromBar, heard } = await site()
  const far = game.island.build({ id: HOUSE, x: 12, y: 24 })
  const near = game.island.build({ id: HOUSE, x: 31, y: 23 })
  for (const record of [far, near]) game.push('PUSH_BUILDING', record)
  await game.wait(1)
  const item = await putFromBar(HOUSE, 31023)
  await game.wait(1)
  const levels = [far, near].map(({ id }) => map.getBuildingItemById(id)?.ItemId)
  // The house that was hit rises from 1701 to 1702 and the far one stays as it was. A single merge
  // request does it, without one for building first.
  expect([heard, levels, item.isValid]).toEqual([['BUILDING_BATCH_MERGE'], [HOUSE, HOUSE + 1], false])
})

test('while the line is lost only one such house is bought, though nothing seems to happen', async () => {
  const { game, putFromBar, heard } = await site()
  for (const place of [
    { x: 12, y: 24 },
    { x: 31, y: 23 },
  ])
    game.push('PUSH_BUILDING', game.island.build({ id: HOUSE, ...place }))
  await game.wait(1)
  game.online = false
  await putFromBar(HOUSE, 31023)
  await game.wait(1.5)
  // Aimed at the other house, so it isn't the place that is taken but this kind of purchase that
  // has to wait.
  expect(await putFromBar(HOUSE, 12024)).toBeNull()
  expect(game.screenTexts()).toContain('One moment, the last one is on its way …')
  game.online = true
  await game.wait(20)
  // Counted after the line is back, when a request that had been kept for later would have gone
  // out.
  expect(heard.filter(name => name === 'BUILDING_BATCH_MERGE')).toHaveLength(1)
})

test('without the coins for such a merge, the player sees how to get some', async () => {
  const { game, user, putFromBar, heard } = await site()
  game.push('PUSH_BUILDING', game.island.build({ id: HOUSE, x: 31, y: 23 }))
  await game.wait(1)
  user.Resource.Coin = 0
  const item = await putFromBar(HOUSE, 31023)
  await game.wait(1)
  // No request goes out: the missing coins are noticed before the merge is sent.
  expect([heard, item.isValid, game.screenTexts().includes('My coins')]).toEqual([[], false, true])
})

test('a refused building is gone, and its coins are not', async () => {
  const { game, user, owned, putFromBar } = await site()
  const coins = user.Resource.Coin
  game.server.faults.refuse('BUILD_BUILDING', '100206')
  const item = await putFromBar(HOUSE, GRASS)
  await game.wait(0.5)
  // Looked at after the refusal has arrived, when the coins have to be exactly what they were.
  expect([item.isValid, owned(HOUSE), user.Resource.Coin]).toEqual([false, 0, coins])
})

test('what was in the bag comes onto the island, and out of the bag', async () => {
  const { game, map, user, heard } = await site()
  const [box, unit] = [user.BuildBoxs[0]!, user.ArmyBoxs[0]!]
  const units = map.ArmyItems.length
  // Copied as a number before the placement changes the bag.
  const boxes = box.Amount
  map.PutRewardArmyDown(unit.ItemId)
  await game.wait(0.1)
  map.BuildNewBuilding(box.ItemId, GRASS, true, box)
  await game.wait(0.1)
  game.tap('BtnSure')
  await game.wait(0.5)
  // The unit goes out without being confirmed, the building after the button, hence this order of
  // requests.
  expect(heard).toEqual(['ARMY_PUT', 'Build_ByBox'])
  // An entry that was used up may be missing from the list, which counts as none left.
  const left = user.BuildBoxs.find(({ ItemId }) => ItemId === box.ItemId)?.Amount ?? 0
  expect([map.ArmyItems.length, left]).toEqual([units + 1, boxes - 1])
})

test('units that are put out quickly over a slow line each find a place of their own', async () => {
  const { game, map, user } = await site()
  const { ItemId } = user.ArmyBoxs[0]!
  game.onServer.store(game.player, 'units', ItemId, 3)
  const units = map.ArmyItems.length
  for (const _ of [1, 2, 3]) {
    game.server.faults.slow('ARMY_PUT', 2)
    // No wait between the orders, so the later ones are placed before the first is answered. Each
    // has to keep clear of cells chosen for units that aren't on the map yet.
    map.PutRewardArmyDown(ItemId)
  }
  await game.wait(3)
  expect(map.ArmyItems.length).toBe(units + 3)
})

test('on the wrong ground a building from the bag is the server’s to refuse, and stays in the bag', async () => {
  const { game, map, user, heard, press, carry } = await site()
  const box = user.BuildBoxs[0]!
  // Taken out before the order, so that the later comparison is with the old number.
  const { Amount } = box
  map.BuildNewBuilding(box.ItemId, GRASS, true, box)
  await game.wait(0.1)
  const place = map.AddingItem!.Pos
  ;(await carry(press(place), place, WATER)).lift()
  await game.wait(0.1)
  expect(map.AddingItem!.PutEnable).toBe(false)
  // The button works although the place is marked as unfit. For a building from the bag the
  // request is sent all the same, and the refusal has to leave the amount as it was.
  game.tap('BtnSure')
  await game.wait(0.5)
  expect([heard, user.BuildBoxs[0]!.Amount]).toEqual([['Build_ByBox'], Amount])
  expect(game.screenTexts()).toContain('It doesn’t fit here')
})

test('a unit finds the free cell nearest to its building', async () => {
  const { map } = await site()
  const pos = map.GetFreePosForArmy(14026, TANK)
  // From 14026 to 13025 is one step down in both x and y, the cell diagonally next to it, and no
  // unit stands there.
  expect([pos, map.getArmyItemByPosIdx(pos)]).toEqual([13025, null])
})
