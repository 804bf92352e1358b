import guide_free from './guide_free'

/**
 * The chain of "guide_free" that leads to each kind of deed, by its group. Quests and activities take their "Go" from
 * here.
 */
export const WAYS = {
  build: 12,
  mergeBuildings: 16,
  mergeUnits: 18,
  trainUnit: 19,
  /** One tap at a time, for quests that count units. */
  trainUnits: 10,
  collectCoins: 21,
  unlockArea: 20,
  healUnits: 23,
  researchScience: 13,
  beatMonster: 14,
  beatLevel: 15,
  gather: 24,
  recruit: 28,
  claimDaily: 29,
  joinAlliance: 30,
  donate: 35,
  openEquipSlot: 31,

  repairCollector: 21,
  repairCoinTree: 22,
  repairHospital: 23,
  repairLaboratory: 27,
} as const

/** The row at which the way to a deed begins. */
export const startOfWay = (deed: keyof typeof WAYS): number =>
  guide_free.rows.findLast(({ group }) => group === WAYS[deed])!.id

/** The `purpose` of a "Go" that opens a place, for the deeds that are done there. Such tasks ask for nothing else. */
export const PURPOSES = {
  beatMonster: 1,
  gather: 1,
  recruit: 2,
  spendGold: 4,
  joinAlliance: 5,
  donate: 5,
} as const
