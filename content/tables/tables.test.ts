/*
 * Checks the finished tables against each other and against the start of the island, for mistakes
 * that types can't catch. Most checks collect the offending rows and compare them with an empty
 * list, so that a failure prints the culprits. The island's tests share `ground` and `cells`,
 * which are built while the tests are being collected: an error there stops the file before a test
 * runs.
 */
import { describe, expect, test } from 'vitest'
import { picture } from '#/assets/art/catalogue'
import { SETTING } from '@/core/const/settings'
import army from './army/army'
import { missingRows, named, picturePaths } from './check'
import { BOX } from './goods/boxes'
import { heroShard, ITEM, researchItem, SIZES } from './goods/ids'
import item from './goods/item'
import { KIND } from './goods/newItem'
import reward from './goods/reward'
import extract from './heroes/extract'
import hero from './heroes/hero'
import { tables } from './index'
import area from './island/area'
import building from './island/building'
import init_obstacle from './island/init_obstacle'
import map from './island/map'
import { covered, START } from './island/start'
import skin from './looks/skin'
import effect_buff_table from './science/effect_buff_table'
import { GROUPS } from './science/groups'
import data_config from './settings/data_config'
import exchange from './shop/exchange'
import { MONEY_PRICES } from './shop/money'
import { PRICE } from './shop/prices'
import probability from './shop/probability'
import shop from './shop/shop'
import vip_shop from './shop/vip_shop'
import { RALLY_BOSS, REFUGEE_CAMP } from './world/groups'
import monster_group from './world/monster_group'

test('every row that a table names is there', () => {
  expect(missingRows(tables)).toEqual([])
})

test('every picture that a table names is drawn', () => {
  const missing = [...picturePaths(tables)].filter(([path]) => !picture(path))
  expect(missing.map(([path, place]) => `${path} (${place})`)).toEqual([])
})

describe('the island', () => {
  // The type of ground on each cell that a map row covers. Where rows overlap, the later one wins;
  // a cell without a row is missing here, and so counts as neither land nor free.
  const ground = new Map<number, number>()
  for (const row of map.rows) {
    for (const cell of covered({ id: 0, x: row.pos_x, y: row.pos_y }, row)) ground.set(cell, row.type)
  }

  test('lies on the grid', () => {
    const outside = [...ground.keys()].filter(cell => {
      // A cell is x * 1000 + y, so 24030 is x 24, y 30. Only cells whose x and y add up to an even
      // number exist: 24031 would be reported.
      const [x, y] = [Math.floor(cell / 1000), cell % 1000]
      return x > 56 || y > 55 || (x + y) % 2 !== 0
    })
    expect(outside).toEqual([])
  })

  // The tutorial, and the buildings that stand broken, need firm ground.
  test.each([805, 705, 807, 707, 606, 605, 706, 806, 809])('area %i is all land', id => {
    const { pos_x, pos_y, len_x, len_y } = area.row(id)
    // The area's own corner and size stand in for a thing's, so `covered` yields the area's cells.
    const cells = covered({ id, x: pos_x, y: pos_y }, { width: len_x, height: len_y })
    expect(cells.filter(cell => ground.get(cell) !== 1)).toEqual([])
  })

  // The cells taken at the start, with sizes from each thing's own table. Repeats are kept on
  // purpose, as they give away an overlap.
  const cells = [
    ...[...START.buildings, ...START.broken].flatMap(thing => covered(thing, building.row(thing.id))),
    ...START.units.flatMap(thing => covered(thing, army.row(thing.id))),
    ...START.obstacles.flatMap(thing => covered(thing, init_obstacle.row(thing.id))),
  ]

  test('starts with everything on a place of its own', () => {
    // A set drops repeats, so the sizes differ as soon as two things share a cell.
    expect(new Set(cells).size).toBe(cells.length)
    expect(cells.filter(cell => ground.get(cell) !== 1)).toEqual([])
    expect(START.obstacles.length).toBeGreaterThan(120)
  })

  test('leaves room in every area for the two units that are won there', () => {
    // Free means land that nothing from the start stands on. Areas with a `terrain_type` of 0 are
    // left out below.
    const isFree = (cell: number) => ground.get(cell) === 1 && !cells.includes(cell)
    const full = area.rows.filter(({ id, pos_x: x, pos_y: y, len_x: width, len_y: height, terrain_type }) => {
      return terrain_type > 0 && covered({ id, x, y }, { width, height }).filter(isFree).length < 2
    })
    expect(full.map(({ id }) => id)).toEqual([])
  })

  // The quests open these areas, and ask for one building after another.
  test.each([705, 807, 707, 606, 605])('two buildings fit beside the ruin of area %i at once', id => {
    const { pos_x: x, pos_y: y } = area.row(id)
    // Two squares of 2 by 2, to the left and right: for an area at 24, 30 they are placed at 22,
    // 32 and 26, 32. Only things in the way are looked for, since the test of land above covers
    // these areas too.
    const sides = [x - 2, x + 2].flatMap(side => covered({ id, x: side, y: y + 2 }, { width: 2, height: 2 }))
    expect(sides.filter(cell => cells.includes(cell))).toEqual([])
  })
})

