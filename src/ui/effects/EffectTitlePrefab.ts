import type { Animation, Label } from '@/engine'
import { ComponentBase } from '@/framework/component'

/** The title banner of celebration panels: a reward, a new level or an unlock. */
export class EffectTitlePrefab extends ComponentBase {
  shortLabel!: Label
  /** The entrance animation; the short banner has none. */
  anim: Animation | null = null

  /** Some callers also name a kind, which makes no difference. */
  Init(title: string, _kind?: number): void {
    // Elsewhere a name follows the same text, which therefore ends in a blank.
    this.shortLabel.text = title.trim()
  }

  playAnim(): void {
    this.anim?.play('A_gongxihuode_touxian')
  }
}
