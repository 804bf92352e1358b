/*
 * Offers sharing and a video as further ways to charge, each shown only if the share service
 * answers with the expected type. `offer` hides both buttons and shows the note, then asks for
 * both types. Each answer switches its own button and works out the note again, so the two may
 * come in either order. A watched video claims its reward and then refreshes the count.
 */
import { GameDefine } from '@/core/const'
import { LOCAL } from '@/core/local'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import type { Label, Node } from '@/engine'
import { tellVideoFailure, VideoRewardGet } from '@/features/share'
import { ComponentBase } from '@/framework/component'
import { service } from '@/framework/service'
import { tip } from '@/ui'

const { ILumShareType, LumSharePoint, VideoRewardType } = GameDefine
const { sharetype_Share: SHARE, shartype_watchAd: VIDEO } = ILumShareType
const { SP_AutoCollectTile, SP_AutoCollectTileVideo } = LumSharePoint

/** The ways to more charge than the player's own: inviting friends, and watching a video. */
export class ChargeHelp extends ComponentBase {
  shareBtnNode!: Node
  videoBtnNode!: Node
  LabVideoCount!: Label
  /** Stands in for the buttons where neither is offered. */
  fullNote!: Node

  offer(): void {
    const share = service('share')
    this.shareBtnNode.active = this.videoBtnNode.active = false
    this.fullNote.active = true
    this.showVideoCount()
    share.LumShareSDKGetShareType(SP_AutoCollectTile, SHARE, type => {
      this.show(this.shareBtnNode, type === SHARE)
    })
    share.LumShareSDKGetShareType(SP_AutoCollectTileVideo, VIDEO, type => {
      this.show(this.videoBtnNode, type === VIDEO)
    })
  }

  private show(button: Node, isOffered: boolean) {
    // The answer may come after the component is gone, when its nodes must not be touched.
    if (!this.isLive()) return
    button.active = isOffered
    // With sharing refused and the video granted, the note stays through the first answer and goes
    // with the second.
    this.fullNote.active = !this.shareBtnNode.active && !this.videoBtnNode.active
  }

  OnShareClick(): void {
    const outcomes = { success: () => tip('100077'), fail() {} }
    service('userAuthor').CheckAuthor(() =>
      service('share').LumShareSDKDoAction(SP_AutoCollectTile, SHARE, null, outcomes),
    )
  }

  onVideoChargeClick(): void {
    if (GameTools.CheckVideoShowMax()) return
    // Runs once the reward has been answered, so the count is drawn from the store as it stands
    // then.
    const answered = () => this.isLive() && this.showVideoCount()
    service('share').LumShareSDKDoAction(SP_AutoCollectTileVideo, VIDEO, null, {
      success: () => VideoRewardGet(VideoRewardType.ACCharge, { answered, showReward: false }),
      fail: tellVideoFailure,
    })
  }

  private showVideoCount() {
    const count = `${DATA.UserData.GoldVideoCount}/${GameTools.GetVideoShowMaxCount()}`
    this.LabVideoCount.text = LOCAL.getText('100189') + count
  }
}
