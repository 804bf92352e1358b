/*
 * Checks that an island changed during play looks just as it does after a fresh login. Each test
 * changes it by news from the server, by the player's deeds or by won areas, lets it come to rest,
 * and then has staleLooks record it, restart the client and list the differences. That list and
 * the game's errors are compared together with an empty one, so a failure shows both.
 */
import { expect, test } from 'vitest'
import { type Game, play } from '#/tests/play'
import { leaveResult, place, skipReplay } from '../battle/fighting'
import { island } from '../island'
import { DEEDS } from './deeds'
import { staleLooks } from './islandLook'
import { NEWS, SILENT, winArea } from './news'

/** An area that is fought for. */
const GUARDED = 708

/**
 * Needs the home map in view. The area is centred before its position is converted, since the tap
 * lands at a point of the screen.
 */
async function openFight(game: Game): Promise<void> {
  const map = game.client.service('ui').HomeMap!
  const { position } = map.AreaList.get(GUARDED)!
  map.moveTo(position, null, null, false)
  new game.client.engine.Finger(map.convertContainerToWorldPos(position)).lift()
  await game.wait(1)
  await game.press('Fight')
}

/** Where the player is while his island changes. */
const PLACES: Record<string, (game: Game, news: () => Promise<void>) => Promise<void>> = {
  'on the island': (_, news) => news(),
  // Like every place here, it calls news while the player is there and then brings him back,
  // because the looks are taken on his own island.
  async 'in a panel'(game, news) {
    game.client.service('ui').OpenUI('BagPanel')
    await game.wait(1)
    await news()
    game.client.service('ui').CloseAllUI()
  },
  async 'at a formation'(game, news) {
    await openFight(game)
    await news()
    await game.press('BattlePanel/back', 'OK')
  },
  async 'in a battle'(game, news) {
    // The area is opened on the server and told to the client, with a second for the push to
    // arrive; then the fight can go beyond the formation.
    game.island.wars.set(GUARDED, { unlock: 2, won: 0 })
    game.onServer.tellWar(game.player, GUARDED, game.island.wars.get(GUARDED)!)
    await game.wait(1)
    await openFight(game)
    await place(game, Math.max(...game.onServer.freeUnitsOf(game.player).map(({ armyId }) => armyId)))
    await game.press('fight')
    // The news comes between the start of the fight and its replay being skipped, so the island
    // changes behind the battle.
    await news()
    await skipReplay(game)
    await leaveResult(game)
  },
  async 'on the world map'(game, news) {
    await game.press('BtnWorld')
    await game.wait(3)
    await news()
    await game.press('btn_Home')
  },
  async 'on a friend’s island'(game, news) {
    const [friend] = game.client.DATA.UserData.Friends.keys()
    game.client.service('friendVisit').VisitPlayer(friend!)
    await game.wait(4)
    await news()
    game.client.service('homeTodo').gotoHomeAndDo(() => {})
  },
  async 'without a line'(game, news) {
    game.online = false
    // The silent changes are made only here: a client that was cut off has to catch up with
    // everything, while one on the line would rightly not know of them.
    for (const change of Object.values(SILENT)) change(game)
    await news()
    game.online = true
  },
}

/** Units have walked out of their barracks by then. */
const RESTS = 40

test.each(Object.entries(PLACES))(
  'what happens while the player is %s leaves the island as a login shows it',
  async (_, go) => {
    const game = await play({ player: 'rich' })
    await game.wait(2)
    await go(game, async () => {
      // All news goes to one game, so entries also meet the traces of those before them.
      for (const change of Object.values(NEWS)) {
        change(game)
        await game.wait(0.3)
      }
    })
    await game.wait(RESTS)
    expect([...game.errors, ...(await staleLooks(game))]).toEqual([])
  },
)

test('whatever the player does on his island, it looks as a login shows it', async () => {
  const play = await island()
  for (const deed of Object.values(DEEDS)) {
    await deed(play)
    await play.game.wait(2)
  }
  await play.game.wait(RESTS)
  expect([...play.game.errors, ...(await staleLooks(play.game))]).toEqual([])
})

test('what the player moves and merges without a line stands where he left it once the line is back', async () => {
  const play = await island()
  const { game } = play
  game.online = false
  for (const deed of ['moves a house', 'lets two tanks change places', 'merges two houses', 'merges tanks'])
    await DEEDS[deed]!(play)
  // Read while the line is still down, so the server counts both houses. Merging them later takes
  // one away; the merged tanks are units and don't count here.
  const { size } = game.island.buildings
  game.online = true
  await game.wait(RESTS)
  expect(game.island.buildings.size).toBe(size - 1)
  expect([...game.errors, ...(await staleLooks(game))]).toEqual([])
})

test('a newcomer who wins one area after the other sees what each hides, as after a login', async () => {
  const game = await play({ player: 'new' })
  for (const areaId of [705, 807, 707, 606, 605]) {
    winArea(game, areaId)
    await game.wait(2)
    expect(game.island.areas).toContain(areaId)
    // Puts units back to state 0 after the fight, so that the next area finds some free to send.
    for (const unit of game.island.units.values()) unit.state = 0
  }
  await game.wait(RESTS)
  expect([...game.errors, ...(await staleLooks(game))]).toEqual([])
})
