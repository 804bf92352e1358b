import { beforeAll, describe, expect, test } from 'vitest'
import { builtPanels } from '#/tests/builtPanels'
import type { Canvas } from '#/tests/canvas'
import { DATA } from '@/data'
import { type Node, TextRenderer } from '@/engine'
import { ErrorUtils } from '@/framework/errors'
import { BaseUI, findPanel } from '@/ui'
import { UIType } from '@/ui/panels'
import { gameCanvas } from './gameCanvas'
import { samples } from './samples'

/** Shows the beginning of a longer text, as much as the row holds. */
const PREVIEW = 'preview'

/** What a player would see there: a name of a text instead of the text, or one that doesn't fit. */
const faultyTexts = (node: Node): string[] =>
  node
    .getComponentsInChildren(TextRenderer)
    .filter(({ node }) => node.activeInHierarchy && node.name !== PREVIEW)
    .map(({ runs }) => runs.map(({ text }) => text).join(' '))
    .filter(text => /^\d{6}$|^[a-z]+_\w+$|…$/.test(text) && text !== DATA.UserData.StrUid)

const LAYERS = [UIType.TYPE_POP, UIType.TYPE_TIPS, UIType.TYPE_TOP, UIType.TYPE_UI, UIType.TYPE_BELOW_UI]
const shown = new Set<unknown>()

describe.each(['en', 'ru', 'zh_cn'] as const)('in %s', language => {
  let canvas: Canvas
  beforeAll(() => {
    canvas = gameCanvas(language)
  })

  test.each(Object.keys(samples))('"%s" opens, fits and closes', async name => {
    const faults: unknown[] = []
    ErrorUtils.setupFunction(
      () => {},
      ({ errMsgInfo }) => void faults.push(errMsgInfo),
    )
    samples[name]!()
    await canvas.wait(1.5)
    const layers = [...new Set(LAYERS.map(kind => canvas.ui.GetLayer(kind)))]
    faults.push(...layers.flatMap(faultyTexts))
    for (const name of builtPanels) if (canvas.ui.getUIByUIData(name)) shown.add(findPanel(name))
    for (const panel of layers.flatMap(layer => layer.getComponentsInChildren(BaseUI))) panel.close()
    await canvas.wait(0.5)
    for (const panel of layers.flatMap(layer => layer.getComponentsInChildren(BaseUI))) {
      faults.push(`${panel.UIName} stays open`)
      panel.node.destroy()
    }
    canvas.ui.CloseAllUI()
    canvas.ui.tipsLayer.destroyChildren()
    expect(faults).toEqual([])
  })
})

/** It closes as soon as it opens, so there is nothing to show. */
const SWITCHED_OFF = 'ArmyBoxPanel'

// These cases read what the ones above have shown, so they need the whole file to run.
test.each(builtPanels.filter(name => name !== SWITCHED_OFF))(
  '%s has a sample in tests/gallery/samples/',
  name => {
    expect(shown.has(findPanel(name))).toBe(true)
  },
)
