/*
 * Opens each panel in turn, makes the listed choices, scrolls its list if it has one, and breaks
 * the line. After the new login the panel's text and the list's offset must be the same as before.
 * Differences are gathered, so that one run names all panels whose text has changed.
 */
import { expect, test } from 'vitest'
import { PANEL_ARGUMENTS } from '#/tests/panelArguments'
import { play } from '#/tests/play'
import type { PanelName } from '@/ui/panels'

/** Countdowns go on. */
const TIME = /\d*\d:\d\d(:\d\d)?|\d+d \d+h/g

/** What the player taps in each panel before his line breaks. */
const CHOICES: [PanelName, ...taps: string[]][] = [
  ['BagPanel', 'Parts', '200', 'minus'],
  ['SpeedCDPanel', 'plus', 'plus'],
  ['ItemNumSelectPanel', 'plus', 'plus'],
  ['HeroDetailPopup', 'next', 'levelTab'],
  ['ServerListPanel', '-1'],
  ['AllianceChangeInfoPopup', 'joinType'],
  ['FinancialCenterPanel'],
  ['BuildingListPanel'],
  ['PowerRankPanel'],
  ['ActivityPanel'],
]

test('a lost line leaves chosen what the player has chosen', async () => {
  const game = await play({ player: 'rich' })
  const ui = game.client.service('ui')
  const { ScrollView } = game.client.engine
  const faults: string[] = []
  for (const [panel, ...taps] of CHOICES) {
    const open = async () => {
      ui.CloseAllUI()
      ui.OpenUI(panel, ...((PANEL_ARGUMENTS[panel] ?? []) as []))
      await game.wait(1.5)
      return shown()
    }
    const shown = () => ui.getUIByUIData(panel) && game.text(ui.getUIByUIData(panel)!.name).replace(TIME, '')
    const fresh = await open()
    for (const target of taps) {
      game.tap(target)
      await game.wait(0.5)
    }
    const list = ui.getUIByUIData(panel)!.getComponentInChildren(ScrollView)
    list?.scrollTo({ x: 50, y: 50 })
    // A copy, since the list's own offset may change later; without a list it is just empty.
    const place = { ...list?.offset }
    const chosen = shown()
    // Guards the test itself: taps that change nothing would make the comparison after the login
    // worthless.
    if (taps.length > 0 && chosen === fresh) faults.push(`${panel}: nothing was chosen`)
    game.loseLine()
    await game.wait(12)
    if (shown() !== chosen) faults.push(`${panel}: ${chosen}\n→ ${shown()}`)
    if (list) expect([panel, list.offset]).toEqual([panel, place])
  }
  expect([...faults, ...game.errors]).toEqual([])
}, 60_000)
