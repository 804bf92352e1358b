/*
 * Shows one character with its binding state and leads the guest through binding and reward.
 * Binding runs through three answers: the platform hands over a code, the server accepts it, and a
 * later push with its status turns the panel to bound. `CanGetBindReward` in the shared user data
 * decides whether a reward is still offered, and `showBound` reads it anew at each redraw, so the
 * flag has to change before the redraw.
 */
import { BIND_REWARD_GOLD } from '@/core/const/account'
import { DATA } from '@/data'
import type { Node } from '@/engine'
import type { FMessage } from '@/framework/messages'
import { service } from '@/framework/service'
import { NET, RequestId } from '@/net'
import { PlatformCommon } from '@/platform'
import { BaseUI, tip, UI } from '@/ui'
import { Asker } from '@/ui/controls'
import type { UserServerItem } from '../servers/UserServerItem'

interface Opener {
  /** Runs when the close button has closed the panel. */
  cancelCallBack?(): void
}

/** Binds a guest's account to his platform account, and pays the reward for it. */
export class BindAccountPanel extends BaseUI {
  character!: UserServerItem
  bindBtn!: Node
  boundMark!: Node
  rewardTip!: Node
  rewardBtn!: Node

  private readonly asker = new Asker(this)
  private opener?: Opener

  override onShow(para: [opener?: Opener]): void {
    super.onShow(para)
    ;[this.opener] = para
    const { Name, Level, ServerId, ICONURL } = DATA.UserData
    this.character.show(Name, Level, ServerId, ICONURL.trim())
    this.showBound(PlatformCommon.isAccountBound())
  }

  /**
   * Only status 0 means that the account is bound. With any other status the buttons stay as they
   * are.
   */
  onFMessage_SUBPACK_BIND_ACCOUNT_AFTER_PUSH({ data }: FMessage<'SUBPACK_BIND_ACCOUNT_AFTER_PUSH'>): boolean {
    if (data.status === 0) this.showBound(true)
    return false
  }

  /** The wait sign stays until the server's push, or until its own time limit. */
  OnBindClick(): void {
    const fail = () => {
      UI.hideWaitAnim()
      tip('public120')
    }
    UI.showWaitAnim()
    // An accepted request keeps the wait sign, because the binding counts only with the push. A
    // refused request or a platform failure takes the sign away here.
    PlatformCommon.bindUserAccount({
      success: ({ code }) =>
        NET.send(RequestId.BindUserAccount, { code, platform: 'appwx' }, ({ ok }) => ok || UI.hideWaitAnim()),
      fail,
    })
  }

  OnRewardClick(): void {
    const user = DATA.UserData
    if (!user.CanGetBindReward) return
    this.asker
      .send(RequestId.BindAccountReward, {})
      .always(({ data }) => {
        // An answer without data leaves the flag set, so the player can claim again. Any other
        // answer uses it up, whatever `result` says, and `showBound` then hides the reward button.
        if (!data) return
        user.CanGetBindReward = false
        if (data.result === 1) service('resFly').Bring(this.rewardBtn, { gold: BIND_REWARD_GOLD })
      })
      .draw(({ data }) => {
        if (!data) return
        if (data.result === 1) UI.CloseAllUI()
        else this.showBound(true)
      })
  }

  OnCloseClick(): void {
    this.close()
    this.opener?.cancelCallBack?.()
  }

  /**
   * A guest who may still earn the reward sees the tip but no reward button, which needs both
   * conditions. Once he is bound, the mark replaces the bind button and the reward button joins
   * the tip.
   */
  private showBound(isBound: boolean) {
    const { CanGetBindReward } = DATA.UserData
    this.bindBtn.active = !isBound
    this.boundMark.active = isBound
    this.rewardTip.active = CanGetBindReward
    this.rewardBtn.active = isBound && CanGetBindReward
  }
}
