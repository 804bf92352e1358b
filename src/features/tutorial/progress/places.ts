/** Won by the tutorial's battle, and the one after it. */
export const GUARDED_AREA = 805
export const SECOND_AREA = 705

/** The tutorial asks for one soldier of this level. */
export const FIRST_ARMY = { level: 3, id: (level: number) => 10_000 + level }

/** Broken ones among these can wait until after the tutorial. */
export const HARMLESS_RUINS: readonly number[] = [1801, 1901, 2001, 2101, 2201]
