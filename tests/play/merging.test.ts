/*
 * Plays merging on the home island from the finger to the server and back. The tests begin with
 * island(), pick items by place number, and move them with drag, which leaves the finger down, or
 * drop, which needs no lift afterwards. Between the steps game.wait lets game time pass, because
 * preview, request and result come one after another. A test changes the town by altering a server
 * record and pushing it, then reads the outcome from the map, the item nodes and the list of
 * requests heard.
 */
import { expect, test } from 'vitest'
import { ArmyState } from '@/data/home/ArmyData'
import { rowOf } from '@/features/home/merging/rowOf'
import type { RequestName } from '@/net/ids'
import { island } from './island'

// In the lived-in town: two equal houses, three equal tanks in a row, and a place beside them.
const [HOUSE, TWIN] = [10026, 14026]
/**
 * A place number is x times 1000 plus y: 17029 is x 17, y 29. So each tank stands one step in x
 * and one in y from its neighbour.
 */
const TANKS = [17029, 18030, 19031] as const
/** A house there touches both. */
const BETWEEN = 12024
/**
 * The next level has the next id: two of 1705 become 1706, which the screen calls "House (Lv.6)".
 */
const HOUSE_LEVEL = 1705
const TANK = 10006
/**
 * What standing() reports where a tank has gone: with no unit there, it falls through to the
 * building item below.
 */
const FLOOR = 4001

/** What is there now, by the table's ids. */
const standing = ({ map }: Awaited<ReturnType<typeof island>>, ...places: number[]) =>
  places.map(pos => map.getArmyItemByPosIdx(pos)?.ItemId ?? map.getBuildItemByPosIdx(pos)?.ItemId)

test('the partner shows what the two would become, and the drop makes them that', async () => {
  const play = await island()
  const { game, at, drag, placesOf, heard } = play
  const [house, twin] = [at(HOUSE), at(TWIN)]
  const finger = await drag(HOUSE, TWIN)
  await game.wait(0.5)
  expect(game.screenTexts()).toContain('House (Lv.6)')
  // While the preview is up the dragged house is invisible, and its partner stays active to carry
  // the picture of the result.
  expect([house.node.opacity, twin.ItemNode.active]).toEqual([0, true])
  finger.lift()
  expect(house.node.opacity).toBe(255)
  // The request leaves between 0.3 and 0.5 seconds after the lift. Both waits are needed to pin
  // that down: nothing is heard after the first, one request after the second.
  await game.wait(0.3)
  expect(heard).toEqual([])
  await game.wait(0.2)
  expect(heard).toEqual(['BUILDING_BATCH_MERGE'])
  // The partner's place gets the result and the dragged item is destroyed. A reference to the
  // dragged one is dead from here on, while the partner's can still be used.
  expect([standing(play, HOUSE, TWIN), house.isValid]).toEqual([[undefined, HOUSE_LEVEL + 1], false])
  await game.wait(1)
  expect([placesOf(twin), twin.node.scale, twin.SelectEnable]).toEqual([[TWIN, TWIN, TWIN], 1, true])
})

test('the dragged item shows itself at each new cell, also over the same partner, and the signs stay bright', async () => {
  const { game, map, at, drag, carry } = await island()
  const house = at(HOUSE)
  const finger = await drag(HOUSE, TWIN)
  await game.wait(0.6)
  expect(house.node.opacity).toBe(0)
  const cell = house.Pos
  // Moves in small steps until the house enters another cell, at most 20 times. No time passes
  // after the step that changes the cell, so the next check sees the house at the very moment it
  // reappears.
  for (let step = 0; step < 20 && house.Pos === cell; step++) {
    finger.move(7, 5)
    if (house.Pos === cell) await game.wait(0.05)
  }
  expect([house.MergeTargetID, house.node.opacity, map.vnBuildingUINode.opacity]).toEqual([
    at(TWIN).ID,
    255,
    255,
  ])
  // The finger rests over the same partner, and the preview comes back without a new target.
  await game.wait(0.6)
  expect(house.node.opacity).toBe(0)
  ;(await carry(finger, TWIN, HOUSE)).lift()
})

