/*
 * Runs the update and tap methods on a cell instantiated from its prefab, and checks what then
 * shows or opens. A new cell is built before each test, so counts, handlers and visible parts
 * don't carry over from one case to the next. The table of cases calls methods by name and
 * compares one value that joins the badge's visibility, text and colour.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import prefab from '#/assets/ko_prefab/item/PropItem'
import { ITEM, SIZES } from '#/content/tables/goods/ids'
import { startAnew, toldBy } from '#/tests/pushed'
import { Node } from '@/engine'
import { PropItem } from '.'

const ITEM_ID = SIZES.trainingSpeedup
const SKILL_FRAGMENT = 460001

let cell: PropItem

beforeEach(() => {
  startAnew()
  cell = prefab.instantiate().getComponent(PropItem)!
})

/** What the number's badge says, if it shows; "!" is red. */
function badge() {
  const { LabNumber, NumberNode } = cell
  // A hidden node gives false, whatever text its label still holds.
  return NumberNode!.active && LabNumber!.text + (LabNumber!.node.color.g < 200 ? '!' : '')
}

/**
 * Keys that hold no method become never and drop out of the union, so a misspelt name in the table
 * fails type checking.
 */
type Operation = {
  [K in keyof PropItem]-?: PropItem[K] extends (...values: any[]) => void ? K : never
}[keyof PropItem]

// With 3 held and 5 needed, `UpdateItem` shows 5 in red; a text of its own replaces the 5 but
// keeps the colour.
test.each<[Operation, unknown[], string | false]>([
  ['UpdateItem', [ITEM_ID], false],
  ['UpdateItem', [ITEM_ID, 0, 5], false],
  ['UpdateItem', [ITEM_ID, 1500], '1.50K'],
  ['UpdateItem', [ITEM_ID, 3, 5], '5!'],
  ['UpdateItem', [ITEM_ID, 7, 5], '5'],
  ['UpdateItem', [ITEM_ID, 3, 5, 0, 'new'], 'new!'],
  ['UpdateItem_exchange', [ITEM_ID], false],
  ['UpdateItem_exchange', [ITEM_ID, 0, 1], '0!'],
  ['UpdateItem_new', [ITEM_ID, 3, 10], '3/10!'],
  ['UpdateItem_new', [ITEM_ID, 1500, 2000], '1500/2.00K!'],
  ['UpdateRes', [1], false],
  ['UpdateRes', [1, 50, 80], '80!'],
  ['UpdateArmyItem', [10005], false],
  ['UpdateArmyItem', [10005, 1500], '1500'],
  ['UpdateBuildingItem', [1705, 2], '2'],
  ['UpdateHeroItem', [101], false],
  ['updateHeroSkillFragmentItem', [SKILL_FRAGMENT, -1, 10], '0/10'],
  ['updateHeroSkillFragmentItem', [SKILL_FRAGMENT], false],
])('%s %j has the number %s', (operation, values, expected) => {
  ;(cell[operation] as (...values: unknown[]) => void)(...values)
  expect(badge()).toBe(expected)
})

test('a place for an exchange is empty until there is an item', () => {
  const sign = new Node('addicon')
  cell.node.addChild(sign)
  cell.UpdateItem_exchange(ITEM_ID)
  expect([sign.active, cell.LabEffectBg!.active]).toEqual([false, true])
  cell.UpdateItem_exchange(-1)
  expect([sign.active, cell.LabEffectBg!.active]).toEqual([true, false])
})

test('an id without a row changes nothing but what the cell stands for', () => {
  cell.UpdateItem(ITEM_ID, 5)
  // The id is stored before the row is looked up, and the method returns before it touches the
  // count.
  cell.UpdateItem(123, 7)
  expect([badge(), cell.ItemCount, cell.ItemID]).toEqual(['5', 5, 123])
})

test('a tap tells what it is, unless the owner wants it himself or nobody does', () => {
  const mine = vi.fn()
  const opened = () => toldBy(() => cell.Click_ShowDeatil()).length
  cell.UpdateHeroItem(101)
  expect(opened()).toBe(0)
  cell.UpdateItem(ITEM.recruit)
  expect(opened()).toBe(1)
  cell.SetClick(false)
  expect(opened()).toBe(0)
  // Taps are still switched off by `SetClick` here, so the handler must win over it.
  cell.SetClickDel(mine)
  cell.Click_ShowDeatil()
  expect(mine).toHaveBeenCalledWith(ITEM.recruit)
})
