/*
 * Offers a reward box for a share or a video, as the opener asks; without an offer it is a share.
 * A tap hands the action to the share service, and only its success sends the claim to the server.
 * When the answer brings data, the reward flies from the box and the panel closes, while closing
 * by hand asks for confirmation first.
 */
import { GameDefine } from '@/core/const'
import { LOCAL } from '@/core/local'
import type { Node } from '@/engine'
import { service } from '@/framework/service'
import { RequestId } from '@/net'
import { BaseUI, CONFIRM, tip } from '@/ui'
import { Asker } from '@/ui/controls'
import type { EffectTitlePrefab } from '@/ui/effects'

const { ILumShareType, IShareErrorCode, LumSharePoint } = GameDefine

const FAILURES: Record<number, string | undefined> = {
  [IShareErrorCode.Share_Fail_CancalSeeVideo]: '100302',
  [IShareErrorCode.Share_Fail_SeeVideoFail]: '100303',
}

/** A box that opens for one share or one video. */
export class ShareRewardBox extends BaseUI {
  /** The reward flies from here. */
  BoxItem!: Node
  title!: EffectTitlePrefab
  private shareOpenType = ILumShareType.sharetype_None
  private readonly asker = new Asker(this)

  override onShow(para: [offer?: { shareOpentype: GameDefine.ILumShareType }]): void {
    super.onShow(para)
    this.shareOpenType = para[0]?.shareOpentype ?? ILumShareType.sharetype_Share
    this.title.Init(
      LOCAL.getText(this.shareOpenType === ILumShareType.sharetype_Share ? '112255' : '112256'),
      2,
    )
  }

  onShareClick(): void {
    if (this.asker.holdsBackAll()) return
    service('share').LumShareSDKDoAction(LumSharePoint.SP_ShareRewardBox, this.shareOpenType, null, {
      success: () => this.claim(),
      // Only the two video failures have a text. Any other code passes without a tip, and the box
      // stays open for another try.
      fail: code => FAILURES[code] && tip(FAILURES[code]),
    })
  }

  onCloseClick(): void {
    CONFIRM.ask({
      content: LOCAL.getText('100300'),
      title: LOCAL.getText('101033'),
      delegate: this,
      sureCallBack: this.close,
      btnSureString: LOCAL.getText('100301'),
    })
  }

  /**
   * An answer without data neither brings a reward nor closes the panel.
   */
  private claim() {
    this.asker
      .send(RequestId.ShareRewardBoxReceive, { type: 2 })
      .always(({ data }) => data && service('resFly').Bring(this.BoxItem, data.reward))
      .draw(({ data }) => data && this.close())
  }
}
