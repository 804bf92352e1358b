import { describe, expect, test } from 'vitest'
import { missingRows } from './check'
import { BOX } from './goods/boxes'
import item from './goods/item'
import reward from './goods/reward'
import extract from './heroes/extract'
import { tables } from './index'
import area from './island/area'
import map from './island/map'
import skin from './looks/skin'
import data_config from './settings/data_config'
import probability from './shop/probability'
import shop from './shop/shop'
import vip_shop from './shop/vip_shop'

test('every row that a table names is there', () => {
  expect(missingRows(tables)).toEqual([])
})

describe('the island', () => {
  const cells = (x: number, y: number, width: number, height: number) =>
    Array.from({ length: width * height }, (_, i) => {
      const [right, left] = [i % width, Math.floor(i / width)]
      return [x + right - left, y + right + left]
    })
  const ground = new Map<string, number>()
  for (const { type, pos_x, pos_y, width, height } of map.rows) {
    for (const cell of cells(pos_x, pos_y, width, height)) ground.set(String(cell), type)
  }

  test('lies on the grid', () => {
    const outside = [...ground.keys()].filter(cell => {
      const [x, y] = cell.split(',').map(Number)
      return x < 0 || y < 0 || x > 56 || y > 55 || (x + y) % 2 !== 0
    })
    expect(outside).toEqual([])
  })

  // The tutorial, and the buildings that stand broken, need firm ground.
  test.each([805, 705, 807, 707, 606, 605, 706, 806, 809])('area %i is all land', id => {
    const { pos_x, pos_y, len_x, len_y } = area.row(id)
    expect(cells(pos_x, pos_y, len_x, len_y).filter(cell => ground.get(String(cell)) !== 1)).toEqual([])
  })
})

describe('rules that no screen would tell', () => {
  const sold = shop.rows.filter(row => row.type === 1)

  test('one gold row an item, since screens disagree on which of two counts', () => {
    expect(new Set(sold.map(row => row.item_id)).size).toBe(sold.length)
  })

  test('a draw names the price that the shop charges for its ticket', () => {
    for (const { itemId, price } of extract.rows) {
      expect(sold.find(row => row.item_id === itemId)?.price_shop).toBe(price)
    }
  })

  test('purchases of both shops are counted in one list', () => {
    expect(vip_shop.rows.filter(row => shop.find(row.id))).toEqual([])
  })

  test('only patches name a skin in para1', () => {
    for (const { id } of skin.rows.slice(1)) {
      expect(item.rows.filter(row => row.para1 === String(id))).toHaveLength(1)
    }
  })

  test('all chances of a draw make 100 %', () => {
    for (const row of probability.rows) {
      const chances = row.probability.split('|').map(Number)
      expect(chances).toHaveLength(row.name.split('|').length)
      expect(chances.reduce((sum, chance) => sum + chance)).toBe(10000)
    }
  })

  test.each([
    ['the wheel', Number(data_config.row(23121).value)],
    ['the lottery box', BOX.lottery],
  ])('%s has ten slots', (_, id) => {
    const { item, coin, wood, oil, gold, energy, exp } = reward.row(id)
    const amounts = [coin, wood, oil, gold, energy, exp].filter(amount => amount > 0)
    expect(amounts.length + item.split('|').length).toBe(10)
  })
})
