import { GameDefine } from '@/core/const'
import { type RowOf, TABLE } from '@/core/table'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'

type Building = RowOf<'building'>

const { BuildingType, FunctionKey } = GameDefine

/** Kinds of buildings that the server can switch off. */
const SWITCHES: Partial<Record<number, GameDefine.FunctionKey>> = {
  [BuildingType.Hospital]: FunctionKey.Hospital,
  [BuildingType.CoinTree]: FunctionKey.lucky_tree,
  [BuildingType.RallyHall]: FunctionKey.AlliacneAssemlby,
}

const isSold = ({ level, is_buy }: Building) => level === 1 && is_buy !== 0

/** How many of the building wait in boxes. */
export const boxed = (buildingId: number): number =>
  DATA.UserData.BuildBoxs.find(({ ItemId, Amount }) => ItemId === buildingId && Amount > 0)?.Amount ?? 0

/** What the player may put on the island now or at a later level, in the order of the table. */
export function GetBuildingList(): Building[] {
  const { UserData } = DATA
  return Object.values(TABLE.getTableGroup('building') ?? {}).filter(row => {
    const feature = SWITCHES[row.type]
    return (
      row.is_open === 1 &&
      (isSold(row) || boxed(row.id) > 0) &&
      !GameTools.CheckBuildingNumMax(row) &&
      (!feature || UserData.FunctionOn(feature))
    )
  })
}

/** Sorts for the bar: available buildings first, grouped by family, the best of each family first. */
export function sortForBar(rows: readonly Building[]): Building[] {
  const families = [...new Set(rows.map(({ group }) => group))]
  const isLater = (row: Building) => Number(row.player_level > DATA.UserData.Level)
  return [...rows].sort(
    (a, b) =>
      isLater(a) - isLater(b) ||
      a.order - b.order ||
      families.indexOf(a.group) - families.indexOf(b.group) ||
      b.level - a.level,
  )
}

/** Shows every entry of a family as the level that research has unlocked. */
export function researched(rows: readonly Building[]): Building[] {
  const { UserData } = DATA
  if (!UserData.FunctionOn(FunctionKey.Science)) return [...rows]
  return rows.map(row => UserData.getBuildBuildingWithScience(row.group) ?? row)
}
