/*
 * Runs a client against a local server on a populated home island and checks what a player's taps
 * set going there: harvests, training, and the jobs that one worker does in turn. All tests but
 * the last start with island(), whose helpers share the one game it has started. A test changes a
 * server record and pushes it, or plans a fault for a coming answer, then taps and lets the game's
 * clock run with game.wait. Order and durations count: a fault must be planned before the tap
 * whose request it is to meet, and many expectations look at a moment in the middle of a job.
 */
import { expect, test, vi } from 'vitest'
import { play } from '#/tests/play'
import * as GameDefine from '@/core/const/GameDefine'
import { ArmyState } from '@/data/home'
import type { BuildingItem } from '@/features/home/buildings/BuildingItem'
import type { TrainingMark } from '@/features/home/buildings/TrainingMark'
import type { HomeMap } from '@/features/home/map/HomeMap'
import type { ObstacleItem } from '@/features/home/obstacles/ObstacleItem'
import type { ArmyItem } from '@/features/home/units/ArmyItem'
import { RequestId, type RequestName } from '@/net/ids'
import { roofOf } from './island'

const { EnergyType } = GameDefine

type Item = BuildingItem | ArmyItem | ObstacleItem

/** A lived-in island, and a finger that finds everything on it. */
async function island() {
  const game = await play()
  const { client, server } = game
  const map = client.service('ui').HomeMap!
  // Leaves the map where it is, so the item must already be in sight, and returns without letting
  // time pass. That makes it fit for several taps at one moment; tap() brings the item into sight
  // first.
  const touch = (item: Item) => new client.engine.Finger(map.convertContainerToWorldPos(roofOf(item))).lift()
  const tap = async (item: Item) => {
    map.moveTo(roofOf(item), null, null, false)
    await game.wait(0.5)
    touch(item)
  }
  const building = (id: number) => map.getBuildingItemByItemId(id)!
  // Changes the server's own record and pushes that same record, so that server and map agree
  // about the ruin. With a push alone the server would still hold an intact building when the
  // repair is requested.
  const ruin = (id: number) => {
    const record = [...game.island.buildings.values()].find(one => one.buildingId === id)!
    record.broken = 1
    game.push('PUSH_BUILDING', record)
    return building(id)
  }
  /** How many requests of that name have reached the server. */
  const count = (name: RequestName) => {
    // Wraps the answer that is registered now, so call this before the requests that should count.
    // A refusal planned in server.faults doesn't get here: the harvest test has one refused and
    // one granted request and expects 1.
    const answer = server.answers.get(name)!
    const heard = { times: 0 }
    server.answers.set(name, call => {
      heard.times++
      return answer(call)
    })
    // The object and not the number, so that a test reads the count as it stands later.
    return heard
  }
  return { game, client, map, user: client.DATA.UserData, touch, tap, building, ruin, count }
}

/**
 * A mark that the item doesn't have counts as hidden.
 */
const isShown = (item: BuildingItem, mark: 'ProductComplete' | 'BrokenNode' | 'ProductingNode') =>
  item[mark]?.activeInHierarchy ?? false

/**
 * Both conditions are needed: the obstacle is of type 1, and its place is among the free points in
 * the player's store. The second parameter takes UserData as it is.
 */
const clearable = (map: HomeMap, { HomeFreePoints }: { HomeFreePoints: ReadonlySet<number> }) =>
  map.ObstacleItems.filter(
    ({ ObstacleData, PointData }) => ObstacleData!.type === 1 && HomeFreePoints.has(PointData!.PosId),
  )

