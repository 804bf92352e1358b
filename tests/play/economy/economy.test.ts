/*
 * Plays through the panels of the town's buildings: training, healing, storing and merging units,
 * and shaking, improving or recycling what else stands there. A test usually opens a panel with
 * `tapMark`, presses its buttons and confirms payments with `agree`. Results are read from the
 * client's data and, for units, also from `game.island`, the server's side. Amounts of gold and
 * prices are taken before the press, because the presses change them, and `holdNo` removes
 * speed-up items where gold is to be offered.
 */
import { expect, test, vi } from 'vitest'
import { ITEM, SIZES } from '#/content/tables/goods/ids'
import { type Game, play } from '#/tests/play'
import { ArmyState } from '@/data/home'
import { held, hold } from '../bag/holding'
import { tapItem } from '../island'
import { agree, goldOf, tapMark } from './buildings'

const [FACTORY, COLLECTOR, HOSPITAL, TREE, MALL, STORE] = [1040, 1800, 2100, 2200, 2400, 2700]

/**
 * Filters the client's units anew at each call, so the result must be asked for again after a
 * change.
 */
const inState = (game: Game, state: ArmyState) =>
  game.client.DATA.UserData.Armys.filter(unit => unit.State === state)
const stored = (game: Game) => game.client.DATA.UserData.Armys.filter(unit => unit.isStored)

/**
 * A kind of speed-up item has two sizes with consecutive ids. Both have to go, or the panel would
 * still offer items.
 */
async function holdNo(game: Game, sizes: number) {
  for (const size of [0, 1]) await hold(game, sizes + size, 0)
}

test('training is shortened with items, and finished for gold as it was priced at the press', async () => {
  const game = await play({ player: 'rich' })
  const { NET, DATA, service } = game.client
  const factory = DATA.UserData.getBuildingArrayByBuildingGroup(FACTORY)[0]!
  const map = service('ui').HomeMap!
  // A free place packs x * 1000 + y, so 14026 is sent as x 14, y 26. The pause after each order
  // lets the unit take its place before the next free one is looked up.
  for (let i = 0; i < 4; i++) {
    const place = map.GetFreePosForArmy(factory.Pos, factory.Data.para)
    NET.send(101, { id: factory.Id, x: Math.floor(place / 1000), y: place % 1000 })
    await game.wait(0.2)
  }
  const training = () => inState(game, ArmyState.Producing).length
  await tapMark(game, FACTORY, 'BtnSpeedUpBuild')
  const items = held(game, SIZES.trainingSpeedup)
  // The items finish one of the four trainings, which leaves three.
  await game.press('ArmySpeedPopup/speedUp', 'SpeedCDPanel/plus', 'SpeedCDPanel/use')
  expect([training(), held(game, SIZES.trainingSpeedup) < items]).toEqual([3, true])

  // From here on the panel can offer only gold. The cancelled training then brings the count from
  // three to two.
  await holdNo(game, SIZES.trainingSpeedup)
  await game.wait(1)
  await game.press('TraineeCell/cancel')
  await agree(game)
  expect(training()).toBe(2)

  // The unit of the question is ready before the player agrees: the next one isn't bought in its place.
  const gold = goldOf(game)
  await game.press('ArmySpeedPopup/finish')
  // Waits with the question still open until a second after the unit is due. Time alone brings the
  // count from two to one, and the consent given afterwards may cost nothing.
  await game.wait(factory.ProductTime - DATA.ServerTime + 1)
  await agree(game)
  expect([training(), goldOf(game)]).toEqual([1, gold])

  // The price is read while the button still shows it. Although the answer gets lost, the gold
  // must go down by this price exactly once and the popup must close.
  const price = Number(game.text('finishAll/price'))
  game.server.faults.loseAnswer('ARMY_SPEED_ALL')
  await game.press('ArmySpeedPopup/finishAll')
  await agree(game)
  await game.wait(15)
  expect([training(), goldOf(game), game.client.screen.find('ArmySpeedPopup')]).toEqual([
    0,
    gold - price,
    undefined,
  ])
  expect(game.errors).toEqual([])
})

