import data_config from '#/content/tables/settings/data_config'
import { type Feature, Refusal } from '../core/Feature'
import { slice } from '../core/Player'
import { must } from '../home/things'
import { give } from '../player/rewards'
import { VIDEO_REWARDS } from './videoRewards'

/** What each video of a day brings. */
const GOLD = String(data_config.row(5012).value).split('|').map(Number)
const VIDEOS_A_DAY = Number(data_config.row(5070).value)
const ENOUGH_FOR_TODAY = '100125'

/** What friends and videos have brought today. */
export const helpOf = slice(() => ({
  welcomed: false,
  gold: { rewardCount: 0, shareCount: 0, videoCount: 0, goldCount: 0 },
  /** Videos for gold, at the two places that offer them. */
  videos: { gold: 0, more: 0 },
}))

export default {
  login(player) {
    const { welcomed, gold, videos } = helpOf(player)
    return {
      // Nobody can be reached from here: no place to share from is open.
      share: [],
      share_group: [],
      shareBoxs: [],
      coinBox: gold,
      isGetMunitions: Number(welcomed),
      goldVideoCount: videos.gold,
      goldVideoTimeCount: videos.more,
    }
  },
  answers: {
    // Only a platform can issue such an id.
    GetShareActId: () => ({}),
    /** A video that was not watched to its end brings nothing. */
    VIDEO_GET_GOLD({ player, params }) {
      const { videos } = helpOf(player)
      const gold = params.failed ? undefined : GOLD[videos.gold]
      if (gold === undefined) return {}
      return { resource: give(player, { resource: { gold } }).resource, goldVideoCount: ++videos.gold }
    },
    VideoRewardGet({ player, params }) {
      const { videos } = helpOf(player)
      const reward = VIDEO_REWARDS[params.type]
      must(reward)
      if (videos.gold >= VIDEOS_A_DAY) throw new Refusal(ENOUGH_FOR_TODAY)
      return { ...reward(player, GOLD[videos.gold] ?? 0), goldVideoCount: ++videos.gold }
    },
  },
} satisfies Feature
