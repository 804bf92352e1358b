/*
 * Shows one reward with either a video button or a share button, and claims it when the action
 * succeeds. Both buttons end in `VideoCallBack`, which passes the offer's kind and parameters to
 * the inherited `claim`. The opener hears the outcome through `report`, which is reached both from
 * the server's answer and from closing, and calls back only once per offer.
 */
import { GameDefine } from '@/core/const'
import { LOCAL } from '@/core/local'
import { GameTools } from '@/core/tools'
import type { Node, Prefab } from '@/engine'
import { service } from '@/framework/service'
import type { EffectTitlePrefab } from '@/ui/effects'
import { VideoOffer } from './VideoOffer'
import { watchVideo } from './watchVideo'

const { ILumShareType, LumSharePoint, ResourceType, VideoRewardType: Kind } = GameDefine

const TITLES: Record<number, string | undefined> = {
  [Kind.Gold]: '112245',
  [Kind.Captive]: '112246',
  [Kind.ArmyReward]: '112246',
}

export interface Offer {
  kind: GameDefine.VideoRewardType
  /** For a captive: the level's id and the unit's. For a science item: its id. */
  param1?: string
  param2?: string
  /** A captive costs a share instead of a video. */
  isShare?: boolean
  /** Gets 1 when the reward has come, and 0 when the panel closes without it. */
  callBack?(result: 0 | 1): void
}

/** Offers a reward of any kind for a video. */
export class VideoFunctionPanel extends VideoOffer {
  title!: EffectTitlePrefab
  shareNode!: Node
  /** What flies into the bag. */
  ArmyItem!: Prefab
  private offer: Offer = { kind: Kind.Gold }

  override onShow(para: [offer?: Offer]): void {
    super.onShow(para)
    // Opened without an offer, the panel keeps the one it had, at first plain gold.
    this.offer = para[0] ?? this.offer
    const { kind, isShare = false } = this.offer
    this.title.Init(LOCAL.getText(TITLES[kind] ?? '112244'), 1)
    this.shareNode.active = isShare && kind === Kind.Captive
    this.videoBtn.active = !this.shareNode.active
    this.showReward(this.offer)
  }

  onVideoClick(): void {
    // A second video can't start while a claim is unanswered.
    if (!this.claims.holdsBackAll()) watchVideo(this.point, this.result)
  }

  onClickShare(): void {
    if (this.claims.holdsBackAll() || GameTools.CheckVideoShowMax()) return
    service('share').LumShareSDKDoAction(this.point, ILumShareType.sharetype_Share, null, this.result)
  }

  override close(): void {
    super.close()
    // While a claim is waiting the outcome is still open; its answer will report instead, even
    // though the panel has closed.
    if (!this.claims.isWaiting) this.report(0)
  }

  private get point() {
    return this.offer.kind === Kind.Captive
      ? LumSharePoint.SP_CatchCapture
      : LumSharePoint.SP_FreeDiamondVideo
  }

  /**
   * A failed video or share claims nothing and leaves the panel open, so the player can try again.
   */
  private readonly result = { success: () => this.VideoCallBack(), fail() {} }

  private VideoCallBack() {
    const { kind, param1, param2 = '' } = this.offer
    this.claim(kind, { param1, param2 }, reward => {
      // The answer may come after the panel has closed, when there is no reward node to fly from;
      // the opener is told all the same.
      if (reward && kind === Kind.Captive && this.isLive())
        GameTools.ReceiveArmyAnime(param2, this.ArmyItem, this.reward.node)
      this.report(reward ? 1 : 0)
    })
  }

  private report(result: 0 | 1) {
    const { callBack } = this.offer
    // Cleared before the call, because `claim` closes the panel right after the answer: a granted
    // reward reports 1, and the 0 from `close` then finds no callback. The copy leaves the
    // opener's own object unchanged.
    this.offer = { ...this.offer, callBack: undefined }
    callBack?.(result)
  }

  private showReward({ kind, param1, param2 }: Offer) {
    const { reward } = this
    reward.SetClick(false)
    if (kind === Kind.Gold) reward.UpdateRes(ResourceType.Gold)
    else if (kind === Kind.Captive) reward.UpdateArmyItem(Number(param2))
    else if (kind === Kind.ScienceItem) reward.UpdateItem(Number(param1))
    else if (kind === Kind.ObstacleRemove) reward.UpdateRes(ResourceType.Exp)
    else reward.node.active = kind === Kind.ArmyReward
  }
}
