/*
 * Checks the server clock, what outlives a game reset, and how a given server address is
 * completed.
 */
import { expect, test } from 'vitest'
import { DATA, GLOBAL } from '@/data'
import { FakeHost, installHost } from '@/engine'
import { purgeServices } from '@/framework/service'

test("the game's time follows the server's; a time that is no number changes nothing", () => {
  const host = new FakeHost(400_250)
  installHost(host)
  expect(DATA.ServerTime).toBe(400)
  DATA.UpdateServerTime(1000)
  // The server's 1000 against the device's 400 sets a difference of 600; 30 seconds later the
  // device reads 430.25, which makes 1030.25.
  host.advance(30)
  expect([DATA.ServerTime, DATA.ServerFloatTime, DATA.ClientTime]).toEqual([1030, 1030.25, 430_250])
  for (const nothing of [undefined, null, Number.NaN, 'soon']) DATA.UpdateServerTime(nothing)
  expect(DATA.ServerTime).toBe(1030)
})

test('a game reset begins a new store and keeps clock, battle and settings', () => {
  const { UserData, ServerTime } = DATA
  DATA.CurBattleData = {} as typeof DATA.CurBattleData
  GLOBAL.changeServerId = 2
  purgeServices()
  expect(DATA.UserData).not.toBe(UserData)
  expect([DATA.CurBattleData, DATA.ServerTime, GLOBAL.changeServerId]).toEqual([{}, ServerTime, 2])
})

test.each([
  ['ws://localhost:8080/websocket', 'ws://localhost:8080/websocket'],
  ['wss://game.example/websocket', 'wss://game.example/websocket'],
  ['wsland.example:443', 'wss://wsland.example:443/websocket'],
  ['', ''],
])('the game server at "%s" is reached at "%s"', (given, whole) => {
  GLOBAL.game_ip = given
  // A bare host and port gets the scheme and the path, even when it begins with the letters "ws";
  // whole addresses and an empty one stay as they are.
  expect(GLOBAL.game_ip).toBe(whole)
})
