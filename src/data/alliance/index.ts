export { AllianceAssemlbyController } from './AllianceAssemlbyController'
export * from './AllianceCommon'
export { AllianceData } from './AllianceData'
export {
  type Exchange,
  ExchangeState,
  FESTIVAL_EXCHANGE,
  type ItemAmount,
  ORE_EXCHANGE,
  PUZZLE_EXCHANGE,
} from './Exchanges'
export { isAgainst, type RallyTarget, rallyTargetOf } from './rallyTarget'
export type { AllianceChatRewardData } from './records/AllianceChatRewardData'
export { AllianceDynamicData, MemberDynamicType } from './records/AllianceDynamicData'
export { AllianceHelpData } from './records/AllianceHelpData'
export { type AllianceScienceData, AllianceScienceType } from './records/AllianceScienceData'
export { AllianceScienceItemData, AllianceScienceItemStatus } from './records/AllianceScienceItemData'
export type { AllianceShopItemData } from './records/AllianceShopItemData'
export {
  AllianceTerritoryBuildStatus,
  type AllianceTerritoryItemData,
} from './records/AllianceTerritoryItemData'
export type * from './records/rallies'
