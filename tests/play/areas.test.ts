/*
 * Plays the conquest of land around the town: paying for an area, fighting its guards level by
 * level, and what the island shows before and afterwards. An area goes through a fixed course: a
 * tap opens its panel, the payment starts a war, and the last victory removes its tile, shows the
 * neighbours and brings new units. Nearly all tests start from coast(), which adds taps on areas
 * and a record of the important requests to the prepared island. Many checks depend on time,
 * because answers, animations and finger hints come seconds after the tap that causes them.
 */
import { expect, test, vi } from 'vitest'
import { play } from '#/tests/play'
import * as GameDefine from '@/core/const/GameDefine'
import { ArmyState } from '@/data/home'
import type { PveVsPanel } from '@/features/home/areas/PveVsPanel'
import type { UnLockTile } from '@/features/home/areas/UnLockTile'
import type { Movable } from '@/features/home/items/Movable'
import type { GuideData } from '@/features/tutorial/progress/GuideData'
import { fightWith, leaveResult, place, skipReplay } from './battle/fighting'
import { island, roofOf } from './island'

/** Beside the town: woods, what lies beyond them, and an area that is fought for already. */
const [WOODS, BEYOND, GUARDED] = [808, 809, 708]

/**
 * Builds a new island for the calling test, and returns its helpers together with those of
 * island(). The functions look at the live map at each call, so they can be used again after an
 * area has changed.
 */
async function coast() {
  const play = await island()
  const { game, client, map, heard } = play
  const { UserData: user } = client.DATA
  const tileOf = (area: number) =>
    map.AreaList.get(area)?.getComponent('UnLockTile') as UnLockTile | undefined
  // Brings the area to the middle of the view first, so that the finger meets it on the screen. It
  // only works while the area is still in the list, since a conquered one is taken out.
  const tap = async (area: number) => {
    const { position } = map.AreaList.get(area)!
    map.moveTo(position, null, null, false)
    new client.engine.Finger(map.convertContainerToWorldPos(position)).lift()
    await game.wait(0.5)
  }
  // Noted at the start, because the area leaves the list once it is won and the obstacles are
  // counted after that, too. The diamond reaches 272 to each side and 196 up and down: an obstacle
  // 136 to the side and 49 up gives 0.5 + 0.25 and counts, while 136 and 98 give exactly 1 and
  // don't.
  const middle = map.AreaList.get(GUARDED)!.position
  /** How many obstacles stand on the guarded area, a diamond around its middle. */
  const obstacles = () =>
    map.ObstacleItems.filter(
      ({ node: { x, y } }) => Math.abs(x - middle.x) / 272 + Math.abs(y - middle.y) / 196 < 1,
    ).length
  // Keeps the order in which the requests were sent, and leaves out all others, so that the tests
  // can compare whole lists.
  const asked = () =>
    heard.filter(name => ['UNLOCK_AREA_WAR', 'NBATTLE_START_PVE_OBSTACLE', 'ARMY_PUT'].includes(name))
  return { ...play, user, tileOf, tap, asked, obstacles }
}

