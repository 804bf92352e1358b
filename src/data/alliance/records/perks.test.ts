/*
 * Checks the state and effect texts of a science, and the largest purchase of a shop good, against
 * tables of one or two rows. Each case fills its tables before it builds a record, since the
 * records take their figures from there.
 */
import { beforeEach, expect, test } from 'vitest'
import { smallTable } from '#/tests/smallTable'
import { some } from '#/tests/some'
import { DATA } from '@/data'
import { purgeServices } from '@/framework/service'
import { AllianceScienceData } from './AllianceScienceData'
import { AllianceShopItemData } from './AllianceShopItemData'

beforeEach(purgeServices)

test.each([
  // level, experience, status → at the top, ready, effect now, effect next
  [0, 99, 0, [false, false, '2%', '29%']],
  [0, 100, 0, [false, true, '2%', '29%']],
  [0, 100, 1, [false, false, '2%', '29%']],
  // The table has no next row.
  [1, 100, 0, [true, true, '29%', undefined]],
  // The table has no row at all.
  [7, 0, 0, [false, false, '', '']],
])('a science of level %i with %i experience and status %i', (lv, exp, status, expected) => {
  const row = { group_id: 10100, type: 2, parm1: 5, lvup_exp: 100 }
  smallTable(
    'alliance_science',
    { id: 1, ...row, level: 0, parm2: 250 },
    { id: 2, ...row, level: 1, parm2: 2900 },
  )
  smallTable('effect_buff', { id: 5, value_type: 10_000 })
  const records = new AllianceScienceData()
  records.initAllianceInitData({ scs: [] })
  // No row has the group 10400, so no record comes back. The level 7 case below still gets one,
  // because its group exists.
  expect(records.updateScienceItemData(some({ sid: 10400 }))).toBeUndefined()
  const science = records.updateScienceItemData(some({ sid: 10100, lv, exp, status }))!
  expect([
    science.isMaxLevel(),
    science.isUpLevel(),
    science.getCurrentEffect(),
    science.getNextEffect(),
  ]).toEqual(expected)
})

// With 420 honour the 7 units left cost 350, so all 7 fit; 120 honour pays for only 2. Without a
// limit, 420 / 50 is rounded down to 8. When the price is 0 too, the fixed cap of 99 applies.
test.each([
  // price, limit, bought, honour → the most units at once
  [50, 10, 3, 420, 7],
  [50, 10, 3, 120, 2],
  [50, 0, 3, 420, 8],
  [0, 10, 3, 0, 7],
  [0, 0, 3, 0, 99],
])(
  'a good at %i honour, limited to %i, with %i bought and %i honour',
  (price_shop, buy_limit, buyTimes, honour, most) => {
    smallTable('alliance_shop', { id: 1, price_shop, buy_limit })
    DATA.UserData.Resource.Honor = honour
    expect(new AllianceShopItemData({ shopId: 1, buyTimes }).getBuyMaxCount()).toBe(most)
  },
)
