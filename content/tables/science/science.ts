/*
 * Turns each entry of `GROUPS` into rows of the science table, and into one item that all rows of
 * the group cost. `steps` lists the levels that a group opens and the player level each takes;
 * `rows` adds place, price and condition. A row's id is the group number plus its level. Quests
 * and the condition of sea and air name rows by such ids, so they must follow when a group's first
 * level moves.
 */
import { LINES, unitId } from '../army/lines'
import { hidden, int, key, keys, wordList, words } from '../columns'
import { income, mergedFrom, PLAYER_LEVELS, shareOf, UNIT_LEVELS } from '../curves'
import { researchItem } from '../goods/ids'
import { type Item, KIND, newItem } from '../goods/newItem'
import building from '../island/building'
import { type RowSource, range, table } from '../Table'
import { GROUPS, type Group, huntedFor } from './groups'

const columns = {
  id: int,
  group_id: int,
  /** The level of the building or unit that the row opens. */
  level: int,
  max_level: int,
  type: int,
  para: int,
  name: words,
  desc: words,
  desc_current: wordList(','),
  tree_type: int,
  pos_x: int,
  pos_y: int,
  unlock_level: int,
  is_open: int,
  condition_science: keys('science', ','),
  item_id: key('item'),
  item_amount: int,
  coin: int,
  /** The bonus that the server gives. */
  buff: hidden(key('effect_buff')),
} as const

const TYPE = { offers: 1, mergesBuildings: 2, mergesUnits: 3, adds: 5 }
/** The level up to which everything merges without research. */
const FREE_MERGES = 5

/** What each row of a group opens, and the player level that it takes. */
function steps({ raises, of }: Group): { level: number; para: number; unlock_level: number }[] {
  // Plain steps without a building or unit: group 324000 gets the ids 324001 to 324003.
  if (raises === 'adds') {
    return [8, 13, 20].map((unlock_level, i) => ({ level: i + 1, para: i + 1, unlock_level }))
  }
  // `of` counts the lines from 1, so 1 takes `LINES[0]`.
  if (raises === 'mergesUnits') {
    const line = LINES[of! - 1]!
    return range(FREE_MERGES + 1, UNIT_LEVELS, level => ({
      level,
      para: unitId(line, level),
      unlock_level: Math.max(mergedFrom(level), line.opens),
    }))
  }
  const first = raises === 'offers' ? 2 : FREE_MERGES + 1
  const opens = building.row(of! + 1).player_level
  // For example, a level 12 building of player level 20, in a group that opens at 9, is offered
  // from 20 on but merges from max(12, 9, 15) = 15 on.
  return building.rows
    .filter(row => row.group === of && row.level >= first)
    .map(({ id, level, player_level }) => ({
      level,
      para: id,
      // Merging runs five levels ahead of the build bar.
      unlock_level: raises === 'offers' ? player_level : Math.max(level, opens, player_level - 5),
    }))
}

const rows = GROUPS.flatMap(group => {
  // Filtered before the rows are built, so that `max_level` is a level that players can reach.
  const open = steps(group).filter(({ unlock_level }) => unlock_level <= PLAYER_LEVELS)
  return open.map(({ level, para, unlock_level }, i): RowSource<typeof columns> => {
    // Only a group's first row carries the condition; `i` also sets the item's amount, one for the
    // first five rows, two for the next five.
    const far = group.column >= 3 && i === 0
    return {
      id: group.group + level,
      group_id: group.group,
      level,
      max_level: open.at(-1)!.level,
      type: TYPE[group.raises],
      para,
      name: `science_name${group.group}`,
      desc: `science_desc_${group.raises === 'adds' ? group.group : group.raises}`,
      tree_type: 1,
      pos_x: group.column,
      pos_y: group.row,
      unlock_level,
      is_open: 1,
      // Sea and air begin with the first research of the land army.
      condition_science: far ? '320006' : '0',
      item_id: researchItem(group.group),
      item_amount: 1 + Math.floor(i / 5),
      coin: Math.max(3 * income(unlock_level), shareOf(unlock_level, 0.2)),
      buff: group.group === 324000 ? 102001 : 0,
    }
  })
})

export const researchItems: Item[] = GROUPS.map(one =>
  newItem(researchItem(one.group), KIND.research, `research_${one.group}`, one.raises === 'adds' ? 4 : 3, {
    desc: 'item_desc_research',
    bag_use: 2,
    obtain_id: huntedFor(one),
  }),
)

export default table('science', columns, rows)
