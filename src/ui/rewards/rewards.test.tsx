/*
 * Checks how RewardController fills a container and a single icon. A local PropItem logs each
 * drawing call in the shared list drawn, so the tests can compare kinds, ids, counts and order
 * without real artwork. The container starts with a title node, which shows whether a method
 * appends or replaces.
 */
import { beforeEach, expect, test } from 'vitest'
import { startAnew } from '#/tests/pushed'
import { Component, Label, Node, prefab, Sprite } from '@/engine'
import { RewardController } from './RewardController'

const drawn: unknown[][] = []

/**
 * The class has to keep this name, since the controller finds the component by it.
 */
class PropItem extends Component {
  UpdateItem = (...values: number[]) => drawn.push(['item', ...values])
  UpdateRes = (...values: number[]) => drawn.push(['resource', ...values])
  UpdateArmyItem = (...values: number[]) => drawn.push(['army', ...values])
}

const cell = prefab(() => (
  <Node name="cell">
    <PropItem />
  </Node>
))
const rewards = RewardController.Instance
let container: Node

beforeEach(() => {
  startAnew()
  // Emptied in place, because the drawing methods push to this same array.
  drawn.length = 0
  container = new Node('rewards')
  container.addChild(new Node('title'))
})

test('a cell for everything that can be shown, beside what is there', () => {
  // Soil and the building are left out of the expected calls, and the gold given by name comes
  // after the item.
  const reward = rewards.convertClientConfigRewardToCommonReward({
    coin: 5,
    soil: 9,
    item: '200003',
    num: '2',
    army_id: '10001',
    army_num: '3',
    building: '1701',
    building_num: '1',
    resource: 'gold',
    resource_num: '7',
  })
  rewards.setRewardComponent(container, cell, reward, 0.5)
  expect(drawn).toEqual([
    ['army', 10001, 3],
    ['resource', 1, 5],
    ['item', 200003, 2],
    ['resource', 4, 7],
  ])
  // The leading 1 is the title, which stays and keeps its own scale.
  expect(container.children.map(({ scale }) => scale)).toEqual([1, 0.5, 0.5, 0.5, 0.5])
})

test('what a mail brings takes the place of what was there', () => {
  // Without resources the call does nothing, even though an item is given: the title remains the
  // only child.
  rewards.setRewardItems(container, cell, null, [{ itemId: 1, amount: 1 }])
  expect([drawn, container.children.length]).toEqual([[], 1])
  // Coin is drawn before coal despite the order given here. Gold of 0 and the item without an
  // amount are skipped, which leaves three cells and no title.
  rewards.setRewardItems(container, cell, { coal: 2, coin: 1, gold: 0 }, [
    { itemId: 3, amount: 4 },
    { itemId: 5 },
  ])
  expect(drawn).toEqual([
    ['resource', 1, 1],
    ['resource', 8, 2],
    ['item', 3, 4],
  ])
  expect(container.children).toHaveLength(3)
})

// A count of 0 still writes "0" but hides the label. Type 7 leaves the text "old" alone, yet the
// icon is scaled.
test.each([
  [{ type: 101, itemId: 10001, itemCount: 3 }, 'x3', true],
  [{ type: 13, itemId: 200003, itemCount: 1500 }, '1.50K', true],
  [{ type: 1, itemId: 1, itemCount: 0 }, '0', false],
  [{ type: 7, itemId: 7, itemCount: 5 }, 'old', true],
])('one icon with its number: %j', (reward, text, shown) => {
  const icon = new Node('icon').addComponent(Sprite)
  const number = new Node('number').addComponent(Label)
  number.text = 'old'
  rewards.setSingleReward(reward, icon, number, 2)
  expect([number.text, number.node.active, icon.node.scale]).toEqual([text, shown, 2])
})