test.each([
  ['the dragged house', HOUSE, TWIN],
  ['its partner', TWIN, HOUSE],
])('when the server takes %s away, the other one looks as before', async (_, taken, left) => {
  const { game, map, at, drag } = await island()
  const [gone, other] = [at(taken), at(left)]
  const finger = await drag(HOUSE, TWIN)
  await game.wait(0.6)
  // The building goes while the finger is still down, so the preview has to be undone in the
  // middle of a drag.
  game.push('DROP_BUILDING', { id: gone.ID })
  await game.wait(0.2)
  expect([other.ItemNode.active, other.node.opacity, other.DragCanMerge]).toEqual([true, 255, false])
  expect(game.screenTexts()).not.toContain('House (Lv.6)')
  // Lifting after one of the pair has gone must not start a merge or leave a green sign behind.
  finger.lift()
  await game.wait(1)
  expect(map.BuildingItems.filter(({ GreenNode }) => GreenNode?.active)).toEqual([])
})

test.each([
  { name: 'a ruin', state: { broken: 1 } },
  { name: 'a building site', state: { state: 0 } },
])('$name that merges with a house becomes whole, and goes on earning', async ({ state }) => {
  const play = await island()
  const { game, client, at, drop } = play
  // Object.assign alters the server's own record, and the same object is then pushed. Client and
  // server therefore agree on the ruin or the site before the merge is asked for.
  const twin = Object.assign(game.island.buildings.get(Number(at(TWIN).ID))!, state, { proTime: 0 })
  game.push('PUSH_BUILDING', twin)
  await game.wait(0.5)
  await drop(HOUSE, TWIN)
  await game.wait(1.5)
  expect(standing(play, HOUSE, TWIN)).toEqual([undefined, HOUSE_LEVEL + 1])
  const { Broken, ProductTime, State, Data } = client.DATA.UserData.getBuildingByPosId(TWIN)!
  // The result must not inherit the twin's condition: broken goes from 1 to 0, the state reaches
  // the full tap_count, and the production time that was set to 0 runs again.
  expect([Broken, State, ProductTime > 0]).toEqual([0, Data.tap_count, true])
})

test('a whole row merges at once: of three one is left over, and that is the one that was dragged', async () => {
  const play = await island()
  const { game, at, drop } = play
  const dragged = at(TANKS[2])
  await drop(TANKS[2], TANKS[1])
  await game.wait(1.5)
  // Three tanks give one pair and one over. The pair becomes TANK + 1 at the partner's place, the
  // dragged tank returns to its own, and the first place is empty.
  expect(standing(play, ...TANKS)).toEqual([FLOOR, TANK + 1, TANK])
  expect([dragged.node.opacity, dragged.merging]).toEqual([255, false])
})

test('a unit in the hospital is left alone, and its neighbours merge', async () => {
  const play = await island()
  const { game, at, drop } = play
  const patient = game.island.units.get(Number(at(TANKS[0]).ID))!
  patient.state = ArmyState.Hospital
  game.push('ARMY_INFO_LIST', { updateArmys: [patient] })
  await game.wait(0.2)
  await drop(TANKS[2], TANKS[1])
  await game.wait(1.5)
  // Without the patient only two can merge, so none is left over: the dragged tank's place is
  // empty and the patient stands where it was.
  expect(standing(play, ...TANKS)).toEqual([TANK, TANK + 1, FLOOR])
})

test('a unit hides behind what it would become', async () => {
  const { game, at, drag } = await island()
  const partner = at(TANKS[1])
  const finger = await drag(TANKS[2], TANKS[1])
  await game.wait(0.5)
  // Here the partner's own node is switched off during the preview, unlike a house's, so it has to
  // be switched on again after the merge.
  expect(partner.ItemNode.active).toBe(false)
  finger.lift()
  await game.wait(1)
  expect(partner.ItemNode.active).toBe(true)
})

/**
 * Ids from here on no longer fit in 32 bits.
 */
const LONG = 2 ** 32

