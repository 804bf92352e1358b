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

const large = (amount: number) => GameTools.GetLargeNumberShow(amount)
const text = (id: string) => LOCAL.getText(id)

/** The first two areas are there from the start. */
const GIVEN_AREAS = 2
/** The texts of these conditions need no count behind them. */
const UNCOUNTED = [103, 107, 202]

function valuesOf({ condition, condition_id: id, condition_num: amount }: Row): Values | undefined {
  switch (Number(condition)) {
    case 101:
    case 109: {
      const building = TABLE.getTableDataById('building', id)
      return building && [text(building.name), amount, building.level]
    }
    case 102:
    case 110: {
      const unit = TABLE.getTableDataById('army', id)
      return unit && [text(unit.name), amount]
    }
    case 103:
      return [large(Math.max(0, amount - GIVEN_AREAS))]
    case 104:
    case 108:
    case 201:
    case 202:
      return [large(amount)]
    case 105:
      return [text(`buildinggroup${id}`), large(amount)]
    case 106:
      return [text(`armygroup${id}`), large(amount)]
    case 107: {
      const science = TABLE.getTableDataById('science', id)
      return science && [text(science.name), science.level]
    }
    case 203:
      return [GameTools.getResourceName(id), large(amount)]
    case 204:
      return [id, amount]
    default:
      return undefined
  }
}

function dailyValuesOf({ condition, condition_id: id, condition_num: amount }: Row): Values | undefined {
  if (condition === 203) return [amount, GameTools.getResourceName(id)]
  if (condition === 301 && id !== 0) {
    const building = Object.values(TABLE.getTableGroup('building') ?? {}).find(({ group }) => group === id)
    return [building ? text(building.name) : '', amount]
  }
  return condition >= 301 && condition <= 322 && condition !== 309 ? [amount] : undefined
}

const worded = (row: Row, values?: Values) => (values ? LOCAL.getText(row.mission_name, ...values) : '')

/** What a row of "task" asks for. */
export const describeTask = (row: Row): string => worded(row, valuesOf(row))

export function describeMainQuest(row: Row, done: number): string {
  if (UNCOUNTED.includes(row.condition)) return describeTask(row)
  return `${describeTask(row)} (${large(Math.min(done, row.condition_num))}/${large(row.condition_num)})`
}

/** `done` is left out once the quest is complete. */
export const describeDailyQuest = (row: Row, done?: number): string =>
  worded(row, dailyValuesOf(row)) + (done === undefined ? '' : ` (${done}/${row.condition_num})`)
