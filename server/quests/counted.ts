import { ASK, FEATURE } from '#/content/tables/quests/conditions'

/** What counts a deed: a condition of main quests and chapters, one of daily quests, tasks of the grow road. */
export interface Counted {
  task?: number
  /** The feature that `ASK.tried` asks about. */
  feature?: number
  daily?: number
  road?: number | number[]
}
export const DEEDS = {
  collectCoins: { daily: 301, road: 1 },
  mergeBuildings: { daily: 302, road: 2 },
  mergeUnits: { daily: 303, road: 2 },
  trainUnit: { task: ASK.trained, daily: 304, road: 4 },
  clearObstacle: { daily: 305, road: 6 },
  healUnits: { daily: 308 },
  research: { road: 8 },
  donate: { road: 10 },
  unlockArea: { road: 12 },
  beatMonster: { task: ASK.beaten, daily: 306, road: [3, 7] },
  gather: { task: ASK.gathered, daily: 203, road: 11 },
  claimDaily: { task: ASK.tried, feature: FEATURE.daily },
  joinAlliance: { task: ASK.tried, feature: FEATURE.alliance, road: 9 },
  openEquipSlot: { task: ASK.tried, feature: FEATURE.equipment },
  recruit: { task: ASK.tried, feature: FEATURE.recruited, daily: 310, road: 5 },
  speedUp: { daily: 313 },
  spendGold: { road: 14 },
} satisfies Record<string, Counted>
