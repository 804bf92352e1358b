/*
 * Follows alliance buildings on the world map from placing to removal, along with the donation
 * panel and the alliance boss. Most checks compare what the screen shows with the client's data or
 * the server's own state. A second player, who is not in the alliance, watches the first fortress
 * from outside. Several tests lose an answer, refuse a request or cut the line at a chosen moment,
 * so the order of fault, action and wait is part of what they check.
 */
import { expect, test } from 'vitest'
import { experienceAt } from '#/content/tables/curves'
import type { PlacedBuilding } from '#/protocol/territory'
import { type Game, play } from '#/tests/play'
import { some } from '#/tests/some'
import { AllianceTerritoryBuildStatus } from '@/core/const/alliance'
import { GameTools } from '@/core/tools'
import { type Coord, footprint, MarchState, tileAt, tileCentre } from '@/core/world'
import { visit } from '../alliancePerks/visit'
import { enterWorld, sendArmy, tapTile } from '../world/travelling'

const fortress = (game: Game, id: number) =>
  game.client.DATA.UserData.Alliance.territoryData.getTerritoryItemDataById(id)!

/** The names and colours of the lines around the land of the building at a place. */
function border(game: Game, { x, y }: Coord): string[] {
  // The land is found by the exact centre of the tile one row above the building's place. If there
  // is none, the result is an empty list, which the tests read as no border.
  const centre = tileCentre({ x, y: y - 1 })
  const land = game.client.screen
    .find('world/area')!
    .children.find(one => one.x === centre.x && one.y === centre.y)
  return [...new Set(land?.children.map(({ name, color }) => `${name} ${color.r > 128 ? 'red' : 'blue'}`))]
}

/** The top tile of the nearest four on which a fortress may stand. */
function freePlace(game: Game): Coord {
  const { service, DATA } = game.client
  const home = DATA.UserData.WorldCoord
  // A tile is free when it is plain ground and no alliance holds it.
  const isFree = ({ x, y }: Coord) =>
    service('worldMapModel').checkIsPlainTile(x, y) && !service('worldTerritory').getAllianceDataByPoint(x, y)
  const away = ({ x, y }: Coord) => Math.hypot(x - home.x, y - home.y)
  // The place of a building of four tiles lies two rows below its top tile, hence y + 2. In the
  // same way the field of 15 by 15 tiles is given by a tile 14 rows below the home city, which
  // puts the city in its middle.
  return footprint({ x: home.x, y: home.y + 14 }, 15 ** 2)
    .filter(({ x, y }) => footprint({ x, y: y + 2 }, 4).every(isFree))
    .sort((a, b) => away(a) - away(b))[0]!
}