describe('rules that no screen would tell', () => {
  // Coin packs and experience are other types, and carry no `item_id` to compare.
  const sold = shop.rows.filter(row => row.type === 1)

  test('one gold row an item, since screens disagree on which of two counts', () => {
    expect(new Set(sold.map(row => row.item_id)).size).toBe(sold.length)
  })

  test('a draw names the price that the shop charges for its ticket', () => {
    for (const { itemId, price } of extract.rows) {
      // A ticket that the shop doesn't sell gives undefined here, which fails against a price too.
      expect(sold.find(row => row.item_id === itemId)?.price_shop).toBe(price)
    }
  })

  test('purchases of both shops are counted in one list', () => {
    // A shared id would let a purchase in one shop use up the limit in the other.
    expect(vip_shop.rows.filter(row => shop.find(row.id))).toEqual([])
  })

  test('only patches name a skin in para1', () => {
    // The first skin is passed over. For the others exactly one item may carry the id in `para1`,
    // so another kind of item that used it would fail here.
    for (const { id } of skin.rows.slice(1)) {
      expect(item.rows.filter(row => row.para1 === String(id))).toHaveLength(1)
    }
  })

  test('no offer saves less than it says, in any currency', () => {
    for (const { id, product_id, price, off } of exchange.rows.filter(row => row.price > 0)) {
      // Both prices must be tiers, or the look-up finds nothing and the test throws. For 30
      // instead of 68 CNY, the yen prices 610 and 1220 make 50 %, though CNY alone makes 44.1 %;
      // `off` must be at least 50.
      const [now, before] = [product_id, price].map(cny => MONEY_PRICES.find(({ CNY }) => +CNY === cny)!)
      for (const currency of ['CNY', 'USD', 'JPY', 'RUB'] as const)
        expect(off, `${id} in ${currency}`).toBeGreaterThanOrEqual(
          (100 * +now![currency]) / +before![currency],
        )
    }
  })

  test('all chances of a draw make 100 %', () => {
    for (const row of probability.rows) {
      const chances = row.probability.split('|').map(Number)
      // Names and chances are matched by position, so one too few would shift the odds of those
      // after it.
      expect(chances).toHaveLength(row.name.split('|').length)
      expect(chances.reduce((sum, chance) => sum + chance)).toBe(10000)
    }
  })

  test.each([
    ['the wheel', Number(data_config.row(SETTING.wheelReward).value)],
    ['the lottery box', BOX.lottery],
  ])('%s has ten slots', (_, id) => {
    const { item, coin, wood, oil, gold, energy, exp } = reward.row(id)
    // An amount above zero fills one slot, however large it is. The gift for the wheel has gold,
    // energy and eight items, which makes ten.
    const amounts = [coin, wood, oil, gold, energy, exp].filter(amount => amount > 0)
    expect(amounts.length + item.split('|').length).toBe(10)
  })
})

