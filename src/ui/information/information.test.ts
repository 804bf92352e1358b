/*
 * Opens the information panels on a canvas of the game and checks how they treat awkward input:
 * heights beyond the limits, places near the screen's edge, repeated presses and incomplete
 * chances. The tests wait after opening before they look for a panel, because it doesn't stand
 * there at once.
 */
import { beforeEach, expect, test } from 'vitest'
import type { Canvas } from '#/tests/canvas'
import { gameCanvas } from '#/tests/gallery/gameCanvas'
import { smallTable } from '#/tests/smallTable'
import { GameTools } from '@/core/tools'
import { Label, type Node } from '@/engine'
import { DetailPanel } from './DetailPanel'
import { ErrorMsgPanel } from './ErrorMsgPanel'
import { ProbabilityPanel } from './ProbabilityPanel'
import { SimpleDescTips } from './SimpleDescTips'

let canvas: Canvas
beforeEach(() => {
  canvas = gameCanvas()
})

test.each([
  [undefined, 444],
  [300, 444],
  [750, 750],
  [2000, 950],
])('details of height %s', async (height, expected) => {
  canvas.ui.OpenUI('DetailPanel', 'Rules', 'Be kind.', height)
  await canvas.wait(0.5)
  const { outNode, LabTitle, LabContent } = canvas.ui.popLayer.getComponentInChildren(DetailPanel)!
  expect([outNode.height, LabTitle.text, LabContent.text]).toEqual([expected, 'Rules', 'Be kind.'])
})

// The screen is 640 wide, so x runs from -320 to 320. On the right the limit is 320 - 10 = 310; on
// the left half the tip's width counts as well, which gives -176.
test.each([
  [-400, -176],
  [40, 40],
  [400, 310],
])('a tip for what stands at %i stays on the screen', async (x, expected) => {
  SimpleDescTips.ShowViewWithWorldPos({ x: 320 + x, y: 500 }, 'Steel')
  await canvas.wait(0.5)
  const tip = canvas.ui.tipsLayer.getComponentInChildren(SimpleDescTips)!
  expect(tip.node.x).toBe(expected)
  // The 20 are the tail's 30 less the margin of 10: at 310 the bubble's middle is 310 - width / 2
  // + 30, exactly the limit.
  expect(Math.abs(tip.node.x + tip.bubble.x)).toBeLessThanOrEqual(320 - tip.bubble.width / 2 + 20)
})

test('an error stays until the third press', async () => {
  ErrorMsgPanel.ShowView('Oh no')
  await canvas.wait(0.5)
  const panel = canvas.ui.tipsLayer.getComponentInChildren(ErrorMsgPanel)!
  const isOpen = () => canvas.ui.getUIByUIData('ErrorMsgPanel') !== null
  panel.OnCloseClick()
  panel.OnCloseClick()
  expect(isOpen()).toBe(true)
  panel.OnCloseClick()
  expect(isOpen()).toBe(false)
})

test('the chances of a draw, line by line', async () => {
  const row = { type: 3, para: 7 }
  // The later row must win. Its fifth name has no chance beside it, and "abc" is not a number.
  smallTable(
    'probability',
    { id: 1, ...row, name: 'old', probability: '1' },
    { id: 2, ...row, name: `A|B|C|D|${'火'.repeat(17)}`, probability: '1234|5|0|abc' },
  )
  // The string doesn't match the number in the table, so no panel opens.
  GameTools.showProbability(3, '7')
  await canvas.wait(0.5)
  expect(canvas.ui.popLayer.childCount).toBe(0)
  GameTools.showProbability(3, 7)
  await canvas.wait(1)
  const panel = canvas.ui.popLayer.getComponentInChildren(ProbabilityPanel)!
  const text = (cell: Node, name: string) => cell.find(name)!.getComponent(Label)!.text
  // The order of the children needn't be that on the screen, so the lines are sorted from the top
  // down.
  const lines = [...panel.content.children].sort((a, b) => b.y - a.y)
  expect(
    lines.map(cell => [text(cell, 'text').length, text(cell, 'percent'), cell.find('bg')!.active]),
  ).toEqual([
    [1, '12.34%', true],
    [1, '0.05%', false],
    [1, '', true],
    [1, '', false],
    [17, '', true],
  ])
  // 17 characters of 20 make 340, more than the 320 for a name, so the last line wraps.
  expect([0, 4].map(index => panel.tableCellSizeForIndex(index).height)).toEqual([40, 68])
})