test('the player pays for an area, and wins it from who lives there', async () => {
  const { game, user, map, tileOf, tap, asked } = await coast()
  const [coins, units] = [user.Resource.Coin, map.ArmyItems.length]
  // The units that are going to be celebrated don't exist yet, so the spy sits on the prototype
  // they share. Its contexts then tell on which units the method was called.
  const celebrate = vi.spyOn(map.ArmyItems[0]!.constructor.prototype, 'showMergeSucAni')
  expect(tileOf(BEYOND)).toBeFalsy()
  await tap(WOODS)
  // The first tap only opens the panel. Nothing is sent or paid before "Unlock".
  expect([asked(), user.Resource.Coin]).toEqual([[], coins])
  game.tap('Unlock')
  await game.wait(4)
  expect([asked(), user.Resource.Coin < coins, tileOf(WOODS)?.war.isOn]).toEqual([
    ['UNLOCK_AREA_WAR'],
    true,
    true,
  ])
  // The second fight of the game has a single level.
  game.tap('close')
  // Changes the server's own record of the war and sends the same object to the client, so that
  // both sides agree.
  game.onServer.tellWar(game.player, WOODS, Object.assign(game.island.wars.get(WOODS)!, { unlock: 2 }))
  await game.wait(4)
  await tap(WOODS)
  game.tap('Fight')
  await fightWith(game, 10008)
  await leaveResult(game)
  // The area is his, and the next ones show it at once.
  expect([user.Areas.at(-1), tileOf(BEYOND)?.ifCanUnlock()]).toEqual([WOODS, true])
  await game.wait(1.5)
  // The new units aren't set down at once: after 1.5 seconds the number is unchanged, and after 4
  // seconds there are two more.
  expect(map.ArmyItems.length).toBe(units)
  await game.wait(2.5)
  expect([map.AreaList.get(WOODS), map.ArmyItems.length - units]).toEqual([undefined, 2])
  expect(celebrate.mock.contexts).toEqual(map.ArmyItems.slice(-2))
  // They land from the right corner on.
  expect([map.ArmyItems.slice(-2).map(({ Pos }) => Pos), asked().slice(1)]).toEqual([
    [31035, 30036],
    ['NBATTLE_START_PVE_OBSTACLE', 'ARMY_PUT', 'ARMY_PUT'],
  ])
})

test('an area is won level by level; a failed start can be sent again, and is paid once', async () => {
  const { game, client, user, tap, tileOf, obstacles } = await coast()
  // What lies about makes room for the war.
  expect(obstacles()).toBe(0)
  const energy = () => user.getEnergy(GameDefine.EnergyType.Action)!.Point
  await tap(GUARDED)
  const prompt = client.service('ui').getUIByName('PveVsPanel')!.getComponent('PveVsPanel') as PveVsPanel
  // The index counts from 0, so 1 is the second level. The first one has been won already.
  expect(prompt.stages.findIndex(({ imgSelect }) => imgSelect.active)).toBe(1)
  const guards = () => game.screenTexts().filter(text => text.startsWith('Rusty army'))
  expect(game.screenTexts()).toContain('Storm the beach')
  game.tap('Fight')
  await place(game, 10008, 10008, 10006, 10006, 10006)
  game.server.faults.refuse('NBATTLE_START_PVE_OBSTACLE', '100182')
  game.tap('fight')
  await game.wait(1)
  // Read after the refusal, so that the difference below covers only the fight whose answer is
  // lost and the tap that repeats it.
  const before = energy()
  game.server.faults.loseAnswer('NBATTLE_START_PVE_OBSTACLE')
  game.tap('fight')
  await game.wait(2)
  game.tap('fight')
  await game.wait(15)
  // The level goes from 2 to 3 and one point of energy is spent, although the fight was sent more
  // than once.
  expect([user.GetTilePveData(GUARDED)!.pve_level.order, before - energy()]).toEqual([3, 1])
  expect(guards()).toEqual(['Rusty army'])
  await skipReplay(game)
  await leaveResult(game)

  // The bar shows the next level, which is prepared once and not with each change of coins.
  const preload = vi.fn()
  client.EVENT.on('DoPreloadFightStaffs', preload)
  // A change of coins makes the tiles look at their prices again. The preparation of the next
  // fight mustn't start anew with it.
  game.push('PUSH_RESOURCE', { coin: user.Resource.Coin + 1 })
  await game.wait(1)
  expect([tileOf(GUARDED)!.war.process.node.active, preload.mock.calls]).toEqual([true, []])

  await tap(GUARDED)
  game.tap('Fight')
  await fightWith(game, 10008, 10008, 10006, 10006)
  game.tap('btnNextBattle')
  await game.wait(1)
  // Unwounded units are in the formation again.
  expect(game.text('placed')).toMatch(/^\[[2-5]\/5\]$/)
  await fightWith(game)
  await leaveResult(game)
  expect([user.checkAreaUnLock(GUARDED), game.client.DATA.CurBattleData]).toEqual([true, undefined])
  // Right after the victory the ground is still bare. The four obstacles come back within the next
  // two seconds.
  expect(obstacles()).toBe(0)
  await game.wait(2)
  expect(obstacles()).toBe(4)
})

