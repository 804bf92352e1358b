/*
 * Draws the welcome reward's popup and passes its button presses on to the share and
 * welcome-reward services. Opening it and the invite message lead to the same drawing, which
 * offers the claim if a share box exists and the purchase if not. No press closes the popup
 * itself: that waits for the result message.
 */
import { GameDefine } from '@/core/const'
import type { Node } from '@/engine'
import { service } from '@/framework/service'
import { BaseUI, tip } from '@/ui'
import type { PropItem } from '@/ui/items'
import type { Avatar } from '@/ui/widgets/Avatar'

const { ILumCanUseShareType, ILumShareType, WELCOME_REWARD } = GameDefine

const welcome = () => service('welcomeReward')

/** The welcome reward's popup. It keeps no state: every drawing asks for the share box. */
export class WelcomeRewardComponent extends BaseUI {
  inviteButton!: Node
  getButton!: Node
  buyButton!: Node
  /** The friend who came, and the line beside him. */
  friend!: Avatar
  sharedesc!: Node
  units!: readonly PropItem[]

  override onShow(para: []): void {
    super.onShow(para)
    this.setPanel()
  }

  setPanel(): void {
    const box = welcome().getWelcomeRewardShareBox()
    this.getButton.active = this.sharedesc.active = box !== undefined
    this.buyButton.active = !box
    // Stays hidden if a box exists. Without one, the share type comes through a callback, and the
    // button and the text appear only if that type is a share.
    this.inviteButton.active = false
    this.friend.show(box?.PlayerList[0]?.PlayerInfo.getDisplayAvatarUrl() ?? '')
    // The popup needs at least as many unit slots as the reward has units, since each slot is used
    // without a check.
    for (const [i, id] of WELCOME_REWARD.units.entries()) this.units[i]!.UpdateArmyItem(id)
    if (box) return
    service('share').LumShareSDKGetShareType(
      welcome().getShareId(),
      ILumCanUseShareType.canUse_Share,
      type => {
        this.inviteButton.active = this.sharedesc.active = type === ILumShareType.sharetype_Share
      },
    )
  }

  inviteBtnClick(): void {
    service('share').LumShareSDKDoAction(welcome().getShareId(), ILumShareType.sharetype_Share, null, {
      success: () => tip('100235'),
      fail() {},
    })
  }

  getRewardBtnClick(): void {
    welcome().getRewardByShareBox()
  }

  buyBtnClick(): void {
    if (service('exchange').checkGoldEnough(WELCOME_REWARD.price, true)) welcome().getRewardByGold()
  }

  onFMessage_MVC_WELCOME_REWARD_INVITE_UPDATE(): boolean {
    this.setPanel()
    return true
  }

  onFMessage_MVC_WELCOME_REWARD_GET_RESULT(): boolean {
    this.close()
    return true
  }
}
