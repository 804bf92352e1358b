/*
 * Plays the mine through its screens and checks the outcome against what the players hold. Every
 * test starts with openMine, which leads from the island to the mine's panel. Amounts are read
 * first and compared later, so most checks rest on differences and not on what a rich player
 * starts with. The run test moves the server's own record in time instead of waiting for the run
 * to end, and the swap test lets two clients trade through one alliance.
 */
import { expect, test } from 'vitest'
import { ITEM, SIZES } from '#/content/tables/goods/ids'
import { play } from '#/tests/play'
import type { Game } from '#/tests/play/Game'
import { held, hold } from '../bag/holding'
import { roofOf } from '../island'

const MINE = 3001
const ORES = [0, 1, 2, 3].map(kind => ITEM.ore + kind)
const [COPPER, SILVER] = ORES as [number, number]

const oresOf = (game: Game) => ORES.map(ore => held(game, ore))
/**
 * Adds up ores, coal and gold, so the tests can count finds without knowing which kinds came up.
 */
const findsOf = (game: Game) => [...ORES, SIZES.coal, SIZES.gold].reduce((sum, id) => sum + held(game, id), 0)

/**
 * The mine must be scrolled into view before the finger is lifted on its roof, because the tap
 * goes to a world position and not to the building itself. The waits let the map and the
 * building's buttons settle.
 */
async function openMine(game: Game) {
  const map: any = game.client.service('ui').HomeMap
  const { x, y } = [...game.island.buildings.values()].find(({ buildingId }) => buildingId === MINE)!
  const mine = map.getBaseItemByMapPos({ x, y })
  map.moveTo(mine.node.position, null, null, false)
  await game.wait(0.2)
  new game.client.engine.Finger(map.convertContainerToWorldPos(roofOf(mine))).lift()
  await game.wait(0.7)
  await game.press('BtnStrengthen')
}

test('the player collects his finds, crafts with them, and starts the next run', async () => {
  const game = await play({ player: 'rich' })
  const before = findsOf(game)
  await openMine(game)
  await game.press('start')
  expect(game.screenTexts()).toContain('The miners are still digging')
  await game.press('StrengthenPanel/collect')
  expect(findsOf(game)).toBe(before + 7)
  expect(game.text('StrengthenPanel')).toContain('Nothing has been dug up yet')

  // A record that is pushed ends the run, and its finds show when the screen is drawn anew.
  const mine = game.onServer.mineOf(game.player)
  // Start and end move by the same amount, so the run keeps its length and ends 2 seconds from
  // now: endTime - (endTime - ServerTime - 2) = ServerTime + 2. The wait of 5 seconds then
  // outlasts it.
  const shift = mine.endTime - game.client.DATA.ServerTime - 2
  Object.assign(mine, { startTime: mine.startTime - shift, endTime: mine.endTime - shift })
  game.push('MINE_INFO', { ...game.client.DATA.UserData.StrengthenData, ...mine })
  await game.wait(5)
  expect(game.text('StrengthenPanel')).toMatch(/Nobody is digging.*Nothing has been dug up yet/)
  await game.press('start', 'StrengthenPanel/collect')
  // The first collecting brought 7 and this one brings 9 more, hence 16.
  expect(findsOf(game)).toBe(before + 16)
  // A new run counts down from eight hours; the pattern leaves room for the seconds that the
  // presses take.
  expect(game.text('StrengthenPanel')).toMatch(/07:59:5\d|08:00:00/)
  await game.wait(1790)
  expect(game.text('StrengthenPanel')).toContain('Nothing has been dug up yet')
  await game.wait(10)
  expect(game.text('StrengthenPanel')).not.toContain('Nothing has been dug up yet')

  const boxes = held(game, ITEM.enhancementBox)
  await game.press('recipes')
  // Some records leave the recipes out.
  game.push('MINE_INFO', game.onServer.mineOf(game.player))
  await game.press('make')
  expect(game.screenTexts()).toContain('You don’t have enough')
  await hold(game, ORES[3]!, 5)
  // The answer to the first request is lost and the button is pressed twice, yet only one box may
  // be made: 5 ores become 4.
  game.server.faults.loseAnswer('BUILD_IN_MINE')
  await game.press('make', 'make')
  await game.wait(20)
  expect([held(game, ORES[3]!), held(game, ITEM.enhancementBox)]).toEqual([4, boxes + 1])
  expect(game.errors).toEqual([])
})

