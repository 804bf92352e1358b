export type { BattleExtras } from './BattleData'
export { BattleArmyData, BattleData, BattleItemData, BattleScene, BattleType } from './BattleData'
export { isOnSide, isWinner_Report } from './winner'