test('a tap harvests a house once, and a refusal leaves the coins where they are', async () => {
  const { game, user, touch, tap, building, count } = await island()
  const house = building(1708)
  const coins = user.Resource.Coin
  const orders = count('GET_ORDER')
  await game.wait(0.2)
  expect(isShown(house, 'ProductComplete')).toBe(true)

  game.server.faults.refuse('GET_ORDER', '100474')
  await tap(house)
  // No time has passed since the touch, so the mark goes before any answer. The refusal must bring
  // it back, which the next expectation checks half a second later.
  expect(isShown(house, 'ProductComplete')).toBe(false)
  await game.wait(0.5)
  expect([isShown(house, 'ProductComplete'), user.Resource.Coin]).toEqual([true, coins])

  // Impatient.
  touch(house)
  // Comes before the answer to the touch above. The two together may send only one request, hence
  // the count of 1 below.
  touch(house)
  await game.wait(0.5)
  expect([orders.times, house._protuctSt, isShown(house, 'ProductComplete')]).toEqual([1, 1, false])
  expect(user.Resource.Coin - coins).toBeGreaterThanOrEqual(house.ItemData!.para)
})

test('while the collector works, houses go on by themselves and it keeps their coins for the player', async () => {
  const { game, client, map, user, tap, building } = await island()
  const [collector, house] = [building(1801), building(1708)]
  // Sent directly instead of through the collector's buttons; the rest of the test needs only that
  // it is at work.
  client.NET.send(RequestId.BUILD_ORDER, { id: collector.ID })
  await game.wait(1.5)
  expect([collector.waitingCoins > 0, house._protuctSt, isShown(house, 'ProductComplete')]).toEqual([
    true,
    1,
    false,
  ])
  const [coins, first] = [user.Resource.Coin, collector.waitingCoins]
  await game.wait(130)
  // 130 seconds are enough for two more harvests at least. They must show in the collector's
  // waiting coins, while the player's own coins stay as they were.
  expect(collector.waitingCoins - first).toBeGreaterThanOrEqual(2 * house.ItemData!.para)
  expect([house._protuctSt, user.Resource.Coin]).toEqual([1, coins])

  // The second entry names a collector that isn't on the map. The push as a whole must still be
  // taken, and the first entry must have its effect.
  const collect = [
    { collectorid: collector.ID, buildingid: house.ID, reward: { resource: { coin: 50 } } },
    { collectorid: 'gone', buildingid: house.ID, reward: { resource: { coin: 50 } } },
  ]
  game.push('PUSH_AutoCollect', { buildings: [], collect })
  // The icon beats when the coins have arrived.
  await game.wait(1.87)
  // The scale is above 1 only during a beat, so this depends on the exact wait before it.
  expect(collector.CollectIcon!.scaleX).toBeGreaterThan(1)

  // With nothing to harvest, the tap selects the house. So the collector's coins are fetched below
  // while another building is held.
  await tap(house)
  expect(house.Holding).toBe(true)
  map.moveTo(roofOf(collector), null, null, false)
  await game.wait(0.5)
  client.engine.tap(collector.CoinCollectNode!.find('ItemName')!)
  await game.wait(0.5)
  // More than the first reading, because coins went on gathering during the 130 seconds. Fetching
  // them empties the collector but doesn't stop it: its node is still active.
  expect(user.Resource.Coin - coins).toBeGreaterThan(first)
  expect([collector.waitingCoins, collector.AutoCollectNode?.active]).toEqual([0, true])
})

test('the worker repairs ruins one after another; where it fails, he goes on and the ruin stays', async () => {
  const { game, user, tap, ruin } = await island()
  const [lab, hospital] = [ruin(1901), ruin(2101)]
  await game.wait(0.2)
  expect([isShown(lab, 'BrokenNode'), lab._ModelFilePath]).toEqual([
    true,
    'ko_prefab/building/building_keyanzhongxin_broken',
  ])
  const coins = user.Resource.Coin
  // Meets one request only, the first. The laboratory is tapped first and gets it; the hospital's
  // repair then goes through.
  game.server.faults.refuse('BUILD_REPAIR', '100474')
  await tap(lab)
  await tap(hospital)
  await game.wait(6)
  expect([lab, hospital].map(({ BuildingData }) => BuildingData?.Broken)).toEqual([1, 0])
  expect([isShown(lab, 'BrokenNode'), isShown(hospital, 'BrokenNode')]).toEqual([true, false])
  expect(hospital._ModelFilePath).toBe('ko_prefab/building/building_xiuligongchang')
  // Exactly one repair is paid for. If the refused one cost anything, the difference would be
  // larger.
  expect(coins - user.Resource.Coin).toBe(hospital.ItemData!.repair_cost_coin)
})

