/*
 * Checks how `loadScene` swaps the running scene and reports failures. Loads answer only once the
 * fake host advances, so several can be under way together. `launched` gathers the outcomes in
 * order: an error's message, or whether the new scene was already on the stage at the callback.
 */
import { beforeEach, expect, test } from 'vitest'
import {
  director,
  FakeHost,
  installAssets,
  installHost,
  loadScene,
  Node,
  prefab,
  Scene,
  stage,
} from '@/engine'

let host: FakeHost
const launched: unknown[] = []
const load = (name: string) =>
  loadScene(name, (error, scene) => launched.push(error?.message ?? scene === stage.scene))

beforeEach(() => {
  installHost((host = new FakeHost()))
  launched.length = 0
  installAssets({
    prefabs: {
      'scenes/Login': prefab(() => new Scene()),
      'scenes/Home': prefab(() => new Scene()),
      'scenes/Panel': prefab(() => new Node()),
    },
  })
})

test('a scene starts by name, also while paused, and can start anew', () => {
  director.paused = true
  load('Login')
  host.advance(0.01)
  const first = stage.scene!
  load('Login')
  host.advance(0.01)
  director.paused = false
  expect(launched).toEqual([true, true])
  expect([first.name, first.isValid, stage.scene!.name]).toEqual(['Login', false, 'Login'])
})

test('the last of several starts counts; a failed one leaves the running scene', () => {
  load('Home')
  load('Login')
  host.advance(0.01)
  load('Nowhere')
  load('Panel')
  host.advance(0.01)
  // Home answers when `wanted` has moved on to Login's number. Nowhere is also overtaken, by
  // Panel, but the missing prefab is tested first, so its own error shows.
  expect(launched).toEqual([
    'Scene "Home" gave way to a later one',
    true,
    'No Prefab at "scenes/Nowhere"',
    '"Panel" is no scene',
  ])
  expect(stage.scene!.name).toBe('Login')
})