test('a fortress is placed, seen by an outsider, built up and removed', async () => {
  const game = await play({ player: 'rich' })
  const { service, DATA, screen } = game.client
  const ben = await game.join({ account: 'ben', player: 'finished' })
  await enterWorld(ben)
  await enterWorld(game)

  await visit(game, 'Territory')
  await game.press('Super mine')
  expect(game.screenTexts()).toEqual(
    expect.arrayContaining(['Not open yet', 'Small fortress', 'Science levels: 30']),
  )
  await game.press('Ready to build')
  // While a marker stands, a second building has to wait.
  service('worldTodo').gotoWorldAndDo('WORLD_BUILD_BUILDING', 3)

  // The marker begins on the player's own city, and follows the finger while the map stays still.
  await game.press('BtnSure')
  expect(game.screenTexts()).toContain('It doesn’t fit here')
  const top = freePlace(game)
  const marker = screen.find('prefabAddingItem')!
  const [from, to] = [marker.position, tileCentre(top)]
  const view = game.text('coordinate')
  // The finger has to travel 1.3 times as far as the marker: 130 for a shift of 100. The check
  // below confirms that the marker then lies on the chosen tile.
  game.drag('prefabAddingItem/1', 1.3 * (to.x - from.x), 1.3 * (to.y - from.y))
  await game.wait(1)
  expect([tileAt(marker.position), game.text('coordinate')]).toEqual([top, view])
  service('worldMap').showTile(top)
  await game.wait(1)
  await game.press('BtnSure')
  // The server knows the fortress by this place, two rows below the top tile, so taps and borders
  // use it from here on.
  const place = { x: top.x, y: top.y + 2 }
  expect(fortress(game, 2).WorldMapPos).toEqual(place)
  expect(border(game, place)).toEqual(['around blue', 'anime blue'])

  // A donation whose answer is lost is paid once.
  await game.press('Donate', 'AllianceBuildingPanel/coins')
  const gold = DATA.UserData.Resource.Gold
  // The server carries out the donation, but the client never hears of it. In the 15 seconds the
  // client has to settle this without paying again: the gold may fall by GoldCost just once.
  game.server.faults.loseAnswer('ALLIANCE_BUILDING_DONATE')
  await game.press('AllianceBuildingPanel/gold')
  await game.wait(15)
  expect(game.text('AllianceBuildingPanel')).toMatch(/ 20\/1000 .* 19 /)
  expect(DATA.UserData.Resource.Gold).toBe(gold - fortress(game, 2).GoldCost)
  await game.press('AllianceBuildingPanel/close')

  const showsDefence = () => ben.sees('WorldFunctionTile/card/progress')
  // The refusal holds for one request. The first tap therefore shows a card without the defence
  // bar, and opening the card again brings it.
  ben.server.faults.refuse('ALLIANCE_GET_A_BUILDING_INFO_SIMPLE', '100349')
  await tapTile(ben, place)
  expect(showsDefence()).toBe(false)
  await ben.press('WorldFunctionTile/close')
  await tapTile(ben, place)
  expect(showsDefence()).toBe(true)
  expect(border(ben, place)).toEqual(['around red'])
  expect(ben.text('WorldFunctionTile')).toBe('[TIN]Fortress(under construction) 20/1.00K Scout Attack')
  // Only its button closes it, and the name that it hides comes back.
  await ben.press('WorldMap')
  expect(ben.isOpen('WorldFunctionTile')).toBe(true)
  await ben.press('WorldFunctionTile/close')
  expect(ben.screenTexts()).toContain('[TIN]Fortress(under construction)')

  // The build value rises only once an army has arrived.
  await tapTile(game, place)
  await game.press('details/tank')
  await game.wait(2)
  expect(game.text('buildValue')).toBe('20/1000')
  await game.press('send')
  await sendArmy(game)
  // The same object is kept to the end of the test, as its state is read again after the removal.
  const march = service('worldMarches').ownMarches[0]!
  // The length of the march depends on the place found, so the loop waits for the arrival, for 60
  // seconds at most.
  for (let waited = 0; waited < 60 && march.marchState !== MarchState.GARRISON; waited++) await game.wait(1)
  await tapTile(game, place)
  await game.press('details/tank')
  const shown = Number.parseInt(game.text('buildValue'), 10)
  // The armies' work of the next two seconds counts already.
  expect(shown).toBe(
    game.onServer.fortressesOf(game.onServer.ownAlliance(game.player)).at(-1)!.construction.cur_def + 2,
  )
  // The army adds one point a second, so 40 would read 43 after three seconds.
  await game.wait(3)
  expect(game.text('buildValue')).toBe(`${shown + 3}/1000`)

  await game.press('remove', 'ConfirmPanel/button_yes')
  expect([game.isOpen('AllianceFortressTroopPanel'), march.marchState]).toEqual([false, MarchState.RETURNING])
  // Both players lose the border, and the owner's data falls back to a Uid of 0, which stands for
  // no building.
  expect([border(game, place), border(ben, place), fortress(game, 2).Uid]).toEqual([[], [], 0])
})

test('a donation of coins takes what stands on its button, also after a new level', async () => {
  const game = await play({ player: 'rich' })
  const { player, server } = game
  const { UserData } = game.client.DATA
  await enterWorld(game)
  const { x, y } = freePlace(game)
  const params = { x, y: y + 2, buildId: 2 } as never
  // Calls the server's handler directly, which spares the steps on the map. Passing the player's
  // own push lets the client hear of the new fortress.
  server.answers.get('ALLIANCE_CREATE_TERRITORY')!({ player, server, params, push: player.push })
  await game.wait(1)
  // The new level comes after the fortress but before the panel opens, so a price remembered from
  // the old level would show up as a difference below.
  game.onServer.gainExperience(player, experienceAt(UserData.Level))
  await game.wait(1)
  game.client.service('ui').CloseAllUI()
  game.client.service('ui').OpenUI('AllianceBuildingPanel', fortress(game, 2).Uid)
  await game.wait(1)
  const [shown, before] = [game.text('AllianceBuildingPanel/coins'), UserData.Resource.Coin]
  await game.press('AllianceBuildingPanel/coins')
  // The price is taken from the coins that really went, and written in the short form that the
  // button uses.
  expect(shown).toContain(GameTools.GetLargeNumberShow(before - UserData.Resource.Coin))
})

