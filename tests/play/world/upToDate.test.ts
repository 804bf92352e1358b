/*
 * Changes the world in many ways and checks that the map the player has been looking at ends up
 * like one built from nothing. For each case the test first quiets the neighbours, lets the change
 * happen, waits, and records the look. Only then is the map made anew and the two looks compared.
 * The cases differ in when the change reaches the client: at once, while the line is down, or
 * around a move of the camera.
 */
import { expect, test } from 'vitest'
import { type Game, play } from '#/tests/play'
import { MarchType, WorldMapEntityType as Type } from '@/core/world'
import { changes } from '../lines/looks'
import { centreOf, mapLook, mapMadeAnew, sceneOf } from './mapLook'
import { enterWorld } from './travelling'

/** By so many coordinates. */
function pan(game: Game, columns: number, rows: number): void {
  // One column is 80 wide and one row 58 high, and rows grow downwards. A pan by 6 and 10 thus
  // moves the camera 480 to the right and 580 down.
  const { camera } = sceneOf(game)
  sceneOf(game).setViewport(camera.node.x + 80 * columns, camera.node.y - 58 * rows, camera.zoomRatio)
}

/** Neighbours' hunts would change the map between two looks. */
function keepNeighboursHome(game: Game): void {
  const { islandOf, worldOf } = game.onServer
  // Without units no new hunt can start. The marches already under way are sent home after that.
  for (const one of game.server.players.values()) if (one !== game.player) islandOf(one).units.clear()
  for (const march of worldOf(game.server).marches.all) march.goHome()
}

/** All in sight but the player's city change places with the next of their size; of each five one goes for good. */
function turnOver(game: Game): void {
  const { worldOf, cityOf } = game.onServer
  const { tiles } = worldOf(game.server)
  const seen = tiles.within({ ...centreOf(game), width: 10, height: 20 })
  // Tiles change places only within their own size, since a larger one would not fit where a
  // smaller one stood.
  for (const area of [1, 4, 9]) {
    const group = seen.filter(tile => tile !== cityOf(game.player) && (tile.area ?? 1) === area)
    const places = group.map(({ x, y }) => ({ x, y }))
    // The whole group is lifted before any tile is put down, or a tile would land on a place still
    // taken.
    for (const tile of group) tiles.remove(tile)
    // In a group of five, tiles 0 to 3 move to places 1 to 4, tile 4 is gone, and place 0 stays
    // empty.
    for (const [i, tile] of group.entries())
      if (i % 5 < 4) tiles.put(Object.assign(tile, places[(i + 1) % places.length]))
  }
}

/** A neighbour who gathers in sight joins the player's alliance, and gains levels. */
async function befriendGatherer(game: Game): Promise<void> {
  const { worldOf, allianceOf, cityOf, defenceOf, gainExperience, joinAlliance, leaveAlliance } =
    game.onServer
  const { tiles, marches } = worldOf(game.server)
  const seen = tiles.within({ ...centreOf(game), width: 3, height: 6 })
  const own = allianceOf(game.player).alliance!
  // The owner must have his city in view and belong to another alliance without leading it, since
  // he is to leave it below.
  const owner = [...game.server.players.values()].find(one => {
    const { alliance } = allianceOf(one)
    return seen.includes(cityOf(one)) && alliance && alliance !== own && alliance.leader !== one
  })!
  const target = seen.find(({ type }) => type === Type.Resource)!
  const force = defenceOf(game.player)
  marches.start({ owner, type: MarchType.GATHER_RESOURCE, target, force }).speedUp(100)
  await game.wait(2)
  // The army must have settled on the mine before its owner changes sides.
  expect(marches.stayingAt(target)).toHaveLength(1)
  leaveAlliance(allianceOf(owner).alliance!, owner)
  joinAlliance(own, owner)
  gainExperience(owner, 10 ** 6)
}

const NEWS: Record<string, (game: Game) => unknown> = {
  'the player looks on': turnOver,
  'his line is broken'(game) {
    // The line goes down first, so the client hears of the changes only through the new
    // connection.
    game.loseLine()
    turnOver(game)
    game.client.NET.reConnect()
  },
  async 'a login ends between two looks aside'(game) {
    game.loseLine()
    turnOver(game)
    // The late login is answered while the camera is away, between the two pans.
    game.server.faults.delay('LOGIN', 0.5)
    await game.wait(1)
    pan(game, 20, 30)
    await game.wait(0.3)
    pan(game, -20, -30)
  },
  async 'he looks aside'(game) {
    pan(game, 30, 60)
    await game.wait(1)
    // The view is back before anything changes, so the news concerns tiles the client had left and
    // found again.
    pan(game, -30, -60)
    turnOver(game)
  },
  async 'he is about to pan a little'(game) {
    turnOver(game)
    await game.wait(2)
    pan(game, 4, 9)
  },
  async 'he has zoomed out'(game) {
    pan(game, 4, 9)
    for (let i = 0; i < 3; i++) sceneOf(game).onZoomIn()
    await game.wait(3)
    turnOver(game)
  },
  'a neighbour becomes a friend': befriendGatherer,
  'he gains levels': game => game.onServer.gainExperience(game.player, 10 ** 9),
}

test.each(Object.entries(NEWS))(
  'what changes on the map while %s looks as on a map made anew',
  async (_, happen) => {
    const game = await play({ player: 'rich' })
    await enterWorld(game)
    keepNeighboursHome(game)
    // The first box is larger than the view.
    pan(game, 6, 10)
    await game.wait(3)
    await happen(game)
    await game.wait(4)
    const look = mapLook(game)
    // Two empty maps would look alike too, so the comparison counts only with enough on the
    // screen.
    expect(look.length).toBeGreaterThan(20)
    // Errors and differences share one list, so a failure shows both.
    expect([...game.errors, ...changes([await mapMadeAnew(game)], [look])]).toEqual([])
  },
)
