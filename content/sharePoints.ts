import { GameDefine } from '@/core/const'

const Point = GameDefine.LumSharePoint

/** The boxes in which the server collects the friends who followed a link. */
export const BOX = { collector: 702, repair: 901, welcome: 1101, activity: 1201 } as const

/** What following a link does, besides filling a box. */
const TYPE = { plain: 1, befriend: 6, rally: 28 } as const

const point = (id: number, text = '', { type = TYPE.plain as number, box = 0 } = {}) => ({
  id,
  text,
  type,
  box,
})

/** The places that offer a share or a video, each with the text id of its message. */
export const SHARE_POINTS = [
  point(Point.SP_NewFriendShare, 'share_text_friend', { type: TYPE.befriend }),
  point(Point.SP_AutoCollectTile, 'share_text_help', { box: BOX.collector }),
  point(Point.SP_ArmyRepair, 'share_text_help', { box: BOX.repair }),
  point(Point.SP_UnLockItemPanelBuilding, 'share_text_island'),
  point(Point.SP_WelcomeReward, 'share_text_help', { box: BOX.welcome }),
  point(Point.SP_ShareRewardBox, 'share_text_island'),
  point(Point.SP_UnLockItemPanelArmy, 'share_text_island'),
  point(Point.SP_SevenDayReward, 'share_text_island'),
  point(Point.SP_CatchCapture, 'share_text_island'),
  point(Point.SP_ActivityFriendInviteShare, 'share_text_friend'),
  point(Point.SP_ActivityShareBox, 'share_text_help', { box: BOX.activity }),
  point(Point.SP_HeroGetNew, 'share_text_hero'),
  point(Point.SP_ActivityEveryReward, 'share_text_island'),
  point(Point.SP_Activity_Task, 'share_text_friend'),
  point(Point.SP_Activity_Task_Auto, 'share_text_friend'),
  point(Point.SP_Share_MassCall, 'share_text_rally', { type: TYPE.rally }),
  point(Point.SP_RightTopButton, 'share_text_island'),
  point(Point.SP_FreeDiamondVideo),
  point(Point.SP_FreeDiamondLeftVideo),
  point(Point.SP_ShopFreeDiamondVideo),
  point(Point.SP_AutoCollectTileVideo),
]
