// Plays the production build from the opening story to the first battle on the world map: `npm run build && npm run phone`.
import { expect, test } from 'vitest'
import { HeldGame } from './HeldGame'
import { Newcomer } from './Newcomer'

// Nothing in the game waits for the machine, so only a test that hangs may run out of time.
const TIMEOUT = 900_000

test('a new player comes from the story to a world battle and its report', { timeout: TIMEOUT }, async () => {
  const game = await HeldGame.begin()
  try {
    const newcomer = new Newcomer(game)
    await newcomer.playUntil('WorldUIEnemy/attack')
    await newcomer.tap('WorldUIEnemy/attack')
    await newcomer.fight()
    await newcomer.tap('battleToast')
    await newcomer.tap('PrefabNBattleMail/replay')
    expect(await newcomer.read()).toMatch(/VS.*Round/)
    expect(game.errors).toEqual([])
  } finally {
    await game.end()
  }
})