test('a late answer ends no other job', async () => {
  const { game, client, map, user, tap, ruin, count } = await island()
  const lab = ruin(1901)
  const repairs = count('BUILD_REPAIR')
  // Counted from the first move of the map, the touch is at 0.5 seconds and the request is out by
  // 3.5, so its answer comes between 5.5 and 8.5. The rock is touched at 4 and watched until 12.5:
  // the late answer falls into the rock's job.
  game.server.faults.delay('BUILD_REPAIR', 5)
  await tap(lab)
  await game.wait(3)
  expect([repairs.times, lab.BuildingData?.Broken]).toEqual([1, 0])
  // Frees the worker while the repair is still unanswered; the rock is then a job of its own,
  // which that answer must not end.
  client.service('workerJobs').stopWork()
  const rock = clearable(map, user)[0]!
  await tap(rock)
  await game.wait(3.5)
  expect([rock.state, rock.animeStateNode?.active]).toEqual([2, true])
  await game.wait(5)
  expect(rock.isLive()).toBe(false)
})

test('the worker puts a new building up in steps, each for some energy', async () => {
  const { game, user, tap, building } = await island()
  const academy = building(2601)
  const record = [...game.island.buildings.values()].find(({ buildingId }) => buildingId === 2601)!
  // Puts the finished building back to its first step, on the server and, by the push, on the map.
  record.state = 0
  game.push('PUSH_BUILDING', record)
  const energy = user.getEnergy(EnergyType.Action)!.Point
  // One tap, one step: the building goes from 0 to 3, and the three steps together cost 6 energy.
  for (const state of [1, 2, 3]) {
    await tap(academy)
    await game.wait(4)
    expect(academy.BuildingData?.State).toBe(state)
  }
  expect(energy - user.getEnergy(EnergyType.Action)!.Point).toBe(6)
  // Sets the energy in the client's store only. The building needs to go back to 0 as well, or
  // there would be no step left to ask for.
  user.setEnergy(EnergyType.Action, 0)
  record.state = 0
  game.push('PUSH_BUILDING', record)
  await tap(academy)
  await game.wait(0.5)
  expect(game.screenTexts()).toContain('No energy left. The worker needs a break')
})

test('the price of a unit flashes red twice when it is paid, and is black before and after', async () => {
  const { game, client, tap, building } = await island()
  const barracks = building(1043)
  await tap(barracks)
  await game.wait(0.2)
  const { cost } = barracks.ProductingNode!.getComponent('TrainingMark') as TrainingMark
  const seen = [cost.node.color.toHex()]
  client.engine.tap(barracks.ProductingNode!)
  // Twenty samples a tenth of a second apart, after the one from before the tap. A flash that
  // fitted between two samples would be missed.
  for (let tenths = 0; tenths < 20; tenths++) {
    await game.wait(0.1)
    seen.push(cost.node.color.toHex())
  }
  // Reads the two digits after the # as the red part: '#000000' gives 0 and is not red, a colour
  // starting with '#ff' gives 255 and is.
  const isRed = seen.map(color => Number.parseInt(color.slice(1, 3), 16) > 127)
  // Counts the changes to red, not the red samples: false, true, true, false, true makes 2. A red
  // first sample would count too, since there is nothing before it.
  const flashes = isRed.filter((red, i) => red && !isRed[i - 1]).length
  expect([flashes, seen[0], seen.at(-1)]).toEqual([2, '#000000', '#000000'])
})

test('idle barracks of the best level keep their bubble while they are selected', async () => {
  const { game, map, tap, user } = await island()
  const best = map.BuildingItems.find(
    item => item.isArmyBuilding && item.ItemData!.level === user.getBuildingMaxLevel(item.GroupId),
  )!
  // The bubble takes a while to appear over idle barracks; after 7 seconds it must be there.
  await game.wait(7)
  const isSeen = () => best.BuildingFreeNode?.activeInHierarchy
  expect(isSeen()).toBe(true)
  await tap(best)
  await game.wait(0.5)
  expect([best.Holding, isSeen()]).toEqual([true, true])
})