test('barracks offer to shorten a training while they are selected, and only until it ends', async () => {
  const game = await play({ player: 'rich' })
  const { DATA, EVENT, service } = game.client
  const item = service('ui').HomeMap!.getBuildingItemByBuildingGroup(FACTORY)!
  const isOffered = () => game.sees('BtnSpeedUpBuild')
  await tapItem(game, item)
  item.orderUnit(item.BuildingData!)
  await game.wait(1)
  await tapItem(game, item)
  expect(isOffered()).toBe(true)
  // The event alone takes the offer away, and tapping the barracks again brings it back.
  EVENT.emit('BaseItemHoldDown')
  expect(isOffered()).toBe(false)
  await tapItem(game, item)
  expect(isOffered()).toBe(true)
  // `Holding` is still true two seconds after the end, so the offer vanishes because the training
  // is over and not because the barracks were deselected.
  await game.wait(item.BuildingData!.ProductTime - DATA.ServerTime + 2)
  expect([item.Holding, isOffered()]).toEqual([true, false])
})

test('the list of trainings selects its unit whenever it is made anew, and ends with the last', async () => {
  const game = await play({ player: 'rich' })
  const { NET, DATA, service, screen } = game.client
  const factory = DATA.UserData.getBuildingArrayByBuildingGroup(FACTORY)[0]!
  for (let i = 0; i < 3; i++) {
    const place = service('ui').HomeMap!.GetFreePosForArmy(factory.Pos, factory.Data.para)
    NET.send(101, { id: factory.Id, x: Math.floor(place / 1000), y: place % 1000 })
    await game.wait(0.2)
  }
  await holdNo(game, SIZES.trainingSpeedup)
  // The popup is opened for the second order, which is index 1 among three cells.
  const [, second] = factory.CurProductIds
  // Inactive cells are left out, and without a popup the list is empty. `selected` gives an index
  // among the visible cells, or -1 if none is marked.
  const cells = () =>
    screen.find('ArmySpeedPopup/content')?.children.filter(({ activeInHierarchy }) => activeInHierarchy) ?? []
  const selected = () => cells().findIndex(cell => cell.getComponent<any>('TraineeCell').select.active)

  service('ui').OpenUI('ArmySpeedPopup', second!)
  // Looks every 0.02 seconds to catch the popup just as it appears, before its cells are made. At
  // that moment there may be no button to finish either.
  while (!game.sees('ArmySpeedPopup')) await game.wait(0.02)
  expect([cells().length, game.sees('ArmySpeedPopup/finish')]).toEqual([0, false])
  await game.wait(1)
  expect([cells().length, selected(), game.sees('ArmySpeedPopup/finish')]).toEqual([3, 1, true])
  game.client.engine.tap(cells()[2]!.find('touch')!)
  expect(selected()).toBe(2)
  // The first unit is ready and leaves the list. The third had been tapped, but the list made anew
  // selects the popup's own unit again, the second, which has moved up to index 0.
  await game.wait(factory.ProductTime - DATA.ServerTime + 1.5)
  expect([cells().length, selected()]).toEqual([2, 0])

  // The question names the button's price, also when a unit of the list is ready.
  factory.ProductTime = DATA.ServerTime - 5
  // The orders are now overdue by the client's clock, and the list gets time to refresh before its
  // price is read and compared with the question.
  await game.wait(1.5)
  const price = game.text('finishAll/price')
  await game.press('finishAll')
  expect(game.screenTexts()).toContain(`Spend ${price} gold?`)
  service('ui').CloseUI('ConfirmPanel')
  await game.wait(0.5)

  // A unit whose time is up costs 1 gold until the server hands it over. Then the last figures stay.
  service('ui').OpenUI('SpeedCDPanel', { speedUpType: 0, buildingId: factory.Id, armyId: second! })
  await game.wait(1)
  factory.ProductTime = DATA.ServerTime - 5
  await game.wait(1)
  expect(game.text('SpeedCDPanel/finish')).toContain('1')
  // With no orders left, the button to finish goes away and the popup with the list closes.
  factory.CurProductIds = []
  await game.wait(1)
  expect([game.sees('SpeedCDPanel/finish'), game.isOpen('ArmySpeedPopup')]).toEqual([false, false])
  expect(game.errors).toEqual([])
})

