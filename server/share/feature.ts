import type { Feature } from '../core/Feature'
import { slice } from '../core/Player'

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
} satisfies Feature
