/*
 * Listens for the result of an attack on a monster and answers with an effect and its sound.
 */
import { EventId } from '@/core/const'
import { SOUND, SoundPath } from '@/core/sound'
import { ComponentBase } from '@/framework/component'
import { hearing } from '@/framework/events'
import { showEffect, UI } from '@/ui'

const VICTORY = 1

/** Shows how a march's attack on a monster has ended, unless a pop-up is open. */
export class AttackResultEffect extends ComponentBase {
  static override readonly hears = hearing<AttackResultEffect>({
    [EventId.AttackMonsterResult]: 'showAttackMonsterResult',
  })

  showAttackMonsterResult(result: number): void {
    if (UI.GetPopViewNum() > 0) return
    // Any result other than 1 is shown as a defeat.
    const [name, sound] =
      result === VICTORY ? ['victory', SoundPath.Battle_Win] : ['defeat', SoundPath.Battle_Lose]
    // Half the height less 300: a node 1000 high gives 200.
    const y = this.node.height / 2 - 300
    showEffect(`effect/prefab/Effect_${name}_shijie`, 'attackMonsterResult', node => {
      SOUND.playClip(sound, 0.5)
      node.y = y
    })
  }
}
