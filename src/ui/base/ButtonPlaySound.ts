import { SOUND, SoundPath } from '@/core/sound'
import { Button, type Node } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { GetCompentToAdd } from '@/framework/tool'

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

/** A panel does this for the buttons of its prefab; what it loads later needs it again. */
export function addButtonSounds(root: Node): void {
  for (const button of root.getComponentsInChildren(Button)) GetCompentToAdd(button.node, ButtonPlaySound)
}
