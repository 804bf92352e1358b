import type { Game } from '#/tests/play'

const TILES = {
  War: '1/itemLeft',
  Territory: '3/itemRight',
  Shop: '1/itemRight',
  Science: '2/itemLeft',
  Help: '3/itemLeft',
}

/** Taps from the main screen to an entry of the alliance's grid. */
export async function visit(game: Game, entry: keyof typeof TILES): Promise<void> {
  game.client.service('ui').CloseAllUI()
  await game.wait(0.5)
  await game.press('allianceBtn', `AllianceMainPanel/${TILES[entry]}`)
}

/** A second player, who joins the alliance of the first. */
export async function bringMember(game: Game): Promise<Game> {
  const member = await game.join({ account: 'ben' })
  game.onServer.joinAlliance(game.onServer.ownAlliance(game.player), member.player)
  // Else the reward for a first alliance covers the main panel.
  game.onServer.allianceOf(member.player).joinedBefore = true
  await member.reload()
  return member
}
