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
  collectCoins: { daily: 301 },
  mergeBuildings: { daily: 302 },
  mergeUnits: { daily: 303 },
  trainUnit: { task: ASK.trained, daily: 304 },
  clearObstacle: {},
  healUnits: { daily: 308 },
  research: {},
  donate: { road: [8, 10] },
  unlockArea: {},
  loseLand: {},
  beatMonster: { task: ASK.beaten, daily: 306, road: [3, 6, 7] },
  gather: { task: ASK.gathered, daily: 203, road: [2, 11, 12] },
  claimDaily: { task: ASK.tried, feature: FEATURE.daily },
  joinAlliance: { task: ASK.tried, feature: FEATURE.alliance, road: 9 },
  openEquipSlot: { task: ASK.tried, feature: FEATURE.equipment },
  recruit: { task: ASK.tried, feature: FEATURE.recruited, daily: 310, road: [1, 5, 13] },
  speedUp: {},
  spendGold: { road: [4, 14] },
} satisfies Record<string, Counted>
