import type { Label, Sprite } from '@/engine'
import { BaseUI } from '@/ui'
import { showBoss } from '../bosses'

/** What the two tips of the boss's button share. */
export abstract class BossTip extends BaseUI {
  nameLabel!: Label
  descLabel!: Label
  leftTimeLabel!: Label
  icon!: Sprite

  protected abstract timeText(): string

  /** The device's back key doesn't close them. */
  override onKeyDown(): void {}

  protected showBoss(bossId: number): void {
    showBoss(bossId, this.nameLabel, this.descLabel, this.icon)
    this.cpnUpdate1000MS()
  }

  override cpnUpdate1000MS(): void {
    this.leftTimeLabel.text = this.timeText()
  }
}
