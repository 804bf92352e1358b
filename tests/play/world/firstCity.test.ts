import { expect, test } from 'vitest'
import { startOfWay } from '#/content/tables/quests/ways'
import { play } from '#/tests/play'
import { BattleType } from '@/data/battle/BattleType'
import { openChat, say } from '../chat/talking'
import { followFinger } from '../quests/followFinger'
import { isOpen, taps } from './travelling'

test('on the first visit the adviser says what the world map is for, and leads to an easy monster', async () => {
  const game = await play()
  game.client.service('global').skipsWelcome = false
  await taps(game, 'BtnWorld', 'WorldUIChooseArea/go')
  await game.wait(6)
  await taps(game, 'NpcNoticePanel/veil', 'NpcNoticePanel/veil')
  await game.wait(3)
  expect(game.screenTexts().join()).toContain(`Level,${game.client.DATA.UserData.Level - 4},`)
  expect(game.errors).toEqual([])
})

test('who seeks a monster finds it once the adviser has spoken', async () => {
  const game = await play()
  game.client.service('global').skipsWelcome = false
  game.client.service('taskGuide').StartSpecialGuide(3701)
  await game.wait(1)
  await taps(game, 'WorldUIChooseArea/go')
  await game.wait(6)
  await taps(game, 'NpcNoticePanel/veil')
  await game.wait(3)
  expect(game.screenTexts().join()).toContain(`Level,${game.client.DATA.UserData.Level - 2},`)
})

test('who is led to the mines is led on after the choice of his province', async () => {
  const game = await play()
  game.client.service('global').skipsWelcome = false
  game.client.service('taskGuide').StartSpecialGuide(startOfWay('gather'))
  await game.wait(1)
  await taps(game, 'BtnWorld', 'WorldUIChooseArea/go')
  await game.wait(6)
  await taps(game, 'NpcNoticePanel/veil')
  expect(await followFinger(game)).toBe('gather')
})

test('who has no city on the map yet chooses his first place wherever he needs one, and then goes on', async () => {
  const game = await play()
  const { client } = game
  client.withService('battle', battle => battle.start(BattleType.Throne, {}, { targetPos: { x: 0, y: 0 } }))
  await game.wait(1)
  expect([isOpen(game, 'BattleMainPanel'), isOpen(game, 'WorldUIChooseArea')]).toEqual([false, true])
  await taps(game, 'WorldUIChooseArea/close')

  await openChat(game, 'worldTab')
  await say(game, '60,530')
  await taps(game, 'Target 60:530')
  expect([isOpen(game, 'ChatMainPanel'), isOpen(game, 'WorldUIChooseArea')]).toEqual([true, true])
  await taps(game, 'WorldUIChooseArea/go')
  await game.wait(4)
  expect(game.text('coordinate')).toBe('X:60 Y:530')
  expect([game.client.DATA.UserData.WorldCoord.x > 0, game.errors]).toEqual([true, []])
})
