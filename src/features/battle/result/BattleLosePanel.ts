import { SOUND, SoundPath } from '@/core/sound'
import { AnnouncingUI } from '@/ui/base'
import { leaveBattle, resetSpeed } from './leaveBattle'

/** A defeat: some advice, and the way back. */
export class BattleLosePanel extends AnnouncingUI {
  override cpnLoad(): void {
    super.cpnLoad()
    SOUND.playClip(SoundPath.Battle_Lose)
    resetSpeed()
  }

  GoWorld(): void {
    leaveBattle()
    super.close()
  }

  /** The device's back key must not leave the finished battle behind. */
  override close(): void {
    this.GoWorld()
  }
}
