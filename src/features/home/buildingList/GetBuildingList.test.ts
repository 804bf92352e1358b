import { beforeEach, expect, test } from 'vitest'
import { smallTable } from '#/tests/smallTable'
import { TABLE } from '@/core/table'
import { purgeServices, replaceService } from '@/framework/service'
import { GetBuildingList, researched, sortForBar } from './GetBuildingList'

/**
 * The id carries both keys: 12 becomes group 10, level 2, so 11, 12 and 13 form one family. Fields
 * in `more` override the defaults.
 */
const row = (id: number, more = {}) => {
  const [group, level] = [id - (id % 10), id % 10]
  const usual = { type: 1, is_open: 1, is_buy: 1, build_count: 0, player_level: 1, order: 1 }
  return { id, group, level, ...usual, ...more }
}
/** What the player has. */
let player: { boxes: number[]; standing: number[]; switches: string[]; research: Record<number, number> }
const list = () => GetBuildingList().map(({ id }) => id)

beforeEach(() => {
  purgeServices()
  player = { boxes: [], standing: [], switches: [], research: {} }
  replaceService('userData', {
    Level: 5,
    get BuildBoxs() {
      return player.boxes.map(ItemId => ({ ItemId, Amount: 1 }))
    },
    getBuildingArrayByBuildingId: (id: number) => player.standing.filter(one => one === id),
    FunctionOn: (key: string) => player.switches.includes(key),
    // A family without research looks up id 0, which no table here holds, so `researched` keeps
    // the original row.
    getBuildBuildingWithScience: (group: number) =>
      TABLE.getTableDataById('building', player.research[group] ?? 0),
  } as any)
})

test.each([
  [
    'first levels are sold, higher ones come from boxes',
    [row(11), row(12), row(13)],
    { boxes: [13] },
    [11, 13],
  ],
  ['some come from boxes only', [row(11, { is_buy: 0 }), row(21, { is_buy: 0 })], { boxes: [21] }, [21]],
  [
    'no more than may stand, boxed or not',
    [row(11, { build_count: 1 })],
    { boxes: [11], standing: [11] },
    [],
  ],
  ['any number where there is no limit', [row(11)], { standing: [11, 11] }, [11]],
  ['what is not open', [row(11, { is_open: 0 })], { boxes: [11] }, []],
  [
    'features that the server has switched off',
    [row(11, { type: 10 }), row(21, { type: 11 }), row(31, { type: 14 })],
    { switches: ['lucky_tree'] },
    [21],
  ],
])('%s', (_, rows, has, ids) => {
  smallTable('building', ...rows)
  Object.assign(player, has)
  expect(list()).toEqual(ids)
})

// At level 5, 31 goes last despite its order 0, and 41 leads. 12 is offered only because it is
// boxed, and precedes 11 by its higher level.
test('what is open comes first, then by order; a family stands together with its best in front', () => {
  smallTable(
    'building',
    row(11),
    row(12),
    row(21),
    row(31, { player_level: 6, order: 0 }),
    row(41, { order: 0 }),
  )
  player.boxes = [12]
  expect(sortForBar(GetBuildingList()).map(({ id }) => id)).toEqual([41, 12, 11, 21, 31])
})

// 11 and 12 both belong to group 10, so both turn into 13 and the duplicate stays.
test('with research every entry of a family shows the level that it has unlocked', () => {
  smallTable('building', row(11), row(12), row(13), row(21))
  player.research = { 10: 13 }
  player.boxes = [12]
  const offered = () => researched(sortForBar(GetBuildingList())).map(({ id }) => id)
  expect(offered()).toEqual([12, 11, 21])
  player.switches = ['science']
  expect(offered()).toEqual([13, 13, 21])
})
