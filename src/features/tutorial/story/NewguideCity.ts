import { EventId } from '@/core/const'
import type { Animation } from '@/engine'
import { hearing } from '@/framework/events'
import { StoryPanel } from './StoryPanel'

/** Over the island, under the explosion. */
const DEPTH = -100

/** The town as it was before the attack: the backdrop of the first scenes. */
export class NewguideCity extends StoryPanel {
  static override readonly hears = hearing<NewguideCity>({ [EventId.NewGuideShakeCity]: 'shake' })

  flyAni!: Animation

  override cpnLoad(): void {
    this.node.zIndex = DEPTH
  }

  override onShow(para: []): void {
    super.onShow(para)
  }

  shake(): void {
    this.flyAni.play('effect_xinshouyindao_zhenpin')
  }
}
