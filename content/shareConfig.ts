import { GameDefine } from '@/core/const'
import type { PointRules, ShareConfig, Step } from '@/features/share/sdk/LumShareCore'
import { SHARE_POINTS } from './sharePoints'

const Point = GameDefine.LumSharePoint

const shares = (times: number): Step => ({ type: 'share', times })
const videos = (times: number): Step => ({ type: 'ad', times })
const daily = (...action: Step[]): PointRules => ({ list: [{ condition: {}, action }] })
/** The game server pays ten videos a day, wherever they are watched. */
const ANY_VIDEO: PointRules = { global: true, ...daily(videos(10)) }

/** What the share-configuration service publishes. A point without rules can be shared from at will. */
export const shareConfig: ShareConfig = {
  configs: {
    [Point.SP_ArmyRepair]: ANY_VIDEO,
    [Point.SP_ShareRewardBox]: daily(shares(1), videos(2)),
    [Point.SP_SevenDayReward]: daily(videos(1), shares(1)),
    [Point.SP_CatchCapture]: daily(videos(3), shares(2)),
    // For this offer it pays two more.
    [Point.SP_FreeDiamondVideo]: { global: true, ...daily(videos(12)) },
    [Point.SP_FreeDiamondLeftVideo]: ANY_VIDEO,
    [Point.SP_ShopFreeDiamondVideo]: ANY_VIDEO,
    [Point.SP_AutoCollectTileVideo]: ANY_VIDEO,
  },
  properties: { bsgs: true, city: '', gender: 0, province: '' },
  fakeList: [],
  videos: {},
  list: SHARE_POINTS.map(({ id, type, box, text }) => ({
    id,
    share_type: type,
    share_box_id: box,
    sharegroupid: id,
    adunit: 'reward',
    group: text ? [{ id, weight: 1, text, icon: 'share' }] : [],
  })),
}
