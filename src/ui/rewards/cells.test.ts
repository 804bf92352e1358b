/*
 * Checks the cells that the GetRewardToPanel functions build from rewards of many shapes, and a
 * single RewardCellComponent. Each test gets a container that already holds one child, so the
 * expected lists also prove that old content goes. The helper small reads label texts, while cells
 * reads the fields of PropItem.
 */
import { beforeEach, expect, test } from 'vitest'
import PropItem from '#/assets/ko_prefab/item/PropItem'
import resitem from '#/assets/ko_prefab/item/resitem'
import { startAnew } from '#/tests/pushed'
import { FakeHost, installAssets, installHost, Label, Node } from '@/engine'
import { GetRewardToPanel, GetRewardToPanel_New, GetRewardToPanelByPrefab } from './GetRewardToPanel'
import { RewardCellComponent } from './RewardCellComponent'

const host = new FakeHost()
installHost(host)
let container: Node

beforeEach(() => {
  startAnew()
  // The child has no label: if it survived, small would report an undefined entry for it.
  container = new Node()
  container.addChild(new Node('earlier'))
})

const small = () => container.children.map(cell => cell.getComponentInChildren(Label)?.text)
const cells = () =>
  container.children.map(cell => {
    const { ItemID, NumberNode, LabNumber } = cell.getComponent('PropItem') as any
    // A hidden number comes out as false, which tells it from a text.
    return [ItemID, NumberNode.active && LabNumber.text]
  })

// In the second row coin is 0 in the inner record, so the outer 50 counts, while the inner oil of
// 7 beats the outer 1. An item whose count is 0 still shows "0", but one without a count, or with
// id 9, gets no cell. A single packed number goes to the first item and leaves the second blank.
test.each([
  ['nothing', {}, []],
  [
    'resources of their own record before others',
    { resource: { coin: 0, oil: 7 }, coin: 50, oil: 1 },
    ['50', '7'],
  ],
  ['gold before experience', { coin: 1, gold: 2, exp: 3 }, ['1', '2', '3']],
  [
    'items',
    { items: [{ itemId: 200003, itemCount: 0 }, { itemId: 200003 }, { itemId: 9, itemCount: 1 }] },
    ['0'],
  ],
  ['packed items', { item: '200003|200004', num: '3' }, ['3', '']],
])('small cells of %s', (_, reward, texts) => {
  GetRewardToPanelByPrefab(container, reward, resitem, resitem, 1, resitem)
  expect(small()).toEqual(texts)
})

test('a rate counts for resources alone', () => {
  const reward = { coin: 100, army_id: 10001, army_num: 3, items: [{ itemId: 200003, itemCount: 4 }] }
  // The rate of 2 turns 100 coins into 200; three units and four items stay as they are.
  GetRewardToPanelByPrefab(container, reward, resitem, resitem, 2)
  expect(small()).toEqual(['200', expect.stringMatching(/x3$/), '4'])
})

test('item cells of everything that a reward can hold', () => {
  GetRewardToPanel_New(
    container,
    {
      jungong: 5,
      items: [{ itemId: 200003, itemCount: 2 }],
      build: [{ itemId: 1705, itemCount: 1 }],
      armys: [{ itemId: 10005, itemCount: 0 }],
      itemStr: [{ itemId: 200004, amount: 4 }],
      item: '700001|700002',
      num: '3|4',
      building: '1701',
    },
    PropItem,
  )
  // The unit with count 0 keeps its cell but hides the number. Building 1701 comes without a
  // number and gets no cell.
  expect(cells()).toEqual([
    [10, '5'],
    [200003, '2'],
    [1705, '1'],
    [10005, false],
    [200004, '4'],
    [700001, '3'],
    [700002, '4'],
  ])
  GetRewardToPanel_New(container, null, PropItem)
  expect(cells()).toEqual([])
})

test('cells whose prefab has to load show the last reward, with gold at the end', () => {
  // Both calls come before the prefab is there, so nothing shows until time advances, and then
  // only the second reward does.
  installAssets({ prefabs: { 'ko_prefab/item/resitem': resitem } })
  GetRewardToPanel(container, { coin: 9 })
  GetRewardToPanel(container, { gold: 2, coin: 1, exp: 3 })
  expect(small()).toEqual([])
  host.advance(0.1)
  expect(small()).toEqual(['1', '3', '2'])
})

// The third row names item 9, for which init returns false and leaves the label empty.
test.each([
  [1, -1, 1500, true, '1.50K'],
  [13, 200003, 2, true, '2'],
  [13, 9, 2, false, ''],
  [101, 10001, 3, true, '3'],
  [7, -1, 4, true, '4'],
])('one entry of kind %i and row %i', (rewardType, configId, count, isDrawn, text) => {
  const cell = resitem.instantiate().getComponent(RewardCellComponent)!
  expect(cell.init({ rewardType: rewardType as 1, configId, count, serverId: -1 })).toBe(isDrawn)
  expect(cell.numberLabel.text).toBe(text)
})
