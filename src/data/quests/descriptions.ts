/*
 * Turns quest rows into text in the current language. The row's condition selects which values to
 * gather, and these fill the text named by `mission_name`. Main quests look their condition up in
 * a table of functions, while daily quests have their own condition numbers and rules. Where a
 * condition or a needed row is unknown, the values are undefined and the wording is empty.
 */
import { QuestCondition as Asks } from '@/core/const/quests'
import { LOCAL } from '@/core/local'
import { TABLE } from '@/core/table'
import { GameTools } from '@/core/tools'

/** What the tables "task", "chapter_task" and "dailyTask" have in common. */
interface Row {
  mission_name: string
  condition: number
  condition_id: number
  condition_num: number
}
type Values = (string | number)[]
/**
 * The order of the values matters, as they are handed to the text in that order. Undefined means
 * that the row behind the id was not found.
 */
type Wording = (id: number, amount: number) => Values | undefined

const large = (amount: number) => GameTools.GetLargeNumberShow(amount)
const text = (id: string) => LOCAL.getText(id)

/** The first two areas are there from the start. */
const GIVEN_AREAS = 2
/** The texts of these conditions need no count behind them. */
const UNCOUNTED: number[] = [Asks.areas, Asks.research, Asks.beatLevel]

const buildings: Wording = (id, amount) => {
  const building = TABLE.getTableDataById('building', id)
  return building && [text(building.name), amount, building.level]
}
const units: Wording = (id, amount) => {
  const unit = TABLE.getTableDataById('army', id)
  return unit && [text(unit.name), amount]
}
const count: Wording = (_id, amount) => [large(amount)]

/** What stands in the text of each kind of quest. */
const WORDINGS: Record<Asks, Wording> = {
  [Asks.building]: buildings,
  [Asks.ownBuilding]: buildings,
  [Asks.unit]: units,
  [Asks.ownUnit]: units,
  // Counts only the areas still to be gained: an amount of 5 is worded as 3, and an amount of 1 as
  // 0 instead of a negative number.
  [Asks.areas]: (_id, amount) => [large(Math.max(0, amount - GIVEN_AREAS))],
  [Asks.power]: count,
  [Asks.tried]: count,
  [Asks.beaten]: count,
  [Asks.beatLevel]: count,
  [Asks.family]: (id, amount) => [text(`buildinggroup${id}`), large(amount)],
  [Asks.trained]: (id, amount) => [text(`armygroup${id}`), large(amount)],
  // The level comes from the science row, so the quest's amount is not used.
  [Asks.research]: id => {
    const science = TABLE.getTableDataById('science', id)
    return science && [text(science.name), science.level]
  },
  [Asks.gathered]: (id, amount) => [GameTools.getResourceName(id), large(amount)],
  // The id goes into the text as it is, without a lookup in a table.
  [Asks.beatAnyOfLevel]: (id, amount) => [id, amount],
}

const valuesOf = ({ condition, condition_id: id, condition_num: amount }: Row) =>
  WORDINGS[condition as Asks]?.(id, amount)

function dailyValuesOf({ condition, condition_id: id, condition_num: amount }: Row): Values | undefined {
  if (condition === 203) return [amount, GameTools.getResourceName(id)]
  // A 301 with id 0 names no building group and falls through to the last line, which gives the
  // amount alone.
  if (condition === 301 && id !== 0) {
    // Here the id is a building group, not a row, so the first building found in the group lends
    // its name.
    const building = Object.values(TABLE.getTableGroup('building') ?? {}).find(({ group }) => group === id)
    return [building ? text(building.name) : '', amount]
  }
  // 309 and numbers outside 301 to 322 give no values, and so no wording.
  return condition >= 301 && condition <= 322 && condition !== 309 ? [amount] : undefined
}

const worded = (row: Row, values?: Values) => (values ? LOCAL.getText(row.mission_name, ...values) : '')

/** What a row of "task" asks for. */
export const describeTask = (row: Row): string => worded(row, valuesOf(row))

export function describeMainQuest(row: Row, done: number): string {
  if (UNCOUNTED.includes(row.condition)) return describeTask(row)
  // Progress is capped at the goal, so 12 done of 10 reads as 10 of 10.
  return `${describeTask(row)} (${large(Math.min(done, row.condition_num))}/${large(row.condition_num)})`
}

/** `done` is left out once the quest is complete. */
export const describeDailyQuest = (row: Row, done?: number): string =>
  worded(row, dailyValuesOf(row)) + (done === undefined ? '' : ` (${done}/${row.condition_num})`)
