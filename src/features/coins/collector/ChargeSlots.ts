/*
 * Draws one avatar slot for each charge block after the first, bright where the block is still
 * filled and dim where it is spent. `show` takes the time left and the level, works out the filled
 * slots and returns early when neither that number nor the level has changed. The first `level -
 * 1` slots belong to the player, the next ones to the friends in the share box's order.
 */
import { UpdateSpriteFrame, UpdateSpriteFrameByWXUrl } from '@/core/sprite'
import { DATA } from '@/data'
import type { Sprite } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { BLOCK } from './charge'

const FRIENDS_BOX = 702
const NOBODY = 'image/mainui/player_default'
const VIDEO = 'image/mainui_old/player_default_vedio'
const EMPTY_OPACITY = 90

/** Shows who has filled each block of the collector's charge beyond the first: the player, a friend or a video. */
export class ChargeSlots extends ComponentBase {
  FriendList!: Sprite[]
  private shown = ''

  show(secondsLeft: number, level: number): void {
    // The first block has no slot: with two and a half blocks left, ceil(1.5) fills 2 slots; with
    // one block or less, none.
    const filled = Math.max(0, Math.ceil((secondsLeft - BLOCK) / BLOCK))
    if (this.shown === `${filled} ${level}`) return
    this.shown = `${filled} ${level}`
    const { playerInfo } = DATA.UserData.PlayerInfoData
    const friends = DATA.UserData.getShareBoxDataById(FRIENDS_BOX)?.PlayerList ?? []
    for (const [i, slot] of this.FriendList.entries()) {
      // At level 3, slots 0 and 1 are the player's and slot 2 takes `friends[0]`. A filled slot
      // with no helper shows the video picture.
      const helper = i < level - 1 ? playerInfo : friends[i - (level - 1)]?.PlayerInfo
      const avatar = helper === playerInfo && !playerInfo.authorized ? '' : helper?.getDisplayAvatarUrl()
      slot.node.opacity = i < filled ? 255 : EMPTY_OPACITY
      if (i < filled && avatar) UpdateSpriteFrameByWXUrl(avatar, slot, NOBODY)
      else UpdateSpriteFrame(i < filled && !helper ? VIDEO : NOBODY, slot)
    }
  }
}