test('a fight for an area can be lost: the guards stay, and the wounded unit is healed', async () => {
  const { game, client, map, user, tileOf, tap, press } = await coast()
  await tap(GUARDED)
  game.tap('Fight')
  await place(game, 30003)
  expect(game.screenTexts()).toContain('A hard fight')
  const advised: unknown[] = []
  // The event can also come without anything to show, which adds nothing to the list.
  client.EVENT.on('ShowGuideMoveTips', advice => advised.push(...Object.values(advice ?? {})))
  await fightWith(game)
  await leaveResult(game)
  // The finger merges two that can fight.
  const pair = map.ArmyItems.filter(({ node }) => advised.includes(node))
  expect(pair.map(({ ArmyData }) => ArmyData?.CanBattle)).toEqual([true, true])
  const wounded = user.Armys.filter(unit => unit.Injured && unit.ArmyId === 30003)
  // The defeat leaves exactly one wounded unit, the war goes on, and the level stays at 2.
  expect([wounded.length, tileOf(GUARDED)?.war.isOn, user.GetTilePveData(GUARDED)!.pve_level.order]).toEqual([
    1,
    true,
    2,
  ])
  const { Id, Pos } = wounded[0]!
  press(Pos).lift()
  await game.wait(8)
  expect(user.getArmyByArmyUuid(Id)!.CanBattle).toBe(true)
})

test('whoever has lost, and has no fit unit left, is shown first whom to mend, and then which two to merge', async () => {
  const { game, client, map, user, tap, press } = await coast()
  const others = game.island.troops.filter(({ armyId }) => armyId !== 30003)
  // All units but the kind that is sent to fight are wounded on the server and then pushed to the
  // client. After the defeat no fit one is left, so there is nothing to merge yet.
  for (const unit of others) unit.state = ArmyState.Injured
  game.push('ARMY_INFO_LIST', { updateArmys: others })
  await tap(GUARDED)
  game.tap('Fight')
  await place(game, 30003)
  await fightWith(game)
  const hands: unknown[] = []
  client.EVENT.on('ShowGuideTips', node => hands.push(node))
  client.EVENT.on('ShowGuideMoveTips', ({ sNode, eNode }) => hands.push(sNode, eNode))
  await leaveResult(game)
  // Empties the list as it reads it, so each call gives only the hints that came since the last
  // one.
  const shown = () => hands.splice(0).map(node => map.ArmyItems.find(item => item.node === node)!)
  const [hurt, ...more] = shown()
  expect([hurt?.Injured, more]).toEqual([true, []])
  press(hurt!.Pos).lift()
  await game.wait(8)
  const [one, twin] = shown()
  expect(user.Armys.every(({ Injured }) => !Injured)).toBe(true)
  // The hint must name two different units of the same kind, since one unit can't be merged with
  // itself.
  expect([one?.ItemId, one !== twin]).toEqual([twin?.ItemId, true])
})

test('a beginner is told that land comes later', async () => {
  const { game, user, tileOf, tap } = await coast()
  user.Level = 1
  await tap(WOODS)
  expect([
    game.screenTexts().includes('Your level is too low'),
    tileOf(WOODS)!.price.centerNode.active,
  ]).toEqual([true, false])
})

test('one panel is open at a time, and the next touch closes it', async () => {
  const { game, tileOf, tap } = await coast()
  const open = () => [WOODS, 608].filter(area => tileOf(area)!.price.centerNode.active)
  const seen = [open()]
  // With the first panel open, the touch on 608 only closes it. The second touch on 608 opens that
  // area's own panel, which gives the order expected below.
  for (const area of [WOODS, 608, 608]) {
    await tap(area)
    seen.push(open())
  }
  expect(seen).toEqual([[], [WOODS], [], [608]])
  expect(game.screenTexts()).toContain('Unlock')
})

