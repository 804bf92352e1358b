// The taps of the world map, for every test that leads over it.
import { type Coord, WorldMapEntityType as Type } from '@/core/world'
import { place } from '../battle/fighting'
import type { Game } from '../Game'

/** A player without a city takes the province that is offered. */
export async function enterWorld(game: Game): Promise<void> {
  if (game.client.DATA.UserData.WorldCoord.x < 0) await game.press('BtnWorld', 'WorldUIChooseArea/go')
  else game.tap('BtnWorld')
  await game.wait(4)
}

/** Brings a tile to the middle of the screen, and taps it. */
export async function tapTile(game: Game, tile: Coord): Promise<void> {
  game.client.service('worldMap').showTile(tile)
  await game.wait(1)
  await game.press('WorldMap')
  // An army that passes over the tile takes the tap, and the map has begun to follow it.
  while (game.isOpen('WorldUIMarchDetailInfo')) {
    game.client.service('ui').CloseUI('WorldUIMarchDetailInfo')
    await game.wait(2)
    game.client.service('worldMap').showTile(tile)
    await game.wait(1)
    await game.press('WorldMap')
  }
}

/** Searches for what the tab has chosen, and taps what is found. */
export const search = (game: Game, tab: 'monsters' | 'mines'): Promise<void> =>
  game.press('btn_Fight', tab, 'find', 'WorldMap')

/** Sends the strongest units off from the formation screen. */
export async function sendArmy(game: Game): Promise<void> {
  const idle = game.client.DATA.UserData.Armys.filter(unit => unit.CanBattle).map(unit => Number(unit.ArmyId))
  await place(game, ...[...new Set(idle)].sort((a, b) => (b % 100) - (a % 100)).slice(0, 2))
  await game.press('fight')
}

/** The nearest loaded city of a player outside the own alliance. */
export function enemyCity(game: Game, isShielded = false): Coord {
  const { service, DATA } = game.client
  const { WorldCoord: home, Alliance } = DATA.UserData
  const model = service('worldMapModel')
  const away = ({ x, y }: Coord) => Math.hypot(x - home.x, y - home.y)
  const { x, y } = [...model.entities.values()]
    .flatMap(tile => (tile.type === Type.City ? model.getCityInfoByTileId(tile.id)! : []))
    .filter(city => !city.isOwn && (!city.aid || city.aid !== Alliance.Aid))
    .filter(city => city.shieldTime! > DATA.ServerTime === isShielded)
    .sort((a, b) => away(a) - away(b))[0]!
  return { x, y }
}

/** Lets the player's moving marches reach the end of their way at once. */
export async function hurry(game: Game): Promise<void> {
  for (const march of game.onServer.worldOf(game.server).marches.of(game.player))
    if (march.isMoving) march.speedUp(100)
  await game.wait(1)
}