test('the bubble of idle barracks stands for them, except while the player places a building', async () => {
  const { game, client, map, user } = await island()
  const best = map.BuildingItems.find(
    item => item.isArmyBuilding && item.ItemData!.level === user.getBuildingMaxLevel(item.GroupId),
  )!
  const isPickedByBubble = async () => {
    await game.wait(7)
    map.moveTo(roofOf(best), null, null, false)
    await game.wait(0.5)
    client.engine.tap(best.BuildingFreeNode!)
    return best.Holding
  }
  expect(await isPickedByBubble()).toBe(true)
  // The barracks are still held from the first pick, so the false below also means that placing a
  // building has let go of them. AddingItem is read after the tap on the bubble, which must not
  // end the placing.
  map.BuildNewBuilding(1701, 12024, true)
  expect([await isPickedByBubble(), map.AddingItem !== null]).toEqual([false, true])
})

test('barracks train a unit beside them, and want coins for it', async () => {
  const { game, client, map, user, tap, building } = await island()
  const barracks = building(1043)
  const units = map.ArmyItems.length
  await tap(barracks)
  await game.wait(0.2)
  expect([barracks.Holding, isShown(barracks, 'ProductingNode')]).toEqual([true, true])
  expect(game.screenTexts().filter(text => text.startsWith('-'))).toHaveLength(1)
  client.engine.tap(barracks.ProductingNode!)
  await game.wait(0.5)
  // A new unit is added at the end of the list. It is translucent, with opacity 130, until its
  // training is over, and then has 255.
  const unit = map.ArmyItems.at(-1)!
  expect([map.ArmyItems.length - units, unit.isProducing, unit.ItemNode.opacity]).toEqual([1, true, 130])
  await game.wait(barracks.ItemData!.produce_time + 15)
  expect([unit.Normal, unit.ItemNode.opacity, barracks._protuctSt]).toEqual([true, 255, 0])

  // One coin short is the nearest case that must fail; the number of units then stays at the one
  // trained above.
  user.Resource.Coin = barracks.ItemData!.produce_coin - 1
  client.engine.tap(barracks.ProductingNode!)
  await game.wait(0.5)
  expect(map.ArmyItems.length - units).toBe(1)
})

test('the worker mends an injured unit after a tap on its plaster', async () => {
  const { client, game, map } = await island()
  const unit = map.ArmyItems.find(({ Injured }) => Injured)!
  const figure = unit.ItemNode.children[0]!
  // Noted before the tap, to show a moment later that the injured figure has neither been squeezed
  // nor lifted by it.
  const { scaleX, scaleY, y } = figure
  client.engine.tap(unit.NodeByKey('ArmyInjuredNode')!)
  await game.wait(0.1)
  // Only others hop.
  expect([figure.scaleX, figure.scaleY, figure.y]).toEqual([scaleX, scaleY, y])
  await game.wait(4.5)
  expect([unit.Injured, unit.Normal]).toEqual([false, true])
})

test('on a slow line another plaster may be tapped while the first tap still heals everybody', async () => {
  const { client, game, map } = await island()
  const { Injured: state, Normal } = ArmyState
  // Object.assign changes the server's own record, and `state` holds the value of Injured here.
  // With the unit that is hurt from the start this makes two.
  game.push('PUSH_ARMY', Object.assign(game.island.troops.find(unit => unit.state === Normal)!, { state }))
  await game.wait(0.1)
  // Picked once, so that the units stay in the list after they are healed.
  const hurt = map.ArmyItems.filter(({ Injured }) => Injured)
  game.server.faults.stall('ARMY_HELP_ALL', 4)
  for (const unit of hurt) {
    client.engine.tap(unit.NodeByKey('ArmyInjuredNode')!)
    await game.wait(2.5)
  }
  expect(hurt.map(({ Injured }) => Injured)).toEqual([true, true])
  // Both were still hurt 5 seconds after the first tap. By 6.5 the stalled answer must have healed
  // both, and the second tap must not have led to a complaint.
  await game.wait(1.5)
  expect(hurt.map(({ Injured }) => Injured)).toEqual([false, false])
  expect(game.screenTexts()).not.toContain('That has just changed. Take another look.')
})

