import { BuildingGroup, firstOf } from '@/core/const/buildings'

const { AUTO_COLLECT, FINANCIAL, HOSPITAL, HOUSE, LAND_BARRACKS, SCIENCE, TAXCENTER } = BuildingGroup

/** Won by the tutorial's battle, and the one after it. */
export const GuideAreaId = 805
export const GuideSecAreaId = 705

/** The tutorial asks for one soldier of this level. */
export const FIRST_ARMY = { level: 3, id: (level: number) => 10_000 + level }

/** Broken ones among these can wait until after the tutorial. */
export const UnLockBuildingIds: readonly number[] = [
  AUTO_COLLECT,
  SCIENCE,
  FINANCIAL,
  HOSPITAL,
  TAXCENTER,
].map(firstOf)

/** What the player builds first. */
export const GuideBuildId = firstOf(HOUSE)
/** The first areas, in the order in which they open. */
export const UnLockTileOrderIds: readonly number[] = [805, 705, 807, 707, 606, 605]
/** Hidden until the player is to train soldiers. */
export const CONST_FIRST_ARMY_BUILDING_ID = firstOf(LAND_BARRACKS)
export const CONST_FIRST_OBSTACLE_ID = 999
