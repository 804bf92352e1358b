export { BattleArmyData, BattleData, BattleItemData, BattleScene } from './BattleData'
export { BattleType } from './BattleType'
export type { BattleExtras, TargetInfo, Targets } from './targets'
export { isAttacker_Report, isOnSide, isWinner_Report } from './winner'
