/*
 * Checks, without playing a game, which buttons controlsOf offers for an entry of the bag, which
 * quantity it presets and how high that may go. Each row builds a real data record, and the
 * outcome is compared as a whole.
 */
import { beforeAll, expect, test } from 'vitest'
import { equipment, ITEM, SIZES, skillBook, skillFragment } from '#/content/tables/goods/ids'
import { gameCanvas } from '#/tests/gallery/gameCanvas'
import { ItemBuildData, ItemData } from '@/data/bag'
import { controlsOf } from '@/features/bag/panel/controlsOf'

// Void drops the return value, which vitest would otherwise await or take for a teardown function.
beforeAll(() => void gameCanvas())

function item(itemId: number, amount: number) {
  const record = new ItemData()
  record.UpdateData({ itemId, amount })
  return record
}

function building(buildId: number, buildNum: number) {
  const record = new ItemBuildData()
  record.UpdateData({ buildId, buildNum })
  return record
}

// The columns are the name, a function that makes the entry inside the test, the buttons in order,
// the preset and the maximum. Three parts make one, so 7 allow 2 and 2 allow none; a fragment
// needs ten, so 9 offer no button.
test.each([
  ['a speed-up, which is used elsewhere', () => item(SIZES.trainingSpeedup, 5), '', 0, 0],
  ['hero experience', () => item(SIZES.heroExperience, 5), 'goto', 0, 0],
  ['a shield, one at a time', () => item(ITEM.peaceShield, 5), 'use', 1, 1],
  ['a buff', () => item(ITEM.powerTonic, 5), 'use', 0, 0],
  ['energy while it is full', () => item(SIZES.energy, 5), 'use', 1, 5],
  ['too few parts', () => item(equipment(3, 1), 2), 'goto', 0, 0],
  ['parts for two', () => item(equipment(3, 1), 7), 'goto compose', 2, 2],
  ['too few books', () => item(skillBook(1, 1), 2), 'use', 0, 0],
  ['too few fragments', () => item(skillFragment(1), 9), '', 0, 0],
  ['a house', () => building(1705, 4), 'use', 1, 4],
  ['first decorations', () => building(4161, 3), 'goto compose', 1, 1],
  ['too few middle decorations', () => building(4162, 2), 'goto compose resolve', 0, 0],
  ['top decorations', () => building(4170, 3), 'goto resolve', 1, 1],
  ['an id without a row', () => item(1, 5), '', 0, 0],
])('what the bag offers for %s', (_, entry, buttons, preset, maxNum) => {
  const controls = controlsOf(entry())
  expect({ ...controls, buttons: controls.buttons.join(' ') }).toEqual({ buttons, preset, maxNum })
})
