import type { Dice } from '#/server/core/Dice'
import type { Game } from '#/tests/play'

const BONDS = ['allies', 'friends', 'strangers'] as const

/** Brings a second player, who is in the first one's alliance, his friend, or nothing to him. */
export async function bringCompany(game: Game, dice: Dice, note: (text: string) => void): Promise<Game> {
  const { joinAlliance, leaveAlliance, dissolveAlliance, allianceOf, befriend } = game.onServer
  const kind = dice.pick(['rich', 'finished'] as const)!
  const bond = dice.pick(BONDS)!
  note(`with a ${kind} player: ${bond}`)
  const other = game.server.player(`${kind}:ben`)
  const { alliance } = allianceOf(game.player)
  if (bond === 'allies' && alliance) {
    const former = allianceOf(other).alliance
    if (former?.leader === other) dissolveAlliance(former)
    else if (former) leaveAlliance(former, other)
    joinAlliance(alliance, other)
    // Else the reward for a first alliance covers the main panel.
    allianceOf(other).joinedBefore = true
  }
  if (bond !== 'strangers') befriend(game.player, other)
  return game.join({ player: kind, account: 'ben', system: 'android' })
}
