import { SOUND, SoundPath } from '@/core/sound'
import { ComponentBase } from '@/framework/component'

/** The sound of a button, as soon as it is touched. */
export class ButtonPlaySound extends ComponentBase {
  /** Off for a button that only says no. */
  playTrue = true

  override cpnLoad(): void {
    this.cpnNodeOn(this.node, 'touch-start', this.PlaySound, this)
  }

  PlaySound(): void {
    SOUND.playClip(this.playTrue ? SoundPath.Button_CommonYes : SoundPath.Button_CommonNo)
  }
}
