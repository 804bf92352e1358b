import type { Animation, Label } from '@/engine'
import { ComponentBase } from '@/framework/component'

/** The banner on top of what is celebrated: a reward, a new level, something unlocked. */
export class EffectTitlePrefab extends ComponentBase {
  shortLabel!: Label
  /** How it appears. The short banner only stands there. */
  anim: Animation | null = null

  /** Some callers also name a kind, which makes no difference. */
  Init(title: string, _kind?: number): void {
    this.shortLabel.text = title
  }

  playAnim(): void {
    this.anim?.play('A_gongxihuode_touxian')
  }
}
