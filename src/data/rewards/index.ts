export type { ClientCommonReward, RewardBaseItem } from './ClientCommonReward'
export { RewardConverter, type RewardLine, SHOWN_RESOURCES } from './RewardConverter'
