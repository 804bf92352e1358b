export type { BattleExtras } from './BattleData'
export { BattleArmyData, BattleData, BattleItemData, BattleScene, BattleType } from './BattleData'
export { isAttacker_Report, isOnSide, isWinner_Report } from './winner'