test('the wounded are healed by items, gold and time, and the hospital gets another bed', async () => {
  const game = await play({ player: 'rich' })
  const patients = () => inState(game, ArmyState.Hospital).length
  await tapMark(game, HOSPITAL, 'BtnHospital')
  expect([patients(), game.text('counter')]).toEqual([2, expect.stringContaining(': 2/')])

  // The fault hits a single request: the first press may not claim that all are being treated, and
  // the next one goes through.
  game.server.faults.refuse('ARMY_HEAL_LIST', '100086')
  await game.press('startAll')
  expect(game.screenTexts()).not.toContain('All are being treated')
  // `minus` lowers the number of items before they are used, and one of the two patients is
  // healed.
  await game.press('startAll', 'speedUpAll', 'SpeedCDPanel/minus', 'SpeedCDPanel/use')
  expect(patients()).toBe(1)

  // A selected heal keeps the way that it was offered with: items here, then gold.
  await game.press('NHospitalPanelCell/progress')
  await holdNo(game, SIZES.healingSpeedup)
  expect([game.sees('NHospitalPanel/speedUp'), game.sees('NHospitalPanel/finish')]).toEqual([true, false])
  await game.press('NHospitalPanelCell/progress')
  expect([game.sees('NHospitalPanel/speedUp'), game.sees('NHospitalPanel/finish')]).toEqual([false, true])
  const [gold, price] = [goldOf(game), Number(game.text('finishAll/price'))]
  await game.press('finishAll')
  expect([patients(), goldOf(game)]).toEqual([0, gold - price])

  const beds = () => game.client.DATA.UserData.getOrderQueuesByType(1).length
  const before = beds()
  await game.press('NHospitalPanel/forSale')
  expect(game.sees('NHospitalPanel/selected')).toBe(true)
  await game.press('addQueue', 'buyForGold')
  await agree(game)
  expect(game.sees('NHospitalPanel/selected')).toBe(false)
  // The first bed was paid in gold, the second takes both of these items. Beds therefore rise by 2
  // and the items fall to 0, while the gold ends below `gold - price`, which covered only the
  // healing.
  await hold(game, ITEM.hospitalQueue, 2)
  await game.press('addQueue', 'HostipalLearnPanel/buy')
  expect([beds(), held(game, ITEM.hospitalQueue), goldOf(game) < gold - price]).toEqual([before + 2, 0, true])

  game.onServer.admit(game.player, [game.island.troops[0]!])
  await game.wait(0.2)
  await game.press('NHospitalPanelCell/waiting', 'start')
  // The end is moved to three seconds from now on the server, so the wait of five sees the heal
  // finish by time, without items or gold.
  game.onServer.endAt(game.player, game.onServer.wardsOf(game.player)[0]!, game.client.DATA.ServerTime + 3)
  await game.wait(5)
  expect([patients(), game.errors]).toEqual([0, []])
})

