import type { FreeCoins } from '#/protocol/share'
import { setting } from '@/core/table'

/** Today's free gold, and how often it was earned in which way. */
export class FreeCoinData {
  RewardCount = 0
  ShareCount = 0
  /** Videos watched; spelt so by the views. */
  VidewCount = 0
  GoldCount = 0

  get ShareMaxCount(): number {
    return setting(5016)
  }

  get VideoMaxCount(): number {
    return setting(5017)
  }

  UpdateData(data?: FreeCoins | null): void {
    if (!data) return
    this.RewardCount = data.rewardCount
    this.ShareCount = data.shareCount
    this.VidewCount = data.videoCount
    this.GoldCount = data.goldCount
  }
}
