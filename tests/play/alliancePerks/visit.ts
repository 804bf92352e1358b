import type { Game } from '#/tests/play'
import { press } from '../bag/holding'

/** From the main screen to an entry of the alliance's grid. */
export async function visit(game: Game, entry: 'Science' | 'Help' | 'Shop'): Promise<void> {
  game.client.service('ui').CloseAllUI()
  await game.wait(0.5)
  await press(game, 'allianceBtn', `AllianceMainPanel/${entry}`)
}

/** A second player, who joins the alliance of the first. */
export async function bringMember(game: Game): Promise<Game> {
  const member = await game.join({ account: 'ben' })
  game.onServer.joinAlliance(game.onServer.ownAlliance(game.player), member.player)
  await member.reload()
  return member
}