test('a warehouse is filled, merged by drag and all at once, and gives a unit back', async () => {
  const game = await play({ player: 'rich' })
  const { engine, screen, service } = game.client
  // Lists the levels of stored units that can fight, highest first; the wounded are left out, as
  // they take no part in merging.
  const levels = () =>
    stored(game)
      .filter(unit => unit.CanBattle)
      .map(({ Level }) => Level)
      .sort((a, b) => b - a)
  const slot = (index: number) => screen.find('WareHousePanel/content')!.children[index]!
  const closeNews = async () => {
    service('ui').CloseUI('UnLockPanelComponent')
    await game.wait(0.5)
  }
  await tapMark(game, STORE, 'BtnWareHorse')
  expect(levels()).toEqual([6, 6, 5, 5, 5, 4])

  // The two in hospital are the highest; a pair of level 6 follows.
  engine.press(slot(2).find('touch')!).move(30, 0).move(94, 0).lift()
  await game.wait(1)
  await closeNews()
  expect(levels()).toEqual([7, 5, 5, 5, 4])
  // The drag made one 7 of two 6s. Of the remaining 5, 5, 5, 4, one pair becomes a 6, which leaves
  // 7, 6, 5, 4. No two are equal then, so the next attempt finds nothing.
  await game.press('mergeAll')
  expect([game.text('used'), game.text('made')]).toEqual(['Lv.5 Lv.5', 'Lv.6'])
  await game.press('WareHouseMergePanel/merge')
  await closeNews()
  expect(levels()).toEqual([7, 6, 5, 4])
  await game.press('mergeAll')
  expect(game.screenTexts()).toContain('Nothing here to merge')

  // Twelve units fit in, and the rest stay on the map. Both counts are compared with the island's
  // total, so no unit may be lost or counted twice when one is put out again.
  await game.press('storeAll')
  const map = service('ui').HomeMap!
  const onMap = () => map.ArmyItems.length
  expect([stored(game).length, onMap()]).toEqual([12, game.island.units.size - 12])
  // Holding the finger still for a second selects the unit for actions such as `putOut`; moving it
  // would drag the unit instead.
  const finger = engine.press(slot(0).find('touch')!)
  await game.wait(1)
  finger.lift()
  await game.wait(0.5)
  await game.press('putOut')
  expect([stored(game).length, onMap()]).toEqual([11, game.island.units.size - 11])

  await hold(game, ITEM.warehouseSlot, 1)
  await game.press('WareHousePanel/forSale', 'WareHouseLearnPanel/buy')
  expect([slot(13).active, held(game, ITEM.warehouseSlot), game.errors]).toEqual([true, 0, []])
})

test('the unit that was picked up merges, though the list is sorted anew under the finger', async () => {
  const game = await play({ player: 'rich' })
  const { engine, screen } = game.client
  const slot = (index: number) => screen.find('WareHousePanel/content')!.children[index]!.find('touch')!
  // Goes from the cell's unit to the island's own record, not a copy, so `dragged.armyId` shows
  // the merge later on.
  const unitIn = (index: number) => {
    const cell = slot(index).parent!.getComponent('WareHousePanelCell')!
    return game.island.units.get(Number(Reflect.get(cell, '_ArmyData').Id))!
  }
  await tapMark(game, STORE, 'BtnWareHorse')
  const [dragged, twin, last] = [unitIn(2), unitIn(3), unitIn(7)]
  // A merge raises `armyId` by one. The unit of slot 7 is pushed with an id one higher still,
  // which sorts it ahead of the pair: the dragged unit slips from slot 2 to 3 and its twin from 3
  // to 4.
  const next = dragged.armyId + 1
  const finger = engine.press(slot(2)).move(30, 0)
  game.push('PUSH_ARMY', Object.assign(last, { armyId: next + 1 }))
  await game.wait(0.5)
  expect([unitIn(3), unitIn(4)]).toEqual([dragged, twin])
  // The boxes give the way from the slot where the finger went down to the twin's new slot. The
  // finger has already gone 30 of it: for a distance of 248 in x, 218 remain.
  const [from, to] = [engine.screenBox(slot(2)), engine.screenBox(slot(4))]
  finger.move(to.x - from.x - 30, to.y - from.y).lift()
  await game.wait(1)
  expect([dragged.armyId, game.island.units.has(Number(twin.id))]).toEqual([next, false])
})

