/*
 * Logs the client in with another player's state while panels are open, and reports what still
 * shows the old one. Both players share an alliance.
 */
import { expect, test } from 'vitest'
import { type Game, play } from '#/tests/play'
import { Panels } from './Panels'

test('a login with other numbers changes them all, on the main screen and on every tab', async () => {
  const game = await play({ player: 'rich' })
  const login = async (player: Game['player']) => {
    const state = game.server.stateOf(player)
    game.push('LOGIN', JSON.parse(JSON.stringify(state)))
    // The build bar's cards come one after another.
    await game.wait(3)
  }
  const ben = game.server.player('finished:ben')
  game.onServer.joinAlliance(game.onServer.allianceOf(game.player).alliance!, ben)
  const power = game.text('powerNode/number')
  await login(ben)
  expect(game.text('powerNode/number')).not.toBe(power)

  const faults: string[] = []
  // Each round goes one tab further, until no panel has another. The player's own login at the end
  // restores the state in which the next round opens its panels.
  for (let panels = new Panels(game); panels.names.length > 0; panels = panels.next) {
    await panels.open()
    // Another player's state, so that whatever isn't drawn anew catches the eye.
    await login(ben)
    faults.push(...(await panels.staleLooks()))
    await login(game.player)
  }
  expect([...game.errors, ...faults]).toEqual([])
})
