import { beforeEach, expect, test } from 'vitest'
import { device, HeadlessDevice, installDevice } from '@/engine'
import { installStandInApp, StandInApp } from './StandInApp'
import { StandInChat } from './StandInChat'

const surroundings = { address: 'http://game.local', account: 'ann', language: 'en-US' }

beforeEach(() => installDevice(new HeadlessDevice()))

const present = () => [globalThis.Game_Version, globalThis.chatMgr, device().native]

test('what a real app brings stays, and the stand-in plays the rest', () => {
  const nativeCalls = { system: 'android', call: () => undefined } as const
  const chatMgr = { init() {} }
  installStandInApp(surroundings, { nativeCalls, chatMgr, Game_Version: '2.3.4' })
  expect(present()).toEqual(['2.3.4', chatMgr, nativeCalls])
  installStandInApp(surroundings, { Game_Version: '2.3.4' })
  expect(present()).toEqual(['2.3.4', expect.any(StandInChat), expect.any(StandInApp)])
  // The version is set anew at each install, so the earlier 2.3.4 gives way to the default.
  installStandInApp(surroundings)
  expect(globalThis.Game_Version).toBe('1.0.0')
})