test('the donation panel says that a building is gone only when it knows', async () => {
  const game = await play({ player: 'rich' })
  const isCalledGone = async () => {
    game.client.service('ui').openAnew('AllianceBuildingPanel', 78)
    await game.wait(1)
    return game.screenTexts().includes('That building is gone')
  }
  // Only the first request fails. A failed request proves nothing about the building, so the panel
  // must not call it gone; the second gets a real answer and may.
  game.server.faults.fail('ALLIANCE_GET_TERRITORY')
  expect(await isCalledGone()).toBe(false)
  expect(await isCalledGone()).toBe(true)
})

test('the donation panel ends with the own last donation, not with what happens to the building', async () => {
  const game = await play({ player: 'rich' })
  const { Building, CanBuild, CanGarrison } = AllianceTerritoryBuildStatus
  // Stands in for the server's news about one building: uuid 77 is the one the panel is opened
  // for, and CanBuild with 0 tells that it no longer exists.
  const tell = (st: AllianceTerritoryBuildStatus, uuid = 77) =>
    game.push('PUSH_ALLIANCE_BUILDING_CHANGE', {
      id: 2,
      st,
      uuid,
      info: some<PlacedBuilding>({ donate: { coinCost: 1, goldCost: 1 } }),
    })
  tell(Building)
  await game.wait(0.1)
  game.client.service('ui').OpenUI('AllianceBuildingPanel', 77)
  await game.wait(1)
  // Neither the finished fortress nor its removal may close the panel under the player's hand.
  for (const end of [() => tell(CanGarrison), () => tell(CanBuild, 0)]) {
    end()
    await game.wait(1)
    expect(game.isOpen('AllianceBuildingPanel')).toBe(true)
  }
  // Whoever still donates is told.
  await game.press('AllianceBuildingPanel/gold')
  expect([game.isOpen('AllianceBuildingPanel'), game.screenTexts()]).toEqual([
    true,
    expect.arrayContaining(['That building is gone']),
  ])

  // The news that the fortress is finished goes out before the answer to the donation, so the
  // client hears of the end while its own donation is still under way. That is the case in which
  // the panel closes.
  game.server.faults.plan('ALLIANCE_BUILDING_DONATE', (session, { c, o }) => {
    tell(CanGarrison)
    session.send({ c, o, s: 0, d: '{}' })
  })
  await game.press('AllianceBuildingPanel/gold')
  await game.wait(1)
  expect([game.isOpen('AllianceBuildingPanel'), game.screenTexts()]).toEqual([
    false,
    expect.arrayContaining(['Fortress is finished!']),
  ])
})

test('the boss gets a donation, is summoned, and shows its wounds', async () => {
  const game = await play({ player: 'rich' })
  await enterWorld(game)
  await visit(game, 'Territory')
  await game.press('coordinates', 'WorldMap', 'boss/horn')
  expect(game.text('AllianceBossPopup')).toContain('Free today')
  await game.press('donate')
  expect(game.text('AllianceBossPopup')).not.toContain('Free today')
  expect(game.text('AllianceBossPopup/exp')).toBe('25/65')

  await game.press('summon')
  // Takes the two numbers out of the shown position: one with 120 and 340 gives x 120 and y 340.
  // The push below repeats them, so the boss stays where it was summoned.
  const [x, y] = game.text('position').match(/\d+/g)!.map(Number) as [number, number]
  const endTime = game.client.DATA.ServerTime + 60
  game.push('PUSH_ALLIANCE_BOSS', { allianceBoss: { level: 10, exp: 25, state: 1, hp: 777, x, y, endTime } })
  await game.wait(0.5)
  // The space before the number matters: without it 1777/ would pass as well.
  expect(game.text('AllianceBossPopup')).toContain(' 777/')
  await game.press('position')
  expect(game.text('coordinate')).toBe(`X:${x} Y:${y}`)
  expect(game.client.service('worldMapModel').getTileInfoByCoord(x, y)?.node).toBeDefined()
})

test('a fortress that is removed while the line is down loses its border', async () => {
  const game = await play({ player: 'rich' })
  await visit(game, 'Territory')
  await game.press('coordinates')
  await game.wait(4)
  const place = fortress(game, 1).WorldMapPos
  expect(border(game, place)).toContain('around blue')

  // The line is cut before the fortress goes, so no push can tell the client. It has to find out
  // by itself after it is connected again.
  game.online = false
  game.onServer.fortressesOf(game.onServer.ownAlliance(game.player))[0]!.remove()
  game.online = true
  await game.wait(20)
  expect(border(game, place)).toEqual([])
  // The border and the building on its tile are separate things on the map, so both are checked.
  expect(game.client.service('worldMapModel').getTileInfoByCoord(place.x, place.y)?.node).toBeFalsy()
})
