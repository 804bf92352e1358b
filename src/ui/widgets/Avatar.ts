import { DEFAULT_HEAD, UpdateSpriteFrame, UpdateSpriteFrameByWXUrl } from '@/core/sprite'
import { GameTools } from '@/core/tools'
import type { Sprite } from '@/engine'
import { ComponentBase } from '@/framework/component'

const NOBODY = 'UI/ko_common/player_default'

/** The picture in a `PlayerHead`. It is emptied first, so a reused row never shows the player before. */
export class Avatar extends ComponentBase {
  sprite!: Sprite
  /** Shows the head frame that the player wears. */
  frame: Sprite | null = null

  /** Takes `PlayerInfo.getDisplayAvatarUrl()`; an empty or unusable address shows the default head. */
  show(address: string, headFrame = 0): void {
    this.wear(headFrame)
    this.sprite.spriteFrame = null
    UpdateSpriteFrameByWXUrl(address, this.sprite, DEFAULT_HEAD)
  }

  /** For a place that no player holds. */
  showNobody(): void {
    this.showPicture(NOBODY)
  }

  /** Shows one of the game's own pictures, such as an alliance's emblem. */
  showPicture(path: string): void {
    this.sprite.spriteFrame = null
    UpdateSpriteFrame(path, this.sprite)
    this.wear(0)
  }

  private wear(headFrame: number) {
    if (!this.frame) return
    this.frame.spriteFrame = null
    GameTools.updateVipHeadIconBg(this.frame, Math.max(headFrame, 0))
  }
}
