export type { PromotionData } from './PromotionData'
export type { PlayerData, ShareBoxData } from './ShareBoxData'
export type { ShareData } from './ShareData'
export type { ShareGroupData } from './ShareGroupData'