test('a wounded unit is healed in its warehouse, and one that nobody needs is dismissed', async () => {
  const game = await play({ player: 'rich' })
  const { engine, screen } = game.client
  const { Id } = stored(game).find(({ CanBattle }) => CanBattle)!
  const unit = game.island.units.get(Number(Id))!
  game.push('PUSH_ARMY', Object.assign(unit, { state: ArmyState.Injured }))
  await tapMark(game, STORE, 'BtnWareHorse')
  // Finds the cell by the unit's id at each call, as a change of state may put the unit into
  // another slot.
  const touch = () => {
    const shown = screen.find('WareHousePanel/content')!.getComponentsInChildren('WareHousePanelCell')
    return shown.find(cell => Reflect.get(cell, '_ArmyData')?.Id === Id)!.node.find('touch')!
  }
  // A short tap on a wounded unit heals it; the long press below opens the choice to dismiss it.
  engine.tap(touch())
  await game.wait(1)
  expect([unit.state, stored(game).some(({ Injured }) => Injured)]).toEqual([ArmyState.Normal, false])

  const finger = engine.press(touch())
  await game.wait(1)
  finger.lift()
  await game.wait(0.5)
  // The button only asks. The unit must still be on the island until the player agrees, and then
  // be gone there and in the client's data.
  await game.press('delete')
  expect(game.island.units.has(Number(Id))).toBe(true)
  await agree(game)
  expect([game.island.units.has(Number(Id)), stored(game).some(one => one.Id === Id)]).toEqual([false, false])
})

test('the tree is shaken for free and for gold, the collector wound and improved, a decoration put away', async () => {
  const game = await play({ player: 'finished' })
  const { DATA, service } = game.client
  const { UserData } = DATA
  const leave = async () => {
    service('ui').CloseAllUI()
    await game.wait(0.5)
  }
  UserData.silence('SharkMoneyTreeLevelTip')
  await tapMark(game, TREE, 'BtnMoneyTree')
  const [coins, gold] = [UserData.Resource.Coin, goldOf(game)]
  // Of the four free presses the first is refused, so three count, and the shake for 10 gold makes
  // the fourth of the day.
  game.server.faults.refuse('ShakeMoneyTreeData', '100086')
  await game.press('shake', 'shake', 'shake', 'shake', 'shakeForGold')
  await agree(game)
  expect([game.text('times'), goldOf(game)]).toEqual([expect.stringContaining('Today 4/'), gold - 10])
  expect(UserData.Resource.Coin).toBeGreaterThanOrEqual(
    coins + 4 * UserData.sharkMoneyTreeData!.mutipleBaseValue,
  )
  await leave()

  // Where the player can pay, the next level is sold for money instead.
  vi.spyOn(service('exchange'), 'canPay', 'get').mockReturnValue(false)
  await tapMark(game, COLLECTOR, 'AutoCollectNode')
  await game.press('levelUp', 'buyForGold')
  await agree(game)
  expect(service('ui').CloseUI('ACLevelUpShowPanel', false)).toBe(true)
  await game.press('AutoCollectLevelUp/close', 'charge')
  // Of these 30 gold, 10 went for the shake and 20 for the collector.
  expect([UserData.CollectorSelfMultiple, goldOf(game)]).toEqual([2, gold - 30])
  // The clock runs on while the test waits, so up to ten seconds less than the full eight hours
  // are accepted.
  expect(game.text('AutoCollectTile/time')).toMatch(/08:00:00|07:59:5/)
  await leave()

  const fountains = () => UserData.getBuildingArrayByBuildingGroup(4140).length
  await tapMark(game, MALL, 'BtnTreasureBox')
  // The first two buttons are found by their text in the player's language. The fountain's name
  // has to be looked up before it is recycled, as no record of the group is left afterwards.
  await game.press(
    service('local').getText('102255'),
    service('local').getText(UserData.getBuildingArrayByBuildingGroup(4140)[0]!.Data.name),
    'details',
    'recycle',
  )
  expect([fountains(), game.errors]).toEqual([0, []])
})