test('a unit that another player has hurt gets up by itself, and the worker says when', async () => {
  const { client, game, map } = await island()
  const { onServer, player } = game
  const unit = map.ArmyItems.find(({ Injured }) => Injured)!
  const record = game.island.units.get(Number(unit.ID))!
  // Changes the server's record alone; no push follows, so the map isn't told.
  for (const one of game.island.buildings.values()) if (one.buildingId === 2101) one.broken = 1
  onServer.admit(player, [record])
  client.engine.tap(unit.NodeByKey('ArmyInjuredNode')!)
  await game.wait(2.5)
  expect([unit.Injured, game.screenTexts().some(text => text.startsWith('Badly hurt'))]).toEqual([true, true])
  // Nobody taps any more: the unit must be well one second after the rest of the time that the
  // server gives for it.
  await game.wait(onServer.restOf(player, record) + 1)
  expect([unit.Normal, game.errors]).toEqual([true, []])
})

test('every tap helps to clear an obstacle; what was called off or refused stays', async () => {
  const { game, map, user, touch, tap, count } = await island()
  const [first, second] = clearable(map, user) as [ObstacleItem, ObstacleItem]
  const clearings = count('RemoveHomeObstaclePoint')
  await tap(first)
  await tap(second)
  // The first tap on the second obstacle lines it up behind the first, and this one calls it off.
  // Its state is therefore 0 below, while the first is being worked on with state 2.
  touch(second)
  const depth = first.node.zIndex
  await game.wait(2)
  expect([first.state, second.state, first.animeStateNode?.active]).toEqual([2, 0, true])
  game.server.faults.refuse('RemoveHomeObstaclePoint', '100474')
  // Each touch shortens the work. In the test of the late answer a rock is still being cleared 3.5
  // seconds after its tap; here the request is out and refused within 2.8.
  for (let i = 0; i < 5; i++) touch(first)
  await game.wait(0.3)
  expect([first.state, first.animeStateNode?.active, first.node.zIndex]).toEqual([0, false, depth])

  await tap(first)
  await game.wait(10)
  expect([clearings.times, first.isLive(), second.isLive()]).toEqual([1, false, true])
  expect(user.HomeObstaclePoints.has(first.PointData!.PosId)).toBe(false)
})

test('a building shows its own figure from the start, behind a scaffold until it is done', async () => {
  const { game, building } = await island()
  const academy = building(2601)
  const record = [...game.island.buildings.values()].find(one => one.buildingId === 2601)!
  const [figure] = academy.ItemNode.children
  const scaffoldAt = async (state: number) => {
    // Pushes a copy, so the server's own record keeps its state.
    game.push('PUSH_BUILDING', { ...record, state })
    await game.wait(0.2)
    return figure!.find('building_scaffold')?.active ?? false
  }
  expect([await scaffoldAt(0), await scaffoldAt(2), await scaffoldAt(3)]).toEqual([true, true, false])
  // Still a single child: the pushes have not added a second figure.
  expect(academy.ItemNode.children).toEqual([figure])
})

test('of the buttons over buildings only a few sound', async () => {
  const game = await play({ player: 'rich' })
  const ui = game.client.service('ui')
  const played = vi.spyOn(game.client.service('sound'), 'playClip')
  const soundsOf = async (id: number, button: string) => {
    ui.HomeMap!.moveTo(ui.HomeMap!.getBuildingItemByItemId(id)!.node.position, null, null, false)
    await game.wait(0.5)
    // Forgets what sounded on the way to the building. The number is also read before the panels
    // close, so that only the press counts.
    played.mockClear()
    await game.press(button)
    const { length } = played.mock.calls
    ui.CloseAllUI()
    await game.wait(0.5)
    return length
  }
  expect(await soundsOf(2101, 'BtnHospital')).toBe(1)
  expect(await soundsOf(2301, 'BtnArmyEnhance')).toBe(1)
  expect(await soundsOf(2601, 'BtnHero')).toBe(0)
  expect(await soundsOf(1901, 'BtnScience')).toBe(0)
})
