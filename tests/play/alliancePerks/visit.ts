import type { Game } from '#/tests/play'

/** From the main screen to an entry of the alliance's grid. */
export async function visit(game: Game, entry: 'Science' | 'Help' | 'Shop'): Promise<void> {
  game.client.service('ui').CloseAllUI()
  await game.wait(0.5)
  const { withService } = game.client
  withService('allianceScience', net => net.getScienceData())
  withService('allianceHelp', help => help.getHelpList())
  game.client.service('ui').OpenUI(`Alliance${entry}Panel`)
  await game.wait(1)
}

/** A second player, who joins the alliance of the first. */
export async function bringMember(game: Game): Promise<Game> {
  const member = await game.join({ account: 'ben' })
  game.onServer.joinAlliance(game.onServer.ownAlliance(game.player), member.player)
  await member.reload()
  return member
}
