import type { BuildingItem } from '../buildings/BuildingItem'
import type { ArmyItem } from '../units/ArmyItem'

/** What the player can pick up. */
export type Movable = BuildingItem | ArmyItem
