import { expect, test } from 'vitest'
import { play } from '#/tests/play'
import type { PanelName } from '@/ui/panels'

/** What panels can't do without. */
const ARGUMENTS: Partial<Record<PanelName, unknown[]>> = {
  NpcNoticePanel: [{ id: 1, type: 2, txt: 'dialog_1' }],
  ProbabilityPanel: [{ type: 1, params: 1 }],
  SimpleDescTips: [{ x: 0, y: 0 }, 'tip'],
}
/** Opens over the login only. */
const ELSEWHERE = new Set<string>(['RestartGame'] satisfies PanelName[])

test('every panel that has a prefab opens and closes', async () => {
  const game = await play({ player: 'rich' })
  const { engine, panels, service } = game.client
  const ui = service('ui')
  const faults: string[] = []
  for (const name of panels.panelNames()) {
    const panel = panels.findPanel(name)!
    if (!engine.assets.has(panel.ownPath, engine.Prefab) || ELSEWHERE.has(name)) continue
    ui.OpenUI(name as PanelName, ...((ARGUMENTS[name as PanelName] ?? []) as []))
    await game.wait(0.3)
    if (!ui.getUIByUIData(panel)) faults.push(`${name} doesn't open`)
    ui.CloseUI(panel)
    await game.wait(0.3)
    if (ui.getUIByUIData(panel)) faults.push(`${name} doesn't close`)
  }
  expect(faults).toEqual([])
}, 60_000)
