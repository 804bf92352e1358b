import { SOUND, SoundPath } from '@/core/sound'
import { Button, type Node } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { GetCompentToAdd } from '@/framework/tool'

/** Plays the sound of the button on its node when a touch begins there. */
export class ButtonPlaySound extends ComponentBase {
  /** False for a button whose tap is only refused. */
  playTrue = true

  override cpnLoad(): void {
    this.cpnNodeOn(this.node, 'press', this.PlaySound, this)
  }

  PlaySound(): void {
    SOUND.playClip(this.playTrue ? SoundPath.Button_CommonYes : SoundPath.Button_CommonNo)
  }
}

/** Adds tap sounds to the buttons under `root`. */
export function addButtonSounds(root: Node): void {
  for (const button of root.getComponentsInChildren(Button)) GetCompentToAdd(button.node, ButtonPlaySound)
}