test('what was dug up while the phone slept shows at once', async () => {
  const game = await play({ player: 'rich' })
  await openMine(game)
  await game.press('start', 'StrengthenPanel/collect')
  expect(game.text('StrengthenPanel')).toContain('Nothing has been dug up yet')
  // The test above sees no find even after 1790 seconds in the foreground, so the short wait below
  // could not bring one; it has to come from the time in the background.
  await game.stayInBackground(2)
  await game.wait(2)
  expect(game.text('StrengthenPanel')).not.toContain('Nothing has been dug up yet')
})

test('two members swap an ore; a withdrawn offer and that of a leaver come back', async () => {
  const ann = await play({ player: 'rich' })
  const ben = await ann.join({ account: 'ben' })
  const { joinAlliance, leaveAlliance, ownAlliance } = ann.onServer
  const alliance = ownAlliance(ann.player)
  joinAlliance(alliance, ben.player)
  // The alliance was joined on the server alone, so Ben's client starts again before he trades.
  await ben.reload()
  const [anns, bens] = [oresOf(ann), oresOf(ben)]
  const offer = () => ann.press('exchange', 'ore1', 'want/PropItem', 'ore2', 'confirm')

  await openMine(ann)
  await ann.press('recipes')
  await offer()
  expect(ann.text('StrengthenminingPanel')).toContain('You offer Copper ore for Silver ore')
  await ann.press('cancel')
  expect(oresOf(ann)).toEqual(anns)

  await offer()
  const own = ann.client.DATA.UserData.allianceExchangesDatas.filter(({ uid }) => uid === ann.player.uid)
  // A withdrawn offer stays in the list with state 2; the open one follows with state 0.
  expect(own.map(({ state }) => state)).toEqual([2, 0])
  const help = () =>
    ben.client.withService('strengthen', mine => mine.HelpAllianceExchangeHandler(ann.player.uid))
  help()
  await ann.wait(1)
  expect(ann.screenTexts().join()).toContain('traded')
  expect(ann.text('StrengthenminingPanel')).not.toContain('You offer')
  // Helping a second time finds the offer already fulfilled. The amounts below must differ by one
  // ore and not by two.
  help()
  await ann.wait(1)
  expect([held(ann, COPPER), held(ann, SILVER)]).toEqual([anns[0]! - 1, anns[1]! + 1])
  expect([held(ben, COPPER), held(ben, SILVER)]).toEqual([bens[0]! + 1, bens[1]! - 1])

  const one = (itemId: number) => [{ itemId, itemCount: 1 }]
  ben.client.withService('strengthen', mine => {
    mine.RequestAllianceExchangeHandler(one(COPPER), one(ITEM.royalBox))
    mine.RequestAllianceExchangeHandler(one(COPPER), one(SILVER))
  })
  await ann.wait(1)
  const bensOffers = () =>
    ann.client.DATA.UserData.allianceExchangesDatas.filter(({ uid }) => uid === ben.player.uid)
  // Of Ben's two offers only the one for silver is listed; the one that asks for a royal box is
  // not taken.
  expect(bensOffers()).toMatchObject([{ goalItems: one(SILVER) }])
  leaveAlliance(alliance, ben.player)
  await ann.wait(1)
  // Ben gained one copper in the trade and put one into his offer. Leaving withdraws the offer and
  // returns that ore, so he is back at his first amount plus 1.
  expect([bensOffers(), held(ben, COPPER)]).toEqual([[], bens[0]! + 1])
})
