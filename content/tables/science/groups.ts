import { BuildingGroup } from '@/core/const/buildings'
import { LINES } from '../army/lines'

/** What a research group raises: `offers` the level that the build bar sells, `merges` the level up to
 * which buildings or units merge, `adds` a bonus. */
export interface Group {
  group: number
  raises: 'offers' | 'mergesBuildings' | 'mergesUnits' | 'adds'
  /** Its cell in the tree: column 1 houses, 2 land, 3 sea, 4 air. */
  column: 1 | 2 | 3 | 4
  row: number
  /** The building group, or the number of the unit line. */
  of?: number
}

const offers = (group: number, column: Group['column'], row: number, of: number): Group => ({
  group,
  raises: 'offers',
  column,
  row,
  of,
})
const mergesBuildings = (group: number, column: Group['column'], row: number, of: number): Group => ({
  group,
  raises: 'mergesBuildings',
  column,
  row,
  of,
})

const [land, sea, air, artillery, freighter, transport] = LINES.map(line => line.building.group) as [
  number,
  number,
  number,
  number,
  number,
  number,
]
const HOUSES = BuildingGroup.HOUSE

export const GROUPS: readonly Group[] = [
  mergesBuildings(310000, 1, 1, HOUSES),
  offers(300000, 1, 2, HOUSES),
  { group: 324000, raises: 'adds', column: 1, row: 3 },
  { group: 329000, raises: 'adds', column: 1, row: 4 },
  // One group a class: it holds for all lines of the class.
  { group: 320000, raises: 'mergesUnits', column: 2, row: 1, of: 1 },
  offers(301000, 2, 2, land),
  mergesBuildings(311000, 2, 3, land),
  offers(304000, 2, 4, artillery),
  mergesBuildings(314000, 2, 5, artillery),
  { group: 321000, raises: 'mergesUnits', column: 3, row: 1, of: 2 },
  offers(302000, 3, 2, sea),
  mergesBuildings(312000, 3, 3, sea),
  offers(305000, 3, 4, freighter),
  mergesBuildings(315000, 3, 5, freighter),
  { group: 322000, raises: 'mergesUnits', column: 4, row: 1, of: 3 },
  offers(303000, 4, 2, air),
  mergesBuildings(313000, 4, 3, air),
  offers(306000, 4, 4, transport),
  mergesBuildings(316000, 4, 5, transport),
]

/** The monsters that drop a group's research item: raiders what land and houses need, pirates and aviators the rest. */
export const huntedFor = ({ column }: Group): number => Math.max(1, column - 1)
