import { GameDefine } from '@/core/const'
import { LOCAL } from '@/core/local'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import type { Label, Node } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { findService, service } from '@/framework/service'
import { UI } from '@/ui'

const { ILumShareType, LumSharePoint, VideoRewardType } = GameDefine
const { sharetype_Share: SHARE, shartype_watchAd: VIDEO } = ILumShareType
const { SP_AutoCollectTile, SP_AutoCollectTileVideo } = LumSharePoint
const LEFT_EARLY = 3

const tell = (id: string) => UI.ShowTips(LOCAL.getText(id))

/** The ways to more charge than the player's own: inviting friends, and watching a video. */
export class ChargeHelp extends ComponentBase {
  shareBtnNode!: Node
  videoBtnNode!: Node
  LabVideoCount!: Label

  offer(): void {
    const share = findService('share')
    this.shareBtnNode.active = this.videoBtnNode.active = false
    this.showVideoCount()
    share?.LumShareSDKGetShareType(SP_AutoCollectTile, SHARE, type => {
      if (this.isLive()) this.shareBtnNode.active = type === SHARE
    })
    share?.LumShareSDKGetShareType(SP_AutoCollectTileVideo, VIDEO, type => {
      if (this.isLive()) this.videoBtnNode.active = type === VIDEO
    })
  }

  OnShareClick(): void {
    const outcomes = { success: () => tell('100077'), fail() {} }
    service('userAuthor').CheckAuthor(() =>
      findService('share')?.LumShareSDKDoAction(SP_AutoCollectTile, SHARE, null, outcomes),
    )
  }

  onVideoChargeClick(): void {
    if (GameTools.CheckVideoShowMax()) return
    const answered = () => this.isLive() && this.showVideoCount()
    findService('share')?.LumShareSDKDoAction(SP_AutoCollectTileVideo, VIDEO, null, {
      success: () =>
        findService('afterHome')?.VideoRewardGet(VideoRewardType.ACCharge, { answered, showReward: false }),
      fail: code => tell(code === LEFT_EARLY ? '100012' : '100498'),
    })
  }

  private showVideoCount() {
    const count = `${DATA.UserData.GoldVideoCount}/${GameTools.GetVideoShowMaxCount()}`
    this.LabVideoCount.text = LOCAL.getText('100189') + count
  }
}
