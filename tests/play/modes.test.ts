/*
 * Switches between the game's modes and looks at the scene that each one ends in. Switching takes
 * time, so the checks use isSwitching and the name of the stage's scene after a wait.
 */
import { expect, test, vi } from 'vitest'
import { play } from '#/tests/play'
import { MapPointType } from '@/core/const/homeMap'

test('a battle’s field shows when its armies are there; a mode that was left calls nobody any more', async () => {
  const game = await play()
  const { service, engine } = game.client
  const [modes, scenes] = [service('modes'), service('scenes')]
  modes.Run(modes.Battle)
  await game.wait(1)
  expect(scenes.isSwitching).toBe(true)
  await game.wait(4)
  expect([engine.stage.scene!.name, scenes.isSwitching]).toEqual(['Battle', false])

  // This game ships without the editor's scene: its retries end with the mode.
  const asked = vi.spyOn(scenes, 'preloadScene')
  modes.Run(modes.BattleEditor)
  await game.wait(4)
  expect(asked.mock.calls.length).toBeGreaterThan(2)
  modes.Run(modes.Home)
  await game.wait(10)
  // The last scene asked for is Home: had a retry of the editor outlived its mode, its name would
  // stand there.
  expect([engine.stage.scene!.name, scenes.isSwitching, asked.mock.calls.at(-1)![0]]).toEqual([
    'Home',
    false,
    'Home',
  ])
})

test('of a visited island’s buildings only the treasure house has a button', async () => {
  const game = await play()
  const { service, DATA, screen } = game.client
  const standing = (x: number, i: number) => ({ x, y: 24, im: true, li: [{ i, t: MapPointType.Building }] })
  // Two buildings are put on the visited island, and the buttons are then counted over the whole
  // screen.
  DATA.UserData.UpdateVisitData({ areas: [706, 806], data: [standing(18, 2401), standing(22, 2101)] })
  service('modes').Run(service('modes').HomeOther)
  await game.wait(5)
  const buttons = screen.visible().filter(node => node.parent?.name === 'BtnLayout')
  expect([game.errors, buttons.map(node => node.name)]).toEqual([[], ['BtnTreasureBox']])
})