test('after a free unlock the first tap on a neighbour opens its panel', async () => {
  const { game, client, user, tileOf, tap } = await coast()
  const [hill, next] = [608, 609]
  user.AreaLandUnLockNum = 1
  // Stands in for the server's payment: the area is unlocked and pushed before the answer goes
  // out. The client therefore sees the land change while its own request is still open.
  game.server.faults.plan('UNLOCK_AREA_WAR', (session, { c, o }) => {
    game.island.unlock(hill)
    game.push('PUSH_AREA', { areaId: hill })
    session.send({ c, o, s: 0, d: JSON.stringify({ unlockArea: ++game.island.unlocks }) })
  })
  await tap(hill)
  client.engine.tap(tileOf(hill)!.price.unlockFreeBtn.node)
  await game.wait(2)
  // This is the first touch after the unlock. It would be used up for closing if the panel of the
  // unlocked area still counted as open.
  await tap(next)
  expect(tileOf(next)!.price.centerNode.active).toBe(true)
})

test('without a price for the next area there is no sign, and no panel opens', async () => {
  const { game, client, user, tileOf, tap } = await coast()
  // So many areas are beyond the last one that has a price. The event on the next line makes the
  // tiles read the number again.
  user.AreaUnLockNum = 1000
  client.EVENT.emit('UnlockTileEnd', { tid: 0 })
  await tap(WOODS)
  await game.wait(0.5)
  const { sign, centerNode } = tileOf(WOODS)!.price
  expect([sign.active, centerNode.active]).toEqual([false, false])
})

test('a refused payment costs nothing, and can be tried again', async () => {
  const { game, user, tap } = await coast()
  const coins = user.Resource.Coin
  // The refusal meets only the first payment. The panel stays open, so the second tap on "Unlock"
  // can pay.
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
  const tutorial = service('tutorial') as GuideData
  const map = service('ui').HomeMap!
  const tile = map.AreaList.get(805)!.getComponent('UnLockTile') as UnLockTile
  // He has trained his first good soldier.
  Object.assign(tutorial, { _step: GameDefine.GuideState.Enemy })
  // Starts the guide's step by hand, as only the number of the step was set and not the course
  // that leads to it.
  tile.onShowGuide()
  await game.wait(4)
  expect([tutorial.GuideStep, tile.war.isOn, DATA.UserData.checkAreaUnLock(805)]).toEqual([4, true, false])
  tile.UnLockArea()
  // No units are named, and yet one stands in the formation: it has been placed for the player.
  await place(game)
  expect(game.text('placed')).toBe('[1/5]')
  await fightWith(game)
  await leaveResult(game)
  await game.wait(4)
  expect([tutorial.IsInGuide, DATA.UserData.checkAreaUnLock(805)]).toEqual([false, true])
})

test.each([
  ['the answer is late', 'delay'],
  ['the whole fight is late', 'slow'],
] as const)('when %s the player may leave, and the island follows', async (_, fault) => {
  const { game, user, map, tap } = await coast()
  const units = map.ArmyItems.length
  const war = Object.assign(game.island.wars.get(GUARDED)!, { unlock: 2, won: 0 })
  game.onServer.tellWar(game.player, GUARDED, war)
  await game.wait(1)
  await tap(GUARDED)
  game.tap('Fight')
  await place(game, 10008)
  // The waits up to the confirmed retreat add up to about 18 seconds, so he leaves before the 25
  // are over. The 15 seconds after it reach beyond them, and the island has to take in the late
  // result.
  game.server.faults[fault]('NBATTLE_START_PVE_OBSTACLE', 25)
  game.tap('fight')
  await game.wait(1)
  game.tap('back')
  await game.wait(0.2)
  expect(game.screenTexts()).toContain('The army is setting out. One moment.')
  await game.wait(8)
  game.tap('fight')
  await game.wait(0.2)
  expect(game.screenTexts()).toContain('One moment, the last one is on its way …')
  await game.wait(8)
  game.tap('back')
  await game.wait(0.5)
  game.tap('button_yes')
  await game.wait(15)
  expect([user.checkAreaUnLock(GUARDED), map.AreaList.has(GUARDED)]).toEqual([true, false])
  // Although the player has left the battle, the conquered area brings its two units as after any
  // victory.
  expect(map.ArmyItems.length).toBe(units + 2)
})

