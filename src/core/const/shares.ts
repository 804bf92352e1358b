/** What the player can do for an extra reward. The spelling is the share service's. */
export enum ILumShareType {
  sharetype_None = 0,
  sharetype_Share = 1,
  shartype_watchAd = 2,
}

/** Where the game offers it. */
export enum LumSharePoint {
  SP_NewFriendShare = 900,
  SP_AutoCollectTile = 12002,
  SP_ArmyRepair = 14001,
  SP_SevenDayReward = 16001,
  SP_CatchCapture = 16006,
  SP_HeroGetNew = 16009,
  SP_ActivityEveryReward = 16010,
  SP_FreeDiamondVideo = 99901,
  SP_ShopFreeDiamondVideo = 99906,
  SP_AutoCollectTileVideo = 99908,
}

export enum IShareErrorCode {
  /** The player closed the video before its end. */
  Share_Fail_CancalSeeVideo = 3,
}
