/*
 * Taps one gesture through the settings, first in a released game and then in a developer's, and
 * compares what opens and whose character comes back. What separates the two runs is
 * startAsDeveloper, which restarts the game and sets the develop marks on client and worlds. The
 * developer's test calls it again for every restart it makes.
 */
import { expect, test } from 'vitest'
import { type Game, play } from '#/tests/play'
import { lines, openChat, say } from '../chat/talking'
import { inHub } from './hub'

/**
 * The list reads the same backwards, so each of the four switches is tapped twice and a plain
 * on-off switch ends where it began.
 */
const GESTURE = ['music', 'sound', 'easyMove', 'vip', 'vip', 'easyMove', 'sound', 'music'].map(
  row => `settings/${row}`,
)

async function startAsDeveloper(game: Game) {
  await game.start()
  game.client.service('global').isDevelop = true
  for (const world of game.server.worlds) world.isDevelopment = true
  await game.wait(6)
}

test('a released game has no hidden gesture, and ignores the stored marks', async () => {
  const game = await play()
  const { uid } = game.player
  await inHub(game, 'options', ...GESTURE)
  expect(game.isOpen('ConfirmPanel')).toBe(false)
  game.device.storage.set('vorq_OpenServerList', '"1"')
  game.client.service('global').OnlineServer = false
  await game.press('UserSettingPanel/close', 'version', ...Array(6).fill('UserInfoPanel/copy'))
  // The tap throws when there is nothing of that name to tap, which proves the switch absent. The
  // stored mark must also stay as it was.
  expect(() => game.tap('devSwitch')).toThrow()
  expect(game.device.storage.get('vorq_OpenServerList')).toBe('"1"')

  game.device.storage.set('vorq_KillAccount', '"1"')
  game.device.storage.set('vorq_OpenServerList', '"2"')
  game.server.isDevelopment = true
  await game.reload()
  expect(game.client.DATA.UserData.UID).toBe(uid)
})

test('a developer starts his character anew, uses his switches, and picks name and server by hand', async () => {
  const game = await play()
  const { uid } = game.player
  await startAsDeveloper(game)
  await inHub(game, 'options', ...GESTURE, 'button_yes')
  await startAsDeveloper(game)
  expect(game.client.DATA.UserData.UID).not.toBe(uid)

  game.client.service('global').OnlineServer = false
  await inHub(game, 'version', 'devSwitch', 'hideBuild', 'DevSwitchPanel/close')
  expect(
    game.client
      .service('ui')
      .HomeMap!.getAllBuildItems()
      .some(({ node }) => node.active),
  ).toBe(false)

  await game.press('options', ...GESTURE, 'ConfirmPanel/close', 'UserSettingPanel/close')
  // Five taps lead to the login by hand here; the released game gets six, so too few taps can't
  // explain why nothing opens there.
  await game.press(...Array(5).fill('UserInfoPanel/copy'))
  await startAsDeveloper(game)
  game.type('loginNode/Name', 'finished:dev')
  await game.press('official', 'LoginBtn', 'S2', 'LoginBtn')
  await game.wait(5)
  expect(game.client.DATA.UserData).toMatchObject({ ServerId: 2, OpenId: 'finished:dev' })
  // The room chat has to know him by the same name.
  await openChat(game, 'worldTab')
  await say(game, 'Hello from afar')
  expect(lines(game)).toContain('Hello from afar')
})
