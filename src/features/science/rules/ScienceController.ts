import { GameDefine } from '@/core/const'
import { LOCAL } from '@/core/local'
import { type RowOf, TABLE } from '@/core/table'
import { DATA } from '@/data'

type Science = RowOf<'science'>

/** Whether a group's next science can be learned now; if not, what to tell the player. */
export interface LearnResult {
  result: boolean
  errStr: string
}

const { ResourceType } = GameDefine
const TOO_LITTLE = '101064'

/** What research the player has done, what comes next, and what it takes. Each group is learned row by row. */
export const ScienceController = {
  /** The row learned last. */
  GetCurScienceDataByGroupId: (group: number): Science | undefined =>
    TABLE.getTableDataById('science', learnedId(group)),

  /** Nothing when the group is complete. */
  GetNextScienceDataByGroupId: (group: number): Science | undefined => rowsToLearn(group)[0],

  /** What is still to be learned on the way up to a level. */
  GetScienceDataByGroupId: (group: number, level: number): Science[] =>
    rowsToLearn(group).filter(row => row.level <= level),

  /** What a page of the tree shows, by group: the next row, or the last one of a complete group. */
  getScienceArrByType(treeType: number): Map<number, Science> {
    const shown = new Map<number, Science>()
    for (const row of Object.values(TABLE.getTableGroup('science') ?? {})) {
      const { id, group_id, level, max_level, tree_type } = row
      if (tree_type !== treeType || shown.has(group_id)) continue
      const learned = learnedId(group_id)
      if (id > learned || (id === learned && level === max_level)) shown.set(group_id, row)
    }
    return shown
  },

  GetScienceCanLearnByGroupId(group: number): LearnResult {
    const errStr = obstacleTo(rowsToLearn(group)[0])
    return { result: errStr === '', errStr }
  },
}

const learnedId = (group: number) => DATA.UserData.getScienceByGroupId(group)?.ScienceId ?? 0

function rowsToLearn(group: number): Science[] {
  const learned = learnedId(group)
  const ids = TABLE.getTableIdByKeyValue('science', 'group_id', group) ?? []
  return ids.map(id => TABLE.getTableDataById('science', id)!).filter(row => row.id > learned)
}

function obstacleTo(row: Science | undefined): string {
  const { UserData } = DATA
  if (!row) return LOCAL.getText('100087')
  if (row.is_open === 0) return LOCAL.getText('100088')
  if (row.unlock_level > UserData.Level)
    return row.unlock_level > UserData.getMaxLevel()
      ? LOCAL.getText('100089')
      : LOCAL.getText('100090', row.unlock_level)
  const missing = missingBefore(row)
  if (missing) return LOCAL.getText('100091', missing.level, LOCAL.getText(missing.name))
  const isItemShort =
    TABLE.getTableDataById('item', row.item_id) !== undefined &&
    UserData.getItemAmount(row.item_id) < row.item_amount
  const isCoinShort = UserData.Resource.getResource(ResourceType.Coin) < row.coin
  return isItemShort || isCoinShort ? LOCAL.getText(TOO_LITTLE) : ''
}

export const conditionsOf = ({ condition_science }: Science): Science[] =>
  String(condition_science)
    .split(',')
    .flatMap(id => TABLE.getTableDataById('science', id) ?? [])

/** The first of the sciences on which this one builds that the player has not learned. */
export const missingBefore = (science: Science): Science | undefined =>
  conditionsOf(science).find(
    row => (DATA.UserData.getScienceByGroupId(row.group_id)?.Data?.level ?? 0) < row.level,
  )