test.each([
  ['the one with the lower id', [17, 9], 9],
  ['among long ids, the one that it touches first', [LONG + 1, LONG], LONG + 1],
])('of two twins that an item covers alike, the partner is %s', async (_, ids, partner) => {
  const { game, map, at } = await island()
  const [house, twin] = [at(HOUSE), at(TWIN)]
  const record = game.island.buildings.get(Number(house.ID))!
  // The old twin must go first, or it would be a third candidate beside the two that are pushed
  // below.
  game.push('DROP_BUILDING', { id: twin.ID })
  const places = [TWIN, BETWEEN]
  for (const [i, id] of ids.entries())
    game.push('PUSH_BUILDING', { ...record, id, x: Math.floor(places[i]! / 1000), y: places[i]! % 1000 })
  await game.wait(0.5)
  // Called without a finger, so that the order of the covered places is certain: TWIN first, then
  // BETWEEN.
  game.client.service('itemMerge').checkItemMerge(house, places)
  // Id 9 stands second, at BETWEEN, and still wins over 17. LONG + 1 stands first, at TWIN, and
  // wins although LONG is lower.
  expect([house.MergeTargetID, map.getBuildingItemById(String(partner))?.Pos]).toEqual([
    String(partner),
    places[ids.indexOf(partner)],
  ])
})

test('of a long chain fifty merge with the dragged one, and one fewer when it comes from elsewhere', async () => {
  const { game, map, at } = await island()
  const tank = game.island.units.get(Number(at(TANKS[0]).ID))!
  // The units go (0,0), (1,1), (0,2), (1,3) and so on, so that each touches the next by a corner
  // and all 60 form one chain.
  const zigzag = Array.from({ length: 60 }, (_, i) => ({ ...tank, id: 9000 + i, x: i % 2, y: i }))
  game.push('ARMY_INFO_LIST', { updateArmys: zigzag })
  await game.wait(0.2)
  const row = (partner: number, dragged: number) =>
    rowOf(map, map.getArmyItemByID(9000 + partner)!, map.getArmyItemByID(9000 + dragged)!)
  // Unit 0 is next to its partner 1, which gives 51 in the row. Unit 59 comes from the far end of
  // the chain, and the row has 50.
  expect([row(1, 0).length, row(0, 59).length]).toEqual([1 + 50, 1 + 49])
})

// Two houses of this level earn more than the one that they become.
const LATE = HOUSE_LEVEL + 1

test.each([
  { name: 'goes home when the finger sweeps on', seconds: 0.1, rests: 0, after: [LATE, LATE, LATE] },
  {
    name: 'goes home when a second finger zooms',
    seconds: 0.5,
    rests: 2,
    zooms: true,
    after: [LATE, LATE, LATE],
  },
  // The same way in the picture is a longer one for the hand.
  {
    name: 'goes home when the finger sweeps over a tablet',
    seconds: 0.5,
    rests: 0,
    width: 768,
    after: [LATE, LATE, LATE],
  },
  { name: 'merges with its twin alone at once', seconds: 0.5, rests: 0, after: [undefined, LATE, LATE + 1] },
  { name: 'takes the row along after a rest', seconds: 0.5, rests: 6, after: [LATE, undefined, LATE + 1] },
])('a late house $name', async ({ seconds, rests, zooms, width = 390, after }) => {
  const play = await island()
  const { game, at, drag } = play
  // The frame is set before the drag, because its width decides how long the same way is for the
  // hand.
  game.client.engine.screen.frame = { width, height: 692 }
  const pair = [HOUSE, TWIN].map(pos => game.island.buildings.get(Number(at(pos).ID))!)
  // The third house goes to x 12, y 24, which is BETWEEN, and thus touches both others. All three
  // get the late level.
  for (const record of [...pair, game.island.build({ id: LATE, x: 12, y: 24 })])
    game.push('PUSH_BUILDING', Object.assign(record, { buildingId: LATE }))
  await game.wait(1)
  const finger = await drag(HOUSE, TWIN, seconds)
  for (let i = 0; i < rests; i++) {
    // No finger is quite still.
    finger.move(i % 2 ? -3 : 3, 1)
    await game.wait(0.1)
  }
  // The second finger comes and goes while the first still holds the house.
  if (zooms) new game.client.engine.Finger({ x: 100, y: 600 }).move(-20, 0).lift()
  finger.lift()
  await game.wait(3)
  // In the order HOUSE, BETWEEN, TWIN. A merge of two empties HOUSE and spares BETWEEN; a merge of
  // the row uses up BETWEEN and sends the dragged house home as the one left over.
  expect(standing(play, HOUSE, BETWEEN, TWIN)).toEqual(after)
})