test.each([
  ['ends with a late victory', [10008, 10008, 10006, 10006, 10006], undefined],
  ['loses its wounded with a late defeat', [30003], '[0/5]'],
] as const)('a formation that the player has left and opened anew %s', async (_, units, placed) => {
  const { game, user, tap } = await coast()
  const open = async () => {
    await tap(GUARDED)
    game.tap('Fight')
    await place(game, ...units)
  }
  await open()
  // The line is cut before the fight is sent, and comes back only when the formation stands open a
  // second time. The result of the first fight thus arrives in the middle of the second formation.
  game.online = false
  await game.press('fight')
  await game.wait(8)
  await game.press('BattlePanel/back', 'OK')
  await open()
  game.online = true
  await game.wait(12)
  // After the victory the panel has to be closed, which gives undefined. After the defeat it stays
  // open, but the wounded unit has been taken out, which leaves 0 of 5.
  expect(game.sees('BattlePanel') ? game.text('placed') : undefined).toBe(placed)
  expect(user.GetTilePveData(GUARDED)!.pve_level.order).toBe(placed ? 2 : 3)
})

test('a roof at the border hides the locked land behind it; a second tap on an area never buys it', async () => {
  const { game, client, map, user, tap, asked } = await coast()
  const { covers, Finger } = client.engine
  const tiles = [...map.AreaList.values()].map(node => node!.getComponent('UnLockTile') as UnLockTile)
  // Finds buildings and units whose roof covers the unlock button of a locked area. Both
  // conditions have to hold at the same spot: the item is what a touch there meets, and an active
  // button lies beneath it.
  const atBorder = [...map.getAllBuildItems(), ...map.getAllArmyItems()].filter(item => {
    const roof = roofOf(item)
    const onScreen = map.convertContainerToWorldPos(roof)
    return (
      client.itemUnder(map, roof) === item &&
      tiles.some(tile => tile?.UnLockButtonNode.activeInHierarchy && covers(tile.UnLockButtonNode, onScreen))
    )
  })
  // Without such an item the checks below would have nothing to work on, so the test stops here.
  expect(atBorder).not.toEqual([])
  map.moveTo(roofOf(atBorder[0]!), null, null, false)
  await game.wait(1)
  new Finger(map.convertContainerToWorldPos(roofOf(atBorder[0]!))).lift()
  await game.wait(0.5)
  expect([game.sees('Unlock'), (atBorder[0] as Movable).Holding]).toEqual([false, true])

  const coins = user.Resource.Coin
  await tap(WOODS)
  // The middle of the button is measured while the panel is open, because the panel is closed
  // again before the spot is touched.
  const { x, y, width, height } = client.engine.screenBox(client.screen.find('Unlock')!)
  const spot = client.engine.point(x + width / 2, y + height / 2)
  map.CloseUnlockingTile()
  await game.wait(1)
  expect(game.sees('Unlock')).toBe(false)
  // The first touch opens the panel, and the second, 0.2 seconds later, falls on the place where
  // "Unlock" has just appeared. It must not count as a purchase.
  for (const pause of [0.2, 0.2]) {
    new Finger(spot).lift()
    await game.wait(pause)
  }
  expect([game.sees('Unlock'), asked(), user.Resource.Coin]).toEqual([true, [], coins])
  await game.wait(0.5)
  // Half a second later the panel has been in sight long enough, and the same touch buys the area.
  new Finger(spot).lift()
  await game.wait(1)
  expect(asked()).toEqual(['UNLOCK_AREA_WAR'])
})
