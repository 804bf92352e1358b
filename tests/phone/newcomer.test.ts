// Plays the production build from the opening story to the first battle on the world map: `npm run build && npm run phone`.
import { expect, test } from 'vitest'
import { HeldGame } from './HeldGame'
import { Newcomer } from './Newcomer'

test('a new player comes from the story to a world battle and its report', async () => {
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
