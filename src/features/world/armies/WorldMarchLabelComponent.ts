/*
 * Keeps an army's name over it by asking on each `cpnUpdate` where the march is now. Battle hides
 * the node, and `init` switches it on again.
 */
import type { Label } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { MARCHES } from '../marches/Marches'
import { WorldMarchController as rules } from '../marches/WorldMarchController'

/** The owner's name, which follows a marching army. */
export class WorldMarchLabelComponent extends ComponentBase {
  nameLabel!: Label
  private marchId = ''

  init(marchId: string): void {
    this.marchId = marchId
    // This comes before `cpnUpdate`, which may hide the node at once if the army already fights.
    this.node.active = true
    this.nameLabel.text = MARCHES.march.get(marchId)?.name ?? ''
    this.cpnUpdate()
  }

  override cpnUpdate(): void {
    const march = MARCHES.march.get(this.marchId)
    if (!march) return
    const progress = rules.getCurMarchProgress(march)
    this.node.setPosition(progress.curPos.x, progress.curPos.y)
    if (rules.isInBattle(march, progress)) this.node.active = false
  }
}
