import { BuildingGroup } from '@/core/const/buildings'

/** One line of units: its levels, its looks and the building that trains it. */
export interface Line {
  /** Ids of the line's units are 10000 × number + level. */
  number: number
  /** Names its pictures: army_land_1, army_land_2 … */
  look: string
  /** Row of army_class: 101 land, 201 sea, 301 air. */
  type: 101 | 201 | 301
  building: { group: BuildingGroup; look: string }
  /** Player level at which its building opens. */
  opens: number
  /** All levels share one name; other lines have many. */
  oneName?: true
  /** Against the common curves. */
  power: number
  load: number
}

export const LINES: readonly Line[] = [
  {
    number: 1,
    look: 'land',
    type: 101,
    building: { group: BuildingGroup.LAND_BARRACKS, look: 'factory' },
    opens: 1,
    power: 1,
    load: 1,
  },
  {
    number: 2,
    look: 'sea',
    type: 201,
    building: { group: BuildingGroup.SEA_BARRACKS, look: 'naval' },
    opens: 10,
    power: 1,
    load: 1,
  },
  {
    number: 3,
    look: 'air',
    type: 301,
    building: { group: BuildingGroup.AIR_BARRACKS, look: 'airfield' },
    opens: 15,
    power: 1,
    load: 1,
  },
  // The lines above must keep the lowest ids: features take the first unit of a class and level.
  {
    number: 4,
    look: 'artillery',
    type: 101,
    building: { group: BuildingGroup.ARTILLERY_BARRACKS, look: 'foundry' },
    opens: 8,
    power: 1.2,
    load: 0.5,
  },
  {
    number: 5,
    look: 'freighter',
    oneName: true,
    type: 201,
    building: { group: BuildingGroup.FREIGHTER_BARRACKS, look: 'harbour' },
    opens: 18,
    power: 0.8,
    load: 2,
  },
  {
    number: 6,
    look: 'transport',
    oneName: true,
    type: 301,
    building: { group: BuildingGroup.TRANSPORT_BARRACKS, look: 'hangar' },
    opens: 22,
    power: 0.8,
    load: 2,
  },
]

export const unitId = (line: Line, level: number) => 10000 * line.number + level
