import { expect, test } from 'vitest'
import { type Node, TextRenderer } from '@/engine'
import { ErrorUtils } from '@/framework/errors'
import { BaseUI } from '@/ui'
import { gameCanvas } from './gameCanvas'
import { samples } from './samples'

/** What a player would see there: a name of a text instead of the text, or one that doesn't fit. */
const faultyTexts = (node: Node): string[] =>
  node
    .getComponentsInChildren(TextRenderer)
    .filter(text => text.node.activeInHierarchy)
    .map(({ runs }) => runs.map(({ text }) => text).join(' '))
    .filter(text => /^\d{6}$|^[a-z]+_\w+$|…$/.test(text))

test.each(['en', 'ru', 'zh_cn'] as const)('panels open, fit and close (%s)', async language => {
  const faults: string[] = []
  let opened = 0
  const canvas = gameCanvas(language)
  const { ui } = canvas
  for (const [name, open] of Object.entries(samples)) {
    const note = (fault: unknown) => faults.push(`${name}: ${fault}`)
    ErrorUtils.setupFunction(
      () => {},
      ({ errMsgInfo }) => note(errMsgInfo),
    )
    open()
    await canvas.wait(1.5)
    const layers = [ui.popLayer, ui.tipsLayer]
    for (const text of layers.flatMap(faultyTexts)) note(text)
    const panels = layers.flatMap(layer => layer.getComponentsInChildren(BaseUI))
    opened += panels.length
    for (const panel of panels) panel.close()
    await canvas.wait(0.5)
    for (const layer of layers) {
      if (layer.getComponentInChildren(BaseUI)) note('stays open')
      layer.destroyChildren()
    }
  }
  expect(faults).toEqual([])
  expect(opened).toBeGreaterThan(20)
})
