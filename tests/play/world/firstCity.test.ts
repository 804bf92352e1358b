/*
 * Follows a player who has no city on the map yet. Whatever he wants there first opens the choice
 * of a place, and his wish is carried out once he has chosen.
 */
import { expect, test } from 'vitest'
import { play } from '#/tests/play'
import { BattleType } from '@/data/battle/BattleType'
import { openChat, say } from '../chat/talking'

test('on the first visit a tip says what to do, and who seeks a monster sees it at once', async () => {
  const game = await play()
  game.client.service('taskGuide').StartSpecialGuide(3701)
  await game.wait(1)
  await game.press('WorldUIChooseArea/go')
  await game.wait(6)
  // Joining puts commas between the texts: at level 10 this looks for `Level,8,`, which
  // `Level,18,` would not match.
  expect(game.screenTexts().join()).toContain(`Level,${game.client.DATA.UserData.Level - 2},`)
  expect(game.errors).toEqual([])
})

test('who has no city on the map yet chooses his first place wherever he needs one, and then goes on', async () => {
  const game = await play()
  const { client } = game
  client.withService('battle', battle => battle.start(BattleType.Throne, {}, { targetPos: { x: 0, y: 0 } }))
  await game.wait(1)
  expect([game.isOpen('BattleMainPanel'), game.isOpen('WorldUIChooseArea')]).toEqual([false, true])
  // Closed without a choice, so he still has no city and the link in the chat must open the choice
  // again.
  await game.press('WorldUIChooseArea/close')

  await openChat(game, 'worldTab')
  await say(game, '60,530')
  await game.press('Target 60:530')
  expect([game.isOpen('ChatMainPanel'), game.isOpen('WorldUIChooseArea')]).toEqual([true, true])
  await game.press('WorldUIChooseArea/go')
  await game.wait(4)
  // The map shows the place from the chat, so the wish outlived the choice of a city.
  expect(game.text('coordinate')).toBe('X:60 Y:530')
  expect([game.client.DATA.UserData.WorldCoord.x > 0, game.errors]).toEqual([true, []])
})