test('players who have not learned it merge two, whatever stands beside them', async () => {
  const play = await island()
  const { game, client, drop, heard } = play
  // Answers false for whatever function is asked about, which also changes the request: ARMY_MERGE
  // instead of a batch.
  client.DATA.UserData.ABFunctionOn = () => false
  await drop(TANKS[2], TANKS[1])
  await game.wait(1)
  expect(standing(play, ...TANKS)).toEqual([TANK, TANK + 1, FLOOR])
  expect(heard).toEqual(['ARMY_MERGE'])
})

test.each([
  ['refuse', false],
  ['fail', false],
  ['loseRequest', true],
  ['loseAnswer', true],
] as const)('a merge ends once, and nothing is lost (%s)', async (fault, merges) => {
  const play = await island()
  const { game, at, drop, placesOf } = play
  const [house, twin] = [at(HOUSE), at(TWIN)]
  // The fault is tied to the request for buildings, so the tanks dropped meanwhile merge
  // undisturbed.
  game.server.faults[fault]('BUILDING_BATCH_MERGE', '100474')
  await drop(HOUSE, TWIN)
  // Meanwhile the player goes on.
  await drop(TANKS[2], TANKS[1])
  await game.wait(60)
  // A lost request or a lost answer still ends in exactly one merge, level 1706. After a refusal
  // or a failure both houses stay at 1705.
  const after = merges ? [undefined, HOUSE_LEVEL + 1] : [HOUSE_LEVEL, HOUSE_LEVEL]
  expect(standing(play, HOUSE, TWIN, TANKS[1])).toEqual([...after, TANK + 1])
  expect([twin.merging, twin.SelectEnable, twin.node.opacity]).toEqual([false, true, 255])
  if (!merges) expect([placesOf(house), house.node.opacity]).toEqual([[HOUSE, HOUSE, HOUSE], 255])
})

test('what is too high for the player says why, and changes places instead', async () => {
  const play = await island()
  const { game, client, at, drop, placesOf, heard } = play
  const house = at(HOUSE)
  Object.defineProperty(client.DATA.UserData, 'Level', { value: 0 })
  client.DATA.UserData.ABFunctionOn = () => false
  await drop(HOUSE, TWIN)
  await game.wait(0.5)
  expect(game.screenTexts()).toContain('The next merge needs level 1')
  // Changing places may send requests of its own, so only names with MERGE in them are ruled out.
  expect([placesOf(house)[0], heard.filter((name: RequestName) => name.includes('MERGE'))]).toEqual([
    TWIN,
    [],
  ])
})

test('research sets a limit, and who has reached it learns what to do', async () => {
  const { game, client, at, drop, placesOf, heard } = await island()
  const house = at(HOUSE)
  // Two houses would become level 6, one above this limit.
  client.DATA.UserData.getMergeBuildingMaxLevel = () => 5
  await drop(HOUSE, TWIN)
  await game.wait(1)
  game.tap('ScienceLearnPanel/close')
  await game.wait(1)
  expect([placesOf(house), heard]).toEqual([[HOUSE, HOUSE, HOUSE], []])
  // With building 1901 gone, the same drop is answered with a text instead of the panel.
  game.push('DROP_BUILDING', { id: client.DATA.UserData.getBuildingByBuildingId(1901)!.Id })
  await drop(HOUSE, TWIN)
  await game.wait(0.5)
  expect(game.screenTexts()).toContain('Higher buildings need a laboratory first.')
})

test('the finger hears which two equal things lie closest together', async () => {
  const { client } = await island()
  const merge = client.service('itemMerge')
  // The tanks are equally far apart, 17029 from 18030 and 18030 from 19031, and the first pair is
  // returned. A level of which there is no pair gives an empty list.
  expect([merge.getMinDisDoubleItem(TANK, 0), merge.getMinDisDoubleItem(HOUSE_LEVEL + 2, 1)]).toEqual([
    [TANKS[0], TANKS[1]],
    [],
  ])
})
