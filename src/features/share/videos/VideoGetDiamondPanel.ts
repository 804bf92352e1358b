/*
 * Shows the gold that a video earns on this platform and claims it after the video, or after a
 * cancelled one whose hint was followed. The claim also starts the rest that keeps the main
 * screen's offer away.
 */
import { GameDefine } from '@/core/const'
import { TABLE } from '@/core/table'
import { PlatformCommon } from '@/platform'
import { NO_HINT } from '../sdk/LumShareCore'
import { beginRest } from './goldVideoRest'
import { VideoOffer } from './VideoOffer'
import { tellVideoFailure, watchVideo } from './watchVideo'

const { LumSharePoint, ResourceType, VideoRewardType } = GameDefine

/** The player has followed the video's hint out of the game, which earns the reward too. */
const followedHint = (download = false, popTime = NO_HINT) => download && popTime !== NO_HINT

/** Gold for a video. */
export class VideoGetDiamondPanel extends VideoOffer {
  private rewarded: (() => void) | undefined

  override onShow(para: [rewarded?: () => void]): void {
    super.onShow(para)
    this.rewarded = para[0]
    // The platform's own row decides the amount, else the one for 'wx'; without either, 0 is
    // shown.
    const rows = Object.values(TABLE.getTableGroup('ad') ?? {})
    const rowOf = (platform: string) => rows.find(({ type }) => type === platform)
    const row = rowOf(PlatformCommon.platformSID) ?? rowOf('wx')
    this.reward.UpdateRes(ResourceType.Gold, Number(row?.value_base) || 0)
  }

  onVideoClick(): void {
    if (this.claims.holdsBackAll()) return
    watchVideo(LumSharePoint.SP_FreeDiamondLeftVideo, {
      success: (...left) => this.claimGold(followedHint(...left)),
      fail: (code, ...left) => (followedHint(...left) ? this.claimGold(true) : tellVideoFailure(code)),
    })
  }

  private claimGold(hasLeft: boolean) {
    // The rest begins with the claim, not with its answer, so a refused claim is followed by a
    // rest too.
    beginRest()
    this.claim(
      VideoRewardType.NewGetDiamond,
      { param1: hasLeft ? '1' : '' },
      reward => reward && this.rewarded?.(),
    )
  }
}
