import { EventId } from '@/core/const'
import { SOUND, SoundPath } from '@/core/sound'
import type { Node } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { EVENT } from '@/framework/events'
import { serviceInUse } from '@/framework/service'
import { showEffect, UI } from '@/ui'

const VICTORY = 1

/** The main screen shows a notice of the battle's mail. It says the same, and opens the report. */
const hasNotice = () => (serviceInUse('mainUI')?.findEntry('attackMonstrtTipsNode')?.children.length ?? 0) > 0

/** Shows how a march's attack on a monster has ended, unless a pop-up is open or a notice says so. */
export class AttackResultEffect extends ComponentBase {
  private banner: Node | null = null

  override cpnEnable(): void {
    EVENT.on(EventId.AttackMonsterResult, this.showAttackMonsterResult, this)
  }

  override cpnDisable(): void {
    EVENT.off(EventId.AttackMonsterResult, this.showAttackMonsterResult, this)
  }

  showAttackMonsterResult(result: number): void {
    if (UI.GetPopViewNum() > 0) return
    const [name, sound] =
      result === VICTORY ? ['victory', SoundPath.Battle_Win] : ['defeat', SoundPath.Battle_Lose]
    const y = this.node.height / 2 - 300
    showEffect(`effect/prefab/Effect_${name}_shijie`, 'attackMonsterResult', node => {
      SOUND.playClip(sound, 0.5)
      node.y = y
      this.banner = node
      this.cpnUpdate100MS()
    })
  }

  /** The banner leaves for the report, which the player may open at once, and for a notice that loaded longer. */
  override cpnUpdate100MS(): void {
    if (this.banner?.isValid && (UI.GetPopViewNum() > 0 || hasNotice())) this.banner.destroy()
  }
}