test('the city’s page lists each bonus that a player can have for a while, and no other', () => {
  // Heroes have screens of their own; a tonic names its bonus in a plain text.
  const elsewhere = /^(effect_buff_table|hero_skill|talent) /
  // `effect_buff_table` is itself left out of the search, or its rows would prove themselves.
  const given = [...named(tables, 'table')].filter(
    ({ table, place }) => table === 'effect_buff' && !elsewhere.test(place),
  )
  const listed = effect_buff_table.rows.map(({ buff_id }) => buff_id)
  // Sets ignore repeats, but fail on a missing bonus as well as on a surplus one. 111102 is
  // expected whether or not the search finds it.
  expect(new Set(listed)).toEqual(new Set([...given.map(({ id }) => Number(id)), 111102]))
})

test('no size of a thing costs more than as much of it in a smaller one', () => {
  // An item takes part if it has a price and its group is one of the first ids in `SIZES`.
  const isSized = ({ id, group }: { id: number; group: number }) =>
    PRICE[id] && Object.values<number>(SIZES).includes(group)
  const sold = item.rows.filter(isSized)
  // Keeps the loop from passing merely because the filter found next to nothing.
  expect(sold.length).toBeGreaterThan(20)
  for (const { id, group, level, para1 } of sold) {
    // Comparing neighbours is enough for a whole chain of levels. Healing at 2, 20 and 130 gold
    // for 300, 3600 and 28800 seconds falls from 0.0067 to 0.0056 and 0.0045 gold a second. The
    // smallest size has nothing to compare with.
    const smaller = sold.find(one => one.group === group && one.level === level - 1)
    if (smaller)
      expect(PRICE[id]! / Number(para1), `${id}`).toBeLessThanOrEqual(
        PRICE[smaller.id]! / Number(smaller.para1),
      )
  }
})

describe('a popup for what is missing names ways that lead there', () => {
  // Splits at all three separators and keeps each part as a number, ids or not, so the result is
  // fit for looking up an id, not for counting.
  const gifts = (rewardId: number) => String(reward.row(rewardId).item).split(/[|;,]/).map(Number)
  const dropsOf = (group: number) => monster_group.row(group).drop_client.split('|').map(Number)
  // Rows hidden from the shop's tabs count as well, since popups sell them.
  const isSold = (id: number) => shop.rows.some(row => row.item_id === id && row.is_open)

  test('the shop sells every pack of a resource that upgrades cost', () => {
    const packs = item.rows.filter(({ type }) => type === KIND.resource || type === KIND.soil)
    // Four resources in three sizes. The exact number also notices a pack whose kind has changed
    // and which the filter would otherwise miss.
    expect(packs.length).toBe(12)
    expect(packs.filter(({ id }) => !isSold(id))).toEqual([])
  })

  test.each(GROUPS.map(({ group }) => [researchItem(group)]))('research item %i', id => {
    expect(isSold(id)).toBe(true)
    // `obtain_id` is read as a monster group, whose shown drops must include the item. The rally
    // boss is asked for the box, not for the item.
    expect(dropsOf(item.row(id).obtain_id)).toContain(id)
    expect(gifts(BOX.research)).toContain(id)
    expect(dropsOf(RALLY_BOSS)).toContain(ITEM.scienceBox)
  })

  test('shards of a hero are where his page says', () => {
    // Only what offers hold directly; boxes aren't opened. A hero needs an offer only if his
    // `source` lists 2, and an offer without that mark passes.
    const offered = exchange.rows.flatMap(row => gifts(row.reward))
    for (const { id, source } of hero.rows)
      expect(offered.includes(heroShard(id)) || !source.split(',').includes('2'), String(id)).toBe(true)
  })

  // Looks through boxes, too, at any depth. A box must name a single reward in `para1`, and must
  // not lead back to itself, or the search would not end. Numbers that are no item's id count as
  // no book.
  const isBook = (id: number): boolean => {
    const row = item.find(id)
    return row?.type === KIND.skillBook || (row?.type === KIND.box && gifts(Number(row.para1)).some(isBook))
  }

  test.each([
    ['draws', gifts(extract.row(4).rewardId)],
    ['the camps of the rescue', dropsOf(REFUGEE_CAMP)],
    ['the exchange of chips', gifts(BOX.goodSkill)],
  ])('skill books come from %s', (_, items) => {
    expect(items.some(isBook)).toBe(true)
  })
})
