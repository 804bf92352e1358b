/** What the player can do for an extra reward. The spelling is the share service's. */
export enum ILumShareType {
  sharetype_None = 0,
  sharetype_Share = 1,
  shartype_watchAd = 2,
}

/** Which of them a caller can offer. */
export enum ILumCanUseShareType {
  canUse_ShareOrWatchAd = 0,
  canUse_Share = 1,
  canUse_WatchAd = 2,
}

/** Where the game offers it. The ids from 99901 are meant for videos, but the configuration decides. */
export enum LumSharePoint {
  SP_NewFriendShare = 900,
  SP_AutoCollectTile = 12002,
  SP_ArmyRepair = 14001,
  SP_UnLockItemPanelBuilding = 15002,
  SP_WelcomeReward = 15003,
  SP_ShareRewardBox = 15004,
  SP_UnLockItemPanelArmy = 15005,
  SP_SevenDayReward = 16001,
  SP_CatchCapture = 16006,
  SP_ActivityFriendInviteShare = 16007,
  SP_ActivityShareBox = 16008,
  SP_HeroGetNew = 16009,
  SP_ActivityEveryReward = 16010,
  SP_Activity_Task = 16011,
  SP_Activity_Task_Auto = 16013,
  SP_Share_MassCall = 17001,
  SP_RightTopButton = 20002,
  SP_FreeDiamondVideo = 99901,
  SP_PassBattleVideo = 99903,
  SP_FreeDiamondLeftVideo = 99904,
  SP_TreatSoldierVideo = 99905,
  SP_ShopFreeDiamondVideo = 99906,
  SP_FreeGoldVideo = 99907,
  SP_AutoCollectTileVideo = 99908,
}

export enum IShareErrorCode {
  Share_Sucess = 0,
  /** The player should share with somebody else. */
  Share_Fail_ToOtherGroup = 1,
  Share_Fail_Retry = 2,
  /** The player closed the video before its end. */
  Share_Fail_CancalSeeVideo = 3,
  Share_Fail_SeeVideoFail = 4,
}
/** The gift for new players: two units, and the gold that it costs without an invited friend. */
export const WELCOME_REWARD = { units: [30009, 20015], price: 300 } as const

/** Beyond the day's videos, the free-gold offer has so many more. */
export const ADDED_VIDEOS = 2
