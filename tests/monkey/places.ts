/*
 * Takes a random player to a place in the game, by opening a panel directly or by moving a map and
 * touching what it shows. The entries of `PLACES` share one signature, so a caller can choose by
 * key and await the result. Each picks its target from what the client or server holds at that
 * moment and does nothing if there is none. The waits give the client time to react before the
 * next step.
 */
import type { Dice } from '#/server/core/Dice'
import { builtPanels } from '#/tests/builtPanels'
import { PANEL_ARGUMENTS } from '#/tests/panelArguments'
import type { Game } from '#/tests/play'
import { tapItem } from '#/tests/play/island'
import type { Node } from '@/engine'

/**
 * In a game of one, `other` is undefined, and the places that use it fall back on the player
 * himself.
 */
interface Visitor {
  game: Game
  dice: Dice
  /** Who else plays. */
  other: Game | undefined
}

/** Those that bear to be opened with nothing to show. The others belong to a thing, or to a moment of story or battle. */
const PANELS = builtPanels.filter(
  name =>
    !(name in PANEL_ARGUMENTS) &&
    !/Guide|^Npc|^RestartGame$|Battle(Main|Win|Lose)Panel|^hero(Skillup|breakItem)Pop$/i.test(name),
)

/** Where a random player goes. On a bad line he may not get there, or not in time. */
export const PLACES: Record<string, (visitor: Visitor) => Promise<void>> = {
  'the main screen': async () => {},

  'a panel': async ({ game, dice }) => {
    // The cast only satisfies the type of `OpenUI`; the name is any of `PANELS`.
    game.client.service('ui').OpenUI(dice.pick(PANELS) as 'BagPanel')
    await game.wait(1)
  },

  'a building': async ({ game, dice }) => {
    const item = dice.pick(homeMapOf(game)?.BuildingItems ?? [])
    if (item) await tapItem(game, item)
  },

  'an area': async ({ game, dice }) => {
    // An area's entry may be null, and `touchSign` needs a node.
    const sign = dice.pick([...(homeMapOf(game)?.AreaList.values() ?? [])].filter(node => node !== null))
    if (sign) await touchSign(game, sign)
  },

  'a tile of the map': async ({ game, dice }) => {
    if (!(await goToMap(game))) return
    const tiles = [...game.client.service('worldMapModel').entities.values()]
    // The kind is drawn before the tile, so that a rare kind isn't drowned: 90 tiles of one and 2
    // of another are just two choices.
    const kind = dice.pick([...new Set(tiles.map(({ type }) => type))])
    const tile = dice.pick(tiles.filter(({ type }) => type === kind))
    if (tile) await touchTile(game, { x: tile.tileX, y: tile.tileY })
  },

  "the other's city": async ({ game, other }) => {
    // The city is looked up on the server, so the client needn't have seen it yet.
    const { place } = game.onServer.cityOf((other ?? game).player)
    if (place && (await goToMap(game))) await touchTile(game, place)
  },

  "a friend's island": async ({ game, dice }) => {
    const friend = dice.pick([...game.client.DATA.UserData.Friends.keys()])
    if (friend) game.client.service('friendVisit').VisitPlayer(friend)
    await game.wait(4)
  },

  "a player's card": async ({ game, other }) => {
    game.client.service('ui').OpenUI('PlayerInfoPanel', String((other ?? game).player.uid))
    await game.wait(1)
  },
}

const homeMapOf = ({ client }: Game) => client.service('ui').ShownIsland

/**
 * The map has to move and settle first. The sign's spot is read only then, since a point taken
 * earlier would be where the sign used to be.
 */
async function touchSign(game: Game, node: Node) {
  homeMapOf(game)!.moveTo(node.position, null, null, false)
  await game.wait(0.5)
  new game.client.engine.Finger(game.client.reach.spotOf(node).point).lift()
  await game.wait(1)
}

/** False for a player to whom the map is still closed. */
async function goToMap(game: Game): Promise<boolean> {
  // The order matters: the second button is looked for only after the first was tapped and given
  // its 3 seconds. A button that isn't there is skipped.
  const { screen } = game.client
  for (const button of ['BtnWorld', 'WorldUIChooseArea/go'])
    if (screen.find(button)) {
      game.tap(button)
      await game.wait(3)
    }
  return screen.find('WorldMap') !== undefined
}

/**
 * The tap names the map, not the tile, so `showTile` must come first. The map is looked up again
 * because it may have closed during the wait.
 */
async function touchTile(game: Game, tile: { x: number; y: number }) {
  game.client.service('worldMap').showTile(tile)
  await game.wait(1)
  if (game.client.screen.find('WorldMap')) game.tap('WorldMap')
  await game.wait(1)
}
