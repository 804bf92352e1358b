import type { ArmyItem } from './ArmyItem'
import type { BuildingItem } from './BuildingItem'

/** What the player can pick up. */
export type Movable = BuildingItem | ArmyItem
